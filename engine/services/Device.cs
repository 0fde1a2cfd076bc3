using System.Text;

namespace Engine;

/// <summary>The machine's functions, except drawing and sound.</summary>
public interface IDevice
{
    /// <summary>Identifies this installation permanently.</summary>
    string id { get; }

    string model { get; }
    string system { get; }

    /// <summary>The player's language as a two-letter code, as "en".</summary>
    string language { get; }

    /// <summary>The country as a two-letter code; empty if unknown.</summary>
    string country { get; }

    /// <summary>Whether the game's server can be reached over the network.</summary>
    bool isOnline { get; }

    /// <summary>The battery's charge in per cent; 0 if there is none or it is unknown.</summary>
    int battery => 0;

    string clipboard { get; set; }

    /// <summary>Whether the screen may turn off while there is no input.</summary>
    bool allowsSleep { get; set; }

    /// <summary>Opens a URL in the browser or the mail program.</summary>
    void Open(string url);

    void Vibrate();
    void Quit();
}

/// <summary>The device of a program without a window. The program with a window derives its own from it.</summary>
public class PlainDevice : IDevice
{
    private const string IdKey = "device/id";

    private string ownId;

    /// <summary>
    /// The player's account depends on this id, so it is also stored in a file of its own, in case the preferences are lost. Anyone who can read it can sign in
    /// as the player, so other users have no access to the folder.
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
                if (!File.Exists(file) || !Guid.TryParse(File.ReadAllText(file), out _)) Folders.WriteWhole(file, Encoding.ASCII.GetBytes(ownId));
                Folders.KeepToOwner(Folders.data);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                if (ownId == "") ownId = $"{Guid.NewGuid()}";
                Log.WarnOnce($"{file} can't be opened", exception);
            }
            Preferences.Set(IdKey, ownId);
            return ownId;
        }
    }

    public string model => Environment.MachineName;
    public string system => Environment.OSVersion.ToString();

    public string language => SystemLocale.current.language;
    public string country => SystemLocale.current.country;

    /// <summary>By default the server runs on the same machine.</summary>
    public virtual bool isOnline => true;

    public virtual string clipboard { get; set; } = "";
    public virtual bool allowsSleep { get; set; } = true;
    public virtual void Open(string url) => Log.Info($"open {url}");
    public virtual void Vibrate() { }
    public virtual void Quit() { }
}
