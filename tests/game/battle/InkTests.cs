namespace Tests.Battle;

/// <summary>Lines that look like strokes of ink.</summary>
public sealed class InkTests : WorldTest
{
    private readonly SumiLine line;

    public InkTests() => line = new SceneObject("line").Add<SumiLine>();

    private (Vector3 min, Vector3 max) Bounds => line.Get<MeshRenderer>().mesh.bounds;

    public override void Dispose()
    {
        SumiLine.Free();
        base.Dispose();
    }

    [Fact]
    public void TrailFollowsBrieflyAndCanThenBeReused()
    {
        line.SetSumiBlur(1, Color.black, 50, Vector2.zero, 40, 10, 0, 0);
        for (var frame = 1; frame <= 20; frame++)
        {
            line.AddSumiBlur(new(frame * 20, 0));
            World.Step();
        }
        Assert.InRange(Bounds.max.x, 360, 420);
        Assert.InRange(Bounds.max.y - Bounds.min.y, 30, 41);
        Assert.Null(SumiLine.Get());
        World.Step(30); // it lasts half a second, and then fades
        Assert.False(line.sceneObject.isActive);
        line.AddSumiBlur(new(900, 0));
        Assert.Same(line, SumiLine.Get());
        Assert.True(line.sceneObject.isActive);
        Assert.Empty(errors);
    }

    [Fact]
    public void StrokeIsDrawnPointByPointStaysAndFades()
    {
        line.SumiWordDamage(2, Color.black, 40, 10, 300);
        World.Step(2);
        var begun = Bounds.max.x - Bounds.min.x;
        World.Step(8);
        Assert.InRange(begun, 1, 200);
        Assert.InRange(Bounds.max.x - Bounds.min.x, 250, 480);
        Assert.False(line.IsFinishedSumiWord());
        World.Step(20);
        Assert.True(line.IsFinishedSumiWord());
        Assert.Same(line, SumiLine.Get());

        line.SumiWordCircle(0, Color.black, 0, MathF.PI, 100, 20);
        World.Step(12);
        Assert.InRange(Bounds.max.y, 90, 240);
        Assert.Empty(errors);
    }

    [Fact]
    public void CurveStartsAndEndsNearItsEndPoints()
    {
        var curve = new BSpline([new(0, 0), new(6, 0), new(12, 0)]);
        Assert.Equal([1, 6, 11], new[] { 0, 1, 2 }.Select(step => (int)MathF.Round(curve.Interpolate(step, 2).x)));
        Assert.Equal(Vector2.zero, new BSpline([]).Interpolate(1, 2));
    }
}
