using static BattleHelpMessage;

namespace Tests.Battle;

/// <summary>What surrounds the field: gauges, unit plates and the help message.</summary>
public sealed class PanelTests : WorldTest
{
    private static T Open<T>(string layout) where T : class
    {
        new SceneObject("root").Add<UIRoot>();
        var opened = Assets.Load<SceneObject>(layout).Copy();
        World.Step();
        return opened.Get<T>();
    }

    private static int WidthOf(Component panel, string bar) => panel.sceneObject.FindBelow(bar).Get<UISprite>().width;

    [Fact]
    public void LostLifeStaysVisibleForAMoment()
    {
        var (hp, most) = (new Counter(800), new Counter(1000));
        var gauge = Open<LifeGaugeAnimator>("battle/life_gauge");
        gauge.SetLife(hp, most);
        World.Step(40);
        int full = 702;
        Assert.Equal((int)(full * 0.8f), WidthOf(gauge, "hpBar"));
        Assert.Equal("800", gauge.nowLabel.text);

        gauge.Simulate(-300);
        gauge.Simulate(-200);
        World.Step(40);
        Assert.Equal("300", gauge.nowLabel.text); // a preview: nothing is lost yet
        Assert.Equal(((int)(full * 0.3f), (int)(full * 0.8f)), (WidthOf(gauge, "hpBar"), WidthOf(gauge, "hpBarBack")));

        hp.value = 500;
        World.Step(5);
        Assert.Equal((int)(full * 0.5f), WidthOf(gauge, "hpBar"));
        Assert.InRange(WidthOf(gauge, "hpBarBack"), full * 0.5f + 1, full * 0.8f);
        World.Step(40);
        Assert.False(gauge.hpBarBack.sceneObject.isActive);

        hp.value = 700;
        World.Step(5);
        Assert.Equal((int)(full * 0.7f), WidthOf(gauge, "hpBarBack"));
        Assert.InRange(WidthOf(gauge, "hpBar"), full * 0.5f, full * 0.7f - 1);

        hp.value = 1000;
        World.Step(40);
        gauge.Simulate(500);
        gauge.Simulate(-200);
        World.Step();
        Assert.Equal("1,000", gauge.nowLabel.text); // heals and damage of the same attack are added up
        var scene = new SceneObject("battle");
        scene.Add<GameReferenceContainer>().lifeGauge = gauge;
        scene.Add<GameManager>().EndDamageLabel();
        gauge.Simulate(-200); // the next attack
        World.Step();
        Assert.Equal("800", gauge.nowLabel.text);
        Assert.Empty(errors);
    }

    [Fact]
    public void BossGaugeHasALightForEachFurtherLife()
    {
        var gauge = Open<BattleVSGaugeModule>("battle/boss_gauge");
        string[] Lights() => [.. gauge.lifeAnimator.maps.Select(light => light.spriteName.Split('_')[^1])];
        gauge.SetLife(new(500), new(1000), 2, 3);
        gauge.SetSkip();
        World.Step();
        Assert.Equal(["on", "on"], Lights());
        gauge.SetLife(new(1000), new(1000), 1, 3);
        World.Step();
        Assert.Equal(["on", "off"], Lights());
        var bar = gauge.lifeAnimator.vsBar;
        var life = bar.Get<MeshRenderer>().mesh.vertices.AsSpan(2 * 4, 4); // behind it are the next life and the lost part
        Assert.Equal(bar.width, (life[1].position.x + life[3].position.x) / 2, 0.01f);
        Assert.Empty(errors);
    }

    /// <summary>The ring has `count` steps, of which `lit` are lit at this power.</summary>
    [Theory]
    [InlineData(3, 1, 2, 4, 2)]
    [InlineData(3, 0, 5, 3, 5)]
    [InlineData(3, 0, 6, 3, 4)] // the second lap covers the first, and the special step is lit, too
    [InlineData(9, 0, 3, 6, 3)] // there is no larger ring
    public void RingHasAStepForEachPointOfSkillPower(int steps, int more, int power, int count, int lit)
    {
        var plate = Open<UnitBattleGuage>("battle/unit_plate");
        Assert.True(plate.cover);
        Assert.Equal(count, plate.Initialize(new Unit { id = 1, type3 = 1, chakuraMax = steps, sSkillId = 5 }, more, 1));
        Assert.False(plate.cover);
        plate.UpdateGauge(power);
        World.Step(120);
        Assert.Equal(lit, plate.guageParent.sceneObject.GetAllBelow<UISprite>()
            .Count(step => step.spriteName.StartsWith("gauge_step") && step.sceneObject.isActive));
    }

    [Fact]
    public void HelpMessageClosesByItselfOrStaysAndCanBePinned()
    {
        var help = Open<BattleHelpMessage>("battle/help_message");
        Assert.False(help.isOpen);
        help.ViewMessage(MessageType.SkillLack);
        World.Step(60);
        Assert.Equal((true, MessageType.SkillLack), (help.isOpen, help.messageType));
        World.Step(80);
        Assert.True(help.isClose);

        help.ViewMessage(MessageType.SingleTarget);
        World.Step(300);
        Assert.True(help.isOpen);
        help.Pin("Look here");
        help.ViewMessage(MessageType.None);
        help.ViewMessage(MessageType.Bind);
        Assert.Equal("Look here", help.text.text);
        help.Pin(null);
        World.Step(30);
        Assert.True(help.isClose);
        Assert.Empty(errors);
    }
}
