namespace Tests.Battle;

/// <summary>The way through a whole battle.</summary>
public sealed class BattleRoadTests : WorldTest
{
    [Fact]
    public void ABattleLoadsBehindItsCurtainAndAsksThePlayer()
    {
        BareBattle.LoadTables();
        BareBattle.Enter(100101, 7, 20, 10011, 10021, 10031);
        Assert.True(BareBattle.StepUntil(() => BareBattle.Battle.GetPhase() == GameManager.Phase.Touch, 2000), $"{BareBattle.Battle.GetPhase()} {string.Join("\n", errors)}");
        Assert.Equal(2, BareBattle.Battle.GetMyUnits().Count());
        Assert.True(errors.Count == 0, string.Join("\n", errors));
    }

    [Fact]
    public void ScoutsWhoAreStrongEnoughWinByThemselves()
    {
        BareBattle.LoadTables();
        BareBattle.Enter(100101, 7, 40, 10011, 10021, 10031);
        Assert.True(BareBattle.StepUntil(() => BareBattle.Battle.GetPhase() == GameManager.Phase.Touch, 2000), $"{BareBattle.Battle.GetPhase()} {string.Join("\n", errors)}");
        BareBattle.Battle.ChangeAuto();
        Time.scale = 600;
        var seen = new List<string>();
        BareBattle.StepUntil(() =>
        {
            var battle = BareBattle.Battle;
            string now = $"{battle.GetPhase()} t{battle.getTurn} hp{battle.currentHP.value} foes{string.Join(",", battle.GetAllEmUnits().Select(foe => foe.hp))}";
            if (seen.Count == 0 || seen[^1] != now) seen.Add(now);
            return battle.GetPhase() is GameManager.Phase.GameClear or GameManager.Phase.GameOver;
        }, 20000);
        Assert.True(BareBattle.Battle.GetPhase() == GameManager.Phase.GameClear, string.Join("\n", seen.Take(10).Concat(seen.TakeLast(30))) + string.Join("\n", errors.Take(3)));
    }
}
