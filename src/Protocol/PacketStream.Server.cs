using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Brightmere.Protocol;

// The server's half. One stream for requests and one for replies serve a connection for its whole life:
// their buffers are kept.
public sealed partial class PacketStream
{
    /// <summary>The longest plaintext whose frame the client's buffer holds.</summary>
    const int MaxReply = MaxReplyFrame - ReplyHeader - 16;

    byte[] frame = [];

    /// <summary>What of a request is still unread: right after opening it, its whole payload.</summary>
    public ReadOnlySpan<byte> Unread => mBuffer.AsSpan(position, end - position);

    /// <summary>Result and fields of the written reply: what a server keeps to answer a repeated request.</summary>
    public ReadOnlySpan<byte> ReplyBody => mBuffer.AsSpan(10, position - 10);

    /// <summary>The length of the frame that begins here, 0 while its length is still under way,
    /// -1 when no client sends such a frame.</summary>
    public static int RequestFrameLength(ReadOnlySpan<byte> received)
    {
        if (received.Length < 4) return 0;
        int length = BinaryPrimitives.ReadInt32BigEndian(received);
        return length is > RequestHeader and <= RequestSize && (length - RequestHeader) % 16 == 0 ? length : -1;
    }

    public static long RequestUserIdx(ReadOnlySpan<byte> frame) => BinaryPrimitives.ReadInt64BigEndian(frame[4..]);

    /// <summary>Decrypts a client's whole frame and stops at its payload; false when it was not written
    /// with this key.</summary>
    public bool OpenRequest(ReadOnlySpan<byte> frame, string key)
    {
        Aes cipher = GetRijndaelCipher(key);
        return OpenRequest(frame, cipher);
    }

    /// <summary>As above, but looks at the first block alone before it decrypts the rest:
    /// the sequence number inside must be the expected one.</summary>
    public bool OpenRequest(ReadOnlySpan<byte> frame, string key, int sequence)
    {
        Aes cipher = GetRijndaelCipher(key);
        Span<byte> first = stackalloc byte[16];
        cipher.DecryptCbc(frame.Slice(RequestHeader, 16), cipher.IV, first, PaddingMode.None);
        return BinaryPrimitives.ReadInt32BigEndian(first[2..]) == sequence && OpenRequest(frame, cipher);
    }

    bool OpenRequest(ReadOnlySpan<byte> frame, Aes cipher)
    {
        if (mBuffer.Length < RequestSize) mBuffer = new byte[RequestSize];
        int size;
        try
        {
            size = cipher.DecryptCbc(frame[RequestHeader..], cipher.IV, mBuffer);
        }
        catch (CryptographicException)
        {
            return false;
        }
        if (size < 6) return false;
        Start(mBuffer, size, true);
        mUserIdx = RequestUserIdx(frame);
        mPacketId = readShort();
        mSeqID = readInt();
        return true;
    }

    /// <summary>Starts the reply to a request; its result code and fields follow.</summary>
    public void StartReply(int requestId, int sequence)
    {
        if (mBuffer.Length < RequestSize) mBuffer = new byte[RequestSize];
        Start(mBuffer, mBuffer.Length, false);
        limit = MaxReply;
        mPacketId = (short)(requestId + 1);
        mSeqID = sequence;
        write(0).write(mPacketId).write(sequence);
    }

    /// <summary>Says again what <see cref="ReplyBody"/> gave for an earlier reply.</summary>
    public void Repeat(ReadOnlySpan<byte> replyBody) => replyBody.CopyTo(Take(replyBody.Length));

    /// <summary>The frame of the written reply; it stays valid until the next one.</summary>
    public ReadOnlyMemory<byte> SealReply(string key)
    {
        int size = ReplyHeader + CipherSize(position);
        if (frame.Length < size) frame = new byte[ReplyHeader + mBuffer.Length + 16];
        BinaryPrimitives.WriteInt32BigEndian(mBuffer, position);
        BinaryPrimitives.WriteInt32BigEndian(frame, size);
        Aes cipher = GetRijndaelCipher(key);
        cipher.EncryptCbc(mBuffer.AsSpan(0, position), cipher.IV, frame.AsSpan(ReplyHeader));
        return frame.AsMemory(0, size);
    }

    void Grow(int size)
    {
        if (size > limit - position) throw new EndOfStreamException("the packet ends here");
        System.Array.Resize(ref mBuffer, Math.Min(Math.Max(position + size, mBuffer.Length * 2), limit));
        end = mBuffer.Length;
    }
}
