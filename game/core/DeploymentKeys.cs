/// <summary>
/// The keys that a client shares with its server. They come from the file that PAPER_SCOUTS_KEYS names, or else from "keys.json" beside the program. Without
/// either, the keys for development are used.
/// </summary>
public sealed class DeploymentKeys
{
    private const string Variable = "PAPER_SCOUTS_KEYS";

    /// <summary>Key and initialisation vector of messages, of the player's record and of saved battles.</summary>
    public string KEY16, IV16;

    /// <summary>Key and initialisation vector of the installation's stored identity. The key also signs purchases.</summary>
    public string KEY32, IV32;

    /// <summary>Hides the names under which battles are saved. With a new key, battles that were saved before can't be found.</summary>
    public string savedNameKey;

    /// <summary>The key for crash reports. Without one, no reports are sent.</summary>
    public string crashReportKey;

    /// <summary>The key that each version of the program sends to the server.</summary>
    public OrderedDictionary<string, string> appAuthKey;

    public static readonly DeploymentKeys current = Json.Read<DeploymentKeys>(File.ReadAllText(FindFile()));

    private static string FindFile()
    {
        if (Environment.GetEnvironmentVariable(Variable) is { Length: > 0 } named) return named;
        string own = Path.Combine(AppContext.BaseDirectory, "keys.json");
        return File.Exists(own) ? own : Path.Combine(AppContext.BaseDirectory, "keys.development.json");
    }
}
