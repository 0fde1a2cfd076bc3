namespace GameBattle;

/// <summary>An enemy turns into another one.</summary>
public sealed class ChangeInfo(uint characterId, uint level) : DeedInfo
{
    public readonly uint characterId = characterId, level = level;

    protected override void Act() => gm.ChangeEmUnit(unit, characterId, level);
}
