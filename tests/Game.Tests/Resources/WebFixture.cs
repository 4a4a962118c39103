using System.Net;
using System.Net.Sockets;

namespace Brightmere.Game.Tests;

/// <summary>A web server of a few files on this machine. It counts how often each is asked for.</summary>
sealed class WebFixture : IDisposable
{
    readonly HttpListener listener = new();
    public readonly Dictionary<string, Func<int, byte[]>> Files = [];
    public readonly List<string> Asked = [];
    public readonly string Address;

    public WebFixture()
    {
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            Address = $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/";
        }
        listener.Prefixes.Add(Address);
        listener.Start();
        _ = Serve();
    }

    async Task Serve()
    {
        try
        {
            while (true)
            {
                var call = await listener.GetContextAsync();
                string name = call.Request.Url!.AbsolutePath[1..];
                int before;
                lock (Asked) { before = Asked.Count(asked => asked == name); Asked.Add(name); }
                if (Files.TryGetValue(name, out var body)) await call.Response.OutputStream.WriteAsync(body(before));
                else call.Response.StatusCode = 404;
                call.Response.Close();
            }
        }
        catch (Exception e) when (e is HttpListenerException or ObjectDisposedException) { }
    }

    public void Dispose() => listener.Close();
}
