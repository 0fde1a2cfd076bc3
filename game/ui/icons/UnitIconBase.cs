/// <summary>A unit's icon.</summary>
public partial class UnitIconBase : Component
{
    /// <summary>The kind of unit that is shown; 0 for an empty place.</summary>
    public uint id;
    /// <summary>The player's own unit, if it is one.</summary>
    public ulong charaNo;
    /// <summary>A <see cref="GameConfig.CharaType"/>.</summary>
    public uint charaType;
}
