using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using Brightmere.Protocol;
using quorvane_netmodule;
using static Brightmere.Protocol.ERR_ID;
using static Brightmere.Protocol.MSG_ID;

namespace Brightmere.Server.Tests;

/// <summary>A server on a free port with its store in a folder of its own, under a clock that the test turns.</summary>
public abstract class ServerTest : IDisposable
{
    protected readonly string Folder = Directory.CreateTempSubdirectory("server").FullName;
    protected readonly List<string> Faults = [];
    protected DateTime Now = new(2026, 5, 4, 12, 0, 0, DateTimeKind.Utc);
    /// <summary>How far the machine's clock was set back.</summary>
    protected TimeSpan Back;
    /// <summary>What stands above the milliseconds since the machine was started.</summary>
    protected long MachineStart;
    protected GameServer Server;

    protected ServerTest() => Server = Start();

    GameServer Start() => GameServer.Start(new()
    {
        DataFolder = Folder, Data = SmallWorld.Data, Clock = () => Now - Back,
        Uptime = () => MachineStart + Now.Ticks / TimeSpan.TicksPerMillisecond, Zone = TimeZoneInfo.Utc, Seed = 7,
        Log = Faults.Add
    });
    protected void Restart() { Server.Dispose(); Server = Start(); }

    public virtual void Dispose()
    {
        Server.Dispose();
        NoFaults();
        Directory.Delete(Folder, recursive: true);
    }

    protected TestClient Connect() => new(Server.Port);
    protected TestClient LogIn(string login) { var client = Connect(); client.LogIn(login); return client; }

    /// <summary>A new player who has a name and plays the first class.</summary>
    protected TestClient Begin(string name = "Rosa")
    {
        var client = LogIn("guest_" + name);
        client.Refused(ERR_OK, CS_GENERAL_CHANGE_USERNAME, new Req_General_ChangeUserName { mUserNewName = name });
        client.Refused(ERR_OK, CS_GENERAL_SELECT_CHARACTER,
            new Req_General_SelectCharacter { mCharID = SmallWorld.Swordhand });
        client.Character = SmallWorld.Swordhand;
        return client;
    }

    protected void NoFaults() => Assert.True(Faults.Count == 0, string.Join('\n', Faults));

    protected void Pass(double seconds) => Now = Now.AddSeconds(seconds);
}

/// <summary>Speaks the protocol over a real socket and counts its numbers like the game.</summary>
public sealed class TestClient(int port, string from = "127.0.0.1") : IDisposable
{
    readonly PacketStream packet = new();
    TcpClient line = Open(port, from);
    public long UserIdx;
    public string Key = "";
    public int Character, NextRequest = 1, NextReply = 1;

    static TcpClient Open(int port, string from)
    {
        var line = new TcpClient(new IPEndPoint(IPAddress.Parse(from), 0)) { NoDelay = true, ReceiveTimeout = 60_000 };
        line.Connect(IPAddress.Loopback, port);
        return line;
    }

    public void LogIn(string login, string token = "")
    {
        var reply = Ask<Res_General_Login_Pravok>(CS_GENERAL_LOGIN_PRAVOK_FAKE,
            new Req_General_Login_Pravok { mVID = login, mVIDSessionKey = token, mDID = "US_English" });
        Assert.Equal(0, reply.mResult);
        UserIdx = reply.mUserIdx;
        Key = reply.mSessionKey;
        NextRequest = reply.mSequenceID_Request;
        NextReply = reply.mSequenceID_Response;
    }

    public TReply Ask<TReply>(short id, IWire? request = null) where TReply : ResBase =>
        (TReply)Read(id, Send(id, request))!;

    /// <summary>The answer must be a success.</summary>
    public TReply Do<TReply>(short id, IWire? request = null) where TReply : ResBase
    {
        var reply = Ask<TReply>(id, request);
        Assert.Equal(0, reply.mResult);
        return reply;
    }

    /// <summary>The answer must be this refusal.</summary>
    public void Refused(int code, short id, IWire? request = null) =>
        Assert.Equal(code, Ask<ResBase>(id, request).mResult);

    public byte[] Send(short id, IWire? request = null)
    {
        byte[] frame = Frame(id, request);
        line.GetStream().Write(frame);
        return frame;
    }

    public void SendRaw(ReadOnlySpan<byte> bytes) => line.GetStream().Write(bytes);

    byte[] Frame(short id, IWire? request)
    {
        bool empty = KeyText.IsEmptyFor(id);
        packet.MakePacket(id);
        packet.SetSequence(NextRequest);
        var prefix = new SessionPrefix { mUserIdx = UserIdx, mSessionKey = Key, mPCID = Character };
        prefix.Wire(packet, Messages.Find(id)!.Prefix);
        request?.Wire(packet);
        packet.SetKey(empty ? "" : KeyText.Of(NextRequest, Key));
        packet.SetUserIdx(empty ? 0 : UserIdx);
        packet.FlushPacket();
        if (!empty) NextRequest++;
        return packet.GetBuffer()[..packet.getWriteLength()];
    }

    public ResBase? Read(short id, byte[]? _ = null)
    {
        byte[] frame = ReadFrame();
        if (frame.Length == 0) return null;
        var packet = new PacketStream();
        byte[] plain = PacketStream.Decrypt(frame, frame.Length,
            KeyText.IsEmptyFor(id) ? "" : KeyText.Of(NextReply++, Key));
        packet.ParsePacket(plain);
        Assert.Equal(id + 1, packet.mPacketId);
        var reply = Messages.Find(id)!.NewReply();
        reply.WireReply(packet);
        return reply;
    }

    /// <summary>A whole frame, or nothing when the server has hung up.</summary>
    public byte[] ReadFrame()
    {
        var stream = line.GetStream();
        byte[] head = new byte[4];
        try { if (stream.ReadAtLeast(head, 4, throwOnEndOfStream: false) < 4) return []; }
        catch (IOException e)
            when (e.InnerException is SocketException { SocketErrorCode: SocketError.ConnectionReset })
        {
            return [];
        }
        byte[] frame = new byte[BinaryPrimitives.ReadInt32BigEndian(head)];
        head.CopyTo(frame, 0);
        stream.ReadExactly(frame.AsSpan(4));
        return frame;
    }

    public void Reconnect(int? other = null)
    {
        line.Dispose();
        line = Open(other ?? port, from);
    }
    public void Dispose() => line.Dispose();
}
