namespace GameBattle;

/// <summary>An enemy revives the defeated enemies of a character.</summary>
public sealed class ResurrectInfo(uint characterId) : DeedInfo
{
    public readonly uint characterId = characterId;

    protected override void Act() => gm.ResurrectEmUnit(characterId);
}
