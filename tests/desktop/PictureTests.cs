using System.Text.RegularExpressions;
using Desktop;

namespace Tests.OnDesktop;

/// <summary>Draws small scenes in a real window and checks their pixels. A unit is a pixel, and 0,0 is the middle of the window.</summary>
public sealed class PictureTests(WindowThread thread) : WorldTest, IClassFixture<WindowThread>
{
    private static readonly Color Red = new(1, 0, 0, 1), Green = new(0, 1, 0, 1), Blue = new(0, 0, 1, 1), Grey = new(0.5f, 0.5f, 0.5f, 1);

    private static Camera AddCamera(Color background, int layer = 0, Texture target = null)
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.layers = 1 << layer;
        camera.orthographicSize = (target == null ? WindowThread.Height : target.height) / 2f;
        camera.clears = true;
        camera.background = background;
        camera.target = target;
        return camera;
    }

    private static MeshRenderer AddSquare(float x, float y, float size, Color color, string shader = "Sprites/Default", Texture texture = null)
    {
        var square = new SceneObject("square").Add<MeshRenderer>();
        square.transform.localPosition = new Vector3(x, y);
        float half = size / 2;
        square.mesh = new Mesh
        {
            vertices = [Corner(0, 0), Corner(1, 0), Corner(1, 1), Corner(0, 1)],
            triangles = [0, 1, 2, 0, 2, 3],
        };
        square.material = new Material(shader) { mainTexture = texture };
        return square;

        Vertex Corner(int right, int up) =>
            new(new Vector3((2 * right - 1) * half, (2 * up - 1) * half), new Vector2(right, up), color, new Vector2(1, 1 - color.a));
    }

    /// <summary>Returns the colour at a position relative to the middle of the picture, with y upwards.</summary>
    private static (int r, int g, int b) At(Picture picture, int x, int y)
    {
        int at = ((picture.height / 2 - y) * picture.width + picture.width / 2 + x) * 4;
        return (picture.pixels[at], picture.pixels[at + 1], picture.pixels[at + 2]);
    }

    private static void AssertColor(Color expected, (int r, int g, int b) found)
    {
        bool isClose = Math.Abs(expected.r * 255 - found.r) <= 2 && Math.Abs(expected.g * 255 - found.g) <= 2 && Math.Abs(expected.b * 255 - found.b) <= 2;
        Assert.True(isClose, $"expected {expected.r:F2} {expected.g:F2} {expected.b:F2}, found {found}");
    }

    [Fact]
    public void CamerasDrawOverEachOtherWithinTheirViewports() => thread.Run(window =>
    {
        AddCamera(Blue);
        var corner = AddCamera(Green, layer: 1);
        corner.depth = 1;
        corner.viewport = new Rect(0.5f, 0.5f, 0.5f, 0.5f);
        AddSquare(-50, -50, 40, Red);
        var behind = AddSquare(-50, -50, 60, Grey);
        behind.sortingOrder = -1;
        World.Step();
        var picture = window.Capture();
        AssertColor(Red, At(picture, -50, -50));
        AssertColor(Grey, At(picture, -75, -50));
        AssertColor(Blue, At(picture, -100, -50));
        AssertColor(Green, At(picture, 100, 100));
    });

    [Theory]
    [InlineData("Unlit/Transparent Colored", 0.5f, 0.25f, 0.25f)]
    [InlineData("Unlit/Additive Vertex Colored", 0.75f, 0.5f, 0.5f)]
    [InlineData("Unlit/Subtraction Vertex Colored", 0.375f, 0.5f, 0.5f)]
    [InlineData("Figure/Mix", 0.5f, 0.5f, 0.5f)]
    [InlineData("no such shader", 1f, 0f, 1f)]
    public void ShadersBlendWithTheBackground(string shader, float r, float g, float b) => thread.Run(window =>
    {
        AddCamera(Grey);
        var color = shader.StartsWith("Figure") ? Color.clear : new Color(0.5f, 0, 0, 0.5f);
        var texture = new Texture(new Picture(1, 1, [128, 128, 128, 255]));
        var square = AddSquare(0, 0, 50, color, shader, shader.StartsWith("Figure") ? texture : null);
        World.Step();
        AssertColor(new Color(r, g, b, 1), At(window.Capture(), 0, 0));
        Assert.Equal(shader == "no such shader" ? 1 : 0, errors.Count);
        errors.Clear();
    });

    [Fact]
    public void EveryShaderCompiles() => thread.Run(_ =>
    {
        foreach (string name in Shader.names)
        {
            new ShaderProgram(name, Shader.Named(name).Write(clips: 0, isTarget: false)).Use();
            new ShaderProgram(name, Shader.Named(name).Write(clips: 3, isTarget: true)).Use();
        }
    });

    /// <summary>NVIDIA refuses clamp(x, 0, 1) for a float, as 0 could also become a double. GLSL ES converts no numbers and finds such calls.</summary>
    [Fact]
    public void ShadersNeedNoImplicitNumberConversion() => thread.Run(_ =>
    {
        if (!OperatingSystem.IsLinux()) return;
        foreach (string name in Shader.names)
        {
            var (vertex, fragment) = Shader.Named(name).Write(clips: 3, isTarget: true);
            new ShaderProgram(name, (ForPhones(vertex), ForPhones(fragment))).Use();
        }

        static string ForPhones(string source) => "#version 300 es\nprecision highp float;\n"
            + Regex.Replace(source, "^#version.*|noperspective|(?<=^uniform .*) = [^;]*", "", RegexOptions.Multiline);
    });

    /// <summary>The driver on this machine accepts characters that others refuse.</summary>
    [Fact]
    public void ShadersContainOnlyValidCharacters()
    {
        foreach (string name in Shader.names)
        {
            var (vertex, fragment) = Shader.Named(name).Write(clips: 3, isTarget: true);
            Assert.True(System.Text.Ascii.IsValid(vertex + fragment), $"{name} has other characters than ASCII, maybe in a comment");
            Assert.DoesNotMatch(@"[^a-zA-Z0-9_\s.+\-/*%<>[\](){}^|&~=!:;,?#]", Regex.Replace(vertex + fragment, "//.*", ""));
        }
    }

    [Fact]
    public void PicturesAndTextInOneBatchKeepTheirOrder() => thread.Run(window =>
    {
        AddCamera(Color.black);
        var page = new SceneObject("page").Add<UIPanel>();
        page.transform.localScale = Vector3.one; // a unit is a pixel
        for (int i = 0; i < 10; i++)
        {
            AddWidget<UITexture>(0, Blue).mainTexture = Texture.white;
            AddWidget<UILabel>(0, Red).text = ".";
        }
        var text = AddWidget<UILabel>(0, Red);
        (text.fontSize, text.text) = (80, "[s]MMMM[/s]");
        AddWidget<UITexture>(30, Green).mainTexture = Texture.white;
        World.Step(10);
        Assert.True(page.batches.Count < 10);
        var picture = window.Capture();
        AssertColor(Blue, At(picture, -45, 45));
        Assert.Contains(Enumerable.Range(-40, 80), y => At(picture, -30, y) is { r: > 250, b: < 5 });
        AssertColor(Green, At(picture, 30, 0));

        T AddWidget<T>(float x, Color color) where T : UIWidget, new()
        {
            var widget = new SceneObject("widget").Add<T>();
            widget.transform.SetParent(page.transform);
            widget.transform.localPosition = new Vector3(x, 0);
            widget.SetSize(100, 100);
            widget.color = color;
            return widget;
        }
    });

    [Fact]
    public void TexturesAreUprightAndCanChange() => thread.Run(window =>
    {
        AddCamera(Color.black);
        byte[] redOverGreen = [255, 0, 0, 255, 0, 255, 0, 255];
        var texture = new Texture(new Picture(1, 2, redOverGreen)) { filter = TextureFilter.Point };
        AddSquare(0, 0, 100, Color.white, texture: texture);
        World.Step();
        var picture = window.Capture();
        AssertColor(Red, At(picture, 0, 25));
        AssertColor(Green, At(picture, 0, -25));

        redOverGreen.AsSpan(0, 4).Clear();
        redOverGreen[2] = redOverGreen[3] = 255;
        texture.MarkChanged(new Rect(0, 0, 1, 1));
        picture = window.Capture();
        AssertColor(Blue, At(picture, 0, 25));
        AssertColor(Green, At(picture, 0, -25));
    });

    [Fact]
    public void DataLostByTheGraphicsCardIsSentAgain() => thread.Run(window =>
    {
        AddCamera(Color.black);
        AddSquare(0, 0, 100, Color.white, texture: new Texture(new Picture(1, 1, [255, 0, 0, 255])));
        World.Step();
        AssertColor(Red, At(window.Capture(), 0, 0));
        Lose();
        AssertColor(Color.black, At(window.Capture(), 0, 0));
        CardObject.LoseAll();
        AssertColor(Red, At(window.Capture(), 0, 0));

        static unsafe void Lose()
        {
            byte* nothing = stackalloc byte[128];
            for (uint id = 1; id < 500; id++)
            {
                Raylib_cs.Rlgl.UpdateTexture(id, 0, 0, 1, 1, Raylib_cs.PixelFormat.UncompressedR8G8B8A8, nothing);
                Raylib_cs.Rlgl.UpdateVertexBuffer(id, nothing, 128, 0);
            }
        }
    });

    [Fact]
    public void TextureDrawnByACameraCanBeShownAndRead() => thread.Run(window =>
    {
        var target = new Texture(64, 64);
        var reader = AddCamera(Color.clear, layer: 1, target).sceneObject.Add<Reader>();
        AddSquare(0, 16, 32, new Color(1, 0, 0, 0.5f)).sceneObject.layer = 1;
        AddCamera(Grey).depth = 1;
        AddSquare(0, 0, 64, Color.white, texture: target);
        World.Step();
        var shown = window.Capture();
        AssertColor(new Color(0.75f, 0.25f, 0.25f, 1), At(shown, 0, 16));
        AssertColor(Grey, At(shown, 0, -16));

        var read = reader.seen;
        AssertColor(Red, At(read, 0, 16));
        Assert.Equal(128, read.pixels[(16 * 64 + 32) * 4 + 3], 1.0);
        Assert.Equal(0, read.pixels[(48 * 64 + 32) * 4 + 3]);
    });

    [Fact]
    public void UndrawnTextureDoesNotInterruptACamera() => thread.Run(window =>
    {
        Texture target = new(64, 64), undrawn = new(64, 64);
        AddCamera(Blue, layer: 1, target);
        AddSquare(0, 0, 64, Color.white, texture: undrawn).sceneObject.layer = 1;
        var front = AddSquare(0, 0, 32, Red);
        (front.sceneObject.layer, front.sortingOrder) = (1, 1);
        AddCamera(Grey).depth = 1;
        AddSquare(0, 0, 64, Color.white, texture: target);
        World.Step();
        var picture = window.Capture();
        AssertColor(Red, At(picture, 0, 0));
        AssertColor(Blue, At(picture, 24, 24));
    });

    /// <summary>Reads the camera's texture as soon as it has been drawn.</summary>
    private sealed class Reader : Component
    {
        public Picture seen;
        protected override void OnCameraDrawn() => seen = Get<Camera>().target.picture;
    }

    [Fact]
    public void PictureWithFewerPixelsFillsTheWindow() => thread.Run(window =>
    {
        AddCamera(Blue);
        AddSquare(-50, -50, 40, Red);
        var corner = AddCamera(Green, layer: 1);
        corner.depth = 1;
        corner.viewport = new Rect(0.5f, 0.5f, 0.5f, 0.5f);
        Screen.limit = (1000, 100);
        try
        {
            Assert.Equal((75, 100), (Screen.width, Screen.height));
            World.Step();
            var picture = window.Capture();
            Assert.Equal((WindowThread.Width, WindowThread.Height), (picture.width, picture.height));
            AssertColor(Red, At(picture, -50, -50));
            AssertColor(Blue, At(picture, -100, -50));
            AssertColor(Green, At(picture, 100, 100));
        }
        finally { Screen.limit = null; }
        AssertColor(Red, At(window.Capture(), -50, -50));
    });

    [Fact]
    public void ClipRegionsHaveSoftEdgesAndCanBeNested() => thread.Run(window =>
    {
        AddCamera(Color.black);
        var region = new ClipRegion { worldToPanel = Matrix.identity, size = new Vector2(100, 100), softness = new Vector2(20, 0) };
        region.outer = new ClipRegion { worldToPanel = Matrix.identity, center = new Vector2(0, 50), size = new Vector2(200, 100) };
        new SceneObject("clipped").Add<ClippedSquare>().clip = region;
        World.Step();
        var picture = window.Capture();
        AssertColor(Color.white, At(picture, 0, 40));
        AssertColor(new Color(0.475f, 0.475f, 0.475f, 1), At(picture, 40, 40));
        AssertColor(Color.black, At(picture, 0, 60));
        AssertColor(Color.black, At(picture, 0, -10));

        region.softness = Vector2.zero; // the graphics card clips hard edges
        picture = window.Capture();
        AssertColor(Color.white, At(picture, 48, 2));
        AssertColor(Color.black, At(picture, 52, 2));
        AssertColor(Color.black, At(picture, 48, -2));
        region.worldToPanel = Matrix.Place(Vector3.zero, Quaternion.Euler(new Vector3(0, 0, 45)), Vector3.one); // but only if they are not rotated
        picture = window.Capture();
        AssertColor(Color.white, At(picture, 0, 48));
        AssertColor(Color.black, At(picture, 48, 48));
    });

    [Fact]
    public void CameraCanReduceItsColours() => thread.Run(window =>
    {
        var few = AddCamera(new Color(0.7f, 0.2f, 1)).sceneObject.Add<PixelArtRenderer>();
        World.Step();
        AssertColor(Color.Rgb(11 * 16, 3 * 16, 255), At(window.Capture(), 0, 0));
        few.BitSet(0);
        World.Step();
        AssertColor(Blue, At(window.Capture(), 100, 100));
        LiveObject.Destroy(few);
        World.Step();
        AssertColor(new Color(0.7f, 0.2f, 1), At(window.Capture(), 0, 0));
    });

    private sealed class ClippedSquare : Renderer
    {
        public ClipRegion clip;
        private readonly Geometry quad = new() { vertexCount = 4 };
        private readonly Material material = new("Unlit/Transparent Colored");

        protected internal override void Draw(DrawList list)
        {
            quad.vertices = [new(new(-90, -90), default, Color.white), new(new(90, -90), default, Color.white),
                new(new(90, 90), default, Color.white), new(new(-90, 90), default, Color.white)];
            quad.Changed();
            list.Add(new Batch { geometry = quad, indexCount = 6, material = material, place = Matrix.identity, clip = clip });
        }
    }
}
