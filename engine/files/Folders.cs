namespace Engine;

/// <summary>Where the program keeps its files.</summary>
public static class Folders
{
    private const int Attempts = 20, Pause = 10;

    /// <summary>What must last: preferences, saved state. PAPERSCOUTS_DATA names another place.</summary>
    public static string data { get; set; } = Environment.GetEnvironmentVariable("PAPERSCOUTS_DATA") is { Length: > 0 } chosen
        ? Path.GetFullPath(chosen)
        : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "paper-scouts");

    /// <summary>Where the game's own server keeps its players.</summary>
    public static string players => Path.Combine(data, "server");

    /// <summary>What the last runs had to say.</summary>
    public static string log => Path.Combine(data, "log.txt");

    /// <summary>Where lies what a server has sent: it takes more room than all else, and can come again.</summary>
    public static string downloads { get => field ?? data; set; }

    /// <summary>What can be fetched again.</summary>
    public static string cache => Path.Combine(data, "cache");

    /// <summary>The content that came with the program: beside it, or where the packer has put it in a source tree.</summary>
    public static string content { get; set; } = FindContent();

    private static string FindContent()
    {
        for (string folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
            if (File.Exists(Path.Combine(folder, "content", BundleInfo.ListName))) return Path.Combine(folder, "content");
        return Path.Combine(AppContext.BaseDirectory, "content");
    }

    /// <summary>Whether anything can be kept in a folder.</summary>
    public static bool IsWritable(string folder)
    {
        string trial = Path.Combine(folder, "trial");
        try
        {
            WriteWhole(trial, [1]);
            File.Delete(trial);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { return false; }
    }

    /// <summary>Free bytes where downloads lie; none while that place can't be reached.</summary>
    public static long freeSpace
    {
        get
        {
            try
            {
                Directory.CreateDirectory(downloads);
                return new DriveInfo(downloads).AvailableFreeSpace;
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { return 0; }
        }
    }

    /// <summary>
    /// Shuts other users of this machine out of a file, or of a folder with all that lies in it. What has come back read-only from a backup can be
    /// written again.
    /// </summary>
    public static void KeepToOwner(string path)
    {
        if (OperatingSystem.IsWindows() || !Path.Exists(path)) return; // Windows gives each user folders of his own
        var mode = UnixFileMode.UserRead | UnixFileMode.UserWrite | (Directory.Exists(path) ? UnixFileMode.UserExecute : 0);
        try
        {
            if (!File.GetUnixFileMode(path).HasFlag(UnixFileMode.StickyBit)) File.SetUnixFileMode(path, mode); // or it is there for everybody
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { } // it is somebody else's, who shares it, or just gone
    }

    /// <summary>
    /// Replaces a file so that after a crash, or on a full disk, either the old or the new one is there whole. All that the game keeps is written in this
    /// way.
    /// </summary>
    /// <param name="copy">Where the old one is kept. The first one is its own copy.</param>
    /// <param name="hasChecksum">Then it is written quicker: should the power fail, its reader notices and fetches it again.</param>
    public static void WriteWhole(string path, ReadOnlySpan<byte> bytes, string copy = null, bool hasChecksum = false)
    {
        if (copy != null && !File.Exists(path))
        {
            WriteWhole(copy, bytes);
            copy = null;
        }
        if (copy != null && OperatingSystem.IsWindows()) // File.Replace puts the old one aside first there: for a moment there is none
        {
            WriteWhole(copy, File.ReadAllBytes(path));
            copy = null;
        }
        Directory.CreateDirectory(Path.GetDirectoryName(path));
        string fresh = $"{path}.{Environment.ProcessId}.new"; // another game may be writing the same
        try
        {
            using (var stream = new FileStream(fresh, FileMode.Create, FileAccess.Write))
            {
                stream.Write(bytes);
                stream.Flush(flushToDisk: !hasChecksum);
            }
            if (copy == null) Move(fresh, path, overwrite: true);
            else File.Replace(fresh, path, copy);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            File.Delete(fresh); // it would only fill the disk
            throw;
        }
    }

    /// <summary>Windows moves and replaces no file that somebody has open. Scanners and backups are soon done with it.</summary>
    public static void Move(string from, string to, bool overwrite = false)
    {
        for (int attempt = 1; ; attempt++)
        {
            try
            {
                File.Move(from, to, overwrite);
                return;
            }
            catch (Exception failure) when (OperatingSystem.IsWindows() && attempt < Attempts && failure is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(Pause);
            }
        }
    }

    /// <summary>For what can be fetched again. False where it can't be written; the log says so once for each folder.</summary>
    public static bool TryWriteWhole(string path, ReadOnlySpan<byte> bytes, bool hasChecksum = false)
    {
        try
        {
            WriteWhole(path, bytes, hasChecksum: hasChecksum);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.WarnOnce($"Files can't be kept in {Path.GetDirectoryName(path)}", failure);
            return false;
        }
    }

    /// <summary>Puts a damaged file aside, where somebody may still look at it, and answers where it lies now; in a folder that can't be changed it stays.</summary>
    public static string KeepAside(string path, string reason)
    {
        string aside = $"{path}.damaged";
        for (int number = 2; File.Exists(aside); number++) aside = $"{path}.damaged{number}"; // none takes another's place
        try { File.Move(path, aside); }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException) { aside = path; }
        Log.Error($"{Path.GetFileName(path)} is damaged ({reason}); it now lies in {aside}");
        return aside;
    }
}
