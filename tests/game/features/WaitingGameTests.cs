namespace Tests.Games;

public sealed class WaitingGameTests : WorldTest
{
    public WaitingGameTests()
    {
        ExternalData.SetInstance();
        InputManager.Create();
        var toy = new SceneObject("toy").Add<FingeringManager>();
        toy.fingeringRoot = toy.transform;
        toy.shuriken = Assets.Load<SceneObject>("download/letter").Get<FingeringShuriken>();
        toy.signboard = Assets.Load<SceneObject>("download/target").Get<FingeringSignboard>();
    }

    public override void Dispose()
    {
        InputManager.Delete();
        base.Dispose();
    }

    private static void Flick(Vector2 way)
    {
        var from = new Vector2(Screen.width / 2, Screen.height / 2);
        Touches.Press(0, from);
        World.Step();
        for (int i = 1; i < 4; i++)
        {
            Touches.Move(0, from + way * i);
            World.Step();
        }
        Touches.Release(0, from + way * 3);
        World.Step();
    }

    private static int Count<T>() where T : Component => World.FindAll<T>().Count();

    [Fact]
    public void FlickThrowsALetterAndATargetAppears()
    {
        Flick(new(2, 0));
        Assert.Equal(0, Count<FingeringShuriken>());
        Flick(new(40, 0));
        Assert.Equal(1, Count<FingeringShuriken>());
        World.Step(10);
        Assert.Equal(1, Count<FingeringSignboard>());
        World.Step(120);
        Assert.Equal((0, 1), (Count<FingeringShuriken>(), Count<FingeringSignboard>()));
        Assert.Empty(errors);
    }

    [Fact]
    public void LetterRemovesTheTargetThatItHits()
    {
        Flick(new(40, 0));
        World.Step(80);
        var target = World.Find<FingeringSignboard>();
        target.transform.localPosition = new Vector2(0, 200);
        Flick(new(0, 40));
        World.Step(30);
        Assert.True(!target.isSolid || target == null);
        World.Step(90);
        Assert.Equal((0, false), (Count<FingeringShuriken>(), World.FindAll<FingeringSignboard>().Contains(target)));
        Assert.Empty(errors);
    }
}
