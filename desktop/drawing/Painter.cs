using System.Runtime.InteropServices;
using BlendMode = Raylib_cs.BlendMode;
using Rlgl = Raylib_cs.Rlgl;

namespace Desktop;

/// <summary>Executes the draw lists of all cameras on the graphics card.</summary>
internal sealed unsafe partial class Painter : IDrawingDevice
{
    private uint framebuffer;
    private int width, height;
    private CardTexture behind;

    /// <summary>The texture into which the game is drawn if its image has fewer pixels than the window, else null.</summary>
    private Texture canvas;

    private readonly Material stretching = new("Unlit/Texture");
    private readonly Geometry wholePicture = new()
    {
        vertexCount = 4,
        vertices = [new(new(-1, -1), new(0, 0), Color.white), new(new(-1, 1), new(0, 1), Color.white),
            new(new(1, 1), new(1, 1), Color.white), new(new(1, -1), new(1, 0), Color.white)],
    };

    private (BlendFactor source, BlendFactor target) blend;
    private ShaderProgram program;

    public Picture Read(Texture target) => CardTexture.Of(target).Read();

    /// <summary>Returns the image that the window shows.</summary>
    public Picture ReadWindow()
    {
        int length = Screen.windowWidth * Screen.windowHeight * 4;
        byte* read = Rlgl.ReadScreenPixels(Screen.windowWidth, Screen.windowHeight);
        var pixels = new ReadOnlySpan<byte>(read, length).ToArray();
        Raylib_cs.Raylib.MemFree(read);
        return new Picture(Screen.windowWidth, Screen.windowHeight, pixels);
    }

    public void Draw(IReadOnlyList<Camera> cameras)
    {
        CardObject.LookForSleep();
        CardObject.FreeAllLetGo();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        blend = default;
        FitCanvas();
        DrawTo(canvas);
        Clear(new Rect(0, 0, width, height), Color.black); // for areas without a camera
        foreach (var camera in cameras)
        {
            Draw(camera);
            Drawing.TellDrawn(camera);
        }
        DrawTo(null);
        if (canvas != null) Stretch();
    }

    private void Draw(Camera camera)
    {
        var target = camera.target != null ? camera.target : canvas;
        DrawTo(target);
        var area = camera.pixels;
        var view = camera.view;
        if (target != null)
        {
            // Textures have their first row at the top, the window has it at the bottom.
            area.y = height - area.yMax;
            (view.m10, view.m11, view.m12, view.m13) = (-view.m10, -view.m11, -view.m12, -view.m13);
        }
        if (camera.clears) Clear(area, camera.background);
        SetViewport(new PixelArea(Pixel(area.x), Pixel(area.y), Pixel(area.xMax), Pixel(area.yMax)));
        for (int i = 0; i < camera.drawList.count; i++) Draw(camera.drawList[i], view);
        Cut(null);
    }

    private void SetViewport(PixelArea area)
    {
        viewport = area;
        Rlgl.Viewport(area.left, area.bottom, area.right - area.left, area.top - area.bottom);
        program = null; // other code may have activated another program since the last camera
    }

    private void Draw(in Batch batch, in Matrix view)
    {
        var visible = FindVisible(batch.clip, view, out int tested);
        if (visible.isEmpty) return;
        var shader = Shader.Named(batch.material.shader);
        var texture = batch.drawnTexture;
        var wanted = shader.For(tested, texture != null && texture.isTarget);
        if (wanted.seesBehind) LookBehind();
        Blend(shader.BlendOf(batch.material));
        if (wanted != program) (program = wanted).Use();
        program.Take(batch.material, texture, LeavesAsIs(blend), behind);
        program.Place(view * batch.place);
        if (tested > 0) Clip(batch, view, tested);
        Cut(visible == viewport ? null : visible);
        CardGeometry.Of(batch.geometry).Draw(batch.firstIndex, batch.indexCount);
    }

    // ---- targets ------------------------------------------------------------------------------------------------

    private void DrawTo(Texture target)
    {
        (width, height) = target == null ? (Screen.windowWidth, Screen.windowHeight) : (target.width, target.height);
        framebuffer = target == null ? 0 : CardTexture.Of(target).framebuffer;
        Rlgl.EnableFramebuffer(framebuffer);
    }

    private void FitCanvas()
    {
        bool isNeeded = (Screen.width, Screen.height) != (Screen.windowWidth, Screen.windowHeight);
        if (canvas != null && (!isNeeded || (canvas.width, canvas.height) != (Screen.width, Screen.height)))
        {
            LiveObject.DestroyImmediate(canvas);
            canvas = null;
        }
        if (isNeeded && canvas == null) canvas = new Texture(Screen.width, Screen.height);
    }

    /// <summary>Shows the canvas in the whole window.</summary>
    private void Stretch()
    {
        SetViewport(new PixelArea(0, 0, width, height));
        Draw(new Batch { geometry = wholePicture, indexCount = 6, material = stretching, texture = canvas, place = Matrix.identity }, Matrix.identity);
    }

    private void Clear(Rect area, Color color)
    {
        int left = Pixel(area.x), bottom = Pixel(area.y), right = Pixel(area.xMax), top = Pixel(area.yMax);
        bool isPart = left > 0 || bottom > 0 || right < width || top < height; // clearing everything is much faster
        if (isPart)
        {
            Rlgl.EnableScissorTest();
            Rlgl.Scissor(left, bottom, right - left, top - bottom);
        }
        Rlgl.ClearColor(Byte(color.r), Byte(color.g), Byte(color.b), Byte(color.a));
        Rlgl.ClearScreenBuffers();
        if (isPart) Rlgl.DisableScissorTest();
    }

    private static int Pixel(float place) => (int)MathF.Round(place);
    private static byte Byte(float share) => (byte)MathF.Round(Math.Clamp(share, 0, 1) * 255);

    /// <summary>Copies what has been drawn so far, for shaders that read it.</summary>
    private void LookBehind()
    {
        if (behind == null || !behind.HasSize(width, height))
        {
            behind?.Dispose();
            behind = CardTexture.Make(width, height);
        }
        Cut(null); // the scissor test would also clip the copy
        const uint readFrom = 0x8CA8, drawTo = 0x8CA9;
        const int colors = 0x4000;
        Rlgl.BindFramebuffer(readFrom, framebuffer);
        Rlgl.BindFramebuffer(drawTo, behind.framebuffer);
        BlitFramebuffer(0, 0, width, height, 0, 0, width, height, colors);
        Rlgl.EnableFramebuffer(framebuffer);
    }

    // The package's own declaration lacks the parameters.
    [DllImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    private static extern void BlitFramebuffer(int fromX, int fromY, int fromWidth, int fromHeight, int toX, int toY, int toWidth, int toHeight, int what);

    // ---- blending -----------------------------------------------------------------------------------------------

    /// <summary>Sets the blend factors. Shaders already multiply colours by their opacity, so SourceAlpha is replaced by 1.</summary>
    private void Blend((BlendFactor source, BlendFactor target) wanted)
    {
        if (wanted == blend) return;
        blend = wanted;
        int source = wanted.source == BlendFactor.SourceAlpha ? Rlgl.ONE : Number(wanted.source), target = Number(wanted.target);
        bool covers = wanted.target is BlendFactor.OneMinusSourceAlpha or BlendFactor.Zero;
        var (sourceAlpha, targetAlpha) = covers ? (Rlgl.ONE, Rlgl.ONE_MINUS_SRC_ALPHA) : (Rlgl.ZERO, Rlgl.ONE);
        Rlgl.SetBlendFactorsSeparate(source, target, sourceAlpha, targetAlpha, Rlgl.FUNC_ADD, Rlgl.FUNC_ADD);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
        program = null; // the library deactivates the program when it changes the mode
    }

    private static float LeavesAsIs((BlendFactor source, BlendFactor target) blend) =>
        blend.source == BlendFactor.TargetColor || blend.target == BlendFactor.SourceColor ? 1 : 0;

    private static int Number(BlendFactor factor) => factor switch
    {
        BlendFactor.Zero => Rlgl.ZERO,
        BlendFactor.One => Rlgl.ONE,
        BlendFactor.SourceColor => Rlgl.SRC_COLOR,
        BlendFactor.OneMinusSourceColor => Rlgl.ONE_MINUS_SRC_COLOR,
        BlendFactor.TargetColor => Rlgl.DST_COLOR,
        BlendFactor.OneMinusTargetColor => Rlgl.ONE_MINUS_DST_COLOR,
        BlendFactor.SourceAlpha => Rlgl.SRC_ALPHA,
        BlendFactor.OneMinusSourceAlpha => Rlgl.ONE_MINUS_SRC_ALPHA,
        BlendFactor.TargetAlpha => Rlgl.DST_ALPHA,
        BlendFactor.OneMinusTargetAlpha => Rlgl.ONE_MINUS_DST_ALPHA,
        _ => Rlgl.ONE,
    };
}
