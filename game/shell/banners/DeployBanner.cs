using System.IO.Hashing;
using System.Security.Cryptography;
using System.Text;

namespace Utility;

/// <summary>A group of pictures that the server names. They are downloaded once and stored as files.</summary>
public partial class DeployBanner(string directoryName, DeployBanner.Type deployType)
{
    /// <summary>The encoding of the files.</summary>
    public enum Type { Default, Obfuscate, Reverse, Entangle }

    private const string BANNER_DIR = "Banner";

    /// <summary>Only used for file names. If it changes, all pictures are downloaded again.</summary>
    private static readonly byte[] NameKey = "B"u8.ToArray();

    private static string Root => $"{FileUtility.AssetBundle.CachePath}/{BANNER_DIR}";

    public string getDir => field ??= $"{Root}/{ConvertSh256Hex(directoryName)}";

    public Banner CreateItem(string fileName) => new(getDir, fileName, deployType switch
    {
        Type.Obfuscate => gObfuscate,
        Type.Reverse => gReverse,
        Type.Entangle => gEntangle,
        _ => gDefault,
    });

    [Offered]
    public void DeleteBannerFile() => Delete(getDir);

    public static void DeleteAllBannerFile() => Delete(Root);

    public static string ConvertSh256Hex(string name) => Convert.ToHexStringLower(HMACSHA256.HashData(NameKey, Encoding.UTF8.GetBytes(name)));

    public static uint GetCRC(byte[] bytes) => Crc32.HashToUInt32(bytes);

    private static void Delete(string folder)
    {
        try
        {
            if (Directory.Exists(folder)) Directory.Delete(folder, true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException) { Log.Error("some pictures can't be deleted", exception); }
    }

    /// <summary>A picture and its file.</summary>
    public class Banner(string dirName, string fileName, IBinaryEncoder encoder)
    {
        private readonly string path = $"{dirName}/{ConvertSh256Hex(fileName)}";
        private Texture image;

        /// <summary>Whether there is no picture. A white one is shown instead.</summary>
        public bool errorBanner { get; private set; }

        /// <summary>The checksum that the picture must have. 0 if it isn't known yet.</summary>
        public uint crc { get; private set; }

        /// <summary>
        /// Stores the picture. If the file can't be written, the picture is only kept in memory, and downloaded again after <see cref="Free"/>.
        /// </summary>
        public void Register(byte[] bytes)
        {
            if (crc == 0) crc = GetCRC(bytes);
            if (Folders.TryWriteWhole(path, encoder.Encode(bytes), hasChecksum: true)) return;
            Free();
            image = new Texture(Picture.Decode(bytes)) { name = fileName };
        }

        public bool IsCache() => image != null && !errorBanner || ReadIfThere() is { } bytes && GetCRC(bytes) == crc;

        public byte[] ReadBin() => encoder.Decode(File.ReadAllBytes(path));

        /// <summary>Returns null if the file is missing or can't be read.</summary>
        private byte[] ReadIfThere()
        {
            try { return File.Exists(path) ? ReadBin() : null; }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"the picture {fileName} can't be read: {exception.Message}");
                return null;
            }
        }

        /// <summary>Reads the file when the picture is shown for the first time.</summary>
        public Texture GetImage()
        {
            if (image != null && !errorBanner) return image;
            var picture = ReadIfThere() is { } bytes ? Picture.Decode(bytes) : null;
            errorBanner = picture == null;
            return image = errorBanner ? Texture.white : new Texture(picture) { name = fileName };
        }

        public void UpdateCRC(uint crc)
        {
            if (this.crc == crc) return;
            this.crc = crc;
            Free();
        }

        public void Free()
        {
            if (image != null && !errorBanner) LiveObject.Destroy(image);
            (image, errorBanner) = (null, false);
        }
    }
}

/// <summary>Pictures by their number or name.</summary>
public partial class DeployBanner<T>(string directoryName, DeployBanner.Type deployType) : DeployBanner(directoryName, deployType)
{
    private readonly Dictionary<T, Banner> items = [];

    /// <summary>A white picture if there is none.</summary>
    public Texture this[T key] => GetBanner(key).GetImage();

    public Banner GetBanner(T key)
    {
        if (!items.TryGetValue(key, out var banner)) items[key] = banner = CreateItem($"{key}");
        return banner;
    }

    public bool IsCache(T key) => GetBanner(key).IsCache();

    /// <summary>Whether the device has the server's current version of the picture.</summary>
    public bool IsCache(T key, string crc)
    {
        GetBanner(key).UpdateCRC(uint.TryParse(crc, System.Globalization.NumberStyles.HexNumber, null, out uint value) ? value : 0);
        return IsCache(key);
    }

    public void Register(T key, byte[] bytes) => GetBanner(key).Register(bytes);

    public bool Free(T key)
    {
        if (!items.Remove(key, out var banner)) return false;
        banner.Free();
        return true;
    }

    /// <summary>Releases all pictures. Their checksums are kept, so that the files stay valid.</summary>
    public void Free()
    {
        foreach (var banner in items.Values) banner.Free();
    }
}

[Offered]
public partial class DeployBanner<T>
{
    public int Count => items.Values.Count(static banner => banner.IsCache());
    public bool Any => items.Values.Any(static banner => banner.IsCache());

    /// <summary>The first picture that is on the device. Check <see cref="Any"/> first.</summary>
    public Texture First => items.Values.First(static banner => banner.IsCache()).GetImage();
}
