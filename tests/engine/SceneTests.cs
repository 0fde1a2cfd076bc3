namespace Tests.Engines;

public sealed class SceneTests : WorldTest
{
    private static readonly List<string> Said = [];
    private static Service service;
    private readonly Bundle before = Assets.bundle;

    public SceneTests()
    {
        Said.Clear();
        var layout = new SceneObject("scenes/Room", isTemplate: true);
        foreach (string name in (string[])["first", "second"])
        {
            var root = new SceneObject(name, isTemplate: true);
            root.Attach(new Guest());
            root.transform.SetParent(layout.transform);
        }
        Assets.bundle = Bundle.Open(BundleForm.Write([new("scenes/Room", AssetKind.Template, TemplateWriter.Write(layout))]), "scenes");
    }

    public override void Dispose()
    {
        Assets.bundle = before;
        base.Dispose();
    }

    private sealed class Service : Component;

    private sealed class Guest : Component
    {
        protected override void OnCreated()
        {
            Said.Add($"{name} created");
            if (service == null) service = new SceneObject("service").Add<Service>();
        }

        protected override void OnStart() => Said.Add($"{name} start");
        protected override void OnDestroyed() => Said.Add($"{name} destroyed");
    }

    private static string Heard()
    {
        string heard = string.Join(", ", Said);
        Said.Clear();
        return heard;
    }

    [Fact]
    public void OldSceneIsDestroyedBeforeTheNewOneIsCreatedAndStarted()
    {
        Scenes.Load("Room");
        World.Step();
        Assert.Equal("first created, second created, first start, second start", Heard());
        Scenes.Unload("Room");
        Scenes.Load("Room");
        Assert.Equal("", Heard());
        World.Step();
        Assert.Equal("first destroyed, second destroyed, first created, second created, first start, second start", Heard());
        Assert.True(service != null); // created by a scene that is gone, but not part of it
    }

    [Fact]
    public void UnloadRemovesTheOlderOfTwoScenesWithTheSameName()
    {
        Scenes.Load("Room");
        World.Step();
        var older = World.FindAll<Guest>();
        Scenes.Load("Room");
        World.Step();
        var newer = World.FindAll<Guest>().Except(older).ToList();
        older[0].transform.SetParent(older[1].transform);
        older[0].transform.SetParent(null);
        Scenes.Unload("Room");
        World.Step();
        Assert.True(Scenes.IsLoaded("Room"));
        Assert.Equal(newer, World.FindAll<Guest>());
        Scenes.Unload("Room");
        Scenes.Unload("Room");
        World.Step();
        Assert.Empty(World.FindAll<Guest>());
        Assert.Empty(errors);
    }
}
