/// <summary>
/// The keys that a client shares with its server, from the file that PAPER_SCOUTS_KEYS names, else from "keys.json" beside the
/// program. Without either, those for development hold.
/// </summary>
public sealed class DeploymentKeys
{
    private const string Variable = "PAPER_SCOUTS_KEYS";

    /// <summary>Key and initialisation vector of messages.</summary>
    public string KEY16, IV16;

    /// <summary>Key and initialisation vector of the installation's own identity.</summary>
    public string KEY32, IV32;

    /// <summary>Hides the names under which battles are kept. A new one makes them unfindable.</summary>
    public string savedNameKey;

    /// <summary>Under which crashes are reported; nowhere without one.</summary>
    public string crashReportKey;

    /// <summary>What each version of the program shows the server.</summary>
    public OrderedDictionary<string, string> appAuthKey;

    public static readonly DeploymentKeys current = Json.Read<DeploymentKeys>(File.ReadAllText(FindFile()));

    private static string FindFile()
    {
        if (Environment.GetEnvironmentVariable(Variable) is { Length: > 0 } named) return named;
        string own = Path.Combine(AppContext.BaseDirectory, "keys.json");
        return File.Exists(own) ? own : Path.Combine(AppContext.BaseDirectory, "keys.development.json");
    }
}
