namespace GameBattle;

/// <summary>An enemy summons others.</summary>
public sealed class CreateInfo(params CreateInfo.Call[] calls) : DeedInfo
{
    /// <summary>A character, its level, and how many of it are summoned at most.</summary>
    public readonly record struct Call(uint characterId, uint level, uint max);

    public readonly Call[] calls = calls;

    protected override void Act()
    {
        foreach (var call in calls)
        {
            if (call.characterId != 0) gm.CreateEmUnit(unit, call.characterId, call.level, (int)call.max);
        }
    }
}
