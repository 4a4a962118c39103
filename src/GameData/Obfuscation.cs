/*
 * Encrypts and decrypts byte arrays with AES in CBC mode, under one key and IV that the static
 * constructor loads from the embedded build.json before first use. Data can be read back only with
 * the same pair, so changing either setting means encrypting the data files again.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Brightmere.GameData.Obfuscation;

/// <summary>Keeps the data files from being read with a text editor. The key belongs to the build,
/// so this hides nothing from anyone determined.</summary>
public static class Util
{
    static readonly byte[] _savedKey, _savedIV;

    static Util()
    {
        using var settings = JsonDocument.Parse(typeof(Util).Assembly.GetManifestResourceStream("build.json")!);
        _savedKey = Setting("dataKey", 24);
        _savedIV = Setting("dataIv", 16);

        byte[] Setting(string name, int length)
        {
            // The length is counted in UTF-8 bytes, so 24 characters with one "é" among them give
            // 25 bytes and throw. The exception reaches the first caller wrapped in a
            // TypeInitializationException.
            byte[] value = Encoding.UTF8.GetBytes(settings.RootElement.GetProperty(name).GetString()!);
            return value.Length == length ? value
                : throw new InvalidDataException($"content/build.json: {name} needs {length} plain characters");
        }
    }

    public static byte[] Decrypt(byte[] encryptedStrAsBytes)
    {
        using var aes = Cipher();
        return aes.DecryptCbc(encryptedStrAsBytes, _savedIV);
    }

    public static byte[] Encrypt(ReadOnlySpan<byte> plain)
    {
        using var aes = Cipher();
        return aes.EncryptCbc(plain, _savedIV);
    }

    static Aes Cipher()
    {
        // The caller owns the returned object and disposes it.
        var aes = Aes.Create();
        aes.Key = _savedKey;
        return aes;
    }
}
