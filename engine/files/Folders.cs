namespace Engine;

/// <summary>The folders for the program's files, and safe ways to write them.</summary>
public static class Folders
{
    private const int Attempts = 20, Pause = 10;

    /// <summary>The folder for lasting files, such as preferences and saved battles. The environment variable PAPERSCOUTS_DATA changes it.</summary>
    public static string data { get; set; } = Environment.GetEnvironmentVariable("PAPERSCOUTS_DATA") is { Length: > 0 } chosen
        ? Path.GetFullPath(chosen)
        : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "paper-scouts");

    /// <summary>The folder in which the local server stores its players.</summary>
    public static string players => Path.Combine(data, "server");

    /// <summary>The log file of the last runs.</summary>
    public static string log => Path.Combine(data, "log.txt");

    /// <summary>
    /// The folder for files downloaded from a server; by default the same as <see cref="data"/>. These files take the most space, but can be downloaded again.
    /// </summary>
    public static string downloads { get => field ?? data; set; }

    /// <summary>The folder for files that can be downloaded or created again.</summary>
    public static string cache => Path.Combine(data, "cache");

    /// <summary>The folder of the content that belongs to the program: beside the program, or where the packer writes it in a source tree.</summary>
    public static string content { get; set; } = FindContent();

    private static string FindContent()
    {
        for (string folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
            if (File.Exists(Path.Combine(folder, "content", BundleInfo.ListName))) return Path.Combine(folder, "content");
        return Path.Combine(AppContext.BaseDirectory, "content");
    }

    /// <summary>Whether files can be written to a folder.</summary>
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

    /// <summary>The free space for downloads, in bytes; 0 if the folder can't be used.</summary>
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
    /// Denies other users of this machine access to a file, or to a folder with everything in it. It also makes files writable that a backup has restored as
    /// read-only.
    /// </summary>
    public static void KeepToOwner(string path)
    {
        if (OperatingSystem.IsWindows() || !Path.Exists(path)) return; // on Windows, each user's folders are private already
        var mode = UnixFileMode.UserRead | UnixFileMode.UserWrite | (Directory.Exists(path) ? UnixFileMode.UserExecute : 0);
        try
        {
            // the sticky bit marks folders that all users share
            if (!File.GetUnixFileMode(path).HasFlag(UnixFileMode.StickyBit)) File.SetUnixFileMode(path, mode);
        }
        // it belongs to another user who shares it, or was just deleted
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>
    /// Replaces a file so that after a crash, or on a full disk, either the complete old or the complete new version exists. All files of the game are written
    /// by this method.
    /// </summary>
    /// <param name="copy">The path for a backup of the old version, or null. The first version is its own backup.</param>
    /// <param name="hasChecksum">If true, the file isn't flushed to the disk, which is faster: after a power failure its reader notices the damage and
    /// downloads it again.</param>
    public static void WriteWhole(string path, ReadOnlySpan<byte> bytes, string copy = null, bool hasChecksum = false)
    {
        if (copy != null && !File.Exists(path))
        {
            WriteWhole(copy, bytes);
            copy = null;
        }
        if (copy != null && OperatingSystem.IsWindows()) // there File.Replace moves the old file first: for a moment none exists
        {
            WriteWhole(copy, File.ReadAllBytes(path));
            copy = null;
        }
        Directory.CreateDirectory(Path.GetDirectoryName(path));
        string fresh = $"{path}.{Environment.ProcessId}.new"; // another instance of the game may be writing the same file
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
            File.Delete(fresh); // an incomplete file would only fill the disk
            throw;
        }
    }

    /// <summary>
    /// Moves a file. Windows refuses this while another program has the file open, so it is tried again: virus scanners and backups are soon done.
    /// </summary>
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

    /// <summary>
    /// Opens a file in <see cref="data"/> that no other instance of the game can open until this one closes it or ends, even by a crash. Null if another
    /// instance has it open.
    /// </summary>
    public static IDisposable Claim(string name)
    {
        try
        {
            Directory.CreateDirectory(data);
            string file = Path.Combine(data, name);
            KeepToOwner(file); // a backup may have restored it as read-only
            return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { return null; }
    }

    /// <summary>Writes a file that can be downloaded or created again. Returns false if that fails, which is logged once for each folder.</summary>
    public static bool TryWriteWhole(string path, ReadOnlySpan<byte> bytes, bool hasChecksum = false)
    {
        try
        {
            WriteWhole(path, bytes, hasChecksum: hasChecksum);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.WarnOnce($"Files can't be saved in {Path.GetDirectoryName(path)}", failure);
            return false;
        }
    }

    /// <summary>Renames a damaged file, so that it can still be examined, and returns its new path. If the folder is read-only, the file stays.</summary>
    public static string KeepAside(string path, string reason)
    {
        string aside = $"{path}.damaged";
        for (int number = 2; File.Exists(aside); number++) aside = $"{path}.damaged{number}"; // don't overwrite earlier ones
        try { File.Move(path, aside); }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException) { aside = path; }
        Log.Error($"{Path.GetFileName(path)} is damaged ({reason}) and was moved to {aside}");
        return aside;
    }
}
