namespace Tests.Battle;

/// <summary>What only league battles and towers show.</summary>
public sealed class SideModeTests : WorldTest
{
    private static T Open<T>(string layout) where T : class
    {
        new SceneObject("root").Add<UIRoot>();
        var opened = Assets.Load<SceneObject>(layout).Copy();
        World.Step();
        return opened.Get<T>();
    }

    [Fact]
    public void TheTeamInTheMiddleIsSent()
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
        tower.OnClickBattleTower_DecideButton(); // nobody is left in the second one
        Assert.Equal((2, true), (tower.currentTeamNo, tower.isSelectingTeam));
        tower.OnClickBattleTower_RightButton();
        World.Step(120);
        tower.OnClickBattleTower_DecideButton();
        Assert.Equal([1, 2, 3], seen);
        Assert.Equal([3], sent);
        Assert.Equal((false, "plates3"), (tower.isSelectingTeam, Seen()));
        Assert.Empty(errors);
    }

    [Fact]
    public void TheSideThatHasLostFewerLivesIsAhead()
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
}
