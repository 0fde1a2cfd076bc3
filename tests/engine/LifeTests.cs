using System.Collections;

namespace Tests.Engines;

public class LifeTests : WorldTest
{
    private static readonly List<string> Said = [];

    public LifeTests() => Said.Clear();

    private sealed class Talker : Component
    {
        public Talker friend;
        protected override void OnCreated() => Said.Add($"{name} created");
        protected override void OnEnabled() => Said.Add($"{name} enabled");
        protected override void OnStart() => Said.Add($"{name} start");
        protected override void OnFixedStep() => Said.Add($"{name} fixed");
        protected override void OnFrame() => Said.Add($"{name} frame");
        protected override void OnAfterFrame() => Said.Add($"{name} after");
        protected override void OnDisabled() => Said.Add($"{name} disabled");
        protected override void OnDestroyed() => Said.Add($"{name} destroyed");
    }

    [Steps(StepOrder.Last)]
    private sealed class LastOne : Component
    {
        protected override void OnFrame() => Said.Add($"{name} last");
    }

    private static string Heard()
    {
        string heard = string.Join(", ", Said);
        Said.Clear();
        return heard;
    }

    [Fact]
    public void HooksRunInTheirOrder()
    {
        new SceneObject("z").Add<LastOne>();
        var a = new SceneObject("a").Add<Talker>();
        Assert.Equal("a created, a enabled", Heard());
        World.Step();
        Assert.Equal("a start, a fixed, a frame, z last, a after", Heard());
        a.enabled = false;
        World.Step();
        Assert.Equal("a disabled, z last", Heard());
        LiveObject.Destroy(a.sceneObject);
        Assert.True(a != null);
        World.Step();
        Assert.Equal("z last, a destroyed", Heard());
        Assert.True(a == null);
    }

    [Fact]
    public void CopyBelowAnInactiveParentIsCreatedButNotEnabled()
    {
        var shelf = new SceneObject("shelf");
        shelf.SetActive(false);
        var template = new SceneObject("t");
        template.Add<Talker>();
        template.SetActive(false);
        Heard();

        var copy = template.Copy(shelf.transform);
        Assert.Equal("", Heard()); // the template is inactive, and so is its copy
        copy.SetActive(true);
        Assert.Equal("t(Clone) created", Heard());
        shelf.SetActive(true);
        Assert.Equal("t(Clone) enabled", Heard());
    }

    [Fact]
    public void ObjectMovedOutOfAnInactiveParentIsEnabled()
    {
        var chest = new SceneObject("chest");
        var drawer = new SceneObject("drawer");
        drawer.SetActive(false);
        drawer.transform.SetParent(chest.transform);
        var letter = new SceneObject("letter");
        letter.transform.SetParent(drawer.transform);
        letter.Add<Talker>();
        var copy = chest.Copy();
        Heard();
        copy.transform.Find("drawer/letter").SetParent(copy.transform);
        Assert.Equal("letter created, letter enabled", Heard());
    }

    [Fact]
    public void ReferencesInACopyPointIntoTheCopy()
    {
        var root = new SceneObject("root");
        var outside = new SceneObject("outside").Add<Talker>();
        var child = new SceneObject("child");
        child.transform.SetParent(root.transform);
        child.transform.localPosition = new Vector3(3, 4);
        var (a, b) = (root.Add<Talker>(), child.Add<Talker>());
        (a.friend, b.friend) = (b, outside);

        var copy = a.Copy();
        Assert.Equal("root(Clone)", copy.name);
        Assert.True(copy != a && copy.friend != b);
        Assert.Same(copy.transform.GetChild(0), copy.friend.transform);
        Assert.Same(outside, copy.friend.friend);
        Assert.Equal(new Vector3(3, 4), copy.friend.transform.position);
    }

    private sealed class Saviour : Component
    {
        public Transform child;
        protected override void OnDestroyed() => child.SetParent(null);
    }

    [Fact]
    public void ChildMovedAwayInTheDestroyHookSurvives()
    {
        var parent = new SceneObject("parent");
        var child = new SceneObject("child");
        child.transform.SetParent(parent.transform);
        parent.Add<Saviour>().child = child.transform;
        LiveObject.Destroy(parent);
        World.Step();
        Assert.True(parent == null && child != null && child.isActive);
        Assert.Same(child, World.Find("child"));
    }

    [Fact]
    public void DestroyedChildrenLeaveAtOnceAndLoopsUseASnapshot()
    {
        var parent = new SceneObject("parent").transform;
        for (int i = 0; i < 5; i++) new SceneObject("child" + i).transform.SetParent(parent);
        int seen = 0;
        foreach (var child in parent)
        {
            seen++;
            LiveObject.Destroy(child.sceneObject);
            new SceneObject("new").transform.SetParent(parent);
        }
        Assert.Equal((5, 5), (seen, parent.childCount));
        Assert.Null(parent.Find("child3"));

        var doomed = parent.GetChild(0);
        LiveObject.Destroy(doomed.sceneObject);
        doomed.SetParent(new SceneObject("other").transform);
        Assert.Equal(0, doomed.parent.childCount); // not added, as nothing would remove it again
    }

    [Fact]
    public void ManyObjectsAreDestroyedQuickly()
    {
        const int Many = 100_000;
        var mesh = new Mesh();
        var all = new List<SceneObject>(Many);
        for (int i = 0; i < Many; i++)
        {
            all.Add(new SceneObject("one"));
            all[i].Add<BoxCollider>();
            all[i].Add<MeshRenderer>().mesh = mesh;
        }
        var before = Environment.CpuUsage.TotalTime;
        for (int i = Many - 1; i > 0; i--) LiveObject.Destroy(all[i]);
        World.Step();
        Assert.True((Environment.CpuUsage.TotalTime - before).TotalSeconds < 30, "a search for each of them takes minutes");
        Assert.Same(all[0], World.Find("one"));
        Assert.Same(all[0].Get<BoxCollider>(), Assert.Single(BoxCollider.on.all.ToArray()));
    }

    private sealed class Listener : Component
    {
        protected override IEnumerator OnStartRoutine()
        {
            Said.Add($"{name} begins");
            yield return null;
            Said.Add($"{name} has begun");
        }

        protected override void OnPaused(bool isPaused) => Said.Add($"{name} paused {isPaused}");
        protected override void OnLowMemory() => Said.Add($"{name} low memory");
        protected override void OnBeforeDraw() => Said.Add($"{name} drawn");
        public void OnNews(string news) => Said.Add($"{name} {news}");
    }

    [Fact]
    public void RareEventsReachEnabledComponents()
    {
        var parent = new SceneObject("a").Add<Listener>();
        var child = new SceneObject("b").Add<Listener>();
        child.transform.SetParent(parent.transform);
        child.sceneObject.Add<MeshRenderer>().mesh = new Mesh();
        new SceneObject("off").Add<Listener>().enabled = false;
        World.Step(2);
        Assert.Equal("a begins, b begins, a has begun, b has begun", Heard());
        World.Pause(true);
        World.Pause(false);
        World.TellLowMemory();
        Assert.Equal("a paused True, b paused True, a paused False, b paused False, a low memory, b low memory", Heard());
        Drawing.Collect();
        child.sceneObject.SendUpwards(nameof(Listener.OnNews), "news");
        Assert.Equal("b drawn, b news, a news", Heard());

        LiveObject.Destroy(child.sceneObject, 0.1f);
        World.Step(5);
        Assert.True(child != null);
        World.Step(2);
        Assert.True(child == null);
    }

    private sealed class Clumsy : Component
    {
        protected override void OnFrame() => throw new InvalidOperationException("oops");
    }

    [Fact]
    public void ExceptionIsLoggedWithItsPathAndStopsNothingElse()
    {
        var parent = new SceneObject("house");
        var clumsy = new SceneObject("clumsy");
        clumsy.transform.SetParent(parent.transform);
        clumsy.Add<Clumsy>();
        new SceneObject("b").Add<Talker>();
        World.Step(20);
        Assert.Contains("house/clumsy", Assert.Single(errors)); // once, not with every frame
        Assert.Contains("b frame", Heard());
    }

    [Fact]
    public void ChildPositionsFollowTheirParents()
    {
        var parent = new SceneObject("p").transform;
        var child = new SceneObject("c").transform;
        child.SetParent(parent);
        child.localPosition = new Vector3(10, 0);
        parent.localScale = new Vector3(-2, 2, 0);
        parent.localEulerAngles = new Vector3(0, 0, 90);
        parent.localPosition = new Vector3(1, 1);
        Assert.Equal(0, (new Vector3(1, -19) - child.position).length, 4);
        child.position = new Vector3(5, 5);
        Assert.Equal(0, (new Vector3(5, 5) - child.position).length, 4);
        child.SetParent(null, keepWorld: true);
        Assert.Equal(0, (new Vector3(5, 5) - child.position).length, 4);
    }
}
