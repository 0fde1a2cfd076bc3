/// <summary>Reads the master tables and keeps those that the game's model doesn't file itself.</summary>
public partial class ResourceManager : SingleObject<ResourceManager>
{
    public OrderedDictionary<uint, CircleData> circleDatas = new();

    /// <summary>The texts of the running language by key.</summary>
    public OrderedDictionary<string, string> getLanguageString { get; } = new();
}
