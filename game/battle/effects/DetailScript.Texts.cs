namespace BattleScript;

/// <summary>Reads an effect's arguments and writes them for the player. Takes and says nothing until it is built.</summary>
public abstract partial class DetailScript
{
    public void SetDetail(string[] commands, bool current) => _current = current;

    public string GetValue(int i) => "";

    /// <summary>The argument that labels show.</summary>
    public string GetText() => "";

    /// <summary>The argument that grows, at a level.</summary>
    public string GetLevelText(float level) => "";

    public string GetLevelValue(float level) => "";
}
