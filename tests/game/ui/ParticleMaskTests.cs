namespace Tests.Games;

public sealed class ParticleMaskTests : WorldTest
{
    private readonly List<string> touched = [];

    private sealed class Listener : Component
    {
        public List<string> touched;
        public void OnPress(bool isDown) => touched.Add(name);
    }

    private SceneObject Add(string name, Transform parent, int width, int height)
    {
        var made = new SceneObject(name);
        made.transform.SetParent(parent);
        made.Add<UIWidget>().SetSize(width, height);
        return made;
    }

    private string Touch(float x, float y)
    {
        touched.Clear();
        Touches.Press(0, new Vector2(Screen.width / 2f + x, Screen.height / 2f + y));
        World.Step();
        Touches.Release(0, new Vector2(Screen.width / 2f + x, Screen.height / 2f + y));
        World.Step();
        return touched.FirstOrDefault();
    }

    [Fact]
    public void OnlyTheHoleOfTheMaskLetsTouchesThrough()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.orthographicSize = Screen.height / 2f;
        camera.sceneObject.Add<UICamera>();
        var page = Add("page", new SceneObject("panel").Add<UIPanel>().transform, 400, 200);
        page.Add<BoxCollider>().size = new Vector3(400, 200);
        page.Add<Listener>().touched = touched;

        var cover = new SceneObject("cover");
        cover.transform.SetParent(page.transform);
        var mask = cover.Add<ParticleMask>();
        mask.depth = 1;
        cover.Add<Listener>().touched = touched;
        var hole = Add("hole", cover.transform, 100, 50);
        World.Step(2);
        Assert.Equal((400, 200), (mask.width, mask.height));
        Assert.Equal(["page", "cover", "cover", "cover", "cover"], new[] { Touch(0, 0), Touch(0, 40), Touch(0, -40), Touch(-60, 0), Touch(60, 0) });

        hole.transform.localPosition = new Vector3(200, 0); // half of it lies outside
        World.Step(2);
        Assert.Equal(["cover", "page", null], new[] { Touch(0, 0), Touch(160, 0), Touch(220, 40) });
        Drawing.Collect();
        var corners = camera.drawList[0].geometry.vertices.Take(camera.drawList[0].geometry.vertexCount).Select(static corner => corner.position.x).ToList();
        Assert.Equal((-200, 200), (corners.Min(), corners.Max()));
        hole.Get<UIWidget>().SetSize(0, 0);
        World.Step(20);
        Assert.Equal("cover", Touch(160, 0));
        Assert.Empty(errors);
    }
}
