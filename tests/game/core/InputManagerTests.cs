namespace Tests.Core;

public class InputManagerTests : WorldTest
{
    private readonly InputManager input;

    public InputManagerTests()
    {
        Screen.Resize(1000, 1000);
        InputManager.Create();
        input = InputManager.getInstance;
    }

    public override void Dispose()
    {
        Screen.Resize(750, 1334);
        InputManager.Delete();
        base.Dispose();
    }

    private void Press(float x, float y)
    {
        Touches.Press(0, new Vector2(x, y));
        World.Step();
    }

    private void Move(float x, float y)
    {
        Touches.Move(0, new Vector2(x, y));
        World.Step();
    }

    private void Release(float x, float y)
    {
        Touches.Release(0, new Vector2(x, y));
        World.Step();
    }

    [Fact]
    public void TouchIsHeldUntilItMoves()
    {
        Press(500, 500);
        Assert.Equal((TouchAction.Touch, new Vector2(500, 500), Vector2.zero), (input.Action, input.TouchPos, input.TouchPos_Center));
        Move(506, 500);
        World.Step();
        Assert.Equal((TouchAction.Hold, 2 / 60f), (input.Action, input.HoldTime));
        Move(506.1f, 500);
        Assert.True(input.isTouch_Move);
        Move(500, 500);
        Assert.True(input.isTouch_Move && input.HoldTime == 0);
        Release(500, 500);
        Assert.Equal((TouchAction.End, PageFlickDir.None), (input.Action, input.FlickDir));
        World.Step();
        Assert.True(input.isTouch_None);
    }

    [Theory]
    [InlineData(20, 0, PageFlickDir.Right)]
    [InlineData(-20, 0, PageFlickDir.Left)]
    [InlineData(0, 30, PageFlickDir.Up)]
    [InlineData(0, -30, PageFlickDir.Down)]
    [InlineData(13.5f, -13.5f, PageFlickDir.Right)]
    [InlineData(12, 0, PageFlickDir.None)]
    public void QuickSwipesAreFlicks(float x, float y, PageFlickDir expected)
    {
        Press(500, 500);
        for (int i = 1; i <= 9; i++) Move(500 + i * x, 500 + i * y);
        Release(500 + 9 * x, 500 + 9 * y);
        Assert.Equal(expected, input.FlickDir);
    }

    [Fact]
    public void TouchesAreConvertedToCanvasUnits()
    {
        var canvas = new SceneObject("camera").Add<Camera>().sceneObject.Add<VirtualResolution>();
        World.Step();
        input.SetVRIsNull(canvas);
        input.SetVRIsNull(null);
        Press(500, 500);
        Assert.Equal((new Vector2(750, 1334), Vector2.zero), (input.ScreenSize, Rounded(input.TouchPos_Center)));
        Move(0, 0);
        Assert.Equal(new Vector2(0, 1334), Rounded(input.TouchPos));
        Assert.Equal(new Vector2(10, 90), input.GetTouchAreaClamp(new Rect(10, 20, 50, 70), false));
        canvas.SetVirtualSetting(1000, 1334, 0); // the window has become wider
        canvas.Refresh();
        World.Step();
        Move(500, 500);
        Assert.Equal(Vector2.zero, Rounded(input.TouchPos_Center));
    }

    [Theory]
    [InlineData(5, 5)]
    [InlineData(355, 355)]
    [InlineData(300, 350)]
    [InlineData(90, 10)]
    public void TiltStaysWithinItsLimits(float held, float expected)
    {
        var tilted = new SceneObject("tilted");
        var gyro = new SceneObject("gyro").Add<GyroManager>();
        (gyro.minLimit, gyro.maxLimit, gyro.targets) = (new(-10, -10), new(10, 10), [tilted]);
        Gyroscope.attitude = Quaternion.Euler(new Vector3(held, 351.98f, 347.65f));
        World.Step();
        Gyroscope.attitude = Quaternion.identity;
        Assert.Equal(expected, tilted.transform.localEulerAngles.x, 0.01f);
        Assert.Equal(3 * 40, gyro.GetBelow<UILabel>().height); // one line for each row of the text
    }

    private static Vector2 Rounded(Vector2 point) => new(MathF.Round(point.x), MathF.Round(point.y));
}
