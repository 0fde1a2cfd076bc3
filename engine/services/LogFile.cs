using System.Text;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>A log file of the last runs, which players can send to the developers. The oldest lines are deleted when the file gets too long.</summary>
internal sealed partial class LogFile(string path)
{
    private const int Longest = 1 << 20, Attempts = 10, Pause = 10;

    /// <summary>Matches the ids of players, sessions, battles and transfers: random hexadecimal digits that give access and must not be logged.</summary>
    [GeneratedRegex("[0-9A-Fa-f]{8}(-?[0-9A-Fa-f]{4})+")]
    private static partial Regex Key { get; }

    /// <summary>Appends a line. If that fails, the game continues without it.</summary>
    public void Write(string text)
    {
        try
        {
            using var file = Open();
            if (file.Length > Longest) Shorten(file);
            long end = file.Seek(0, SeekOrigin.End);
            try { file.Write(Encoding.UTF8.GetBytes($"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {Key.Replace(text, "…")}{Environment.NewLine}")); }
            catch (IOException) { file.SetLength(end); } // removes a partly written line
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>Opens the file exclusively, and waits while another instance of the game writes to it.</summary>
    private FileStream Open()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path));
        for (int attempt = 1; ; attempt++)
        {
            try
            {
                var file = new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, bufferSize: 0);
                if (file.Length == 0) Folders.KeepToOwner(path);
                return file;
            }
            catch (IOException) when (attempt < Attempts) { Thread.Sleep(Pause); }
        }
    }

    /// <summary>Deletes the older half in place, because a full disk has no space for a copy.</summary>
    private static void Shorten(FileStream file)
    {
        byte[] last = new byte[Longest / 2];
        file.Seek(-last.Length, SeekOrigin.End);
        file.ReadExactly(last);
        file.Seek(0, SeekOrigin.Begin);
        file.Write(last.AsSpan(last.IndexOf((byte)'\n') + 1));
        file.SetLength(file.Position);
    }
}
