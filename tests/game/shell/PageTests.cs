namespace Tests.Games;

/// <summary>A manager with three pages: two of them belong to home.</summary>
public sealed class PageTests : WorldTest
{
    private sealed class Manager : ManagerPageBase
    {
        public void Open() => OpenScene(TransitMode.Home_Home);
    }

    private sealed class Page(Manager manager, Transform root, List<string> said, params TransitMode[] modes) : PageBase(manager, root)
    {
        public Action started, updated;

        public override bool isOnTransitMode(TransitMode mode) => modes.Contains(mode);

        public override void Start()
        {
            said.Add($"{activateRoot.name} start");
            started?.Invoke();
        }

        public override void End() => said.Add($"{activateRoot.name} end");

        public override void Update()
        {
            updated?.Invoke();
            base.Update();
        }
    }

    private readonly List<string> said = [];
    private readonly Manager manager;
    private readonly Page home, image, menu;

    public PageTests()
    {
        manager = new SceneObject("scene").Add<Manager>();
        home = Add("home", TransitMode.Home_Home);
        image = Add("image", TransitMode.Home_Home, TransitMode.Home_Image);
        menu = Add("menu", TransitMode.UnitMenu_Top);
        manager.Open();
        World.Step(25);
        said.Clear();
    }

    private Page Add(string name, params TransitMode[] modes)
    {
        var root = new SceneObject(name);
        root.transform.SetParent(manager.transform);
        root.Add<Tween>();
        root.Add<UIPanel>();
        var page = new Page(manager, root.transform, said, modes);
        manager.pages.AddPage(page);
        return page;
    }

    [Fact]
    public void PagesLeaveWithTheirTweensAndSharedOnesRestart()
    {
        Assert.True(manager.isReady && home.IsTweensOpen && manager.IsAllPageIn());
        Assert.False(menu.activateRoot.isActive);

        manager.TransitPage(TransitMode.Home_Image);
        Assert.Equal(["home end", "image end", "image start"], said);
        World.Step();
        Assert.True(home.activateRoot.isActive && image.IsTweensOpen);
        Assert.Equal((false, true), (home.panel.takesTouches, image.panel.takesTouches));
        Assert.Equal(PageBase._Stat.None, home.stat);
        World.Step(20);
        Assert.Equal((false, PageBase._Stat.OffEnd, true), (home.activateRoot.isActive, home.stat, home.IsTweensClose));

        manager.TransitPage(TransitMode.Home_Home);
        World.Step();
        Assert.Equal((true, PageBase._Stat.OnStart, true), (home.activateRoot.isActive, home.stat, home.panel.takesTouches));
    }

    [Fact]
    public void PageLeavesEvenIfPausedOrWithoutItsTween()
    {
        home.PauseTweens(true);
        LiveObject.Destroy(image.tweens[0]);
        manager.TransitPage(TransitMode.UnitMenu_Top);
        World.Step(25);
        Assert.False(home.activateRoot.isActive || image.activateRoot.isActive);
        Assert.True(menu.isPageIn && manager.pages.IsAllPageOut(TransitMode.Home_Home));
    }

    [Fact]
    public void PageThatRedirectsAtOnceLeadsToItsTarget()
    {
        menu.started = () => manager.TransitPage(TransitMode.Home_Image);
        manager.TransitPage(TransitMode.UnitMenu_Top);
        World.Step(25);
        Assert.Equal((TransitMode.Home_Image, false, true), (manager.transitMode, menu.activateRoot.isActive, image.isPageIn));
    }

    [Fact]
    public void FaultyPageIsLoggedOnceAndDoesNotStopOthers()
    {
        home.updated = () => throw new InvalidOperationException("broken page");
        menu.started = () => throw new InvalidOperationException("broken start");
        manager.TransitPage(TransitMode.UnitMenu_Top);
        World.Step(25);
        Assert.True(menu.isPageIn);
        Assert.Collection(errors, error => Assert.Contains("broken start", error), error => Assert.Contains("broken page", error));
    }

    [Theory]
    [InlineData(TransitMode.Transit_Page, TransitMode.Home_Home)]
    [InlineData(TransitMode.Notes_Top, TransitMode.Home_Home)]
    [InlineData(TransitMode.Boot_Top, TransitMode.Boot_Top)]
    [InlineData(TransitMode.Title_Title, TransitMode.Title_Title)]
    public void SceneStartsWithTheRequestedPageButNotWithAnOverlayPage(TransitMode asked, TransitMode first) =>
        Assert.Equal(first, manager.CheckStartTransitMode(TransitMode.Home_Home, new TransitParam(SceneList.SceneHome, asked)));

    [Fact]
    public void ReturningToASceneShowsItsFirstPage()
    {
        manager.TransitPage(TransitMode.UnitMenu_Top);
        manager.SetActive(false);
        manager.SetActive(true);
        World.Step(25);
        Assert.True(home.isPageIn);
        Assert.False(menu.activateRoot.isActive);
    }

    [Fact]
    public void CamerasAreOrderedByLayerAndSomeAlwaysTakeTouches()
    {
        UICamera Camera(GameConfig.ObjectLayer layer)
        {
            var camera = new SceneObject($"{layer}") { layer = (int)layer };
            camera.transform.SetParent(manager.transform);
            camera.Add<Camera>();
            return camera.Add<UICamera>();
        }

        UICamera main = Camera(GameConfig.ObjectLayer.AppMainLayer), over = Camera(GameConfig.ObjectLayer.AppOverLayer);
        var scene = new SceneObject("another").Add<Manager>();
        main.transform.SetParent(scene.transform);
        over.transform.SetParent(scene.transform);
        scene = scene.sceneObject.Copy().Get<Manager>();
        scene.SetEnableMainUICamera(false);
        Assert.Equal([0, 95], scene.GetAllBelow<Camera>().Select(camera => (int)camera.depth));
        Assert.Equal([false, true], scene.GetAllBelow<UICamera>().Select(camera => camera.enabled));
    }
}
