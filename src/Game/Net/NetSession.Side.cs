/*
 * Runs the chat poll and the presence ping as routines that wait frame by frame. Both pass through
 * request_response_async, which keys the packet, has sendPacket_async connect and write, reads a
 * reply if one is wanted, and closes. The steps report failure through shared state, not results:
 * a NetInfo that is no longer connected, or mReceivePacket_Async still null. Callers must
 * therefore test these after each nested routine.
 */
using System.Net.Sockets;
using System.Security.Cryptography;
using Brightmere.Engine;
using Brightmere.Protocol;
using quorvane_netmodule;

namespace Brightmere.Game;

// Exchanges that must not hold the game up: each opens a connection of its own, asks once and closes it.
// They move no counter.
public sealed partial class NetSession
{
    /// <summary>1 when the operation has ended, -1 when it takes too long, else 0.</summary>
    public int IsAsyncComplete(IAsyncResult ar, int check_time)
    {
        // A failed or cancelled task counts as ended too, so callers still have to check
        // IsCompletedSuccessfully.
        if (ar.IsCompleted) return 1;
        // The unchecked difference stays right when TickCount wraps: from 2147483637 to
        // -2147483628 it gives 31 ms.
        return unchecked(Environment.TickCount - check_time) > (mStressTool ? NetInfo.SOCKET_TIME_OUT_STRESS
            : NetInfo.SOCKET_TIME_OUT) ? -1 : 0;
    }

    public bool Disconnect_async(NetInfo net_info) => net_info.Close();

    public IEnumerator<Wait> Connect_async(NetInfo net_info)
    {
        yield return Wait.Frame;
        Disconnect_async(net_info);
        if (!isNetwork() || mGameServer_IP is null) yield break;
        var client = new TcpClient();
        net_info.mTcp_client = client;
        // Copied before the task starts, since setServerInfo can clear the address while the
        // worker is still connecting.
        var (host, port) = (mGameServer_IP, mGameServer_port);
        Task connect = Background.Follow(Task.Run(() =>
        {
            client.Connect(host, port);
            net_info.Open(NetInfo.SOCKET_TIME_OUT, serverName);
        }));
        int began = Environment.TickCount;
        while (IsAsyncComplete(connect, began) == 0) yield return Wait.Frame;
        // The task wraps its failure in an AggregateException, so the cause is the inner one; it
        // is null after success or a timeout.
        NoteOther(connect.Exception?.InnerException);
        if (!connect.IsCompletedSuccessfully || !net_info.IsConnected) Disconnect_async(net_info);
    }

    public IEnumerator<Wait> sendPacket_async(PacketStream s, NetInfo net_info)
    {
        yield return StartRoutine(Connect_async(net_info));
        if (!net_info.IsConnected) yield break;
        try
        {
            // Only the written part of the buffer goes out, not its whole length.
            net_info.mStream!.Write(s.mBuffer, 0, s.getWriteLength());
        }
        catch (IOException)
        {
            Disconnect_async(net_info);
        }
    }

    /// <summary>Reads one reply into <see cref="mReceivePacket_Async"/>, which stays null when none comes.</summary>
    public IEnumerator<Wait> blockingRead_async(int packet_id, NetInfo net_info)
    {
        int start = Environment.TickCount;
        // This limit spans the whole reply, while IsAsyncComplete limits a single read. It is
        // tested only between reads, so the last one may run past it.
        while (mReceivePacket_Async is null && unchecked(Environment.TickCount - start) < NetInfo.LongestAnswer)
        {
            // A reply may arrive in pieces, so each read appends: with 10 bytes held, 6 more land
            // at offset 10 and make mRead_size 16.
            Task<int> read = Background.Follow(net_info.mStream!.ReadAsync(net_info.mRead_buffer, net_info.mRead_size,
                NetInfo.READ_BUFFER_SIZE - net_info.mRead_size));
            int began = Environment.TickCount;
            while (IsAsyncComplete(read, began) == 0) yield return Wait.Frame;
            // The order matters: Result would block on an unfinished read and throw on a failed
            // one. Zero bytes means that the stream has ended.
            if (!read.IsCompletedSuccessfully || read.Result < 1) yield break;
            net_info.mRead_size += read.Result;
            try
            {
                if (net_info.WholeFrame() is > 0 and int frame)
                    mReceivePacket_Async = net_info.Take(frame, GetKey_Response(packet_id));
            }
            catch (Exception e) when (e is InvalidDataException or CryptographicException)
            {
                yield break;
            }
        }
        EndServerConnect?.Invoke();
    }

    public IEnumerator<Wait> request_response_async(PacketStream s, NetInfo net_info, bool bSendOnly)
    {
        int id = s.mPacketId;
        s.SetKey(GetKey_Request(id));
        // A reply left from before would end the loop in blockingRead_async before it read
        // anything.
        mReceivePacket_Async = null;
        if (!s.FlushPacket()) yield break;
        yield return StartRoutine(sendPacket_async(s, net_info));
        if (!net_info.IsConnected) yield break;
        // A reply's number is its request's plus one; GetKey_Response takes the one off again to
        // choose the key.
        if (!bSendOnly) yield return StartRoutine(blockingRead_async(id + 1, net_info));
        Disconnect_async(net_info);
    }

    /// <summary>Fetches the chat's new lines into the collector.</summary>
    public IEnumerator<Wait> fn_Chat_GetMessage(Req_Chat_GetMessage param)
    {
        yield return Wait.Frame;
        if (!isNetwork()) yield break;
        if (!IsExistSessionKey())
        {
            mChatGetMessage_Routine.mResult = ERR_ID.ERR_OK;
            yield break;
        }
        yield return StartRoutine(request_response_async(Request(MSG_ID.CS_CHAT_GET_MESSAGE, param),
            mNetInfo_Chat_GetMessage_Routine, false));
        // Without a reply the collector keeps its lines and its last result.
        if (mReceivePacket_Async is null) yield break;
        Res_Chat_GetMessage ret = Handle_Chat_GetMessage(mReceivePacket_Async);
        if (ret.mResult == ERR_ID.ERR_OK) mChatGetMessage_Routine.mChatList.AddRange(ret.mChatList);
    }

    /// <summary>A reply that breaks off keeps the lines before the break.</summary>
    public Res_Chat_GetMessage Handle_Chat_GetMessage(PacketStream r)
    {
        var ret = new Res_Chat_GetMessage();
        try
        {
            ret.WireReply(r);
        }
        catch (EndOfStreamException) { }
        // An invalid session key sets mDualLogin here, which makes isNetwork false and stops later
        // polls and pings.
        checkResponse(ret);
        return ret;
    }

    /// <summary>Tells the server that the player is still there.</summary>
    public IEnumerator<Wait> fn_General_UserIngamePing()
    {
        yield return Wait.Frame;
        if (!isNetwork() || !IsExistSessionKey()) yield break;
        // Send only: the connection closes after the write, so the ping learns nothing from the
        // server.
        yield return StartRoutine(request_response_async(Request(MSG_ID.CS_GENERAL_USER_INGAME_PING, null),
            mNetInfo_General_UserIngamePing, true));
    }
}
