using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The language and country of the operating system's user. The program itself runs in the invariant culture.</summary>
internal readonly record struct SystemLocale(string language, string country)
{
    public static SystemLocale current { get; } = Read(Find());

    /// <summary>Parses locale names such as "ko_KR.UTF-8", "zh-Hans-CN" or "C".</summary>
    public static SystemLocale Read(string text)
    {
        string[] parts = text.Split('.', '@')[0].Split('_', '-');
        string language = parts[0].Length == 2 ? parts[0].ToLowerInvariant() : "en";
        return new SystemLocale(language, Array.Find(parts[1..], static part => part.Length == 2) ?? "");
    }

    private static string Find()
    {
        if (OperatingSystem.IsWindows()) return FindOnWindows();
        foreach (string name in (string[])["LC_ALL", "LC_MESSAGES", "LANG"])
            if (Environment.GetEnvironmentVariable(name) is { Length: > 0 } set) return set;
        return OperatingSystem.IsMacOS() ? FindOnMac() : "";
    }

    private static unsafe string FindOnWindows()
    {
        char* name = stackalloc char[85]; // the limit that Windows defines
        return GetUserDefaultLocaleName(name, 85) > 0 ? new string(name) : "";
    }

    /// <summary>Programs that weren't started from a terminal have none of these environment variables on a Mac.</summary>
    private static string FindOnMac()
    {
        try
        {
            using var asked = Process.Start(new ProcessStartInfo("defaults", "read -g AppleLocale") { RedirectStandardOutput = true });
            return asked.StandardOutput.ReadToEnd().Trim();
        }
        catch (System.ComponentModel.Win32Exception) { return ""; }
    }

    [DllImport("kernel32")]
    private static extern unsafe int GetUserDefaultLocaleName(char* name, int length);
}
