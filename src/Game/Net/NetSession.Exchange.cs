using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography;
using Brightmere.Protocol;
using quorvane_netmodule;

namespace Brightmere.Game;

// One request and its reply on the main connection.
public sealed partial class NetSession
{
    /// <summary>Sends a message and reads its reply; null when none came. Without a session a message that needs one
    /// answers itself.</summary>
    T? Exchange<T>(short id, IWire? fields = null, bool bIncreaseSeq = true) where T : ResBase, new()
    {
        if (Protocol.Messages.Find(id)!.NeedsSession && !IsExistSessionKey())
            return new T { mResult = ERR_ID.ERR_INVALID_SESSIONKEY };
        PacketStream? reply = request_response(Request(id, fields),
            KeyText.IsEmptyFor(id) ? 0 : mUserIdx, bIncreaseSeq, false);
        return reply is null ? null : Read<T>(reply);
    }

    PacketStream Request(short id, IWire? fields)
    {
        PacketStream s = NewPacket(id);
        new SessionPrefix { mUserIdx = mUserIdx, mSessionKey = mSessionKey, mPCID = mPCID }
            .Wire(s, Protocol.Messages.Find(id)!.Prefix);
        fields?.Wire(s);
        return s;
    }

    static PacketStream NewPacket(short id)
    {
        StartServerConnect?.Invoke(id);
        var s = new PacketStream();
        s.MakePacket(id);
        return s;
    }

    /// <summary>An answer that is shorter than its fields is none.</summary>
    T? Read<T>(PacketStream r) where T : ResBase, new()
    {
        var ret = new T();
        try
        {
            ret.WireReply(r);
        }
        catch (EndOfStreamException)
        {
            isReplyLost = true;
            Disconnect();
            return null;
        }
        checkResponse(ret);
        return ret;
    }

    /// <summary>
    /// Sends a written request and waits for the reply. When it is lost, the session is checked and its
    /// counters are set anew, and the request goes out once more; the server answers a request that it had
    /// carried out from its memory. Where that fails too, the next request begins with it, since the player
    /// may simply have tried again. If it is another one and the lost one was carried out, it isn't sent: first the
    /// lobby reads anew what the player has.
    /// </summary>
    public PacketStream? request_response(PacketStream s, long user_idx, bool bIncreaseSeq, bool session_check_mode)
    {
        short id = s.mPacketId;
        for (int round = 1; ; round++)
        {
            if (round > 1 || isReplyLost && user_idx != 0)
            {
                if (IsValidSessionKey() is not { } check) return null;
                if (check.mResult != ERR_ID.ERR_OK) return OnlyResult(check.mResult);
                int next = mSequenceID_Request;
                if (!SyncSequenceID()) return null;
                (isReplyLost, wasCarriedOut) = (false, wasCarriedOut || next == mSequenceID_Request);
            }
            if (user_idx != 0)
            {
                if (wasCarriedOut && !IsRepetition(s))
                {
                    // it may cost what the player doesn't know to be spent
                    (IsBehind, wasCarriedOut) = (true, false);
                    return null;
                }
                lastAsked = s;
            }
            PacketStream packet = NewPacket(id);
            packet.CopyPacketData(s.mBuffer, s.getWriteLength());
            packet.SetKey(GetKey_Request(id));
            packet.SetSequence(mSequenceID_Request);
            packet.SetUserIdx(user_idx);
            if (!packet.FlushPacket() || !sendPacket(packet) && !sendPacket(packet)) return null;
            if (bIncreaseSeq) mSequenceID_Request++;
            if (blockingRead(id + 1) is { } reply)
            {
                wasCarriedOut &= user_idx == 0;
                return reply;
            }

            // A reply that comes too late must not be taken for the next request's.
            Disconnect();
            if (session_check_mode) return null;
            isReplyLost = true;
            if (round == 2) return null;
        }
    }

    bool IsRepetition(PacketStream s) => lastAsked is { } last
        && s.mBuffer.AsSpan(0, s.getWriteLength()).SequenceEqual(last.mBuffer.AsSpan(0, last.getWriteLength()));

    static PacketStream OnlyResult(int result)
    {
        var reply = new PacketStream();
        reply.ParsePacket_Error(new byte[6]);
        reply.write(result);
        reply.ResetPos();
        return reply;
    }

    public bool sendPacket(PacketStream s)
    {
        if (mDualLogin) return false;
        if (Connect() && Write(s)) return true;
        Disconnect();
        return false;
    }

    bool Write(PacketStream s)
    {
        try
        {
            mNetInfo.mStream!.Write(s.mBuffer, 0, s.getWriteLength());
            return true;
        }
        catch (IOException)
        {
            return false;
        }
    }

    /// <summary>Makes sure of a connection to the game server; false for one that was idle for too long,
    /// so that the sender opens another.</summary>
    public bool Connect()
    {
        if (mDualLogin)
        {
            Disconnect();
            return false;
        }
        if (mDirectConnect) (mGameServer_IP, mGameServer_port) = (mServer_IP, mServer_port);
        else if ((mGameServer_IP is null || mGameServer_port == 0) && !getGameServerInfo()) return false;
        if (mNetInfo.IsConnected)
        {
            if (mNetInfo.isPacketTimeover()) return false;
            mNetInfo.updatePacketTime();
            return true;
        }
        return Open(mGameServer_IP, mGameServer_port,
            mStressTool ? NetInfo.SOCKET_TIME_OUT_STRESS
                : mLoginMode ? NetInfo.LOGIN_SOCKET_TIME_OUT : NetInfo.SOCKET_TIME_OUT);
    }

    bool Open(string? host, int port, int timeOut)
    {
        Disconnect();
        if (host is null) return false;
        try
        {
            var client = new TcpClient();
            mNetInfo.mTcp_client = client;
            if (client.ConnectAsync(host, port).Wait(NetInfo.SOCKET_TIME_OUT) && client.Connected)
            {
                mNetInfo.Open(timeOut, serverName);
                return true;
            }
        }
        catch (Exception e) when (e is AggregateException or SocketException or IOException or AuthenticationException)
        { NoteOther(e); }
        Disconnect();
        return false;
    }

    /// <summary>Another server at the address knows nothing of this session: it has ended.</summary>
    void NoteOther(Exception? fault) => mDualLogin |= fault is InvalidCredentialException;

    /// <summary>Learns who the server is; from then on every line must lead to the same one. Older servers have no
    /// name, and null means that there is no answer.</summary>
    internal string? AskName()
    {
        Leave();
        serverName = "";
        if (!Connect()) return null;
        try { return serverName = mNetInfo.mStream!.Secure(); }
        catch (Exception e) when (e is IOException or AuthenticationException)
        {
            Disconnect();
            bool isSilent = e.InnerException is SocketException { SocketErrorCode: SocketError.TimedOut };
            if (!isSilent && fn_System_Ping() is { mResult: ERR_ID.ERR_OK }) return "";
            Leave();
            return null;
        }
    }

    public bool Disconnect() => mNetInfo.Close();

    /// <summary>Waits for the next reply on the main connection; null when the connection ends,
    /// is silent for too long, drips or brings something else.</summary>
    public PacketStream? blockingRead(int packet_id)
    {
        long began = 0;
        try
        {
            while (began == 0 || Environment.TickCount64 - began < NetInfo.LongestAnswer)
            {
                int count = mNetInfo.mStream!.Read(mNetInfo.mRead_buffer, mNetInfo.mRead_size,
                    NetInfo.READ_BUFFER_SIZE - mNetInfo.mRead_size);
                if (count < 1) return null;
                if (began == 0) began = Environment.TickCount64;
                mNetInfo.mRead_size += count;
                if (mNetInfo.WholeFrame() is > 0 and int frame) return mNetInfo.Take(frame, GetKey_Response(packet_id));
            }
            return null;
        }
        catch (Exception e) when (e is IOException or InvalidDataException or CryptographicException)
        {
            return null;
        }
        finally
        {
            EndServerConnect?.Invoke();
        }
    }

    /// <summary>Asks the login server where this account's game server is.</summary>
    public bool getGameServerInfo()
    {
        if (mServer_IP is null || mServer_port == 0 || getGameServerInfo_request() is not { } reply
            || Read<Res_GetConnectServerInfo>(reply) is not { mResult: ERR_ID.ERR_OK } info) return false;
        mGameServer_IP = info.mServerIP;
        mGameServer_port = info.mServerPort;
        return true;
    }

    public PacketStream? getGameServerInfo_request()
    {
        if (!Open(mServer_IP, mServer_port, NetInfo.SOCKET_TIME_OUT)) return null;
        PacketStream s = Request(MSG_ID.CS_GET_CONNECT_SERVER_INFO,
            new Req_GetConnectServerInfo { mLoginID = mLoginID });
        PacketStream? reply = s.FlushPacket() && Write(s) ? blockingRead(MSG_ID.SC_GET_CONNECT_SERVER_INFO) : null;
        Disconnect();
        return reply;
    }

    /// <summary>Asks whether the session still holds.</summary>
    public ResBase? IsValidSessionKey()
    {
        if (!IsExistSessionKey()) return new ResBase { mResult = ERR_ID.ERR_INVALID_SESSIONKEY };
        PacketStream? reply = request_response(Request(MSG_ID.CS_GENERAL_ISVALID_SESSIONKEY, null), 0, false, true);
        return reply is null ? null : Handle_IsValidSessionKey(reply);
    }

    public ResBase? Handle_IsValidSessionKey(PacketStream r) => Read<ResBase>(r);

    /// <summary>Takes both counters from the server.</summary>
    public bool SyncSequenceID()
    {
        if (mUserIdx == 0) return false;
        PacketStream? reply = request_response_for_seqID(Request(MSG_ID.CS_SYSTEM_SYNC_SEQUENCE, null), false);
        return reply is not null && Handle_SyncSequenceID(reply);
    }

    /// <summary>Sends once and waits once. The client's own next number travels along:
    /// it tells the server whether the lost request had arrived.</summary>
    public PacketStream? request_response_for_seqID(PacketStream s, bool bIncreaseSeq)
    {
        short id = s.mPacketId;
        s.SetKey(GetKey_Request(id));
        s.SetSequence(mSequenceID_Request);
        if (!s.FlushPacket() || !sendPacket(s)) return null;
        if (bIncreaseSeq) mSequenceID_Request++;
        return blockingRead(id + 1);
    }

    public bool Handle_SyncSequenceID(PacketStream r)
    {
        if (Read<Res_System_SyncSequence>(r) is not { mResult: ERR_ID.ERR_OK } ret) return false;
        mSequenceID_Request = ret.mSequenceID_Request;
        mSequenceID_Response = ret.mSequenceID_Response;
        return true;
    }
}
