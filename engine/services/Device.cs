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

    /// <summary>There is a network to reach the game's server.</summary>
    bool isOnline { get; }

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

    public string language => SystemLocale.current.language;
    public string country => SystemLocale.current.country;

    /// <summary>The server of a game that is played at home runs on the same machine.</summary>
    public virtual bool isOnline => true;

    public virtual string clipboard { get; set; } = "";
    public virtual bool allowsSleep { get; set; } = true;
    public virtual void Open(string url) => Log.Info($"open {url}");
    public virtual void Vibrate() { }
    public virtual void Quit() { }
}
