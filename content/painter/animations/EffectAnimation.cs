using SkiaSharp;

namespace Content;

/// <summary>Converts an effect's source to a template with an object for each picture, and the clip that moves them.</summary>
internal static class EffectAnimation
{
    public static (SceneObject Template, Clip Clip) Make(string name, EffectSource effect, EffectSheet sheet, string texture)
    {
        var controller = AnimationTree.Begin(name, out var player);
        // In sources, forward is to the right, but figures look to the left.
        if (effect.Master != null) player.transform.localScale = new Vector3(-1, 1, 1);
        var pieces = effect.Flights.Select(flight => flight.Part.Piece).Distinct().ToList();
        int own = pieces.Max(static piece => EffectPortrait.Find(piece)?.Slots ?? 0);
        controller.cellTextures = [.. new Texture[own], NamedTexture(texture)];
        controller.cellList = [.. pieces.Select((piece, number) => Cell(piece, number, own, sheet))];

        var clip = new Clip(name) { length = effect.Length };
        for (int i = 0; i < effect.Flights.Count; i++)
        {
            var flight = effect.Flights[i];
            var part = controller.AddPart(player.transform, flight.Part.Name ?? $"part{i}", null, PartType.Normal, i);
            part.alphaBlendType = flight.Part.Mode;
            Move(clip, part.name, flight, pieces.IndexOf(flight.Part.Piece));
        }
        foreach (var (place, at) in effect.Places)
        {
            controller.AddPart(player.transform, place, null, PartType.Null, 0);
            clip.Add(place, nameof(SSPart), "pos.x", Fixed(at.x));
            clip.Add(place, nameof(SSPart), "pos.y", Fixed(at.y));
        }
        if (effect.Areas.Count > 0) AddAreas(controller, player.transform, clip, effect.Areas);
        player.animeData = player.sceneObject.AddData(clip, effect.Labels, effect.Calls);
        return (controller.sceneObject, clip);
    }

    /// <summary>A part without a picture has a size of two units before it is scaled.</summary>
    private static void AddAreas(SSController controller, Transform player, Clip clip, List<(Vector2 At, Vector2 Size, float Turn)> areas)
    {
        var node = controller.AddPart(player, "node", null, PartType.Null, 0);
        foreach (var (at, size, turn) in areas)
        {
            string path = $"node/{controller.AddPart(node.transform, $"area{controller.partList.Count}", node, PartType.Null, 0).name}";
            clip.Add(path, nameof(SSPart), "pos.x", Fixed(at.x));
            clip.Add(path, nameof(SSPart), "pos.y", Fixed(at.y));
            clip.Add(path, nameof(SSPart), "rot.z", Fixed(turn));
            clip.Add(path, nameof(Transform), "localScale.x", Fixed(size.x / 2));
            clip.Add(path, nameof(Transform), "localScale.y", Fixed(size.y / 2));
        }
    }

    private static Engine.Curve Fixed(float value) => new(new CurveKey(0, value));

    private static void Move(Clip clip, string path, EffectFlight flight, int cell)
    {
        var part = flight.Part;
        SmoothTrack[] at = part.Track("at", 0, 0), size = part.Track("size", 1), wide = part.Track("wide", 1), tall = part.Track("tall", 1);
        SmoothTrack[] turn = part.Track("turn", 0), alpha = part.Track("alpha", 1);
        var (sin, cos) = MathF.SinCos(flight.Direction * MathF.PI / 180);
        float Reach(float time) => flight.Reach == null ? 0 : flight.Reach.At(time) * flight.Share;

        Add(nameof(MeshRenderer), "enabled", new CurveKey(0, 1));
        Add(nameof(SSPart), "cellId", Step(0, part.Start > 0 ? -1 : cell), Step(part.Start, cell), Step(part.End, -1));
        Smooth(nameof(SSPart), "pos.x", time => flight.Place.x + at[0].At(time) + cos * Reach(time));
        Smooth(nameof(SSPart), "pos.y", time => flight.Place.y + at[1].At(time) + sin * Reach(time) + (flight.Lift?.At(time) ?? 0));
        Smooth(nameof(SSPart), "rot.z", time => flight.Direction - turn[0].At(time));
        Smooth(nameof(Transform), "localScale.x", time => size[0].At(time) * wide[0].At(time));
        Smooth(nameof(Transform), "localScale.y", time => size[0].At(time) * tall[0].At(time));
        Smooth(nameof(SSPart), "alpha", time => alpha[0].At(time));
        if (part.Colour is not { } colour) return;
        Add(nameof(SSPart), "vcol.r", new CurveKey(0, colour.r));
        Add(nameof(SSPart), "vcol.g", new CurveKey(0, colour.g));
        Add(nameof(SSPart), "vcol.b", new CurveKey(0, colour.b));
        Add(nameof(SSPart), "vcol.a", new CurveKey(0, 1));

        void Add(string component, string member, params CurveKey[] keys) => clip.Add(path, component, member, new Engine.Curve(keys));

        void Smooth(string component, string member, Func<float, float> value)
        {
            int count = Math.Max(2, (int)MathF.Ceiling((part.End - part.Start) * Film.Rate) + 1);
            float TimeOf(int moment) => part.Start + (part.End - part.Start) * moment / (count - 1);
            float[] samples = [.. Enumerable.Range(0, count).Select(moment => value(TimeOf(moment)))];
            float reach = samples.Max() - samples.Min();
            clip.Add(path, component, member, CurveFit.Fit(samples, TimeOf, Math.Max(reach * 0.01f, 1e-4f), loops: false));
        }
    }

    private static CurveKey Step(float time, float value) => new(time, value, float.PositiveInfinity, float.PositiveInfinity);

    private static SSCell Cell(string piece, int number, int texture, EffectSheet sheet)
    {
        if (EffectPortrait.Find(piece) is { } portrait) return portrait.Cell(number);
        var area = sheet.Areas[piece];
        var cell = new SSCell
        {
            mapId = texture, cellId = number, name = piece, size = new Vector2(area.Width, area.Height), pos = new Vector2(area.Left, area.Top),
            pixelSize = new Vector2(sheet.Picture.Width, sheet.Picture.Height),
        };
        cell.Calculate();
        return cell;
    }

    /// <summary>A placeholder for a texture in the same bundle.</summary>
    private static Texture NamedTexture(string name) => new(new Picture(1, 1, new byte[4])) { name = name };
}
