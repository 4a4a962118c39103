using System.Buffers;
using System.Security.Cryptography;

namespace Brightmere.GameData;

/// <summary>A file of named tables: a version that nobody reads, the number of tables, and each table's name and rows;
/// all of it encrypted.</summary>
public static class DataFile
{
    /// <summary>Fills the known tables that the file holds. A file that is damaged, cut off or foreign ends in an
    /// InvalidDataException that says where.</summary>
    public static void Read(byte[] file, IReadOnlyCollection<IDataTable> known)
    {
        var reader = new DataCodec(Decrypt(file));
        long version = 0;
        int count = 0;
        reader.Field(ref version).Field(ref count);
        for (int i = 0; i < count; i++)
        {
            string name = "";
            try { reader.Field(ref name); }
            catch (InvalidDataException e)
            {
                throw new InvalidDataException($"the name of table {i + 1} of {count}: {e.Message}", e);
            }
            var table = known.FirstOrDefault(t => t.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
                ?? throw new InvalidDataException(
                    $"there is no table \"{string.Concat(name.Where(c => !char.IsControl(c)).Take(40))}\"");
            GameHost.Info("##[Info]DataMgr - readGameData - " + name);
            table.Read(reader);
        }
    }

    public static byte[] Write(IReadOnlyCollection<IDataTable> tables)
    {
        var bytes = new ArrayBufferWriter<byte>();
        var writer = new DataCodec(bytes);
        long version = 1;
        int count = tables.Count;
        writer.Field(ref version).Field(ref count);
        foreach (var table in tables)
        {
            string name = table.Name;
            writer.Field(ref name);
            table.Write(writer);
        }
        return Obfuscation.Util.Encrypt(bytes.WrittenSpan);
    }

    static byte[] Decrypt(byte[] file)
    {
        try { return Obfuscation.Util.Decrypt(file); }
        catch (CryptographicException e)
        {
            throw new InvalidDataException("it isn't a data file of this build, or it is damaged", e);
        }
    }
}
