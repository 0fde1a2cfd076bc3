using SkiaSharp;

namespace Content;

/// <summary>Draws packed animations as rows of frames, played by the game's own code, so that artists can check them.</summary>
internal static class FilmStrips
{
    private const int Width = 220, Height = 240, Pictures = 12, RowsOfEffects = 12;

    /// <summary>The space below a figure's feet, and below the centre of an effect.</summary>
    private const int Ground = 30, BelowEffect = Height / 2;

    public static void Write(SourceTree sources, string folder, string word)
    {
        var marks = Load<Texture>("sprite/unit/textures/common_unit", "common_unit");
        foreach (var member in new Cast(sources).Everybody)
        {
            string name = $"motions-{member.Key}", body = $"{MotionBook.BodyOf(member.Id):D4}";
            if (!name.Contains(word)) continue;
            var texture = Load<Texture>($"sprite/unit/textures/{member.Id}_unit", $"{member.Id}_unit");
            var puppet = Load<SceneObject>($"sprite/unit/sprite/{body}_mock", $"{body}_mock");
            var motions = Bundle.OpenPacked($"sprite/unit/mockanimations/{body}").LoadAll<SceneObject>().Where(motion => !motion.name.EndsWith('R'));
            Draw(Path.Combine(folder, name + ".png"), Ground, motions.Select(motion => (puppet, motion.Get<SSYWData>())).ToList(), controller =>
            {
                controller.SetTexture(0, marks);
                controller.SetTexture(1, texture);
            });
        }
        var cast = new Cast(sources).Everybody.ToList();
        foreach (var (master, isSkill) in EffectSource.ReadAll(sources).Where(effect => effect.Master != null)
            .Select(effect => (effect.Master, effect.IsSkill)).Distinct())
        {
            string name = $"{(isSkill ? "skills" : "arts")}-{master}";
            var member = cast.Find(member => member.Key == master);
            if (name.Contains(word))
                DrawArt(Path.Combine(folder, name + ".png"), member, isSkill ? member.Id : MotionBook.SecretOf(member.Id),
                    cast.Find(target => target.Key == "drum_badger"), marks);
        }
        foreach (string name in MovieStep.Names.Where(name => $"movies-{name}".Contains(word))) DrawMovie(Path.Combine(folder, $"movies-{name}.png"), name);
        foreach (string bundle in (string[])["uxsprite/system", "language/en/uxsprite/system_en", "sprite/gimmick/0001_gimmick",
            "uxsprite/gasha", "language/en/uxsprite/gasha_en"])
        {
            int number = 0;
            foreach (var effects in Bundle.OpenPacked(bundle).LoadAll<SceneObject>().Chunk(RowsOfEffects))
            {
                string name = $"effects-{(bundle.Contains("gasha") ? bundle.StartsWith("language") ? "letters" : "draws" : bundle.StartsWith("language") ? "words" : bundle.StartsWith("sprite") ? "ground" : "plain")}-{++number}";
                if (name.Contains(word))
                    Draw(Path.Combine(folder, name + ".png"), BelowEffect, effects.Select(effect => (effect, (SSYWData)null))
                        .ToList(), ShowPortraits);
            }
        }
    }

    private static void DrawMovie(string file, string name)
    {
        const int Columns = 8, CellWidth = 250, CellHeight = CellWidth * MovieStep.Height / MovieStep.Width;
        var movie = new MovieFile(Load<DataAsset>($"crimovie/{name}.bytes", name).bytes);
        using var surface = SKSurface.Create(new SKImageInfo(CellWidth * Columns, CellHeight * ((movie.count + Columns - 1) / Columns)));
        var texture = movie.MakeTexture();
        for (int i = 0; i < movie.count; i++)
        {
            movie.Show(texture, Math.Max(0, i - 1), i);
            using var image = SKImage.FromPixelCopy(new SKImageInfo(texture.width, texture.height, SKColorType.Rgba8888,
                SKAlphaType.Unpremul), texture.picture.pixels);
            surface.Canvas.DrawImage(image, SKRect.Create(i % Columns * CellWidth, i / Columns * CellHeight, CellWidth - 4, CellHeight - 4),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        Save(surface, file);
    }

    /// <summary>
    /// Draws a technique as a phone shows it: the layer behind, the target, the unit that uses it and the layer in front, all seen through the animation's
    /// camera.
    /// </summary>
    private static void DrawArt(string file, CastMember member, uint technique, CastMember target, Texture marks)
    {
        const int CellWidth = 230, CellHeight = 350, Columns = 8, Rows = 4;
        const float Phone = 750;
        string number = $"{technique:D5}";
        World.Clear();
        SceneObject MotionOf(CastMember of, string ending) =>
            Bundle.OpenPacked($"sprite/unit/mockanimations/{MotionBook.BodyOf(of.Id):D4}").LoadAll<SceneObject>().First(motion => motion.name.EndsWith(ending));
        SSController Play(SceneObject template, SceneObject motion = null)
        {
            var controller = template.Copy().Get<SSController>();
            controller.cachedSSYWPlayer.Play(motion == null ? null : motion.Get<SSYWData>(),
                motion == null || motion.name.EndsWith(number) ? 1 : 0, randomStart: false);
            return controller;
        }
        SSController Figure(CastMember of, string motion)
        {
            string body = $"{MotionBook.BodyOf(of.Id):D4}";
            var figure = Play(Load<SceneObject>($"sprite/unit/sprite/{body}_mock", $"{body}_mock"), MotionOf(of, motion));
            figure.SetTexture(0, marks);
            figure.SetTexture(1, Load<Texture>($"sprite/unit/textures/{of.Id}_unit", $"{of.Id}_unit"));
            return figure;
        }
        var master = Figure(member, number);
        var struck = Figure(target, "00001");
        struck.show = master.cachedSSYWPlayer.animeData.userdata.Any(command => command.data.StartsWith("stop")); // false for support techniques
        master.OnStringEvent = command => struck.show = command == "show" || (command != "hide" && struck.show);
        var around = Bundle.OpenPacked($"sprite/effect/{number}_effect");
        SSController Layer(string name) => around.Has<SceneObject>(name) ? Play(around.Load<SceneObject>(name)) : null;
        SSController[] layers = [.. new[] { Layer(number + "B_effect"), struck, master, Layer(number + "_effect") }.Where(layer => layer != null)];
        var eye = master.partList.Find(part => part.name == Body.Camera).transform;
        using var surface = SKSurface.Create(new SKImageInfo(CellWidth * Columns, CellHeight * Rows));
        surface.Canvas.Clear(new SKColor(0xc9, 0xbc, 0x94));
        int step = Math.Max(1, (int)(master.cachedSSYWPlayer.animeData.length * Time.FramesPerSecond / (Columns * Rows)));
        World.Step(2);
        for (int i = 0; i < Columns * Rows; i++)
        {
            surface.Canvas.Save();
            surface.Canvas.ClipRect(SKRect.Create(i % Columns * CellWidth, i / Columns * CellHeight, CellWidth - 3, CellHeight - 3));
            surface.Canvas.Translate((i % Columns + .5f) * CellWidth, (i / Columns + .5f) * CellHeight);
            // Mirrored, so that the attacker faces right, as most do.
            float scale = CellWidth / Phone / eye.localScale.x;
            surface.Canvas.Scale(-scale, -scale);
            surface.Canvas.Translate(-eye.localPosition.x, -eye.localPosition.y);
            foreach (var layer in layers) Draw(surface.Canvas, layer.Get<MeshRenderer>());
            surface.Canvas.Restore();
            World.Step(step);
        }
        Save(surface, file);
    }

    private static void ShowPortraits(SSController controller)
    {
        if (controller.cellTextures.Length == 1) return;
        if (controller.cellTextures.Length > EffectPortrait.Portraits + 1)
        {
            for (int slot = 0; slot < controller.cellTextures.Length - 1; slot++)
                controller.SetTexture(slot, Load<Texture>($"uxtexture/rare_{slot % 6 + 1:D2}.png", $"rare_{slot % 6 + 1:D2}.png"));
            return;
        }
        string kind = controller.cellList.Exists(cell => cell.size.x == cell.size.y && cell.mapId < EffectPortrait.Portraits) ? "chain" : "cutin";
        uint[] cast = [10013, 10014, 10113];
        for (int slot = 0; slot < cast.Length; slot++) controller.SetTexture(slot, Load<Texture>($"cutin/{cast[slot]}_cutin", $"{cast[slot]}_{kind}"));
    }

    private static T Load<T>(string bundle, string name) where T : LiveObject => Bundle.OpenPacked(bundle).Load<T>(name);

    private static void Draw(string file, int below, List<(SceneObject Template, SSYWData Data)> rows, Action<SSController> prepare)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Width * Pictures, Height * rows.Count));
        surface.Canvas.Clear(new SKColor(0xc9, 0xbc, 0x94));
        float scale = 0;
        for (int row = 0; row < rows.Count; row++)
        {
            World.Clear();
            var controller = rows[row].Template.Copy().Get<SSController>();
            prepare(controller);
            controller.cachedSSYWPlayer.Play(rows[row].Data, 0, randomStart: false);
            World.Step(2);
            var mesh = controller.Get<MeshRenderer>().mesh;
            if (below == Ground) scale = scale != 0 ? scale : Math.Min(1, (Height - Ground) * 0.85f / (mesh.bounds.max.y - mesh.bounds.min.y));
            else scale = rows[row].Template.GetAllBelow<SSPart>(alsoInactive: true)
                .Any(part => controller.cellList.Exists(cell => cell.size.x > 500)) ? 0.28f : 0.85f;
            Draw(surface.Canvas, row, below, scale, controller);
            Label(surface.Canvas, row, rows[row].Data == null ? rows[row].Template.name : rows[row].Data.sceneObject.name);
        }
        Save(surface, file);
    }

    private static void Save(SKSurface surface, string file)
    {
        using var picture = surface.Snapshot();
        using var data = picture.Encode(SKEncodedImageFormat.Png, 90);
        using var output = File.Create(file);
        data.SaveTo(output);
    }

    private static void Label(SKCanvas canvas, int row, string name)
    {
        using var font = new SKFont(Print.FaceOf(""), 15);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        canvas.DrawText(name, 4, row * Height + 16, SKTextAlign.Left, font, ink);
    }

    private static void Draw(SKCanvas canvas, int row, int below, float scale, SSController controller)
    {
        int step = Math.Max(1, (int)MathF.Round(controller.cachedSSYWPlayer.animeData.length * Time.FramesPerSecond / Pictures));
        using var line = new SKPaint { Color = new SKColor(0xb0, 0xa2, 0x78) };
        for (int i = 0; i < Pictures; i++)
        {
            canvas.Save();
            if (below == BelowEffect) canvas.ClipRect(SKRect.Create(i * Width, row * Height, Width, Height));
            canvas.Translate(i * Width + Width / 2, (row + 1) * Height - below);
            canvas.DrawLine(-Width / 2, 0, Width / 2, 0, line);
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
            var material = renderer.materials[part];
            var texture = material.mainTexture.picture;
            using var image = SKImage.FromPixelCopy(new SKImageInfo(texture.width, texture.height, SKColorType.Rgba8888, SKAlphaType.Unpremul), texture.pixels);
            using var shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            SKPoint[] places = [.. mesh.vertices.Select(vertex => new SKPoint(vertex.uv.x * texture.width, (1 - vertex.uv.y) * texture.height))];
            foreach (int[] quad in mesh.GetTriangles(part).Chunk((int)VertexNo.Triangle4Count * 3 - 3))
            {
                // Blends colours like the shader for figures.
                var vertex = mesh.vertices[quad[0]];
                float left = vertex.uv2.y, over = vertex.color.a;
                using var blend = SKColorFilter.CreateColorMatrix([
                    left, 0, 0, 0, vertex.color.r * over, 0, left, 0, 0, vertex.color.g * over, 0, 0, left, 0, vertex.color.b * over, 0, 0, 0, vertex.uv2.x, 0,
                ]);
                using var paint = new SKPaint { Shader = shader, ColorFilter = blend, IsAntialias = true,
                    BlendMode = material.shader == "Figure/Add" ? SKBlendMode.Plus : SKBlendMode.SrcOver };
                using var vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, points, places, null, [.. quad.Select(index => (ushort)index)]);
                canvas.DrawVertices(vertices, SKBlendMode.Dst, paint);
            }
        }
    }
}
