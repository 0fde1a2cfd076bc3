using SkiaSharp;

namespace Content;

/// <summary>Shows packed motions as rows of pictures, played by the game's own code: for the eyes of those who make them.</summary>
internal static class FilmStrips
{
    private const int Width = 220, Height = 240, Pictures = 12, Ground = 30;

    public static void Write(SourceTree sources, string folder, string word)
    {
        var marks = Load<Texture>("sprite/unit/textures/common_unit", "common_unit");
        foreach (var member in new Cast(sources).Everybody.Where(member => $"motions-{member.Key}".Contains(word)))
        {
            string body = $"{MotionBook.BodyOf(member.Id):D4}";
            var texture = Load<Texture>($"sprite/unit/textures/{member.Id}_unit", $"{member.Id}_unit");
            var puppet = Load<SceneObject>($"sprite/unit/sprite/{body}_mock", $"{body}_mock");
            var motions = Bundle.OpenPacked($"sprite/unit/mockanimations/{body}").LoadAll<SceneObject>().Where(motion => !motion.name.EndsWith('R')).ToList();

            using var surface = SKSurface.Create(new SKImageInfo(Width * Pictures, Height * motions.Count));
            surface.Canvas.Clear(new SKColor(0xd9, 0xc9, 0x9a));
            float scale = 0;
            for (int row = 0; row < motions.Count; row++) Draw(surface.Canvas, row, puppet, marks, texture, motions[row].Get<SSYWData>(), ref scale);
            using var picture = surface.Snapshot();
            using var data = picture.Encode(SKEncodedImageFormat.Png, 90);
            using var output = File.Create(Path.Combine(folder, $"motions-{member.Key}.png"));
            data.SaveTo(output);
        }
    }

    private static T Load<T>(string bundle, string name) where T : LiveObject => Bundle.OpenPacked(bundle).Load<T>(name);

    private static void Draw(SKCanvas canvas, int row, SceneObject puppet, Texture marks, Texture texture, SSYWData motion, ref float scale)
    {
        World.Clear();
        var controller = puppet.Copy().Get<SSController>();
        controller.SetTexture(0, marks);
        controller.SetTexture(1, texture);
        controller.cachedSSYWPlayer.Play(motion, 0, randomStart: false);
        World.Step(2);
        var (low, high) = controller.Get<MeshRenderer>().mesh.bounds;
        if (scale == 0) scale = Math.Min(1, (Height - Ground) * 0.85f / (high.y - low.y));
        int step = Math.Max(1, (int)MathF.Round(motion.length * Time.FramesPerSecond / Pictures));
        for (int i = 0; i < Pictures; i++)
        {
            canvas.Save();
            canvas.Translate(i * Width + Width / 2, (row + 1) * Height - Ground);
            canvas.DrawLine(-Width / 2, 0, Width / 2, 0, new SKPaint { Color = new SKColor(0xb8, 0xa4, 0x74) });
            canvas.Scale(scale, -scale);
            Draw(canvas, controller.Get<MeshRenderer>());
            canvas.Restore();
            World.Step(step);
        }
    }

    private static void Draw(SKCanvas canvas, MeshRenderer renderer)
    {
        var mesh = renderer.mesh;
        SKPoint[] points = [.. mesh.vertices.Select(vertex => new SKPoint(vertex.position.x, vertex.position.y))];
        for (int part = 0; part < mesh.partCount; part++)
        {
            var texture = renderer.materials[part].mainTexture.picture;
            using var image = SKImage.FromPixelCopy(new SKImageInfo(texture.width, texture.height, SKColorType.Rgba8888, SKAlphaType.Unpremul), texture.pixels);
            using var shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            using var paint = new SKPaint { Shader = shader, IsAntialias = true };
            SKPoint[] places = [.. mesh.vertices.Select(vertex => new SKPoint(vertex.uv.x * texture.width, (1 - vertex.uv.y) * texture.height))];
            ushort[] indices = [.. mesh.GetTriangles(part).Select(index => (ushort)index)];
            using var vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, points, places, null, indices);
            canvas.DrawVertices(vertices, SKBlendMode.Dst, paint);
        }
    }
}
