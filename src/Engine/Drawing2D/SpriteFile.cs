using System.Buffers;
using System.IO.Compression;

namespace Brightmere.Engine;

/// <summary>The parts of a sprite that stay unstretched when it fills a larger box, in units.</summary>
public readonly record struct Border(float Left, float Top, float Right, float Bottom)
{
    public static Border All(float width) => new(width, width, width, width);
    public bool IsEmpty => Left + Top + Right + Bottom <= 0;
}

/// <summary>A painted sprite on its way into an atlas file.</summary>
/// <param name="Width">The box it fills, in units; <paramref name="Bleed"/> adds room for shadow and glow
/// on each side.</param>
/// <param name="Pixels">Premultiplied RGBA, the bleed included.</param>
public sealed record PaintedSprite(string Name, float Width, float Height, float Bleed, Border Border, int PixelWidth,
    int PixelHeight, byte[] Pixels);

/// <summary>An atlas as a file: a table of its sprites, then each one's packed pixels,
/// so that a screen unpacks only what it shows.</summary>
public static class SpriteFile
{
    const int Mark = 0x31534D42;   // "BMS1"
    internal readonly record struct Entry(string Name, float Width, float Height, float Bleed, Border Border,
        int PixelWidth, int PixelHeight,
        long Offset, int Length);

    public static void Write(Stream stream, IReadOnlyCollection<PaintedSprite> sprites)
    {
        var packed = sprites.Select(s => Pack(s.Pixels)).ToArray();
        using var writer = new BinaryWriter(stream, System.Text.Encoding.UTF8, leaveOpen: true);
        writer.Write(Mark);
        writer.Write(sprites.Count);
        foreach (var (sprite, bytes) in sprites.Zip(packed))
        {
            writer.Write(sprite.Name);
            writer.Write(sprite.Width);
            writer.Write(sprite.Height);
            writer.Write(sprite.Bleed);
            writer.Write(sprite.Border.Left);
            writer.Write(sprite.Border.Top);
            writer.Write(sprite.Border.Right);
            writer.Write(sprite.Border.Bottom);
            writer.Write((ushort)sprite.PixelWidth);
            writer.Write((ushort)sprite.PixelHeight);
            writer.Write(bytes.Length);
        }
        foreach (var bytes in packed) writer.Write(bytes);
    }

    internal static Entry[] ReadTable(string file)
    {
        using var reader = new BinaryReader(File.OpenRead(file));
        if (reader.ReadInt32() != Mark || reader.ReadInt32() is var count && (uint)count > reader.BaseStream.Length)
            throw new InvalidDataException("this is no atlas");
        var entries = new Entry[count];
        for (int i = 0; i < entries.Length; i++)
            entries[i] = new(reader.ReadString(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(),
                new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()),
                reader.ReadUInt16(), reader.ReadUInt16(), 0,
                reader.ReadInt32());
        long offset = reader.BaseStream.Position;
        for (int i = 0; i < entries.Length; i++)
        {
            entries[i] = entries[i] with { Offset = offset };
            offset += entries[i].Length;
        }
        return entries;
    }

    internal static void ReadPixels(string file, in Entry entry, Span<byte> pixels)
    {
        byte[] packed = ArrayPool<byte>.Shared.Rent(entry.Length);
        try
        {
            using var handle = File.OpenHandle(file);
            RandomAccess.Read(handle, packed.AsSpan(0, entry.Length), entry.Offset);
            using var unpack = new DeflateStream(new MemoryStream(packed, 0, entry.Length), CompressionMode.Decompress);
            unpack.ReadExactly(pixels);
        }
        finally { ArrayPool<byte>.Shared.Return(packed); }
    }

    static byte[] Pack(byte[] pixels)
    {
        var memory = new MemoryStream();
        using (var pack = new DeflateStream(memory, CompressionLevel.Fastest)) pack.Write(pixels);
        return memory.ToArray();
    }
}
