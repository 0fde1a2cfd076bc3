namespace Tests.Games;

/// <summary>Texts that scroll because they are longer than their places.</summary>
public sealed class RunningLineTests : WorldTest
{
    private readonly UILabel label;

    public RunningLineTests()
    {
        label = new SceneObject("line").Add<UILabel>();
        label.transform.parent = new SceneObject("place").transform;
        label.pivot = Pivot.Left;
        label.transform.localPosition = new Vector3(-50, 7);
    }

    private float x => label.transform.localPosition.x;

    private LabelScroller Run(string text)
    {
        label.text = text;
        var scroller = label.sceneObject.Add<LabelScroller>();
        (scroller.targetLabel, scroller.speed, scroller.fastSpeed, scroller.width, scroller.screenWidth, scroller.space) = (label, 60, 600, 100, 100, 50);
        return scroller;
    }

    [Fact]
    public void LongLineScrollsAndAShortOneStays()
    {
        Run("A line that needs more than its place");
        World.Step(175);
        Assert.Equal(-50, x); // three seconds to read its beginning
        World.Step(65);
        Assert.InRange(x, -115, -105);
        World.Step(label.width - 55);
        Assert.InRange(x, 0, 50); // it returns from the right, and quickly
        World.Step(12);
        Assert.Equal((-50, 7), (x, label.transform.localPosition.y));

        World.Step(90);
        Assert.True(x < -50);
        label.text = "Short";
        World.Step(300);
        Assert.Equal(-50, x);
    }

    [Fact]
    public void WiderCanvasGivesTheLineMoreRoom()
    {
        var canvas = label.transform.parent.sceneObject;
        canvas.Add<Camera>();
        canvas.Add<VirtualResolution>().SetVirtualSetting(1000, 1334, 0);
        var scroller = Run("");
        label.sceneObject.Add<UniversalExpandScroller>();
        World.Step();
        Assert.Equal((133, 133, 300), (scroller.width, scroller.screenWidth, scroller.space));
    }

    [Fact]
    public void SeveralTextsAlternateAndWithoutAnyTheLineIsEmpty()
    {
        label.text = "old";
        var lines = label.sceneObject.Add<LabelScrollerLangIds>();
        (lines.targetLabel, lines.speed, lines.fastSpeed, lines.delayTime, lines.pauseTime, lines.width, lines.screenWidth) = (label, 600, 600, 0, 0, 400, 100);
        World.Step(5);
        Assert.Equal("", label.text);
        foreach (string id in new[] { "first", "second" }) lines.AddLangId(id);
        var seen = new List<string>();
        for (int i = 0; i < 120; i++)
        {
            World.Step();
            if (seen.LastOrDefault() != label.text) seen.Add(label.text);
        }
        Assert.Equal(["first", "second", "first"], seen.Take(3));
        string other = label.text == "first" ? "second" : "first";
        lines.ChangeLanguage();
        Assert.Equal((other, 50), (label.text, x));
        lines.ResetLangId();
        lines.AddLangId("alone");
        World.Step();
        Assert.Equal("alone", label.text);
    }

    [Fact]
    public void TelopSlidesInRestsAndSlidesOut()
    {
        label.text = "News";
        int ends = 0;
        var template = label.sceneObject.Add<UITelopLabel>();
        (template.targetLabel, template.leftX, template.rightX) = (label, -200, 200);
        var telop = template.Copy();
        var shown = telop.targetLabel;
        telop.SetEndCallback(() => ends++);
        var phases = new List<UITelopLabel.Phase>();
        for (int i = 0; i < 320; i++)
        {
            World.Step();
            if (phases.Count == 0 || phases[^1] != telop.phase) phases.Add(telop.phase);
            if (telop.phase == UITelopLabel.Phase.Pause) Assert.Equal(-50, shown.transform.localPosition.x);
        }
        Assert.Equal([UITelopLabel.Phase.FirstDelay, UITelopLabel.Phase.In, UITelopLabel.Phase.Pause, UITelopLabel.Phase.Out,
            UITelopLabel.Phase.Delay, UITelopLabel.Phase.In], phases);
        Assert.Equal(1, ends);
        telop.Reset();
        World.Step(200);
        Assert.Equal("", shown.text);
    }
}
