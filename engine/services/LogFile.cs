using System.Text;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>What the last runs had to say, for whoever wants to send it to somebody. The oldest goes when it gets long.</summary>
internal sealed partial class LogFile(string path)
{
    private const int Longest = 1 << 20, Attempts = 10, Pause = 10;

    /// <summary>Players, sessions, battles, transfers: whatever opens something is chance in hexadecimal digits.</summary>
    [GeneratedRegex("[0-9A-Fa-f]{8}(-?[0-9A-Fa-f]{4})+")]
    private static partial Regex Key { get; }

    /// <summary>Where nothing can be written the game is played all the same.</summary>
    public void Write(string text)
    {
        try
        {
            using var file = Open();
            if (file.Length > Longest) Shorten(file);
            long end = file.Seek(0, SeekOrigin.End);
            try { file.Write(Encoding.UTF8.GetBytes($"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {Key.Replace(text, "…")}{Environment.NewLine}")); }
            catch (IOException) { file.SetLength(end); } // the next line doesn't begin within half of this one
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>Two games of one player write in turn.</summary>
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

    /// <summary>In place: a full disk has no room for more.</summary>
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
