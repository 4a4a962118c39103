using System.Net;
using System.Text;
using System.Text.Json;

namespace Brightmere.Server.Network;

/// <summary>Answers plain web requests: the notice file and which country a player comes from.</summary>
sealed class WebDoor : IDisposable
{
    readonly HttpListener listener = new();
    readonly ServerOptions options;

    public WebDoor(ServerOptions options, int port)
    {
        this.options = options;
        string host = options.Address.Equals(IPAddress.Any) ? "+" : options.Address.ToString();
        listener.Prefixes.Add($"http://{host}:{port}/");
        listener.Start();
        _ = Serve();
    }

    async Task Serve()
    {
        while (listener.IsListening)
        {
            try
            {
                var call = await listener.GetContextAsync();
                string? body = call.Request.Url?.AbsolutePath switch { "/notice.json" => Notice(), "/api/v1" => Country(call.Request), _ => null };
                call.Response.StatusCode = body is null ? 404 : 200;
                call.Response.ContentType = "application/json; charset=utf-8";
                byte[] bytes = Encoding.UTF8.GetBytes(body ?? "{}");
                call.Response.ContentLength64 = bytes.Length;
                await call.Response.OutputStream.WriteAsync(bytes);
                call.Response.Close();
            }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException or IOException or InvalidOperationException)
            {
                if (!listener.IsListening) return;
            }
        }
    }

    /// <summary>An operator's own notice.json in the data folder goes first.</summary>
    string Notice()
    {
        string? own = options.DataFolder is { } folder ? Path.Combine(folder, "notice.json") : null;
        if (own is not null && File.Exists(own))
            try { return File.ReadAllText(own); }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { options.Log($"notice.json can't be read: {e.Message}"); }
        return """
            {"TryVer":0,"TryServerAddr":"","Ver":0,"EventAlert":false,
            "KR":"","CN":"","DE":"","FR":"","ID":"","JP":"","PT":"","RU":"","TH":"","TW":"","US":"","VN":""}
            """;
    }

    /// <summary>This machine can't tell countries by address, and says so by an empty one.</summary>
    static string Country(HttpListenerRequest request) =>
        JsonSerializer.Serialize(new { ip = request.RemoteEndPoint.Address.ToString(), location = new { country = "" } });

    public void Dispose() => listener.Close();
}
