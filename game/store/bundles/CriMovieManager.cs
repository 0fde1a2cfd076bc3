/// <summary>The films that have come, each in a file of its own beside the bundles.</summary>
public static class CriMovieManager
{
    private const string usmOutputFolder = "/CriMovie/", Extension = ".usm";

    public static string GetUsmPath() => FileUtility.AssetBundle.CachePath + usmOutputFolder;

    public static string GetUsmFileName(string path) => Path.GetFileNameWithoutExtension(path) + Extension;

    /// <summary>Where there is no room for it, a battle goes on without.</summary>
    public static void DeployUsm(DataAsset asset) => Folders.TryWriteWhole(GetUsmPath() + GetUsmFileName(asset.name), asset.bytes);

    /// <summary>True when the film isn't here, or only an older one than a bundle of that time holds.</summary>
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
