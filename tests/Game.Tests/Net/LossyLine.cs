using System.Net;
using System.Net.Sockets;

namespace Brightmere.Game.Tests;

/// <summary>A line to a server that can lose its answers: the requests arrive all the same, and it notes them.
/// </summary>
sealed class LossyLine : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    public volatile bool Loses;
    /// <summary>Answers come byte by byte, with so many milliseconds between them.</summary>
    public int Drip;
    public readonly List<byte[]> Heard = [];
    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    /// <summary>Lays itself between the game and its server.</summary>
    public LossyLine()
    {
        int server = NetModule.ServerPort;
        listener.Start();
        NetModule.NET().Disconnect();
        NetModule.NET().mServer_port = Port;
        new Thread(() =>
        {
            try
            {
                while (true)
                {
                    var (near, far) = (listener.AcceptTcpClient(), new TcpClient("127.0.0.1", server));
                    new Thread(() => Pass(near, far, answers: false)) { IsBackground = true }.Start();
                    new Thread(() => Pass(far, near, answers: true)) { IsBackground = true }.Start();
                }
            }
            catch (Exception e) when (e is SocketException or InvalidOperationException) { }
        }) { IsBackground = true }.Start();
    }

    void Pass(TcpClient from, TcpClient to, bool answers)
    {
        byte[] bytes = new byte[65536];
        using (from) using (to)
            try
            {
                while (from.GetStream().Read(bytes) is > 0 and var count && !(answers && Loses))
                {
                    if (!answers) lock (Heard) Heard.Add(bytes[..count]);
                    for (int i = 0; i < count && answers && Drip > 0; i++, Thread.Sleep(Drip))
                        to.GetStream().Write(bytes, i, 1);
                    if (!answers || Drip == 0) to.GetStream().Write(bytes, 0, count);
                }
            }
            catch (Exception e) when (e is IOException or InvalidOperationException) { }
    }

    public void Dispose() => listener.Stop();
}
