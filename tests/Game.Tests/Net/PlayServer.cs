/*
 * Accepts game connections on a loopback port and plays the server's half of the protocol with
 * scripted answers. The constructor starts a background thread that accepts lines, and a thread
 * for each line reads a request frame, opens it, records it in Asked, gets the reply from Answer,
 * then seals and writes it, until something ends the line. The session cipher is shared between
 * lines, so its counters run on across reconnects, while the packet buffers belong to one line.
 * Set Answer, Drip and Certificate before the requests they are meant for.
 */
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography.X509Certificates;
using Brightmere.Protocol;
using quorvane_netmodule;

namespace Brightmere.Game.Tests;

/// <summary>A game server for tests: it keeps a session's counters as a real one does, answers what it is told to,
/// and remembers what it was asked.</summary>
internal sealed class PlayServer : IDisposable
{
    public const string Key = "key-of-the-session-in-tests";
    public const long User = 77;

    /// <summary>
    /// Port 0 lets the system pick a free port, so the real number is known only once the listener
    /// has started.
    /// </summary>
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly SessionCipher session = new(Key);
    private readonly List<TcpClient> lines = [];

    /// <summary>What to answer; null hangs up instead.</summary>
    public Func<Message, IWire, ResBase?> Answer = static (message, _) => message.NewReply();
    /// <summary>Answers byte by byte, with so many milliseconds between them.</summary>
    public int Drip;
    /// <summary>With one it says who it is, as older servers don't.</summary>
    public X509Certificate2? Certificate;
    /// <summary>
    /// An entry is added before Answer runs, so a request that is hung up on is found here too.
    /// </summary>
    public readonly List<(int Id, int Sequence, IWire Fields)> Asked = [];
    /// <summary>
    /// Closed lines stay in the list, so this counts all that were accepted and a reconnect raises
    /// it.
    /// </summary>
    public int Lines { get { lock (lines) return lines.Count; } }
    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;
    public int NextRequest => session.NextRequest;

    public PlayServer()
    {
        listener.Start();
        new Thread(Accept) { IsBackground = true }.Start();
    }

    private void Accept()
    {
        try
        {
            // Left only by an exception: stopping the listener makes the waiting accept throw, and
            // the catch lets the thread end quietly.
            while (true)
            {
                TcpClient line = listener.AcceptTcpClient();
                lock (lines) lines.Add(line);
                new Thread(() => Serve(line)) { IsBackground = true }.Start();
            }
        }
        catch (Exception e) when (e is SocketException or InvalidOperationException) { }
    }

    private void Serve(TcpClient line)
    {
        byte[] frame = new byte[PacketStream.RequestSize];
        PacketStream request = new(), reply = new();
        using (line)
        {
            try
            {
                Stream stream = line.GetStream();
                if (Certificate is not null)
                {
                    var secret = new SslStream(stream);
                    secret.AuthenticateAsServer(Certificate);
                    stream = secret;
                }
                while (true)
                {
                    // The first four bytes are enough to tell the length of the whole frame. That
                    // length includes them, hence length - 4 for the rest.
                    stream.ReadExactly(frame, 0, 4);
                    int length = PacketStream.RequestFrameLength(frame);
                    if (length < 0) return;
                    stream.ReadExactly(frame, 4, length - 4);
                    ReadOnlySpan<byte> received = frame.AsSpan(0, length);
                    // User index 0 marks a request outside the session, which the packet itself
                    // opens; others go through the session cipher. The reply below must take the
                    // same way.
                    bool mine = PacketStream.RequestUserIdx(received) != 0;
                    if (!(mine ? session.OpenRequest(received, request) : request.OpenRequest(received, ""))) return;
                    Message message = Messages.Find(request.mPacketId)!;
                    // The prefix stands before the fields, so it has to be read off first although
                    // its values are dropped.
                    new SessionPrefix().Wire(request, message.Prefix);
                    IWire fields = message.NewRequest();
                    fields.Wire(request);
                    ResBase? answer;
                    // Answer runs inside the lock, so two lines never run it at once and the
                    // recorded order is the order of answering.
                    lock (Asked)
                    {
                        Asked.Add((message.Id, request.mSeqID, fields));
                        answer = Answer(message, fields);
                    }
                    if (answer is null) return;
                    if (mine) session.StartReply(reply, message.Id);
                    else reply.StartReply(message.Id, 0);
                    answer.WireReply(reply);
                    var sealedReply = mine ? session.SealReply(reply) : reply.SealReply("");
                    // With a Drip of 5, a reply of 100 bytes goes out in 100 writes over at least
                    // half a second.
                    for (int i = 0; i < sealedReply.Length && Drip > 0; i++, Thread.Sleep(Drip))
                        stream.Write(sealedReply.Span.Slice(i, 1));
                    if (Drip == 0) stream.Write(sealedReply.Span);
                }
            }
            catch (Exception e) when (e is IOException or AuthenticationException or ObjectDisposedException) { }
        }
    }

    /// <summary>Plays the messages of logging in, checking a session and setting its counters anew.</summary>
    public ResBase SessionAnswer(Message message) => message.Id switch
    {
        MSG_ID.CS_GENERAL_LOGIN_PRAVOK_FAKE => new Res_General_Login_Pravok
        {
            mUserIdx = User, mSessionKey = Key, mSequenceID_Request = session.NextRequest,
            mSequenceID_Response = session.NextReply
        },
        MSG_ID.CS_SYSTEM_SYNC_SEQUENCE => new Res_System_SyncSequence
        {
            mSequenceID_Request = session.NextRequest, mSequenceID_Response = session.NextReply
        },
        _ => message.NewReply(),
    };

    public void Dispose()
    {
        listener.Stop();
        // Closing a client breaks the read its serving thread is blocked in, which then ends
        // through the catch in Serve.
        lock (lines) foreach (TcpClient line in lines) line.Close();
    }
}
