using static GameManager;

namespace Tests.Battle;

/// <summary>Whole battles that play themselves.</summary>
public sealed class FightTests : WorldTest
{
    private static GameManager battle => BareBattle.Battle;

    public override void Dispose()
    {
        Time.scale = 1;
        base.Dispose();
    }

    [Fact]
    public void HowFastABattleRunsNeverChangesIt()
    {
        const uint Mission = 100202;
        var quick = Fight(Mission, 600);
        Assert.Equal(Phase.GameClear, quick.end);
        Assert.Equal(quick, Fight(Mission, 2));
        Assert.Equal("", string.Join("\n", errors));
    }

    /// <summary>Everybody uses the best technique that he can.</summary>
    private static (Phase end, int turn, int hp, int maxDamage, int nextDraw) Fight(uint mission, float speed)
    {
        World.Clear();
        Preferences.DeleteAll(); // the battle before is not to go on
        Time.scale = speed;
        BareBattle.LoadTables();
        Net.BattleInterruptedData.gAutoType = (int)(CharacterBase.AutoType.Skill | CharacterBase.AutoType.Secret);
        BareBattle.Enter(mission, 3, 8, 10013, 10014, 10113, 10496, 10031, 10042);
        var last = Phase.Start;
        Assert.True(BareBattle.StepUntil(() =>
        {
            if (battle.GetPhase() != last) Look(last = battle.GetPhase());
            return last is Phase.GameClear or Phase.GameOver;
        }));
        return (last, battle.getTurn, battle.currentHP.value, battle.maxDamage, battle.RandomRange(0, int.MaxValue));
    }

    private static void Look(Phase phase)
    {
        if (phase == Phase.EnemyPrepared)
        {
            foreach (var unit in battle.GetMyUnits()) unit.AddChakra(2);
        }
        if (phase != Phase.Touch) return;
        if (!battle.IsAuto) battle.ChangeAuto();
        Assert.False(battle.blind);
        foreach (var unit in battle.GetAliveAllUnits()) Assert.Equal(unit.mapPosition, unit.viewPosition);
    }
}
