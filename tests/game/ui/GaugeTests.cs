namespace Tests.Games;

/// <summary>Gauges that build their own meshes.</summary>
public sealed class GaugeTests : WorldTest
{
    private static GaugeCircle Ring(int block, int viewBlock)
    {
        var ring = new SceneObject("ring").Add<GaugeCircle>();
        (ring.renderPanel, ring.block, ring.viewBlock) = (new SceneObject("panel").Add<UIPanel>(), block, viewBlock);
        World.Step(2);
        return ring;
    }

    [Theory]
    [InlineData(10, 4, 10, 9, 27)]
    [InlineData(15, 99, 15, 9, 27)] // the last five lie over the first
    [InlineData(25, 0, 20, 9, 27)]
    [InlineData(1, 1, 1, 0, 270)]
    public void RingGaugeHasUpToTwoLapsOfSegments(int block, int viewBlock, int built, int gaps, float degrees)
    {
        var ring = Ring(block, viewBlock);
        var pieces = ring.GetAllBelow<MeshRenderer>(alsoInactive: true).Where(static piece => char.IsDigit(piece.name[0])).ToList();
        Assert.Equal((built, Math.Min(viewBlock, built)), (pieces.Count, pieces.Count(static piece => piece.sceneObject.isActive)));
        var last = pieces[0].mesh.vertices[^1].position;
        Assert.Equal(degrees, (MathF.Atan2(last.x, last.y) * 180 / MathF.PI + 360) % 360, 2);
        var separators = ring.sceneObject.FindBelow("fit");
        Assert.Equal(4 * gaps, separators == null ? 0 : separators.Get<MeshRenderer>().mesh.vertices.Length);
        Assert.Empty(errors);
    }

    [Fact]
    public void BarNeverExceedsItsLength()
    {
        var bar = new SceneObject("bar").Add<HBar>();
        bar.bar = bar.sceneObject.Add<UISprite>();
        foreach (var (value, length, alpha) in new[] { (0.005f, 0.01f, 0), (0.5f, 0.5f, 1), (1.5f, 1, 1), (float.NaN, 0.01f, 0) })
        {
            bar.value = value;
            Assert.Equal((length, alpha), (bar.transform.localScale.x, (int)bar.bar.alpha));
        }
    }
}
