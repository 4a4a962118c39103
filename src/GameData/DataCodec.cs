using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Brightmere.GameData;

/// <summary>A part of a row that is stored several times or belongs together.</summary>
public interface IDataGroup
{
    void Fields(DataCodec row);
}

/// <summary>
/// Reads or writes the fields of rows, front to back. A row names its fields once, and the same list serves both
/// directions. Numbers are little-endian; a text is its length in bytes, seven bits a byte, and its UTF-8 bytes.
/// </summary>
public sealed class DataCodec
{
    readonly byte[]? source;
    readonly ArrayBufferWriter<byte>? target;
    int position;
    (int Start, int Length, string Text) older = (0, 0, ""), newer = (0, 0, "");

    public DataCodec(byte[] source) => this.source = source;
    public DataCodec(ArrayBufferWriter<byte> target) => this.target = target;

    /// <summary>A number, a bool or an enumeration.</summary>
    public DataCodec Field<T>(ref T value) where T : unmanaged
    {
        if (typeof(T) == typeof(bool)) Flag(ref Unsafe.As<T, bool>(ref value));
        else if (source != null) value = MemoryMarshal.Read<T>(Take(Unsafe.SizeOf<T>()));
        else { MemoryMarshal.Write(target!.GetSpan(Unsafe.SizeOf<T>()), value); target.Advance(Unsafe.SizeOf<T>()); }
        return this;
    }

    public DataCodec Field(ref string value)
    {
        if (source != null) value = TakeText();
        else
        {
            int length = Encoding.UTF8.GetByteCount(value ?? ""), rest = length;
            for (; rest >= 0x80; rest >>= 7) target!.Write([(byte)(rest | 0x80)]);
            target!.Write([(byte)rest]);
            target!.Advance(Encoding.UTF8.GetBytes(value ?? "", target.GetSpan(length + 1)));
        }
        return this;
    }

    /// <summary>A list that always holds this many numbers in the file; a shorter one is filled up
    /// with zeros.</summary>
    public DataCodec Field<T>(ref T[] values, int count) where T : unmanaged
    {
        FillUp(ref values!, count);
        foreach (ref T value in values.AsSpan()) Field(ref value);
        return this;
    }

    public DataCodec Group<T>(ref T group) where T : struct, IDataGroup
    {
        group.Fields(this);
        return this;
    }

    /// <summary>A list that always holds this many groups in the file; a shorter one is filled up with
    /// empty ones.</summary>
    public DataCodec Groups<T>(ref T[] groups, int count) where T : struct, IDataGroup
    {
        FillUp(ref groups!, count);
        foreach (ref T group in groups.AsSpan()) group.Fields(this);
        return this;
    }

    /// <summary>A list in a new group is null until it is filled up.</summary>
    static void FillUp<T>([NotNull] ref T[]? values, int count)
    {
        if (values?.Length > count) throw new InvalidDataException($"a list of {values.Length} where {count} fit");
        if (values?.Length != count) Array.Resize(ref values, count);
    }

    void Flag(ref bool value)
    {
        if (source != null) value = Take(1)[0] != 0;
        else target!.Write([(byte)(value ? 1 : 0)]);
    }

    /// <summary>A text that repeats the last but one is the same object: languages that show the English texts cost
    /// no memory.</summary>
    string TakeText()
    {
        int length = TextLength();
        var bytes = Take(length);
        string text = bytes.SequenceEqual(source.AsSpan(older.Start, older.Length)) ? older.Text
            : Encoding.UTF8.GetString(bytes);
        (older, newer) = (newer, (position - length, length, text));
        return text;
    }

    int TextLength()
    {
        long length = 0;
        for (int shift = 0; shift < 35; shift += 7)
        {
            byte b = Take(1)[0];
            length |= (long)(b & 0x7F) << shift;
            if (b < 0x80)
                return length <= int.MaxValue ? (int)length
                    : throw new InvalidDataException("a text has an impossible length");
        }
        throw new InvalidDataException("a text has an impossible length");
    }

    ReadOnlySpan<byte> Take(int length)
    {
        if (length > source!.Length - position) throw new InvalidDataException("the data ends early");
        position += length;
        return source.AsSpan(position - length, length);
    }
}
