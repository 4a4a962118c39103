using System.Text;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A file on its way from a web server. Routines look at it once a frame.</summary>
public sealed class WebRequest
{
    static readonly HttpClient client = new() { Timeout = TimeSpan.FromSeconds(10) };

    volatile float progress;
    readonly Task<byte[]> body;

    public WebRequest(string url) => body = Background.Follow(Task.Run(() => Read(url)));

    public bool IsDone => body.IsCompleted;
    /// <summary>From 0 to 1, as far as the server has told the length.</summary>
    public float Progress => IsDone ? 1 : progress;
    /// <summary>Why it failed; null for a success.</summary>
    public string? Error =>
        body.Exception?.InnerException?.Message ?? (body.IsCanceled ? "The server takes too long." : null);
    /// <summary>Only when it is done without an error.</summary>
    public byte[] Bytes => body.Result;
    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>Waits for the end of the request.</summary>
    public IEnumerator<Wait> Finished() { while (!IsDone) yield return Wait.Frame; }

    async Task<byte[]> Read(string url)
    {
        using var answer = await client.GetAsync(url, HttpCompletionOption.ResponseHeadersRead);
        answer.EnsureSuccessStatusCode();
        long length = answer.Content.Headers.ContentLength ?? 0;
        using var from = await answer.Content.ReadAsStreamAsync();
        using var to = new MemoryStream((int)Math.Clamp(length, 0, 1 << 28));
        byte[] buffer = new byte[1 << 16];
        for (int read; (read = await from.ReadAsync(buffer)) > 0;)
        {
            to.Write(buffer, 0, read);
            if (length > 0) progress = Math.Min(0.99f, (float)to.Length / length);
        }
        return to.ToArray();
    }
}
