using System.Net.Sockets;
using System.Threading.Tasks.Sources;

namespace Brightmere.Server.Network;

/// <summary>
/// One client's line: reads a frame, waits for its answer, sends it, reads the next. Buffers live as long as the line.
/// One for which there is no room gets a single answer.
/// </summary>
sealed class Connection(Guest guest, Desk desk, bool hasRoom) : IValueTaskSource<bool>
{
    /// <summary>A client hangs up after five minutes of silence; one that never said anything sensible
    /// gets less.</summary>
    static readonly TimeSpan patience = TimeSpan.FromMinutes(6), firstPatience = TimeSpan.FromSeconds(20),
        shortPatience = TimeSpan.FromSeconds(3);

    readonly Socket socket = guest.Socket;
    readonly byte[] buffer = new byte[8192];
    ManualResetValueTaskSourceCore<bool> answered = new() { RunContinuationsAsynchronously = true };
    int length;

    public readonly PacketStream Request = new(), Reply = new();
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
            while (true)
            {
                while ((length = PacketStream.RequestFrameLength(buffer.AsSpan(0, received))) == 0 || length > received)
                {
                    int more = await socket.ReceiveAsync(buffer.AsMemory(received), limit.Token);
                    if (more == 0) return;
                    received += more;
                }
                if (length < 0) return;
                guest.Heard = Environment.TickCount64;
                answered.Reset();
                desk.Take(this);
                if (!await new ValueTask<bool>(this, answered.Version)) return;
                for (int sent = 0; sent < Answer.Length;) sent += await socket.SendAsync(Answer[sent..], limit.Token);
                if (!hasRoom) { await socket.ReceiveAsync(buffer, limit.Token); return; }
                received -= length;
                buffer.AsSpan(length, received).CopyTo(buffer);
                limit.CancelAfter(patience);
            }
        }
        catch (Exception e) when (e is SocketException or OperationCanceledException or ObjectDisposedException) { }
    }

    /// <summary>Called when the answer is safe: it may be sent now.</summary>
    public void Finish() => answered.SetResult(!Answer.IsEmpty);

    bool IValueTaskSource<bool>.GetResult(short token) => answered.GetResult(token);
    ValueTaskSourceStatus IValueTaskSource<bool>.GetStatus(short token) => answered.GetStatus(token);
    void IValueTaskSource<bool>.OnCompleted(Action<object?> continuation, object? state, short token,
        ValueTaskSourceOnCompletedFlags flags) =>
        answered.OnCompleted(continuation, state, token, flags);
}
