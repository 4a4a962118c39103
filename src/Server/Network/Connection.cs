using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Threading.Tasks.Sources;

namespace Brightmere.Server.Network;

/// <summary>
/// One client's line: reads a frame, waits for its answer, sends it, reads the next. Its buffers are used again.
/// One for which there is no room gets a single answer.
/// </summary>
sealed class Connection(Guest guest, Desk desk, bool hasRoom) : IValueTaskSource<bool>
{
    /// <summary>A client hangs up after five minutes of silence; one that never said anything sensible
    /// gets less.</summary>
    static readonly TimeSpan patience = TimeSpan.FromMinutes(6), firstPatience = TimeSpan.FromSeconds(20),
        shortPatience = TimeSpan.FromSeconds(3);
    /// <summary>How a game begins that asks for the server's certificate. All others begin with a frame's length.
    /// </summary>
    const byte Greeting = 22;
    /// <summary>Answers above this are rare, and their room is given back.</summary>
    const int LongAnswer = 65536;

    /// <summary>The arithmetic of greetings is done one by one for each address, so that whoever floods the server with
    /// them holds up himself.</summary>
    static readonly SemaphoreSlim[] turns = [.. Enumerable.Range(0, 64).Select(_ => new SemaphoreSlim(1))];

    readonly Socket socket = guest.Socket;
    readonly byte[] buffer = new byte[8192];
    ManualResetValueTaskSourceCore<bool> answered = new() { RunContinuationsAsynchronously = true };
    int length;

    public readonly PacketStream Request = new();
    public PacketStream Reply { get; private set; } = new();
    /// <summary>The whole frame that waits for its answer.</summary>
    public ReadOnlySpan<byte> Frame => buffer.AsSpan(0, length);
    public bool HasRoom => hasRoom;
    public void KnowPlayer(long account) => guest.Player = account;
    /// <summary>The answer, good until the next one; empty when the line must be cut.</summary>
    public ReadOnlyMemory<byte> Answer;
    public Way Way => guest.Way;

    public async Task Run(CancellationToken stop)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(stop);
        try
        {
            socket.NoDelay = true;
            int received = 0;
            limit.CancelAfter(hasRoom ? firstPatience : shortPatience);
            await using var line = await Open(limit.Token);
            while (true)
            {
                while ((length = PacketStream.RequestFrameLength(buffer.AsSpan(0, received))) == 0 || length > received)
                {
                    int more = await line.ReadAsync(buffer.AsMemory(received), limit.Token);
                    if (more == 0) return;
                    received += more;
                }
                if (length < 0) return;
                guest.Heard = Environment.TickCount64;
                answered.Reset();
                desk.Take(this);
                if (!await new ValueTask<bool>(this, answered.Version)) return;
                await line.WriteAsync(Answer, limit.Token);
                if (Answer.Length > LongAnswer) (Reply, Answer) = (new(), default);
                if (!hasRoom) { await line.ReadAtLeastAsync(buffer, 1, false, limit.Token); return; }
                received -= length;
                buffer.AsSpan(length, received).CopyTo(buffer);
                limit.CancelAfter(patience);
            }
        }
        catch (Exception e) when (e is IOException or SocketException or AuthenticationException
            or OperationCanceledException or ObjectDisposedException) { }
    }

    async Task<Stream> Open(CancellationToken stop)
    {
        var plain = new NetworkStream(socket);
        await socket.ReceiveAsync(buffer.AsMemory(0, 1), SocketFlags.Peek, stop);
        if (buffer[0] != Greeting) return plain;
        await Task.Yield(); // the loop that lets others in goes on
        var secret = new SslStream(plain);
        try { await await Greet(secret, stop); }
        catch { await secret.DisposeAsync(); throw; }
        return secret;
    }

    /// <summary>Answers a greeting. What follows depends on the game, and others needn't wait for that.</summary>
    async Task<Task> Greet(SslStream secret, CancellationToken stop)
    {
        var turn = turns[(uint)Way.From.GetHashCode() % turns.Length];
        await turn.WaitAsync(stop);
        try
        {
            return secret.AuthenticateAsServerAsync(
                new SslServerAuthenticationOptions { ServerCertificateContext = desk.World.Certificate }, stop);
        }
        finally { turn.Release(); }
    }

    /// <summary>Called when the answer is safe: it may be sent now.</summary>
    public void Finish() => answered.SetResult(!Answer.IsEmpty);

    bool IValueTaskSource<bool>.GetResult(short token) => answered.GetResult(token);
    ValueTaskSourceStatus IValueTaskSource<bool>.GetStatus(short token) => answered.GetStatus(token);
    void IValueTaskSource<bool>.OnCompleted(Action<object?> continuation, object? state, short token,
        ValueTaskSourceOnCompletedFlags flags) =>
        answered.OnCompleted(continuation, state, token, flags);
}
