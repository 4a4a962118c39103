using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Brightmere.Protocol;

// The client's frames. A request: int32 length of the whole frame, int64 user index, cipher of (int16 id, int32
// sequence, payload). A reply: int32 length of the whole frame, a byte without meaning, cipher of (int32 length,
// int16 id, int32 sequence, int32 result, fields).
public sealed partial class PacketStream
{
    public const int RequestSize = 8192;
    public const int RequestHeader = 12;
    public const int ReplyHeader = 5;
    public const int MaxReplyFrame = 524288;

    [ThreadStatic] static Aes? threadsCipher;

    /// <summary>Starts a request: its id and the place of its sequence number.</summary>
    public bool MakePacket(short packet_id)
    {
        Start(new byte[RequestSize], RequestSize, false);
        mPacketLen = 0;
        mPacketId = packet_id;
        write(packet_id).write(0);
        return true;
    }

    public void SetKey(string key) => mEncryptKey = key;
    public void SetUserIdx(long user_idx) => mUserIdx = user_idx;

    public bool SetSequence(int sequence_id)
    {
        BinaryPrimitives.WriteInt32BigEndian(mBuffer.AsSpan(2), sequence_id);
        return true;
    }

    /// <summary>Takes over what another request has written, so that each attempt encrypts a fresh copy.</summary>
    public bool CopyPacketData(byte[] data, int pos)
    {
        data.AsSpan(0, mBuffer.Length).CopyTo(mBuffer);
        position = pos;
        return true;
    }

    /// <summary>Puts the cipher of all that was written behind the room of the header;
    /// false when it doesn't fit.</summary>
    public bool EncryptPacket()
    {
        if (position > mBuffer.Length || RequestHeader + CipherSize(position) > mBuffer.Length) return false;
        byte[] cipher = Encrypt(mBuffer, position, mEncryptKey);
        cipher.CopyTo(mBuffer, RequestHeader);
        position = RequestHeader + cipher.Length;
        return true;
    }

    /// <summary>Turns the written request into the frame to send, the first <see cref="getWriteLength"/> bytes of
    /// the buffer.</summary>
    public bool FlushPacket()
    {
        if (!EncryptPacket()) return false;
        BinaryPrimitives.WriteInt32BigEndian(mBuffer, position);
        BinaryPrimitives.WriteInt64BigEndian(mBuffer.AsSpan(4), mUserIdx);
        return true;
    }

    /// <summary>Takes a decrypted reply and stops at its result code; false when it is too short to be one.</summary>
    public bool ParsePacket(byte[] buffer)
    {
        if (buffer.Length < 10) return false;
        Start(buffer, buffer.Length, true);
        mPacketLen = readInt();
        mPacketId = readShort();
        mSeqID = readInt();
        return true;
    }

    /// <summary>Takes a buffer without a header, to write a result code that a reader then finds after
    /// <see cref="ResetPos"/>.</summary>
    public bool ParsePacket_Error(byte[] buffer)
    {
        Start(buffer, buffer.Length, true);
        return true;
    }

    public static byte[] Encrypt(byte[] originalStrAsBytes, int size, string strKey)
    {
        Aes cipher = GetRijndaelCipher(strKey);
        return cipher.EncryptCbc(originalStrAsBytes.AsSpan(0, size), cipher.IV);
    }

    /// <summary>The plaintext of a reply's whole frame.</summary>
    public static byte[] Decrypt(byte[] encryptedStrAsBytes, int size, string strKey)
    {
        Aes cipher = GetRijndaelCipher(strKey);
        return cipher.DecryptCbc(encryptedStrAsBytes.AsSpan(ReplyHeader, size - ReplyHeader), cipher.IV);
    }

    /// <summary>AES-128 in CBC mode; key and first block are both the first 16 bytes of the key text,
    /// filled up with zeros. Each thread keeps its one.</summary>
    public static Aes GetRijndaelCipher(string key)
    {
        threadsCipher ??= Aes.Create();
        byte[] bytes = KeyText.Bytes(key);
        threadsCipher.Key = bytes;
        threadsCipher.IV = bytes;
        return threadsCipher;
    }

    /// <summary>Padding always adds something, up to a whole block.</summary>
    static int CipherSize(int plain) => (plain / 16 + 1) * 16;

    void Start(byte[] buffer, int size, bool read)
    {
        mBuffer = buffer;
        position = 0;
        end = limit = size;
        reading = read;
    }
}
