using System.Buffers.Binary;
using System.Text;
using System.Text.Json;

namespace Brightmere.Server.Storage;

/// <summary>
/// Reads sections out of a damaged store, page by page and without the database's help: each page that is whole gives
/// what stands on it, whatever has happened to the others. The log has newer versions of pages.
/// SQLite's "Database File Format" explains the numbers.
/// </summary>
sealed class Salvage
{
    const int LogHeader = 32, FrameHeader = 24;
    const byte Inner = 0x02, Leaf = 0x0A;

    readonly byte[] file, log;
    readonly int size;
    /// <summary>Where the newest version of a page stands in the log.</summary>
    readonly Dictionary<int, int> newer = [];

    public Dictionary<(long Owner, string Name), byte[]> Sections { get; } = [];

    public Salvage(string path)
    {
        file = File.Exists(path) ? File.ReadAllBytes(path) : [];
        log = File.Exists(path + "-wal") ? File.ReadAllBytes(path + "-wal") : [];
        size = file.Length > 100 ? BinaryPrimitives.ReadUInt16BigEndian(file.AsSpan(16)) : 0;
        if (size < 512 || (size & size - 1) != 0) size = 4096;
        ReadPages();
        if (log.Length <= LogHeader) return;
        ReadLog();
        ReadPages();
    }

    /// <summary>The newest versions of all pages that were written to the log's end by a finished commit.</summary>
    void ReadLog()
    {
        var pending = new Dictionary<int, int>();
        // frames of an earlier round of the log have another salt
        var frames = Enumerable.Range(0, (log.Length - LogHeader) / (FrameHeader + size))
            .Select(i => LogHeader + i * (FrameHeader + size)).ToList();
        ulong salt = BinaryPrimitives.ReadUInt64BigEndian(log.AsSpan(16));
        if (!frames.Exists(at => Salt(at) == salt) && frames.Count > 0) salt = Salt(frames[0]);
        foreach (int at in frames)
        {
            if (Salt(at) != salt) continue;
            pending[BinaryPrimitives.ReadInt32BigEndian(log.AsSpan(at))] = at + FrameHeader;
            if (BinaryPrimitives.ReadInt32BigEndian(log.AsSpan(at + 4)) == 0) continue;
            foreach (var (page, place) in pending) newer[page] = place;
            pending.Clear();
        }
    }

    ulong Salt(int frame) => BinaryPrimitives.ReadUInt64BigEndian(log.AsSpan(frame + 8));

    ReadOnlySpan<byte> Page(int number) => newer.TryGetValue(number, out int place) ? log.AsSpan(place, size)
        : file.AsSpan((number - 1) * size, size);

    void ReadPages()
    {
        int last = Math.Max(file.Length / size, newer.Keys.DefaultIfEmpty().Max());
        var free = FreePages();
        for (int number = 2; number <= last; number++)
        {
            if (free.Contains(number) || number > file.Length / size && !newer.ContainsKey(number)) continue;
            var page = Page(number);
            if (page[0] is not (Inner or Leaf)) continue;
            int cells = BinaryPrimitives.ReadUInt16BigEndian(page[3..]), pointers = page[0] == Leaf ? 8 : 12;
            for (int cell = 0; cell < cells && pointers + 2 * cell + 2 <= size; cell++)
            {
                // an inner page's cell begins with the page below it
                int at = BinaryPrimitives.ReadUInt16BigEndian(page[(pointers + 2 * cell)..])
                    + (page[0] == Leaf ? 0 : 4);
                try { ReadSection(page, at); }
                // this one is damaged
                catch (Exception e) when (e is ArgumentException or IndexOutOfRangeException or JsonException
                    or OverflowException)
                { }
            }
        }
    }

    /// <summary>Pages out of use still hold what once stood there.</summary>
    HashSet<int> FreePages()
    {
        var free = new HashSet<int>();
        try
        {
            int At(int page, int place) => BinaryPrimitives.ReadInt32BigEndian(Page(page)[place..]);
            for (int trunk = At(1, 32); trunk != 0 && free.Add(trunk); trunk = At(trunk, 0))
                for (int i = At(trunk, 4); i > 0; i--) free.Add(At(trunk, 4 + 4 * i));
        }
        catch (ArgumentException) { }
        return free;
    }

    /// <summary>A row of three columns: owner, name, and the data, which must be whole.</summary>
    void ReadSection(ReadOnlySpan<byte> page, int at)
    {
        int length = checked((int)Number(page, ref at));
        byte[] row = ReadRow(page[at..], length);
        int head = 0, body = checked((int)Number(row, ref head));
        long owner = Number(row, ref head), name = Number(row, ref head), data = Number(row, ref head);
        int ownerLength = owner switch
        {
            5 => 6,
            6 => 8,
            8 or 9 => 0,
            >= 1 and <= 4 => (int)owner,
            _ => throw new ArgumentException("no owner")
        };
        if (head != body || name < 13 || name % 2 == 0 || data < 12 || data % 2 == 1) return;
        long number = owner == 9 ? 1 : 0;
        foreach (byte part in row.AsSpan(body, ownerLength)) number = number << 8 | part;
        int nameLength = (int)(name - 13) / 2, start = body + ownerLength + nameLength;
        byte[] section = row.AsSpan(start, checked((int)(data - 12)) / 2).ToArray();
        using (JsonDocument.Parse(section))
            Sections[(number, Encoding.UTF8.GetString(row, start - nameLength, nameLength))] = section;
    }

    /// <summary>What doesn't fit on the page goes on in a chain of others.</summary>
    byte[] ReadRow(ReadOnlySpan<byte> cell, int length)
    {
        if (length > file.Length + log.Length) throw new ArgumentException("longer than the store");
        int most = (size - 12) * 64 / 255 - 23, least = (size - 12) * 32 / 255 - 23,
            usual = least + (length - least) % (size - 4);
        int here = length <= most ? length : usual <= most ? usual : least;
        byte[] row = new byte[length];
        cell[..here].CopyTo(row);
        for (int next = here < length ? BinaryPrimitives.ReadInt32BigEndian(cell[here..]) : 0; here < length;)
        {
            var page = Page(next);
            int more = Math.Min(length - here, size - 4);
            page.Slice(4, more).CopyTo(row.AsSpan(here));
            here += more;
            next = BinaryPrimitives.ReadInt32BigEndian(page);
        }
        return row;
    }

    /// <summary>Seven bits a byte, the highest first; a ninth byte has eight.</summary>
    static long Number(ReadOnlySpan<byte> bytes, ref int at)
    {
        long number = 0;
        for (int i = 0; i < 8; i++)
        {
            byte next = bytes[at++];
            number = number << 7 | (uint)(next & 0x7f);
            if (next < 0x80) return number;
        }
        return number << 8 | bytes[at++];
    }

    /// <summary>
    /// Whether the log has lost something on its way: a changed byte ends what the database reads of it, without a
    /// word. An unfinished commit at the end is no damage.
    /// </summary>
    public static bool IsLogDamaged(string path)
    {
        if (!File.Exists(path) || File.ReadAllBytes(path) is not { Length: > LogHeader } log) return false;
        uint order = BinaryPrimitives.ReadUInt32BigEndian(log);
        int size = BinaryPrimitives.ReadInt32BigEndian(log.AsSpan(8));
        var sum = default((uint, uint));
        if (order is not (0x377f0682 or 0x377f0683) || size is < 512 or > 65536
            || !Agrees(log.AsSpan(0, 24), log.AsSpan(24))) return true;
        bool whole = true;
        for (int at = LogHeader; at + FrameHeader + size <= log.Length; at += FrameHeader + size)
        {
            var frame = log.AsSpan(at, FrameHeader + size);
            bool ours = frame[8..16].SequenceEqual(log.AsSpan(16, 8));
            // a commit behind a frame that isn't whole
            if (!whole && ours && frame[4..8].ContainsAnyExcept((byte)0)) return true;
            whole = whole && ours && Agrees(frame[..8], []) && Agrees(frame[FrameHeader..], frame[16..]);
        }
        return false;

        bool Agrees(ReadOnlySpan<byte> bytes, ReadOnlySpan<byte> expected)
        {
            for (int i = 0; i < bytes.Length; i += 8)
            {
                sum.Item1 += Word(bytes[i..]) + sum.Item2;
                sum.Item2 += Word(bytes[(i + 4)..]) + sum.Item1;
            }
            return expected.IsEmpty || sum == (BinaryPrimitives.ReadUInt32BigEndian(expected),
                BinaryPrimitives.ReadUInt32BigEndian(expected[4..]));
        }

        uint Word(ReadOnlySpan<byte> bytes) => order == 0x377f0683 ? BinaryPrimitives.ReadUInt32BigEndian(bytes)
            : BinaryPrimitives.ReadUInt32LittleEndian(bytes);
    }
}
