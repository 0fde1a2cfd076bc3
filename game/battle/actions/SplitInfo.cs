namespace GameBattle;

/// <summary>An enemy splits into several. If no character is given for the enemy itself, it stays as it is.</summary>
public sealed class SplitInfo(uint characterId, uint level, params CreateInfo.Call[] others) : DeedInfo
{
    public readonly uint characterId = characterId, level = level;
    public readonly CreateInfo.Call[] others = others;

    protected override void Act()
    {
        if (characterId != 0) gm.ChangeEmUnit(unit, characterId, level);
        foreach (var other in others)
        {
            if (other.characterId != 0) gm.CreateEmUnit(unit, other.characterId, other.level, (int)other.max);
        }
    }
}
