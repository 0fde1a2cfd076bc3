namespace Tests.Battle;

/// <summary>How a battle loads and starts.</summary>
public sealed class BattleRoadTests : WorldTest
{
    [Fact]
    public void BattleLoadsBehindTheWipeAndWaitsForThePlayer()
    {
        BareBattle.LoadTables();
        BareBattle.Enter(100101, 7, 20, 10013, 10014, 10031);
        Assert.True(BareBattle.StepUntil(() => BareBattle.Battle.GetPhase() == GameManager.Phase.Touch, 2000),
            $"{BareBattle.Battle.GetPhase()} {string.Join("\n", errors)}");
        Assert.Equal(2, BareBattle.Battle.GetMyUnits().Count());
        BareBattle.Battle.ChangeAuto();
        Assert.False(Services.device.allowsSleep);
        World.Clear();
        Assert.True(Services.device.allowsSleep);
        Assert.True(errors.Count == 0, string.Join("\n", errors));
    }

    /// <summary>Counts frames, so that a busy machine makes no difference.</summary>
    [Fact]
    public void FirstTurnStartsSoonAfterTheWipeOpens()
    {
        const int Most = 105;
        BareBattle.LoadTables();
        BareBattle.Enter(100101, 7, 20, 10013, 0, 10014);
        Assert.True(BareBattle.StepUntil(() => BareBattle.Battle.wipe.isWipeOut));
        int opened = Time.frame;
        Assert.True(BareBattle.StepUntil(() => BareBattle.Battle.GetPhase() == GameManager.Phase.Touch));
        Assert.InRange(Time.frame - opened, 1, Most);
    }
}
