using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;

namespace Brightmere.Server.Network;

/// <summary>
/// Answers plain web requests: the notice file, which country a player comes from, and to this machine only, whose a
/// support code is.
/// </summary>
sealed class WebDoor(ServerOptions options, World world)
{
    const string Support = "/support/";
    /// <summary>A notice that says nothing, with all that one can say.</summary>
    static readonly string silence = """{"TryVer":0,"TryServerAddr":"","Ver":0,"EventAlert":false"""
        + string.Concat(GameLanguage.All.Where(known => known.HasCountry).Select(known => $",\"{known.Column}\":\"\""))
        + "}";
    static readonly TimeSpan patience = TimeSpan.FromSeconds(10);
    string lastMistake = "";

    /// <summary>Reads one request, answers it and hangs up.</summary>
    public async Task Serve(Guest guest, bool hasRoom)
    {
        if (!hasRoom) return;
        var socket = guest.Socket;
        using var limit = new CancellationTokenSource(patience);
        try
        {
            var buffer = new byte[4096];
            int length = 0;
            while (buffer.AsSpan(0, length).IndexOf("\r\n\r\n"u8) < 0)
            {
                int more = length == buffer.Length ? 0
                    : await socket.ReceiveAsync(buffer.AsMemory(length), limit.Token);
                if (more == 0) return;
                length += more;
            }
            string[] asked = Encoding.ASCII.GetString(buffer, 0, buffer.AsSpan().IndexOf((byte)'\r')).Split(' ');
            string? body = asked is ["GET", var path, ..]
                ? Answer(path.Split('?')[0], ((IPEndPoint)socket.RemoteEndPoint!).Address) : null;
            byte[] content = Encoding.UTF8.GetBytes(body ?? "{}");
            string status = body is null ? "404 Not Found" : "200 OK";
            await socket.SendAsync(Encoding.ASCII.GetBytes(
                $"HTTP/1.1 {status}\r\nContent-Type: application/json; charset=utf-8\r\n"
                + $"Content-Length: {content.Length}\r\nConnection: close\r\n\r\n"), limit.Token);
            for (int sent = 0; sent < content.Length;)
                sent += await socket.SendAsync(content.AsMemory(sent), limit.Token);
            socket.Shutdown(SocketShutdown.Send);
            // the other side hangs up first, so that nothing on the way is lost
            while (await socket.ReceiveAsync(buffer, limit.Token) > 0) { }
        }
        catch (Exception e) when (e is SocketException or OperationCanceledException or ObjectDisposedException) { }
    }

    string? Answer(string path, IPAddress from) => path switch
    {
        "/notice.json" => Notice(),
        // this machine can't tell countries by address, and says so by an empty one
        "/api/v1" => JsonSerializer.Serialize(new { ip = from.ToString(), location = new { country = "" } }),
        _ when path.StartsWith(Support) && IPAddress.IsLoopback(from) =>
            world.OwnerOf(path[Support.Length..]) is { } owner ? JsonSerializer.Serialize(owner) : null,
        _ => null
    };

    /// <summary>An operator's own notice.json in the data folder goes first.</summary>
    string Notice()
    {
        string? own = options.DataFolder is { } folder ? Path.Combine(folder, "notice.json") : null;
        if (own is null || !File.Exists(own)) return silence;
        string text = silence, mistake;
        try
        {
            text = File.ReadAllText(own);
            mistake = MistakeIn(text);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { mistake = e.Message; }
        // everybody asks for it, and once is enough
        if (Interlocked.Exchange(ref lastMistake, mistake) != mistake && mistake != "")
            options.Log($"Players don't see all of notice.json: {mistake}");
        return text;
    }

    /// <summary>What a player's game won't understand, or nothing.</summary>
    static string MistakeIn(string notice)
    {
        try
        {
            using var usual = JsonDocument.Parse(silence);
            using var own = JsonDocument.Parse(notice);
            foreach (var line in own.RootElement.EnumerateObject())
                if (!usual.RootElement.TryGetProperty(line.Name, out var value))
                    return $"there is no \"{line.Name}\".";
                else if (KindOf(value) != KindOf(line.Value))
                    return $"\"{line.Name}\" can't be {line.Value.GetRawText()}.";
            return "";
        }
        catch (JsonException e) { return e.Message; }
        catch (InvalidOperationException) { return "it must begin with {."; }

        static JsonValueKind KindOf(JsonElement value) =>
            value.ValueKind == JsonValueKind.False ? JsonValueKind.True : value.ValueKind;
    }
}
