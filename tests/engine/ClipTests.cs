namespace Tests.Engines;

public class ClipTests : WorldTest
{
    private sealed class Figure : Component
    {
        public float alpha;
        public Vector3 pos;
        public bool flips;
        public readonly List<string> heard = [];
        public void Hear(string what) => heard.Add($"{what}@{Time.frame}");
        public void GoTo(string time) => Get<ClipPlayer>().time = float.Parse(time);
    }

    private static (ClipPlayer, Figure) Make(Clip clip)
    {
        var root = new SceneObject("root");
        var arm = new SceneObject("Arm");
        arm.transform.SetParent(root.transform);
        arm.Add<Figure>();
        var figure = root.Add<Figure>();
        var player = root.Add<ClipPlayer>();
        player.clip = clip;
        player.Play();
        return (player, figure);
    }

    [Fact]
    public void TracksAnimateFieldsVectorPartsFlagsAndTransforms()
    {
        var clip = new Clip("all");
        clip.Add("", "Figure", "alpha", Curve.Line(0, 0, 1, 1));
        clip.Add("Arm", "Figure", "pos.y", Curve.Line(0, 10, 1, 20));
        clip.Add("Arm", "Figure", "flips", Curve.Line(0, 0, 1, 1));
        clip.Add("Arm", "Figure", "enabled", Curve.Line(0, 1, 1, 0));
        clip.Add("Arm", "Transform", "localPosition.x", Curve.Line(0, 0, 1, 4));
        clip.Add("Leg", "Figure", "alpha", Curve.Line(0, 0, 1, 1));
        var copy = new MemoryStream();
        clip.Write(new BinaryWriter(copy));
        copy.Position = 0;

        var (player, figure) = Make(Clip.Read(new BinaryReader(copy)));
        var arm = player.transform.GetChild(0);
        World.Step(45);
        Assert.Equal(0.75f, figure.alpha, 4);
        Assert.Equal(17.5f, arm.Get<Figure>().pos.y, 3);
        Assert.Equal(3, arm.localPosition.x, 3);
        Assert.True(arm.Get<Figure>().flips && !arm.Get<Figure>().enabled);

        player.Stop();
        player.Show(1);
        World.Step();
        Assert.Equal(1, figure.alpha);
        figure.alpha = 9;
        World.Step();
        Assert.Equal(1, figure.alpha); // set again although the clip is stopped
        Assert.Empty(errors);
    }

    [Fact]
    public void EventsFireOnceEvenIfTheTimeIsSetExactlyToThem()
    {
        var clip = new Clip("events") { length = 1 };
        clip.events.Add(new ClipEvent(0, "Hear", "start"));
        clip.events.Add(new ClipEvent(0.5f, "Hear", "middle"));
        clip.events.Add(new ClipEvent(1, "Hear", "end"));
        var (player, figure) = Make(clip);
        World.Step(10);
        player.time = 0.5f;
        player.speed = 0;
        World.Step(5);
        Assert.Equal(["start@1"], figure.heard);
        player.speed = 1;
        World.Step();
        player.time = clip.length;
        World.Step(10);
        Assert.Equal(["start@1", "middle@16", "end@17"], figure.heard);
        Assert.False(player.isPlaying);
    }
}
