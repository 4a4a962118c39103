/*
 * Pins down the packet format and the session rules built on it. The first tests compare exact
 * bytes, since both ends must agree on them; the next feed false counts, oversized packets and
 * impossible lengths. The last ones follow SessionCipher, which takes a new key from KeyText for
 * each request and reply and keeps count of them. The helpers at the end build a sealed request
 * and a plain reply with a chosen count.
 */
using System.Buffers.Binary;
using quorvane_netmodule;

namespace Brightmere.Protocol.Tests;

public class PacketStreamTests
{
    private const string Key = "secret-key-of-a-session";

    [Fact]
    public void A_request_has_these_bytes()
    {
        var packet = new PacketStream();
        // Sequence, key and user index must be set before FlushPacket, which seals the packet. The
        // key is made for the same sequence number, 12.
        packet.MakePacket(MSG_ID.CS_GENERAL_GETUSERINFO);
        packet.SetSequence(12);
        packet.SetKey(KeyText.Of(12, Key));
        packet.SetUserIdx(7);
        Assert.True(packet.FlushPacket());
        // 0x1C is 28, the whole frame: 4 bytes of length, 8 of user index and one encrypted block
        // of 16. The reply in the next test has 4 + 1 + 16 = 21, or 0x15.
        Assert.Equal("0000001C" + "0000000000000007" + "1D7534456B028F0236ED078405CA2C5C",
            Convert.ToHexString(packet.mBuffer, 0, packet.getWriteLength()));
    }

    [Fact]
    public void A_reply_has_these_bytes()
    {
        var reply = new PacketStream();
        reply.StartReply(MSG_ID.CS_GENERAL_GETUSERINFO, 5);
        reply.write(ERR_ID.ERR_OK);
        Assert.Equal("00000015" + "00" + "A6809417211B4B62374503892204829F",
            Convert.ToHexString(reply.SealReply("").Span));
    }

    [Fact]
    public void Numbers_are_big_endian_and_texts_count_bytes()
    {
        var packet = new PacketStream();
        packet.MakePacket(1);
        packet.write((byte)200).write((short)-2).write(1).write(-1L).write(1f).write((string?)null)
            .write("").write("é").write(1d);
        // Two bytes of id and four of sequence come first. Null and "" both become a count of 0,
        // so a reader cannot tell them apart, and "é" counts 2 for its two bytes C3 A9.
        Assert.Equal("0001" + "00000000" + "C8" + "FFFE" + "00000001" + "FFFFFFFFFFFFFFFF" + "3F800000" + "00000000"
            + "00000000" + "00000002C3A9" + "3FF0000000000000",
            Convert.ToHexString(packet.mBuffer, 0, packet.getWriteLength()));
    }

    [Fact]
    public void Of_a_text_without_end_only_as_much_is_read_as_a_player_could_have_sent()
    {
        // The text is cut to RequestSize, but all 300,000 bytes are passed over, so the next read
        // still finds the 'x' behind them.
        var reply = Reader(300_000, [.. new string('W', 300_000), 'x']);
        Assert.Equal((PacketStream.RequestSize, (byte)'x'), (reply.readString().Length, reply.readByte()));
    }

    [Fact]
    public void A_text_or_list_never_reaches_beyond_its_packet()
    {
        // A negative count reads as no text, and one that is too large stops at the end of the
        // packet. Numbers are stricter: a long needs 8 bytes, and the 4 of the count are all there
        // is.
        Assert.Equal("", Reader(-1).readString());
        Assert.Equal("ab", Reader(int.MaxValue, 'a', 'b').readString());
        Assert.Throws<EndOfStreamException>(() => Reader(0).readString() + Reader(1).readLong());

        var list = new List<int> { 5 };
        // Reading replaces what the list held, even when the count is negative.
        Reader(-3).List(list);
        Assert.Empty(list);
        // A huge count must fail at the first missing element, not reserve room for two billion.
        Assert.Throws<EndOfStreamException>(() => Reader(int.MaxValue, 'a').List(new List<long>()));
        Assert.Throws<EndOfStreamException>(() => Reader(1, 'a').List(new List<ChatInfo>()));
    }

    [Fact]
    public void A_request_that_is_too_long_is_not_sent()
    {
        var packet = new PacketStream();
        packet.MakePacket(1);
        // The 4 is the count written before the bytes. With 6 bytes of header the plain text is
        // 8175 long, is padded to 8176, and with 12 bytes in front makes 8188. One byte more fills
        // the last block, padding adds another, and the resulting 8204 is refused.
        packet.write(new byte[8169 - 4]);
        Assert.True(packet.FlushPacket());
        Assert.Equal(PacketStream.RequestSize - 4, packet.getWriteLength());

        packet.MakePacket(1);
        packet.write(new byte[8170 - 4]);
        Assert.False(packet.FlushPacket());
        Assert.Throws<EndOfStreamException>(() => packet.write(new byte[100]));
    }

    [Fact]
    public void A_reply_grows_until_the_clients_buffer_is_full()
    {
        var reply = new PacketStream();
        reply.StartReply(1, 1);
        while (reply.ReplyBody.Length < 524_000) reply.write(1L);
        // Each long adds 8 bytes, so the loop stops just past 524,000, still within the limit; 400
        // more bytes would pass it.
        Assert.InRange(reply.SealReply("").Length, 524_000, PacketStream.MaxReplyFrame);
        Assert.Throws<EndOfStreamException>(() => reply.write(new byte[400]));
    }

    /// <summary>
    /// A frame is 12 bytes plus whole blocks of 16, at least one: 28 and 8188 fit, 12 has no block,
    /// 29 a broken one, and 8204 is too long. -1 means impossible, and 0 that the four length bytes
    /// have not all come yet.
    /// </summary>
    [Theory]
    [InlineData(28, 28)]
    [InlineData(8188, 8188)]
    [InlineData(12, -1)]
    [InlineData(29, -1)]
    [InlineData(8204, -1)]
    [InlineData(-5, -1)]
    [InlineData(int.MaxValue, -1)]
    public void Only_a_possible_length_is_waited_for(int claimed, int expected)
    {
        // Only 20 bytes are there, fewer than the 28 claimed: the method tells how long the frame
        // will be, not whether it is complete.
        byte[] received = new byte[20];
        BinaryPrimitives.WriteInt32BigEndian(received, claimed);
        Assert.Equal(expected, PacketStream.RequestFrameLength(received));
        Assert.Equal(0, PacketStream.RequestFrameLength(received.AsSpan(0, 3)));
    }

    [Fact]
    public void A_session_opens_each_of_its_requests_once()
    {
        var server = new SessionCipher(Key);
        var request = new PacketStream();
        byte[] first = Request(1, Key);
        // A request under another key is refused and does not use up its number, as the true
        // request 1 opens right after it.
        Assert.False(server.OpenRequest(Request(1, "another-session-key"), request));
        Assert.True(server.OpenRequest(first, request));
        Assert.Equal((MSG_ID.CS_ITEM_GETLIST, 1, 42L), (request.mPacketId, request.mSeqID, request.readLong()));
        Assert.False(server.OpenRequest(first, request));

        // The client has counted three requests that named no session.
        Assert.True(server.OpenRequest(Request(5, Key), request));
        Assert.Equal(6, server.NextRequest);
        // The server now expects 6. A small step ahead is accepted, as from 2 to 5 above, but 50
        // is too far.
        Assert.False(server.OpenRequest(Request(50, Key), request));

        byte[] damaged = Request(6, Key);
        // One flipped bit in the encrypted part is enough for refusal, and number 6 stays open for
        // the undamaged request.
        damaged[^1] ^= 1;
        Assert.False(server.OpenRequest(damaged, request));
        Assert.True(server.OpenRequest(Request(6, Key), request));
    }

    [Fact]
    public void Each_reply_of_a_session_takes_the_next_key_and_can_be_said_again()
    {
        var server = new SessionCipher(Key);
        var reply = new PacketStream();
        server.StartReply(reply, MSG_ID.CS_ITEM_LOCK);
        new Res_Item_Lock { mItemIdx = 3 }.WireReply(reply);
        // Copied before the stream is used again, because StartReply begins a new reply in it.
        byte[] kept = reply.ReplyBody.ToArray();
        byte[] first = server.SealReply(reply).ToArray();
        server.StartReply(reply, MSG_ID.CS_ITEM_LOCK);
        reply.Repeat(kept);
        byte[] second = server.SealReply(reply).ToArray();

        byte[] plain = PacketStream.Decrypt(first, first.Length, KeyText.Of(1, Key));
        byte[] again = PacketStream.Decrypt(second, second.Length, KeyText.Of(2, Key));
        // The header takes the first ten bytes and may differ, as each reply has its own number;
        // the payload from there on must be the same.
        Assert.Equal(plain[10..], again[10..]);
    }

    private static byte[] Request(int sequence, string key)
    {
        var packet = new PacketStream();
        packet.MakePacket(MSG_ID.CS_ITEM_GETLIST);
        packet.write(42L);
        packet.SetSequence(sequence);
        packet.SetKey(KeyText.Of(sequence, key));
        packet.FlushPacket();
        // The range makes a new array, so a test can damage the bytes without touching the packet.
        return packet.mBuffer[..packet.getWriteLength()];
    }

    /// <summary>A reply whose payload is this count and these bytes.</summary>
    private static PacketStream Reader(int count, params char[] bytes)
    {
        // Ten bytes of header left at zero, four for the count, then the bytes. The count is
        // written as given and need not match them, and each char must fit in a byte.
        byte[] plain = new byte[14 + bytes.Length];
        BinaryPrimitives.WriteInt32BigEndian(plain.AsSpan(10), count);
        for (int i = 0; i < bytes.Length; i++) plain[14 + i] = (byte)bytes[i];
        var reply = new PacketStream();
        Assert.True(reply.ParsePacket(plain));
        return reply;
    }
}
