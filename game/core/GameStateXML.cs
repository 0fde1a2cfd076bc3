using System.Security.Cryptography;
using System.Text;
using System.Xml;
using System.Xml.Serialization;
using Org.BouncyCastle.Crypto.Engines;
using Org.BouncyCastle.Crypto.Modes;
using Org.BouncyCastle.Crypto.Parameters;

/// <summary>
/// Encrypts texts with keys of two sizes, and converts records to XML and back. Texts are padded with zero bytes to whole blocks. After decryption, the padding
/// appears as NUL characters at the end, which the reader has to remove.
/// </summary>
public static class GameStateXML
{
    public static readonly string KEY16 = DeploymentKeys.current.KEY16;
    public static readonly string IV16 = DeploymentKeys.current.IV16;
    public static readonly string KEY32 = DeploymentKeys.current.KEY32;
    public static readonly string IV32 = DeploymentKeys.current.IV32;

    public static string EncryptRJ128(string prmText, string prmKey, string prmIv) => EncryptRJ(prmText, prmKey, prmIv, 128);
    public static string DecryptRJ128(string prmText, string prmKey, string prmIv) => DecryptRJ(prmText, prmKey, prmIv, 128);
    public static string EncryptRJ256(string prmText, string prmKey, string prmIv) => EncryptRJ(prmText, prmKey, prmIv, 256);
    public static string DecryptRJ256(string prmText, string prmKey, string prmIv) => DecryptRJ(prmText, prmKey, prmIv, 256);

    /// <summary>Returns the encrypted text as Base64. The size, in bits, is that of the key and of the blocks.</summary>
    public static string EncryptRJ(string prmText, string prmKey, string prmIv, int size) =>
        Convert.ToBase64String(Transform(Encoding.UTF8.GetBytes(prmText), prmKey, prmIv, size, true));

    public static string DecryptRJ(string prmText, string prmKey, string prmIv, int size) =>
        Encoding.UTF8.GetString(Transform(Convert.FromBase64String(prmText), prmKey, prmIv, size, false));

    private static byte[] Transform(byte[] data, string prmKey, string prmIv, int size, bool encrypt)
    {
        byte[] key = Encoding.UTF8.GetBytes(prmKey), iv = Encoding.UTF8.GetBytes(prmIv);
        if (key.Length * 8 != size || iv.Length * 8 != size)
            throw new CryptographicException($"key and initialisation vector must have {size} bits");
        if (size != 128) return TransformWideBlocks(data, key, iv, encrypt);

        using var aes = Aes.Create();
        aes.Key = key;
        return encrypt ? aes.EncryptCbc(data, iv, PaddingMode.Zeros) : aes.DecryptCbc(data, iv, PaddingMode.Zeros);
    }

    /// <summary>Uses another library, because the platform's own cipher only supports blocks of 128 bits.</summary>
    private static byte[] TransformWideBlocks(byte[] data, byte[] key, byte[] iv, bool encrypt)
    {
        var cipher = new CbcBlockCipher(new RijndaelEngine(iv.Length * 8));
        cipher.Init(encrypt, new ParametersWithIV(new KeyParameter(key), iv));
        int block = cipher.GetBlockSize();
        int whole = (data.Length + block - 1) / block * block;
        if (!encrypt && whole != data.Length) throw new CryptographicException("the text ends in the middle of a block");
        Array.Resize(ref data, whole);
        var result = new byte[whole];
        for (int at = 0; at < whole; at += block) cipher.ProcessBlock(data, at, result, at);
        return result;
    }

    public static string SerializeObject(object _object, Type type) => SerializeObject(_object, new XmlSerializer(type));

    public static string SerializeObject(object _object, Type type, Type[] exTypes) =>
        SerializeObject(_object, new XmlSerializer(type, exTypes));

    public static string SerializeObject(object _object, XmlSerializer xs)
    {
        using var stream = new MemoryStream();
        using var writer = new XmlTextWriter(stream, Encoding.UTF8);
        xs.Serialize(writer, _object);
        return EncryptRJ256(UTF8ByteArrayToString(stream.ToArray()), KEY32, IV32);
    }

    public static object DeserializeObject(string xmlizedString, Type type) => DeserializeObject(xmlizedString, new XmlSerializer(type));

    public static object DeserializeObject(string xmlizedString, Type type, Type[] exTypes) =>
        DeserializeObject(xmlizedString, new XmlSerializer(type, exTypes));

    public static object DeserializeObject(string xmlizedString, XmlSerializer xs)
    {
        string xml = DecryptRJ256(xmlizedString, KEY32, IV32).TrimEnd('\0');
        using var stream = new MemoryStream(StringToUTF8ByteArray(xml));
        return xs.Deserialize(stream);
    }

    public static string UTF8ByteArrayToString(byte[] bytes) => Encoding.UTF8.GetString(bytes);
    public static byte[] StringToUTF8ByteArray(string xmlString) => Encoding.UTF8.GetBytes(xmlString);

    public static void CreateXML(string _fileName, string _data) => File.WriteAllText(_fileName, _data);
    public static string LoadXML(string _fileName) => File.ReadAllText(_fileName);
}
