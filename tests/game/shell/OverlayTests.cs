namespace Tests.Games;

/// <summary>What lies over every scene.</summary>
public sealed class OverlayTests : WorldTest
{
    private static CommonManager cm => CommonManager.instance;

    private static void Enter(SceneList scene)
    {
        SceneManager.GoWithoutOverlay();
        ExternalData.instance.transitParam = SceneManager.instance.nowScene = new TransitParam(scene, TransitMode.Transit_Page);
    }

    [Theory]
    [InlineData(SceneList.SceneBoot, TransitMode.Common_Out, "")]
    [InlineData(SceneList.SceneTitle, TransitMode.Common_Out, "")]
    [InlineData(SceneList.SceneHome, TransitMode.Common_In, "rootPageIn")]
    public void NothingButTheBarsOfTheSceneIsSeenFromItsFirstFrame(SceneList scene, TransitMode rest, string seen)
    {
        ProjectManager.Create();
        Enter(scene);
        ProjectManager.Create().CreateCommonManager();
        for (int frame = 0; frame < 5; frame++)
        {
            World.Step();
            var roots = cm.GetAllBelow<Transform>().Where(static at => at.sceneObject.name.StartsWith("rootPage") && at.sceneObject.isActive
                && at.sceneObject.name != "rootPageOut" && at.GetAllBelow<UIWidget>().Count > 0);
            Assert.Equal(seen, string.Join(" ", roots.Select(static at => at.sceneObject.name)));
        }
        Assert.Equal(rest, cm.pageManager.transitMode);
        Assert.Empty(errors);
    }

    [Fact]
    public void TheCurtainShutsAndOpensAndTellsBothAlsoInAHurry()
    {
        Enter(SceneList.SceneHome);
        ProjectManager.Create().CreateCommonManager();
        World.Step(2);
        List<string> told = [];
        cm.TransitionWipeOut(() => told.Add("open already"), 1);
        cm.TransitionWipeIn(() => told.Add("shut"), 0.5f);
        cm.TransitionWipeOut(() => told.Add("open"), 0);
        World.Step(20);
        Assert.Equal(["open already"], told);
        Assert.True(cm.TransitionWipe.Get<MeshRenderer>().enabled);
        World.Step(30);
        Assert.Equal(["open already", "shut", "open"], told);
        Assert.False(cm.TransitionWipe.Get<MeshRenderer>().enabled);

        cm.TransitionWipeIn(null, 0);
        World.Step(20);
        Assert.True(cm.TransitionWipe.isWipeInEnd);
        Assert.Equal(0, cm.TransitionWipe.transform.localPosition.y);
        bool isUncovered = false;
        cm.SceneFadeOut(() => isUncovered = true); // whatever covers the scene
        World.Step(20);
        Assert.True(isUncovered && cm.TransitionWipe.isWipeOutEnd);
        Assert.Empty(errors);
    }

    [Fact]
    public void TouchesComeBackAMomentAfterTheCoverHasGoneAndQuestionsCanAlwaysBeAnswered()
    {
        Enter(SceneList.SceneHome);
        ProjectManager.Create().CreateCommonManager();
        World.Step(10);
        Assert.True(cm.commonCamera.enabled && cm.systemCamera.enabled);
        cm.SceneFadeIn(null);
        World.Step(20);
        Assert.False(cm.commonCamera.enabled || cm.systemCamera.enabled);
        cm.OpenNetwokError(null);
        World.Step();
        Assert.True(cm.systemCamera.enabled);
        Assert.False(cm.commonCamera.enabled);
        cm.SceneFadeOut(null);
        World.Step(10);
        Assert.Equal(0, cm.systemFadeSprite.color.a);
        Assert.False(cm.commonCamera.enabled);
        World.Step(7);
        Assert.True(cm.commonCamera.enabled);
        Assert.Empty(errors);
    }

    /// <summary>The canvas and the camera's part of the window, for each kind of fitting.</summary>
    [Theory]
    [InlineData(1080, 1920, "750x1334 750x1334 750x1334")]
    [InlineData(1536, 2048, "750x1334 1000x1334 1000x1334")]
    [InlineData(1080, 1620, "750x1334 889x1334 889x1334")]
    [InlineData(1080, 2400, "750x1334 750x1334 750x1667")]
    [InlineData(900, 2100, "750x1334 750x1334 750x1700")]
    public void CanvasesGrowWithTheWindow(int width, int height, string expected)
    {
        Screen.Resize(width, height);
        VirtualResolution[] kinds = [Fit<VirtualResolution>(), Fit<UniversalResolution>(), Fit<VerticalResolution>()];
        World.Step();
        Assert.Equal(expected, string.Join(" ", kinds.Select(static kind => $"{kind.VirtualWidthInt}x{kind.VirtualHeightInt}")));
        foreach (var kind in kinds)
        {
            var middle = new Vector3(kind.virtualWidth / 2, -kind.virtualHeight / 2, 0);
            Assert.InRange((kind.VirtualToScreen(middle) - new Vector3(width / 2f, height / 2f, 0)).length, 0, 0.5f);
            Assert.InRange((kind.GetMousePosition(new Vector2(width / 2f, height / 2f)) - middle).length, 0, 0.5f);
            Assert.InRange((kind.TransformToVirtual(Vector3.zero) - middle).length, 0, 0.5f);
        }
    }

    private static T Fit<T>() where T : VirtualResolution, new() => new SceneObject("camera").Add<Camera>().sceneObject.Add<T>();
}
