namespace Tests.Battle;

/// <summary>Displays that only battles in the league and the tower have.</summary>
public sealed class LeagueAndTowerDisplayTests : WorldTest
{
    private static T Open<T>(string layout) where T : class
    {
        new SceneObject("root").Add<UIRoot>();
        var opened = Assets.Load<SceneObject>(layout).Copy();
        World.Step();
        return opened.Get<T>();
    }

    [Fact]
    public void TowerTeamInTheMiddleIsSentIntoBattle()
    {
        var tower = Open<BattleTowerManager>("battle/tower_teams");
        var plates = Enumerable.Range(1, 3).Select(i => new SceneObject($"plates{i}").transform).ToArray();
        tower.SetTeamRoots(plates);
        string Seen() => string.Join(' ', plates.Where(plate => plate.sceneObject.isActive).Select(plate => plate.name));
        Assert.Equal("plates1", Seen());

        List<int> seen = [], sent = [];
        tower.SelectTeam([500, 0, 300], seen.Add, sent.Add);
        Assert.Equal("plates1 plates2 plates3", Seen());
        tower.OnClickBattleTower_RightButton();
        World.Step(120);
        tower.OnClickBattleTower_DecideButton(); // the second team has no HP left
        Assert.Equal((2, true), (tower.currentTeamNo, tower.isSelectingTeam));
        tower.OnClickBattleTower_RightButton();
        World.Step(120);
        tower.OnClickBattleTower_DecideButton();
        Assert.Equal([1, 2, 3], seen);
        Assert.Equal([3], sent);
        Assert.Equal([-750, 0], plates[1..].Select(static plate => MathF.Round(plate.position.x))); // the second one has moved out to the left
        Assert.Equal((false, "plates3"), (tower.isSelectingTeam, Seen()));

        tower.SelectTeam([0, 200, 0], seen.Add, sent.Add);
        Assert.Equal((3, false), (tower.currentTeamNo, tower.decideButton.root.isEnabled)); // the third team is defeated
        World.Step(120);
        Assert.Equal((2, true), (tower.currentTeamNo, tower.decideButton.root.isEnabled));
        Assert.Empty(errors);
    }

    /// <summary>The list needs almost half a second to stop.</summary>
    [Fact]
    public void TowerTeamIsSentBeforeItsListHasStopped()
    {
        var tower = Open<BattleTowerManager>("battle/tower_teams");
        tower.SetTeamRoots([.. Enumerable.Range(1, 3).Select(static i => new SceneObject($"plates{i}").transform)]);
        List<int> sent = [];
        tower.SelectTeam([500, 200, 300], null, sent.Add);
        tower.OnClickBattleTower_RightButton();
        World.Step();
        tower.OnClickBattleTower_DecideButton();
        Assert.Equal([2], sent);

        tower.SelectTeam([500, 200, 300], null, sent.Add);
        for (int tap = 0; tap < 2; tap++)
        {
            tower.OnClickBattleTower_RightButton();
            World.Step();
        }
        tower.OnClickBattleTower_DecideButton();
        Assert.Equal([2, 1], sent);
    }

    [Fact]
    public void SideWithFewerLostLivesIsAhead()
    {
        var row = Open<BattleRemain>("battle/remain");
        GameManager.Remain own = new(5), other = new(2);
        row.Initialize(other);
        Assert.Equal([true, true, false], row.life.Select(mark => mark.enabled));
        own.Decrement();
        Assert.Equal((2, -1), (own.Life, GameManager.Remain.CompareRemain(own, other)));
        other.Decrement();
        own.SetTotalLife(10);
        Assert.Equal(10, GameManager.Remain.Result(own, other));
        other.Reflect(row);
        row.BattleUpdate();
        Assert.Equal([true, false, false], row.life.Select(mark => mark.enabled));
        Assert.True(row.alert.enabled);
    }

    [Fact]
    public void LoweredValueHasAnArrowForEachRank()
    {
        var holder = new SceneObject("icon");
        var icon = holder.Add<BattleBuffIcon>();
        (icon.icon, icon.counter) = (holder.Add<UISprite>(), new SceneObject("turns").Add<UILabel>());
        icon.options = [.. Enumerable.Range(0, 3).Select(_ => new SceneObject("arrow").Add<UISprite>())];
        icon.Init();
        (icon.rank, icon.count) = (-2, 4);
        Assert.Equal([("battle_arrow_down_status_01", true), ("battle_arrow_down_status_02", true), ("battle_arrow_down_status_03", false)],
            icon.options.Select(arrow => (arrow.spriteName, arrow.enabled)));
        icon.count = 0;
        Assert.DoesNotContain(icon.options, arrow => arrow.enabled);
    }

    [Theory]
    [InlineData(GameManager.ResultCode.Victory, 1)]
    [InlineData(GameManager.ResultCode.Defeat | GameManager.ResultCode.TurnLimit, 1)]
    public void ResultIsShownOnceEvenIfItsEffectLoadsLate(GameManager.ResultCode result, int ends)
    {
        int asked = 0, ended = 0;
        var verdict = new BattleVSResultManager();
        foreach (bool isMine in new[] { false, true })
        {
            var row = Open<BattleRemain>("battle/remain");
            row.Initialize(new(2));
            if (isMine) verdict.SetTeamB(row);
            else verdict.SetTeamA(row);
            Assert.False(row.plateEnabled);
        }
        verdict.victoryEffect = verdict.drawEffect = () =>
        {
            if (++asked == 1) return null; // not loaded yet
            var effect = new SceneObject("verdict").Add<SpriteEffectController>();
            effect.SyncLoadEnd(null, EffectSpriteCreate.LoadType.System);
            return effect;
        };
        verdict.endCall = () => ended++;
        for (int i = 0; i < 8; i++)
        {
            verdict.Start(result);
            verdict.Update();
        }
        Assert.Equal((2, ends), (asked, ended));
        verdict.Destroy();
    }
}
