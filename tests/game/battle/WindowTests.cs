namespace Tests.Battle;

/// <summary>Small windows that open and close by themselves.</summary>
public sealed class WindowTests : WorldTest
{
    private static T Make<T>(string name, SceneObject parent = null) where T : Component, new()
    {
        var made = new SceneObject(name);
        if (parent != null) made.transform.SetParent(parent.transform);
        return made.Add<T>();
    }

    [Fact]
    public void SkillWindowReversesFromItsCurrentPosition()
    {
        var panel = Make<UIPanel>("panel");
        panel.transform.localPosition = new(0, 100, 0);
        var window = new SceneObject("window").Add<SkillWindow>();
        (window.panel, window.cancel) = (panel, Make<UIButton>("cancel", panel.sceneObject));
        (window.title, window.unitName, window.skillName, window.skillInfo) = (Make<UILabel>("1", panel.sceneObject),
            Make<UILabel>("2", panel.sceneObject), Make<UILabel>("3", panel.sceneObject), Make<UILabel>("4", panel.sceneObject));
        window.Initialize(400, 0.5f);
        World.Step();
        Assert.Equal((-100, false), (panel.transform.localPosition.y, panel.sceneObject.isActive));
        window.skillText = "Kite Drop";
        Assert.True(window.InWindow());
        World.Step(15);
        float half = panel.transform.localPosition.y;
        Assert.Equal((true, "Kite Drop", true), (window.isIn, window.skillName.text, half is > -100 and < 100));
        window.OutWindow();
        Assert.False(window.InWindow());
        World.Step(20);
        Assert.Equal((true, false), (window.isOutEnd, panel.sceneObject.isActive));
        window.InWindow();
        World.Step(40);
        Assert.Equal((true, 100), (window.isInEnd, panel.transform.localPosition.y));
    }

    [Fact]
    public void RouletteStopsAtTheChosenName()
    {
        var roulette = BattleItemRoulette.Create(Make<Camera>("camera"), 200, 90, Make<UILabel>("name"));
        roulette.RouletteStart([], 3);
        Assert.False(roulette.isMotion);
        string[] names = ["Heal", "Spark", "Reach", "Cure"];
        for (int chosen = 0; chosen < names.Length; chosen++)
        {
            roulette.RouletteStart(names, chosen);
            for (int frame = 0; roulette.isMotion; frame++)
            {
                Assert.True(frame < 200);
                World.Step();
                roulette.BattleUpdate();
            }
            var middle = roulette.sceneObject.GetAllBelow<UILabel>().MinBy(label => MathF.Abs(label.transform.localPosition.y));
            Assert.Equal(names[chosen], middle.text);
        }
        Assert.Empty(errors);
    }
}
