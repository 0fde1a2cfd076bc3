namespace GameBattle;

/// <summary>An enemy brings back the defeated ones of a character.</summary>
public sealed class ResurrectInfo(uint characterId) : DeedInfo
{
    public readonly uint characterId = characterId;

    protected override void Act() => gm.ResurrectEmUnit(characterId);
}
