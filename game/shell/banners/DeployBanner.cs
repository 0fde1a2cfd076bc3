using System.IO.Hashing;
using System.Security.Cryptography;
using System.Text;

namespace Utility;

/// <summary>A family of pictures that the server names. They are fetched once and stay on the device as files.</summary>
public partial class DeployBanner(string directoryName, DeployBanner.Type deployType)
{
    /// <summary>How the files are written.</summary>
    public enum Type { Default, Obfuscate, Reverse, Entangle }

    private const string BANNER_DIR = "Banner";

    /// <summary>Names files, no more. With another one, pictures are fetched again.</summary>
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

    /// <summary>One picture and its file.</summary>
    public class Banner(string dirName, string fileName, IBinaryEncoder encoder)
    {
        private readonly string path = $"{dirName}/{ConvertSh256Hex(fileName)}";
        private Texture image;

        /// <summary>There is no picture: a white one stands in its place.</summary>
        public bool errorBanner { get; private set; }

        /// <summary>The checksum that the picture must have; 0 before it is known.</summary>
        public uint crc { get; private set; }

        /// <summary>Where it can't be written, it is shown all the same, and fetched again when it has been let go.</summary>
        public void Register(byte[] bytes)
        {
            if (crc == 0) crc = GetCRC(bytes);
            if (Folders.TryWriteWhole(path, encoder.Encode(bytes), hasChecksum: true)) return;
            Free();
            image = new Texture(Picture.Decode(bytes)) { name = fileName };
        }

        public bool IsCache() => image != null && !errorBanner || ReadIfThere() is { } bytes && GetCRC(bytes) == crc;

        public byte[] ReadBin() => encoder.Decode(File.ReadAllBytes(path));

        /// <summary>A file that can't be read counts as none.</summary>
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

    /// <summary>White where there is none.</summary>
    public Texture this[T key] => GetBanner(key).GetImage();

    public Banner GetBanner(T key)
    {
        if (!items.TryGetValue(key, out var banner)) items[key] = banner = CreateItem($"{key}");
        return banner;
    }

    public bool IsCache(T key) => GetBanner(key).IsCache();

    /// <summary>Whether the picture is there as the server has it now.</summary>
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

    /// <summary>Lets go of all pictures. Their checksums stay known, so that they needn't be fetched again.</summary>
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

    /// <summary>The first picture that is there. Ask <see cref="Any"/> before.</summary>
    public Texture First => items.Values.First(static banner => banner.IsCache()).GetImage();
}
