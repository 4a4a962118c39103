using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Brightmere.Protocol;

/// <summary>
/// One message in memory. Numbers are big-endian, a text or list is preceded by its int32 count.
/// Records describe their wire order once, through <c>Field</c> and <c>List</c>,
/// which write a request or reply that is being made and read one that was received.
/// </summary>
public sealed partial class PacketStream
{
    public int mPacketLen;
    public short mPacketId;
    public int mSeqID;
    public long mUserIdx;
    public string mEncryptKey = "";
    public byte[] mBuffer = [];

    int position;
    int end;
    int limit;
    bool reading;

    public int getPacketLen() => mPacketLen;
    public int getPacketId() => mPacketId;
    public byte[] GetBuffer() => mBuffer;
    public int getWriteLength() => position;
    public void ResetPos() => position = 0;

    public PacketStream Field(ref byte x) { if (reading) x = readByte(); else write(x); return this; }
    public PacketStream Field(ref short x) { if (reading) x = readShort(); else write(x); return this; }
    public PacketStream Field(ref int x) { if (reading) x = readInt(); else write(x); return this; }
    public PacketStream Field(ref long x) { if (reading) x = readLong(); else write(x); return this; }
    public PacketStream Field(ref float x) { if (reading) x = readFloat(); else write(x); return this; }
    public PacketStream Field(ref string x) { if (reading) x = readString(); else write(x); return this; }

    /// <summary>A field that is wider in memory than on the wire; its sign is kept.</summary>
    public PacketStream FieldAsInt(ref long x) { if (reading) x = readInt(); else write(checked((int)x)); return this; }
    public PacketStream FieldAsShort(ref int x)
    {
        if (reading) x = readShort(); else write(checked((short)x));
        return this;
    }
    public PacketStream FieldAsByte(ref int x)
    {
        if (reading) x = readByte(); else write(checked((byte)x));
        return this;
    }

    /// <summary>A record inside another one. Reading makes a new one; one that is missing is written as an
    /// empty one.</summary>
    public PacketStream Record<T>(ref T record, Action<T, PacketStream> wire) where T : class, new()
    {
        if (reading || record is null) record = new T();
        wire(record, this);
        return this;
    }

    public PacketStream Record<T>(ref T record) where T : class, IWire, new() => Record(ref record, Wire);

    /// <summary>An array of fixed length, without a count.</summary>
    public PacketStream Array(int[] values) { foreach (ref int x in values.AsSpan()) Field(ref x); return this; }
    public PacketStream Array(long[] values) { foreach (ref long x in values.AsSpan()) Field(ref x); return this; }
    public PacketStream Array(float[] values) { foreach (ref float x in values.AsSpan()) Field(ref x); return this; }

    public PacketStream List(List<byte> list) => Values(list, static (PacketStream s, ref byte x) => s.Field(ref x));
    public PacketStream List(List<short> list) => Values(list, static (PacketStream s, ref short x) => s.Field(ref x));
    public PacketStream List(List<int> list) => Values(list, static (PacketStream s, ref int x) => s.Field(ref x));
    public PacketStream List(List<long> list) => Values(list, static (PacketStream s, ref long x) => s.Field(ref x));
    public PacketStream List(List<string> list) =>
        Values(list, static (PacketStream s, ref string x) => s.Field(ref x));

    public PacketStream List<T>(List<T> list) where T : IWire, new() => List(list, Wire);

    /// <summary>A list whose records travel in one of their special forms.</summary>
    public PacketStream List<T>(List<T> list, Action<T, PacketStream> form) where T : new() =>
        Elements(list, Count(list.Count), form);

    /// <summary>The records of a list whose count was already read or written.</summary>
    public PacketStream Elements<T>(List<T> list, int count, Action<T, PacketStream> form) where T : new()
    {
        if (!reading)
        {
            foreach (T record in list) form(record, this);
            return this;
        }
        list.Clear();
        for (int i = 0; i < count; i++)
        {
            var record = new T();
            form(record, this);
            list.Add(record);
        }
        return this;
    }

    static void Wire<T>(T record, PacketStream s) where T : IWire => record.Wire(s);

    delegate void Value<T>(PacketStream s, ref T x);

    PacketStream Values<T>(List<T> list, Value<T> value)
    {
        int count = Count(list.Count);
        if (reading) CollectionsMarshal.SetCount(list, count);
        foreach (ref T x in CollectionsMarshal.AsSpan(list)) value(this, ref x);
        return this;
    }

    /// <summary>A count below 1 is an empty list; every element takes a byte or more,
    /// so a larger count than the bytes left is damage.</summary>
    int Count(int written)
    {
        if (!reading)
        {
            write(written);
            return written;
        }
        int count = Math.Max(readInt(), 0);
        return count <= end - position ? count : throw new EndOfStreamException("a list is longer than its packet");
    }

    public PacketStream write(byte x) => Put(x);
    public PacketStream write(short x) => Put(BinaryPrimitives.ReverseEndianness(x));
    public PacketStream write(int x) => Put(BinaryPrimitives.ReverseEndianness(x));
    public PacketStream write(long x) => Put(BinaryPrimitives.ReverseEndianness(x));
    public PacketStream write(float x) => write(BitConverter.SingleToInt32Bits(x));
    public PacketStream write(double x) => write(BitConverter.DoubleToInt64Bits(x));

    public PacketStream write(byte[] bytes)
    {
        write(bytes.Length);
        bytes.CopyTo(Take(bytes.Length));
        return this;
    }

    public PacketStream write(string? text)
    {
        int size = Encoding.UTF8.GetByteCount(text ?? "");
        write(size);
        Encoding.UTF8.GetBytes(text, Take(size));
        return this;
    }

    public byte readByte() => Take(1)[0];
    public short readShort() => BinaryPrimitives.ReadInt16BigEndian(Take(2));
    public int readInt() => BinaryPrimitives.ReadInt32BigEndian(Take(4));
    public long readLong() => BinaryPrimitives.ReadInt64BigEndian(Take(8));
    public float readFloat() => BinaryPrimitives.ReadSingleBigEndian(Take(4));
    public double readDouble() => BinaryPrimitives.ReadDoubleBigEndian(Take(8));
    public byte[] readBinary() => Block().ToArray();

    /// <summary>Whatever players write has come in a request, so the rest of a longer text is nobody's: words without
    /// end from a stranger's server would keep a screen busy for minutes.</summary>
    public string readString()
    {
        var text = Block();
        return Encoding.UTF8.GetString(text[..Math.Min(text.Length, RequestSize)]);
    }

    /// <summary>A text or byte block that claims more bytes than are left yields those that are there.</summary>
    ReadOnlySpan<byte> Block() => Take(Math.Clamp(readInt(), 0, end - position));

    PacketStream Put<T>(T x) where T : unmanaged
    {
        MemoryMarshal.Write(Take(Unsafe.SizeOf<T>()), x);
        return this;
    }

    Span<byte> Take(int size)
    {
        if (size > end - position) Grow(size);
        Span<byte> bytes = mBuffer.AsSpan(position, size);
        position += size;
        return bytes;
    }
}
