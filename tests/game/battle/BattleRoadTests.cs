namespace Tests.Battle;

/// <summary>How a battle loads, starts and is lost.</summary>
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

    /// <summary>The screen is white because another boss would have followed.</summary>
    [Fact]
    public void FieldIsVisibleAgainIfTeamAndBossFallTogether()
    {
        BareBattle.LoadTables();
        BareBattle.Enter(100505, 7, 60, 10013, 10014, 10031);
        var battle = BareBattle.Battle;
        battle.ChangeAuto();
        CharacterUnit boss = null;
        Assert.True(BareBattle.StepUntil(() =>
            battle.GetPhase() == GameManager.Phase.Action && (boss = battle.GetEmUnits().FirstOrDefault(static enemy => enemy.isBoss)) != null));
        boss.CalcDamage(boss.hp);
        boss.CheckAlive();
        battle.currentHP.value = 0;
        Assert.True(IsWhite());
        Assert.True(BareBattle.StepUntil(() => battle.failedMng.IsFailed));
        World.Step(60);
        Assert.False(IsWhite());
        Assert.Empty(errors);

        bool IsWhite() => battle.container.panelHudUnder.GetAllBelow<UITexture>().Any(static board => board.mainTexture == Texture.white);
    }
}
