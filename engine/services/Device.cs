using System.Text;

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

    /// <summary>What is left of the battery in per cent; 0 if the machine has none, or doesn't tell.</summary>
    int battery => 0;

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
    private const string IdKey = "device/id";

    private string ownId;

    /// <summary>
    /// The player's account depends on it, so it also lies in a file of its own: whoever loses his preferences is still himself. And whoever reads it
    /// can sign in as him, so the folder is shut to others.
    /// </summary>
    public string id
    {
        get
        {
            if (ownId != null) return ownId;
            string file = Path.Combine(Folders.data, "device");
            ownId = Preferences.GetText(IdKey);
            try
            {
                if (!Guid.TryParse(ownId, out _) && File.Exists(file)) ownId = File.ReadAllText(file);
                if (!Guid.TryParse(ownId, out _)) ownId = $"{Guid.NewGuid()}";
                if (!File.Exists(file)) Folders.WriteWhole(file, Encoding.ASCII.GetBytes(ownId));
                Folders.KeepToOwner(Folders.data);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                if (ownId == "") ownId = $"{Guid.NewGuid()}";
                Log.WarnOnce($"{file} is out of reach", exception);
            }
            Preferences.Set(IdKey, ownId);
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
