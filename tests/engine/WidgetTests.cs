namespace Tests.Engines;

public class WidgetTests : WorldTest
{
    private readonly SceneObject root;
    private readonly UIPanel panel;
    private readonly Camera camera;
    private readonly UIAtlas atlas = new() { name = "things", texture = new Texture(new Picture(64, 32, new byte[64 * 32 * 4])) };

    public WidgetTests()
    {
        root = new SceneObject("root");
        root.Add<UIRoot>();
        panel = root.Add<UIPanel>();
        camera = new SceneObject("camera").Add<Camera>();
        atlas.Add(new AtlasSprite { name = "leaf", x = 16, y = 8, width = 32, height = 16, borderLeft = 4, borderRight = 6, borderTop = 2, borderBottom = 3 });
    }

    private T Make<T>(SceneObject parent, int depth = 0) where T : UIWidget, new()
    {
        var made = new SceneObject(typeof(T).Name);
        made.transform.SetParent((parent ?? root).transform);
        var widget = made.Add<T>();
        widget.depth = depth;
        return widget;
    }

    private UISprite Leaf(int depth, SceneObject parent = null)
    {
        var sprite = Make<UISprite>(parent, depth);
        (sprite.atlas, sprite.spriteName) = (atlas, "leaf");
        return sprite;
    }

    private UITexture Plain(int depth, SceneObject parent = null)
    {
        var picture = Make<UITexture>(parent, depth);
        picture.mainTexture = Texture.white;
        return picture;
    }

    private DrawList Seen()
    {
        Drawing.Collect();
        return camera.drawList;
    }

    private Vertex[] Drawn(int batch = 0)
    {
        ref readonly var seen = ref Seen()[batch];
        return seen.geometry.vertices[..seen.geometry.vertexCount];
    }

    private sealed class BrokenWidget : UITexture
    {
        protected internal override void Fill(Quads target)
        {
            base.Fill(target);
            throw new InvalidOperationException("oops");
        }
    }

    private sealed class BrokenRenderer : Renderer
    {
        protected internal override void Draw(DrawList list) => throw new InvalidOperationException("oops");
    }

    [Fact]
    public void DrawingErrorDoesNotAffectOthers()
    {
        Make<BrokenWidget>(null).mainTexture = Texture.white;
        new SceneObject("renderer").Add<BrokenRenderer>();
        Plain(1).onRender = _ => throw new InvalidOperationException("oops");
        Plain(2);
        for (int i = 0; i < 3; i++)
        {
            World.Step();
            Assert.Equal(2, Seen().count);
        }
        Assert.Equal(3, errors.Count);
    }

    [Fact]
    public void FingerprintChangesOnlyWhenThePictureChanges()
    {
        var picture = Plain(0);
        var material = picture.material = new Material("Sprites/Default") { mainTexture = new Texture(new Picture(1, 1, new byte[4])) };
        var texture = material.mainTexture;
        var label = Make<UILabel>(null, 1);
        label.text = "1";
        var clip = Make<UILabel>(null, 1).sceneObject.Add<UIPanel>();
        clip.Get<UILabel>().text = "clipped";
        clip.clips = true;
        World.Step(20); // until the text no longer changes
        int last = Look();
        Assert.Equal(last, Look());
        Action[] changes =
        [
            () => picture.transform.localPosition = new Vector3(1, 0), () => label.text = "2", () => picture.alpha = 0.5f, () => clip.clipSize += Vector2.one,
            () => material.SetFloat("_Glow", 1), () => material.SetKeyword("BRIGHT", true), () => material.textureOffset = Vector2.one,
            () => texture.MarkChanged(new Rect(0, 0, 1, 1)),
            () => camera.orthographicSize = 2, () => LiveObject.Destroy(picture),
        ];
        for (int i = 0; i < changes.Length; i++)
        {
            changes[i]();
            int now = Look();
            Assert.True(now != last, $"change {i} isn't seen");
            World.Step(3);
            last = Look();
        }

        int Look()
        {
            World.Step();
            return Fingerprint.Of(Drawing.Collect());
        }
    }

    [Fact]
    public void WidgetsOfNeighbouringDepthsShareABatch()
    {
        foreach (int depth in (int[])[3, 0, 1, 0]) Leaf(depth);
        Plain(2);
        var later = new SceneObject("later");
        later.transform.SetParent(root.transform);
        later.Add<UIPanel>().depth = 1;
        Plain(0, later);
        World.Step();
        Assert.Equal([(3000, 3), (3001, 1), (3002, 1)], panel.batches.Select(batch => (batch.queue, batch.widgets.Count)));
        Assert.Equal(3003, later.Get<UIPanel>().startingRenderQueue);
        Assert.Equal(4, Seen().count);
        Assert.Equal(12, Drawn().Length);

        panel.renderQueueMode = RenderQueueMode.StartAt;
        panel.startingRenderQueue = 3100;
        World.Step();
        Assert.Equal([3100, 3101, 3102], panel.batches.Select(batch => batch.queue));
        Assert.Equal(3103, later.Get<UIPanel>().startingRenderQueue);
    }

    /// <summary>Pictures and labels of equal depth are drawn in the order of their creation, but still in few batches.</summary>
    [Fact]
    public void NewerWidgetIsInFrontAtEqualDepth()
    {
        for (int i = 0; i < 40; i++)
        {
            Leaf(0);
            Make<UILabel>(root).text = "A";
        }
        Plain(-1);
        var other = Plain(0);
        var template = new SceneObject("window", isTemplate: true);
        template.Add<UITexture>().mainTexture = Texture.white;
        var window = template.Copy(root.transform);
        World.Step(3);
        Assert.Equal([1, 1, 1, 1, 1, 1, 1, 1, 73, 2], panel.batches.Select(batch => batch.widgets.Count));
        var inOrder = root.GetAllBelow<UIWidget>().Except([panel.batches[0].widgets[0]]);
        Assert.Equal(inOrder, panel.batches.Skip(1).SelectMany(batch => batch.widgets));
        Assert.Equal([other, window.Get<UIWidget>()], panel.batches[^1].widgets);
    }

    /// <summary>Widgets outside of all panels get a panel at the top of their tree. It is drawn behind the panels below it, though it is newer.</summary>
    [Fact]
    public void AddedPanelIsDrawnBehindThePanelsBelowIt()
    {
        var scene = new SceneObject("scene");
        var page = new SceneObject("page");
        page.transform.SetParent(scene.transform);
        var front = Leaf(0, page.Add<UIPanel>().sceneObject);
        var background = Plain(0, scene);
        World.Step();
        Assert.Equal((scene, page), (background.panel.sceneObject, front.panel.sceneObject));
        Assert.True(background.panel.startingRenderQueue < front.panel.startingRenderQueue);
    }

    [Fact]
    public void NearerWidgetIsInFrontOnTheSameQueue()
    {
        panel.renderQueueMode = RenderQueueMode.Explicit;
        panel.startingRenderQueue = 3050;
        var (front, back) = (Plain(-5), Leaf(5));
        front.transform.localPosition = new Vector3(0, 0, -1);
        back.transform.localPosition = new Vector3(0, 0, 1);
        World.Step();
        Assert.Equal(Texture.white, Seen()[1].drawnTexture);
        Assert.All(panel.batches, batch => Assert.Equal(3050, batch.queue));
        back.transform.localPosition = new Vector3(0, 0, -2);
        World.Step();
        Assert.Equal(Texture.white, Seen()[0].drawnTexture);
    }

    [Fact]
    public void UnchangedWidgetsAllocateNothing()
    {
        for (int i = 0; i < 50; i++)
        {
            Leaf(i % 3);
            Make<UILabel>(root, 4).text = $"label {i}";
        }
        World.Step(30);
        var versions = panel.batches.Select(batch => batch.geometry.version).ToArray();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) World.Step();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        root.transform.localPosition = new Vector3(0.5f, 0); // moves the panel, but no widget within it
        World.Step();
        Assert.Equal(versions[0], panel.batches[0].geometry.version);
        Assert.Equal(versions, panel.batches.Select(batch => batch.geometry.version));
    }

    [Fact]
    public void WidgetsFollowTheirObjects()
    {
        var frame = Make<UIWidget>(null);
        var sprite = Leaf(0, frame.sceneObject);
        sprite.SetSize(20, 10);
        sprite.pivot = Pivot.BottomLeft;
        World.Step();
        frame.transform.localPosition = new Vector3(100, 50);
        frame.transform.localScale = new Vector3(-2, 1, 1);
        World.Step();
        var corners = Drawn().Select(vertex => (MathF.Round(vertex.position.x, 2), MathF.Round(vertex.position.y, 2)));
        Assert.Equal([(100, 50), (100, 60), (60, 60), (60, 50)], corners);
        Assert.Equal(new Vector2(0.25f, 0.25f), Drawn()[0].uv); // the texture has 8 rows above the sprite and 8 below
        Assert.Equal(new Vector2(0.75f, 0.75f), Drawn()[2].uv);
    }

    [Fact]
    public void AlphaAppliesToEverythingBelow()
    {
        var frame = Make<UIWidget>(null);
        var inner = new SceneObject("inner");
        inner.transform.SetParent(frame.transform);
        var innerPanel = inner.Add<UIPanel>();
        var (near, far) = (Leaf(0, frame.sceneObject), Leaf(0, inner));
        (panel.alpha, frame.alpha, innerPanel.alpha, near.alpha) = (0.5f, 0.5f, 0.5f, 0.5f);
        World.Step();
        Assert.Equal((0.125f, 0.125f), (near.finalAlpha, far.finalAlpha));
        Assert.Equal((0.125f, 0.125f), (Drawn(0)[0].color.a, Drawn(1)[0].color.a));
        frame.alpha = 0;
        World.Step();
        Assert.Equal(0, Seen().count);
    }

    [Fact]
    public void DrawCallbackGetsAMaterialOfItsOwnWidget()
    {
        var own = new Material("Custom/Focus");
        var (plain, special, loud) = (Leaf(0), Plain(1), Leaf(0));
        special.material = own;
        Material heard = null, heardToo = null;
        special.onRender = material => heard = material;
        loud.onRender = material => heardToo = material;
        World.Step();
        Seen();
        Assert.Same(own, heard);
        Assert.Equal(3, panel.batches.Count);
        Assert.NotSame(plain.batch.material, heardToo);
        Assert.Equal("Unlit/Transparent Colored", heardToo.shader);
    }

    [Fact]
    public void ClipRegionsCanBeNestedAndReportMovement()
    {
        panel.clips = true;
        panel.clipSize = new Vector2(100, 100);
        var inner = new SceneObject("inner");
        inner.transform.SetParent(root.transform);
        var scrolled = inner.Add<UIPanel>();
        (scrolled.clips, scrolled.clipSize, scrolled.depth) = (true, new Vector2(50, 50), 1);
        int moves = 0;
        scrolled.onClipMoved = _ => moves++;
        scrolled.clipOffset = new Vector2(0, 30);
        scrolled.clipOffset = new Vector2(0, 30);
        Leaf(0, inner);
        World.Step();
        var clip = Seen()[0].clip;
        Assert.Equal((1, new Vector2(0, 30), new Vector2(100, 100)), (moves, clip.center, clip.outer.size));
        Assert.True(scrolled.Shows(root.transform.ToWorld(new Vector3(0, 45))));
        Assert.False(scrolled.Shows(root.transform.ToWorld(new Vector3(0, 52)))); // inside its own region, outside the outer one
    }

    [Fact]
    public void WidgetCanMoveToAnotherPanel()
    {
        var other = new SceneObject("other");
        other.transform.SetParent(root.transform);
        var second = other.Add<UIPanel>();
        var leaf = Leaf(0);
        World.Step();
        leaf.panel = second;
        World.Step();
        Assert.Equal((0, 1), (panel.batches.Count, second.batches.Count));
        leaf.transform.SetParent(other.transform);
        leaf.transform.SetParent(root.transform);
        World.Step();
        Assert.Equal((1, 0), (panel.batches.Count, second.batches.Count));
        LiveObject.Destroy(leaf.sceneObject);
        World.Step();
        Assert.Empty(panel.batches);
    }

    [Fact]
    public void MissingSpriteGetsAPlaceholderAndIsLoggedOnce()
    {
        var sprite = Leaf(0);
        sprite.spriteName = "loaf";
        World.Step();
        Assert.Equal(Texture.missing, Seen()[0].drawnTexture);
        Assert.Equal(["things has no sprite loaf"], errors);
        atlas.Add(new AtlasSprite { name = "loaf", width = 8, height = 8 });
        World.Step();
        Assert.Equal(atlas.texture, Seen()[0].drawnTexture);
        sprite.spriteName = "";
        World.Step();
        Assert.Equal(0, Seen().count);
    }

    [Theory]
    [InlineData(ImageType.Simple, 4)]
    [InlineData(ImageType.Sliced, 36)]
    [InlineData(ImageType.Tiled, 4 * 4 * 4)] // 100 x 50 in tiles of 32 x 16
    public void ImagesAreStretchedSlicedAndTiled(ImageType type, int vertices)
    {
        var sprite = Leaf(0);
        sprite.SetSize(100, 50);
        sprite.type = type;
        World.Step();
        Assert.Equal(vertices, Drawn().Length);
        Assert.Equal((-50f, 50f, -25f, 25f), (Drawn().Min(v => v.position.x), Drawn().Max(v => v.position.x), Drawn()
            .Min(v => v.position.y), Drawn().Max(v => v.position.y)));
    }

    [Fact]
    public void SizesComeFromThePicture()
    {
        var sprite = Leaf(0);
        sprite.type = ImageType.Sliced;
        sprite.SetSize(1, 1);
        Assert.Equal((10, 5), (sprite.width, sprite.height)); // the size of its borders
        sprite.MakePixelPerfect();
        Assert.Equal((32, 16), (sprite.width, sprite.height));
        var picture = Plain(0);
        picture.mainTexture = atlas.texture;
        picture.uvRect = new Rect(0.5f, 0, 0.5f, 1);
        picture.MakePixelPerfect();
        Assert.Equal((32, 32), (picture.width, picture.height));
    }

    [Theory]
    [InlineData(FillDirection.Horizontal, 0.25f, 0.25f)]
    [InlineData(FillDirection.Vertical, 0.5f, 0.5f)]
    [InlineData(FillDirection.Radial90, 0.5f, 0.5f)]
    [InlineData(FillDirection.Radial180, 0.25f, 0.25f)]
    [InlineData(FillDirection.Radial360, 0.75f, 0.75f)]
    [InlineData(FillDirection.Radial360, 1, 1)]
    public void FilledImageCoversItsShareOfTheArea(FillDirection direction, float amount, float share)
    {
        foreach (bool isBackwards in (bool[])[false, true])
        {
            var picture = Plain(0);
            (picture.type, picture.fillDirection, picture.fillAmount, picture.fillsBackwards) = (ImageType.Filled, direction, amount, isBackwards);
            World.Step();
            float area = 0;
            foreach (var quad in Drawn().Chunk(4))
                for (int i = 1; i < 3; i++) area += Math.Abs(Vector3.Cross(quad[i].position - quad[0].position, quad[i + 1].position - quad[0].position).z) / 2;
            Assert.Equal(share, area / 10_000, 3);
            LiveObject.DestroyImmediate(picture.sceneObject);
        }
    }

    [Fact]
    public void AnchoredEdgesFollowTheirTargets()
    {
        var window = Plain(0);
        window.SetSize(300, 200);
        var button = Leaf(1);
        button.anchors.left.Set(window.transform, 0.5f, -60);
        button.anchors.right.Set(window.transform, 0.5f, 40);
        button.anchors.bottom.Set(window.transform, 0, 10);
        button.anchors.top.Set(window.transform, 0, 50);
        button.UpdateAnchors();
        Assert.Equal((100, 40, new Vector3(-10, -70)), (button.width, button.height, Rounded(button.transform.localPosition)));
        window.transform.localPosition = new Vector3(0, 500);
        World.Step();
        Assert.Equal(new Vector3(-10, 430), Rounded(button.transform.localPosition));
    }

    [Fact]
    public void AnchoredObjectStaysAtItsEdge()
    {
        var window = Plain(0);
        window.SetSize(300, 200);
        var held = Leaf(1).sceneObject.Add<UIAnchor>();
        (held.container, held.side, held.pixelOffset, held.relativeOffset) = (window.transform, Pivot.TopRight, new Vector2(-10, 0), new Vector2(0, -0.5f));
        World.Step();
        Assert.Equal(new Vector3(140, 0), Rounded(held.transform.localPosition));

        (held.container, held.relativeOffset) = (null, Vector2.zero);
        Screen.Resize(1334, 1334); // a wider window shows a wider area
        World.Step();
        Assert.Equal(new Vector3(657, 667), Rounded(held.transform.localPosition));
    }

    private static Vector3 Rounded(Vector3 at) => new(MathF.Round(at.x), MathF.Round(at.y), at.z);

    [Fact]
    public void CopiedWidgetLooksLikeItsOriginal()
    {
        var sprite = Leaf(7);
        (sprite.color, sprite.pivot, sprite.type) = (new Color(1, 0, 0, 0.5f), Pivot.Top, ImageType.Sliced);
        sprite.SetSize(60, 40);
        var label = Make<UILabel>(sprite.sceneObject);
        (label.fontSize, label.text) = (31, "copied");
        label.anchors.left.Set(sprite.transform, 0, 5);
        var copy = sprite.Copy(root.transform);
        var copiedLabel = copy.GetBelow<UILabel>();
        Assert.Equal((7, sprite.color, Pivot.Top, ImageType.Sliced, 60, "leaf"), (copy.depth, copy.color, copy.pivot, copy.type, copy.width, copy.spriteName));
        Assert.Equal((31, "copied", copy.transform), (copiedLabel.fontSize, copiedLabel.text, copiedLabel.anchors.left.target));
    }
}
