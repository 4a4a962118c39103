using System.Buffers.Binary;
using System.Security.Cryptography;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>The names of the downloadable packs. This build brings everything along, so there are none.</summary>
public enum ContentPackTag { none }

/// <summary>Digests, versions and comparisons of files.</summary>
public static class FileHelpers
{
    static string DownloadedData(string file) =>
        GlobalConst.DataFolderPath + "/contentpacks/content/resources/gamedata/" + file;

    /// <summary>The file of a name below a folder; null for a name that would lead out of it.</summary>
    public static string? FileBelow(string folder, string name)
    {
        string root = Path.GetFullPath(folder).TrimEnd(Path.DirectorySeparatorChar) + Path.DirectorySeparatorChar;
        string file = Path.GetFullPath(root + name);
        return file.StartsWith(root, StringComparison.Ordinal) ? file : null;
    }

    static byte[] Digest(string file)
    {
        using var stream = File.OpenRead(file);
        return MD5.HashData(stream);
    }

    /// <summary>The data begins with its version.</summary>
    static long VersionOf(string file) =>
        File.Exists(file)
            ? BinaryPrimitives.ReadInt64LittleEndian(GameData.Obfuscation.Util.Decrypt(File.ReadAllBytes(file))) : 0;

    extension(Util)
    {
        public static string FindMD5HexStringWithFilePath(string filePath) => Convert.ToHexString(Digest(filePath));
        public static bool CompareHashCodeWithString(byte[] target_hash, string source) =>
            source.Length == target_hash.Length * 2
                && Convert.FromHexString(source).AsSpan().SequenceEqual(target_hash);

        /// <summary>The file is there and has one of the digests; an empty second one doesn't count.</summary>
        public static bool CheckValidFileWithMD5(string filePath, string md51, string md52)
        {
            if (!File.Exists(filePath)) return false;
            byte[] digest = Digest(filePath);
            return Util.CompareHashCodeWithString(digest, md51)
                || md52 != "" && Util.CompareHashCodeWithString(digest, md52);
        }

        public static bool CompareFileWithHash(string sorce, string target) =>
            Digest(sorce).AsSpan().SequenceEqual(Digest(target));
        public static bool CompareFileWithByte(string source, string target) =>
            new FileInfo(source).Length == new FileInfo(target).Length
                && File.ReadAllBytes(source).AsSpan().SequenceEqual(File.ReadAllBytes(target));

        /// <summary>Everything in the source is the same in the target, which may hold more.</summary>
        public static bool CompareFolderWithByte(string sourceFolder, string targetFolder) =>
            Directory.Exists(sourceFolder)
                && Directory.EnumerateFiles(sourceFolder, "*", SearchOption.AllDirectories).All(file =>
                    Path.Combine(targetFolder, Path.GetRelativePath(sourceFolder, file)) is var twin
                        && File.Exists(twin) && Util.CompareFileWithByte(file, twin));
    }

    extension(GlobalFunction)
    {
        /// <summary>The version of the downloaded data; 0 without any.</summary>
        public static long GetGameDataVersion() => VersionOf(DownloadedData("GameData.bytes"));
        public static long GetStringDataVersion() => VersionOf(DownloadedData("StringData.bytes"));
        public static string GetGameDataMD5() => Util.FindMD5HexStringWithFilePath(DownloadedData("GameData.bytes"));
        public static string GetStringDataMD5() =>
            Util.FindMD5HexStringWithFilePath(DownloadedData("StringData.bytes"));

        public static string MakeContentPackTagString(string packName) =>
            string.Join('_', packName.ToLowerInvariant().Split('.', ',', '-', ' ', '/'));

        public static ContentPackTag MakeContentPackTag(string packName)
        {
            if (Enum.TryParse(GlobalFunction.MakeContentPackTagString(packName), out ContentPackTag tag)
                && Enum.IsDefined(tag))
                return tag;
            Log.Error($"##[Warning]There is no content pack {packName}.");
            return ContentPackTag.none;
        }
    }
}
