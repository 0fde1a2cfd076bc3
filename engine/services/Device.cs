namespace Engine;

/// <summary>The machine and what it can do beside drawing and sound.</summary>
public interface IDevice
{
    /// <summary>Stays the same for this installation.</summary>
    string id { get; }

    string model { get; }
    string system { get; }

    /// <summary>The player's language as two letters, such as "en".</summary>
    string language { get; }

    /// <summary>The country as two letters; empty when it isn't known.</summary>
    string country { get; }

    string clipboard { get; set; }

    /// <summary>Lets the screen go dark when nobody touches anything.</summary>
    bool allowsSleep { get; set; }

    /// <summary>Opens an address in the browser or the mail program.</summary>
    void Open(string url);

    void Vibrate();
    void Quit();
}

/// <summary>A machine without a window; the program that has one builds on it.</summary>
public class PlainDevice : IDevice
{
    private string ownId;

    public string id
    {
        get
        {
            if (ownId != null) return ownId;
            ownId = Preferences.GetText("device/id");
            if (ownId == "") Preferences.Set("device/id", ownId = Guid.NewGuid().ToString());
            return ownId;
        }
    }

    public string model => Environment.MachineName;
    public string system => Environment.OSVersion.ToString();

    // The program runs in the invariant culture, so the system's own setting has to be read.
    private static string Locale => Environment.GetEnvironmentVariable("LC_ALL") is { Length: > 1 } all ? all : Environment.GetEnvironmentVariable("LANG") ?? "";

    public string language => Locale.Length >= 2 && Locale[..2].All(char.IsAsciiLetterLower) ? Locale[..2] : "en";
    public string country => Locale.Length >= 5 && Locale[2] == '_' ? Locale[3..5] : "";
    public virtual string clipboard { get; set; } = "";
    public virtual bool allowsSleep { get; set; } = true;
    public virtual void Open(string url) => Log.Info($"open {url}");
    public virtual void Vibrate() { }
    public virtual void Quit() { }
}
