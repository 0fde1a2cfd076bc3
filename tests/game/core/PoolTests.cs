namespace Tests.Core;

public class PoolTests : WorldTest
{
    private sealed class Icon : QF.DataObjectPool;

    [Fact]
    public void PoolReusesFreeElementsAndGrows()
    {
        var shelf = new SceneObject("shelf") { layer = 7 };
        var pool = new QF.DataObjectPoolList<Icon>(shelf, 3);
        Assert.Equal(["Icon0", "Icon1", "Icon2"], pool.ObjectPoolList.Select(icon => icon.name.Split('+')[1]));
        Assert.True(pool.ObjectPoolList.All(icon => !icon.IsUse && icon.transform.parent == shelf.transform && icon.sceneObject.layer == 7));

        Assert.Equal([0, 1, 2], Enumerable.Range(0, 3).Select(_ => pool.FindEntityPool().SlotId));
        var fourth = pool.FindEntityPool();
        Assert.Equal((3, false), (fourth.SlotId, fourth.IsUse));
        Assert.True(pool.FindEntityPool() == fourth && fourth.IsUse);
        fourth.SeqId = 40;
        Assert.True(pool.FindSeqId(40) == fourth && pool.FindSlot(3) == fourth && pool.FindSlot(4) == null);
    }

    [Fact]
    public void CopiedTemplateGetsItsParentAndPosition()
    {
        var template = new SceneObject("icon");
        template.Add<Icon>();
        var parent = new SceneObject("parent").transform;
        var copy = template.Instantiate<Icon>(parent, new Vector3(1, 2, 3));
        Assert.Equal("parent/icon(Clone)", copy.sceneObject.GetFullName());
        Assert.Equal((new Vector3(1, 2, 3), Vector3.one), (copy.transform.localPosition, copy.transform.localScale));
        Assert.Null(template.Instantiate<Camera>(null));
    }

    [Fact]
    public void AnglesAreConvertedAndShapesCollide()
    {
        Assert.Equal([16384, 0, 49152], new[] { 90f, 360, -90 }.Select(QF.Utility.ConvDegToHex));
        Assert.Equal([90, 0], new[] { 16384, 65536 }.Select(QF.Utility.ConvHexToDeg));

        Vector2 a = new(0, 0), b = new(4, 4), c = new(0, 4), d = new(4, 0);
        Assert.True(QF.Utility.CheckCollisionSegmentSegment(a, b, c, d, out var hit) && hit == new Vector2(2, 2));
        Assert.True(QF.Utility.CheckCollisionSegmentSegment(a, b, b, d, out _));
        Assert.False(QF.Utility.CheckCollisionSegmentSegment(a, b, a, b, out _));
        Assert.False(QF.Utility.CheckCollisionSegmentSegment(a, new(1, 1), c, d, out _));

        var rect = new Rect(0, 0, 4, 4);
        Assert.True(QF.Utility.CheckInRect(rect, b) && !QF.Utility.CheckInRect(rect, new(4.1f, 0)));
        Assert.True(QF.Utility.isRectCollision(rect, new Rect(4, 4, 1, 1)) && !QF.Utility.isRectCollision(rect, new Rect(5, 0, 1, 1)));
    }

    [Fact]
    public void TimerCountsFrames()
    {
        var timer = new QF.InternalTimer();
        for (int i = 0; i < 180; i++)
        {
            World.Step();
            timer.Update();
        }
        Assert.Equal((1.5f, 1), (MathF.Round(timer.GetRateTime(2), 3), timer.GetRateTime(0)));
        Assert.Equal((0.5f, 0), (MathF.Round(timer.GetRateTime(4, 1), 3), timer.GetRateTime(4, 3.5f)));
        Assert.Equal((3, 0.5f), (timer.GetFrameTimer, timer.GetRateFrame(360)));
    }
}
