using System.Globalization;

public static partial class FileUtility
{
    /// <summary>
    /// Stores the version of each bundle on the device, the time of the last update, and whether there was a fatal error. If this table can't be read, it is
    /// deleted as a whole, and the next check deletes all bundles.
    /// </summary>
    [Offered]
    public static class Version
    {
        public enum Type { Utc, Ver, Fatal, Validate, Max }

        /// <summary>A text that is stored on the device. Null if there is none.</summary>
        public sealed record VersionAccessor(string path)
        {
            public bool Contains() => Preferences.Has(path);
            public string Load() => Contains() ? Preferences.GetText(path) : null;
            public void Save(string text) => Preferences.Set(path, text);
            public void Delete() => Preferences.Delete(path);
        }

        private static readonly VersionAccessor[] accessors = [new("Version/UTC"), new("Version/Info"), new("Version/FATAL"), new("Version/Validate")];

        private const long MINIMUM_CACHING = 10 << 20;
        private const int TICK_VALIDATE = 7 * 24 * 60 * 60;

        private readonly record struct AssetInfo(int utc, uint crc);

        private static SortedDictionary<string, AssetInfo> versionInfo;
        private static bool versionInfoAutoSave = true;

        private static SortedDictionary<string, AssetInfo> table
        {
            get
            {
                if (versionInfo == null) Load();
                return versionInfo;
            }
        }

        public static VersionAccessor Get(Type type) => accessors[(int)type];

        public static int Get(string path) => table.GetValueOrDefault(path).utc;
        public static uint GetCRC(string path) => table.GetValueOrDefault(path).crc;
        public static bool Contains(string path) => table.ContainsKey(path);

        public static void Set(string path, int version, uint crc)
        {
            var info = new AssetInfo(version, crc);
            if (table.TryGetValue(path, out var known) && known == info) return;
            table[path] = info;
            if (versionInfoAutoSave) Save();
        }

        /// <summary>Saving can be switched off while many entries change.</summary>
        public static void EnableAutoSave(bool enable)
        {
            versionInfoAutoSave = enable;
            if (enable) Save();
        }

        public static void Save() =>
            Get(Type.Ver).Save(string.Join('\n', table.Select(static entry => $"{entry.Key}\t{entry.Value.utc}\t{entry.Value.crc}")));

        /// <summary>Returns false if the table was damaged.</summary>
        public static bool Load()
        {
            versionInfo = new(StringComparer.Ordinal);
            bool isReadable = (Get(Type.Ver).Load() ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries).All(Read);
            if (isReadable) return true;
            DestroyAllFileCache();
            SetFatal(true, "fatal timestamp error");
            return false;
        }

        private static bool Read(string line)
        {
            string[] words = line.Split('\t');
            uint crc = 0;
            return words.Length is 2 or 3 && int.TryParse(words[1], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int utc)
                && (words.Length == 2 || uint.TryParse(words[2], NumberStyles.None, CultureInfo.InvariantCulture, out crc))
                && versionInfo.TryAdd(words[0], new(utc, crc));
        }

        // ---- all bundles --------------------------------------------------------------------------------------------

        public static int GetUTC() => Number(Type.Utc);
        public static void SetUTC(int utc) => Get(Type.Utc).Save($"{utc}");
        public static void ResetUTC() => Get(Type.Utc).Delete();

        public static int GetValidate() => Number(Type.Validate);
        public static void SetValidate() => Get(Type.Validate).Save($"{TimeUtility.GetNowTime()}");
        public static void ResetValidate() => Get(Type.Validate).Delete();
        public static bool IsNeedValidate() => TimeUtility.GetNowTime() - GetValidate() > TICK_VALIDATE;

        public static bool GetFatal() => Get(Type.Fatal).Contains();

        public static void SetFatal(bool isFatal, string fatalInfo = "")
        {
            if (isFatal) Get(Type.Fatal).Save(fatalInfo);
            else Get(Type.Fatal).Delete();
        }

        private static int Number(Type type) => int.TryParse(Get(type).Load(), out int number) ? number : 0;

        /// <summary>
        /// Returns the time at which the bundles were marked as complete, or 0 if they may be incomplete. After a fatal error, all of them are deleted.
        /// </summary>
        public static int IntegrityCheck()
        {
            _ = table;
            if (!GetFatal()) return IntegrityCheckCache() && IntegrityCheckVersionInfo() ? GetUTC() : 0;
            AssetBundleCaching.CleanCache();
            DestroyAllFileCache();
            return 0;
        }

        /// <summary>Whether there are bundles, or no space for any.</summary>
        private static bool IntegrityCheckCache() =>
            AssetBundleCaching.GetCacheSize() >= MINIMUM_CACHING || Folders.freeSpace < 2 * MINIMUM_CACHING;

        private static bool IntegrityCheckVersionInfo() => Get(Type.Ver).Contains();

        public static void DestroyAllFileCache()
        {
            foreach (var accessor in accessors) accessor.Delete();
            versionInfo = new(StringComparer.Ordinal);
        }
    }
}
