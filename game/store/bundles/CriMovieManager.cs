/// <summary>The downloaded movies. Each is stored in a file of its own beside the bundles.</summary>
public static class CriMovieManager
{
    private const string usmOutputFolder = "/CriMovie/", Extension = ".usm";

    public static string GetUsmPath() => FileUtility.AssetBundle.CachePath + usmOutputFolder;

    public static string GetUsmFileName(string path) => Path.GetFileNameWithoutExtension(path) + Extension;

    /// <summary>Stores a movie. If there isn't enough space, battles continue without it.</summary>
    public static void DeployUsm(DataAsset asset) => Folders.TryWriteWhole(GetUsmPath() + GetUsmFileName(asset.name), asset.bytes);

    /// <summary>Returns true if the movie isn't on the device or is older than its bundle.</summary>
    public static bool IsDeployUsm(string assetName, int utc)
    {
        string file = GetUsmPath() + GetUsmFileName(assetName);
        return !File.Exists(file) || TimeUtility.GetUnixTime(File.GetLastWriteTimeUtc(file)) < utc;
    }

    /// <param name="name">With its extension.</param>
    public static bool ExistUsm(string name) => File.Exists(GetUsmPath() + name);

    public static void DeleteAllUsm()
    {
        if (Directory.Exists(GetUsmPath())) Directory.Delete(GetUsmPath(), recursive: true);
    }

    public static IEnumerable<string> GetDeployedUsmFileNames() =>
        Directory.Exists(GetUsmPath()) ? Directory.GetFiles(GetUsmPath(), $"*{Extension}").Select(GetUsmFileName) : [];
}
