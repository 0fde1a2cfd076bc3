using BattleCompute;
using static GameManager;

namespace Tests.Battle;

/// <summary>The turn order of the league, in which faster units have more turns.</summary>
public sealed class TurnOrderTests : WorldTest
{
    private const int Attackers = 2, Defenders = 1;

    private readonly BattleSpeedManager.Info track = new();
    private readonly BattleSpeedManager order;
    private readonly List<object> told = [];
    private readonly BuddyUnit first, second;

    private static GameManager battle => BareBattle.Battle;

    public TurnOrderTests()
    {
        BareBattle.LoadTables();
        BareBattle.Enter(100101, 7, 20, 10013, 0, 10014);
        Assert.True(BareBattle.StepUntil(() => battle.GetPhase() == Phase.Touch));
        order = new(track);
        (first, second) = (battle.process.deck.ElementAt(0), battle.process.deck.ElementAt(1));
    }

    /// <summary>Runs until the next entry arrives. Returns the entry and the time that it took.</summary>
    private (object who, float seconds) Arrive()
    {
        told.Clear();
        order.Next();
        int frames = 0;
        while (!order.Update())
        {
            Assert.True(frames++ < 6000);
            World.Step();
        }
        return (Assert.Single(told), frames / 60f);
    }

    private static float SecondsTo(BuddyUnit buddy, float way) => way / (buddy.front.agility * buddy.front.getOtherSpeedRate);

    [Fact]
    public void FirstUnitAtTheEndOfTheTrackActsAndStartsAgain()
    {
        order.AddUnitProcess(first, track.activePoint - 100, told.Add);
        order.AddUnitProcess(second, 0, told.Add);
        order.AddTimerProcess(SecondsTo(first, 100) + 0.5f, null, () => told.Add("timer"));
        var (who, seconds) = Arrive();
        Assert.Equal(first, who);
        Assert.Equal(SecondsTo(first, 100), seconds, 0.1);
        Assert.Equal("timer", Arrive().who);
        // Both continue from their current positions.
        Assert.Equal(SecondsTo(second, track.activePoint) < SecondsTo(first, track.activePoint) + SecondsTo(first, 100) ? second : first, Arrive().who);
    }

    [Fact]
    public void BindPointStopsOnlyItsOwnSide()
    {
        order.AddUnitProcess(first, track.activePoint - 100, told.Add);
        order.AddBindPoint(track.activePoint - 50, Attackers, 3);
        Assert.Equal(SecondsTo(first, 100), Arrive().seconds, 0.1);
        order.AddBindPoint(50, Defenders, 3);
        order.AddTimerProcess(SecondsTo(first, track.activePoint) + 2, null, () => told.Add("timer"));
        Assert.Equal("timer", Arrive().who); // without the point, the unit would have been first
        Assert.Equal((first, 1f), (Arrive() is var (who, seconds) ? who : null, MathF.Round(seconds)));
    }

    [Fact]
    public void SpeedEffectsRunOutAndDefeatedUnitsLeaveTheTrack()
    {
        order.AddUnitProcess(first, 0, told.Add);
        var slow = first.front.buff.GetBuff(BuffType.SpeedDown);
        slow.Add(1, 1);
        Assert.True(slow.Timer > 0);
        order.Next();
        for (int i = 0; i < 600 && !order.Update(); i++) World.Step();
        Assert.False(slow.isActive); // the end of the effect arrived first, and no unit has acted
        Assert.Empty(told);
        first.front.hp = 0;
        order.AddTimerProcess(0.2f, null, () => told.Add("timer"));
        Assert.Equal("timer", Arrive().who);
        order.Next();
        Assert.False(order.Update()); // no unit is left
    }

    [Fact]
    public void UnitFrameShowsItemEffectsAndHpInTheLeague()
    {
        first.ChangeLeagueLayout(alertHp: 10);
        first.front.hide.itemAtkUp = new() { level = 2, turn = 3, value = 0.2f };
        first.LeagueUpdate();
        World.Step(40);
        var icons = first.frame.GetAllBelow<BattleBuffIcon>(true);
        Assert.Equal([(true, 2), (false, 0)], icons.Select(static icon => (icon.active, icon.rank)));
        Assert.Equal(2, icons[0].options.Count(static arrow => arrow.enabled));
        var bars = first.frame.GetAllBelow<HpBar>(true);
        Assert.Equal([true, false], bars.Select(static bar => bar.hpText.sceneObject.isActive)); // there is no partner behind
        Assert.Equal($"{first.front.hp:#,0}", bars[0].hpText.text);
        first.front.hide.itemAtkUp.Reset();
        first.LeagueUpdate();
        Assert.False(icons[0].active);
        Assert.Empty(errors);
    }

    [Fact]
    public void IconsMoveAlongTheTrackAndLeaveIt()
    {
        var templates = battle.container.leagueTemplateContainer;
        var viewer = templates.speedViewer.Copy(battle.container.panelHud.transform);
        viewer.Initialize();
        viewer.Open();
        order.bsViewer = viewer;
        order.createIcon = () =>
        {
            var icon = templates.playerSpeedIcon.Copy(viewer.transform);
            viewer.AddSpeedIcon(icon);
            return icon;
        };
        order.AddUnitProcess(first, 0, told.Add);
        order.AddItemProcess(second.front, 0.5f, () => told.Add("item"));
        for (int i = 0; i < 60; i++)
        {
            viewer.BattleUpdate();
            World.Step();
        }
        Assert.True(viewer.isOpen);
        var icons = viewer.GetAllBelow<BattleSpeedIcon>();
        Assert.Equal(2, icons.Count);
        float start = icons[0].transform.localPosition.x;
        Assert.Equal("item", Arrive().who);
        Assert.True(icons[0].transform.localPosition.x > start);
        World.Step(60);
        Assert.Single(viewer.GetAllBelow<BattleSpeedIcon>());
        Assert.Empty(errors);
    }
}
