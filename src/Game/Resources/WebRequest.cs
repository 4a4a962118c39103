using System.Text;
using Brightmere.Engine;

namespace Brightmere.Game;

/// <summary>A file on its way from a web server. Routines look at it once a frame.</summary>
public sealed class WebRequest
{
    const int LongestText = 1 << 20;
    static readonly TimeSpan patience = TimeSpan.FromSeconds(10);
    static readonly HttpClient client = new() { Timeout = Timeout.InfiniteTimeSpan };

    volatile float progress;
    readonly Task<byte[]> body;

    /// <param name="isDownload">It may be large and take its time, as long as something comes.</param>
    public WebRequest(string url, bool isDownload = false) =>
        body = Background.Follow(Task.Run(() => Read(url, isDownload)));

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

    async Task<byte[]> Read(string url, bool isDownload)
    {
        using var limit = new CancellationTokenSource(patience);
        using var answer = await client.GetAsync(url, HttpCompletionOption.ResponseHeadersRead, limit.Token);
        answer.EnsureSuccessStatusCode();
        long length = answer.Content.Headers.ContentLength ?? 0;
        using var from = await answer.Content.ReadAsStreamAsync(limit.Token);
        using var to = new MemoryStream((int)Math.Clamp(length, 0, isDownload ? 1 << 28 : LongestText));
        byte[] buffer = new byte[1 << 16];
        for (int read; (read = await from.ReadAsync(buffer, limit.Token)) > 0;)
        {
            to.Write(buffer, 0, read);
            if (isDownload) limit.CancelAfter(patience);
            else if (to.Length > LongestText) throw new InvalidDataException("The answer is too long.");
            if (length > 0) progress = Math.Min(0.99f, (float)to.Length / length);
        }
        return to.ToArray();
    }
}
