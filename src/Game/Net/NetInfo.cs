using System.Buffers.Binary;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography.X509Certificates;
using Brightmere.Protocol;
using Brightmere.Server.Storage;

namespace Brightmere.Game;

/// <summary>The stream of a connection to the game server; closing it closes the socket.</summary>
public sealed class QuorvaneNetStream(Socket socket) : NetworkStream(socket, ownsSocket: true)
{
    /// <summary>What travels under the cipher. A server that drips it would keep each frame waiting.</summary>
    sealed class Cover(Socket socket) : NetworkStream(socket)
    {
        /// <summary>When the first bytes came of what is being read; 0 before.</summary>
        public long Began;

        public override int Read(Span<byte> buffer)
        {
            if (Began != 0 && Environment.TickCount64 - Began > NetInfo.LongestAnswer)
                throw new IOException("the server drips");
            int count = base.Read(buffer);
            if (Began == 0) Began = Environment.TickCount64;
            return count;
        }
    }

    Cover? cover;
    SslStream? secret;

    /// <summary>From now on only the server can read what is sent. Gives its name, which must be the expected one, if
    /// any. Throws an IOException or an AuthenticationException when it doesn't prove one, and for another's name an
    /// InvalidCredentialException.</summary>
    public string Secure(string expected = "")
    {
        string name = "";
        var stream = new SslStream(cover = new(Socket));
        try
        {
            stream.AuthenticateAsClient(new SslClientAuthenticationOptions
            {
                // nobody else has signed it: its key is all that counts
                CertificateChainPolicy = new()
                { RevocationMode = X509RevocationMode.NoCheck, DisableCertificateDownloads = true },
                RemoteCertificateValidationCallback = (_, shown, _, _) =>
                {
                    if (shown is X509Certificate2 its) name = Seal.NameOf(its);
                    return name != "" && (expected == "" || name == expected);
                }
            });
        }
        catch
        {
            stream.Dispose();
            if (expected != "" && name != "" && name != expected)
                throw new InvalidCredentialException("another server answers");
            throw;
        }
        secret = stream;
        return name;
    }

    public override int Read(byte[] buffer, int offset, int count)
    {
        if (secret is null) return base.Read(buffer, offset, count);
        cover!.Began = 0;
        return secret.Read(buffer, offset, count);
    }
    public override Task<int> ReadAsync(byte[] buffer, int offset, int count, CancellationToken stop) =>
        secret?.ReadAsync(buffer, offset, count, stop) ?? base.ReadAsync(buffer, offset, count, stop);
    public override void Write(byte[] buffer, int offset, int count)
    {
        if (secret is null) base.Write(buffer, offset, count); else secret.Write(buffer, offset, count);
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing) secret?.Dispose();
        base.Dispose(disposing);
    }
}

/// <summary>One TCP connection and what has arrived on it. Times are milliseconds.</summary>
public sealed class NetInfo
{
    public const int READ_BUFFER_SIZE = PacketStream.MaxReplyFrame;
    public const int SOCKET_TIME_OUT = 5000;
    public const int LOGIN_SOCKET_TIME_OUT = 30000;
    public const int SOCKET_TIME_OUT_STRESS = 5000000;
    /// <summary>From an answer's first byte to its last.</summary>
    public static int LongestAnswer { get; set; } = 15000;
    const int LongestIdle = 299999;

    public TcpClient? mTcp_client;
    public QuorvaneNetStream? mStream;
    public readonly byte[] mRead_buffer = new byte[READ_BUFFER_SIZE];
    public int mRead_size;
    public int mLastPacketTime;

    public bool IsConnected => mTcp_client is { Connected: true };

    /// <summary>The server has given a connection up that was silent for so long.</summary>
    public bool isPacketTimeover() => unchecked(Environment.TickCount - mLastPacketTime) > LongestIdle;
    public void updatePacketTime() => mLastPacketTime = Environment.TickCount;

    /// <summary>Makes the connected client ready for frames. A server that has told its name must prove it anew.
    /// </summary>
    public void Open(int timeOut, string server = "")
    {
        Socket socket = mTcp_client!.Client;
        socket.NoDelay = true;
        socket.Blocking = true;
        SetTimeOut(timeOut);
        mStream = new QuorvaneNetStream(socket);
        if (server != "") mStream.Secure(server);
        updatePacketTime();
    }

    public void SetTimeOut(int milliseconds)
    {
        if (!IsConnected) return;
        mTcp_client!.ReceiveTimeout = milliseconds;
        mTcp_client.SendTimeout = milliseconds;
    }

    /// <summary>Closes and forgets the connection and all that it had received; false when closing failed.</summary>
    public bool Close()
    {
        try
        {
            mTcp_client?.Close();
            mStream?.Close();
            return true;
        }
        catch (Exception e) when (e is IOException or SocketException)
        {
            return false;
        }
        finally
        {
            mTcp_client = null;
            mStream = null;
            mRead_size = 0;
        }
    }

    /// <summary>The length of the first reply frame once all of it is here, else 0.</summary>
    public int WholeFrame()
    {
        if (mRead_size < PacketStream.ReplyHeader) return 0;
        int length = BinaryPrimitives.ReadInt32BigEndian(mRead_buffer);
        if (length is <= PacketStream.ReplyHeader or > READ_BUFFER_SIZE)
            throw new InvalidDataException($"no reply has {length} bytes");
        return length <= mRead_size ? length : 0;
    }

    /// <summary>Takes the first frame out; what came after it moves to the front.</summary>
    public PacketStream Take(int frame, string key)
    {
        byte[] plain = PacketStream.Decrypt(mRead_buffer, frame, key);
        mRead_size -= frame;
        Buffer.BlockCopy(mRead_buffer, frame, mRead_buffer, 0, mRead_size);
        var reply = new PacketStream();
        return reply.ParsePacket(plain) ? reply : throw new InvalidDataException("the reply is too short");
    }
}
