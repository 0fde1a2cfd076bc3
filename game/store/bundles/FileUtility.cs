/// <summary>The folders of downloaded content.</summary>
public static partial class FileUtility
{
    public static class FileInterface
    {
        public enum FileType { Parsistent, Cache }

        public static string GetCommonPath(FileType type) => type switch
        {
            FileType.Parsistent => GetPersistentDataPath(),
            FileType.Cache => GetCachePath(),
            _ => "",
        };

        public static string GetPersistentDataPath() => $"{Folders.downloads}/VXRCache";
        public static string GetCachePath() => $"{Folders.cache}/VXRCache";
    }

    public static partial class AssetBundle
    {
        public static string CachePath => FileInterface.GetCommonPath(FileInterface.FileType.Parsistent);
    }
}
