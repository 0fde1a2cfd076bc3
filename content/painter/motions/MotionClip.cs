namespace Content;

/// <summary>Writes a film as a clip for the figure's body.</summary>
internal static class MotionClip
{
    private const float AngleTolerance = 0.5f, PlaceTolerance = 0.4f, SizeTolerance = 0.004f;

    public static Clip Make(string name, Motion motion, FigureParts figure, Rig rig)
    {
        var film = new Film(motion, rig, figure);
        var clip = new Clip(name) { length = motion.Length, loops = motion.Loops };
        Smooth(Body.Whole, nameof(SSPart), "pos.x", film.Sample(time => Ahead(time) * Body.Size), PlaceTolerance);
        Smooth(Body.Whole, nameof(SSPart), "pos.y", film.Sample(time => film.At(Channel.ShiftY, time) * Body.Size), PlaceTolerance);
        Smooth(Body.Whole, nameof(SSPart), "rot.z", film.Sample(time => film.At(Channel.Turn, time)), AngleTolerance);
        Smooth(Body.Whole, nameof(Transform), "localScale.x", film.Sample(time => (1 + film.At(Channel.Wide, time)) * Body.Size), SizeTolerance);
        Smooth(Body.Whole, nameof(Transform), "localScale.y", film.Sample(time => (1 + film.At(Channel.Tall, time)) * Body.Size), SizeTolerance);

        var paths = new Dictionary<FigurePart, string>();
        foreach (var part in figure.Parts)
        {
            string path = paths[part.Part] = $"{(part.Parent is { } parent ? paths[parent] : Body.Whole)}/{Body.NameOf(part.Part)}";
            var places = film.Places(part.Part);
            Smooth(path, nameof(SSPart), "pos.x", [.. places.Select(place => -place.x)], PlaceTolerance);
            Smooth(path, nameof(SSPart), "pos.y", [.. places.Select(place => place.y)], PlaceTolerance);
            Smooth(path, nameof(SSPart), "rot.z", [.. film.Turns[(int)part.Part].Select(turn => -turn)], AngleTolerance);
            Show(path, part.Part, ink: false);
            Show($"{path}/{Body.Ink}", part.Part, ink: true);
        }
        // The seat is on the shoulders. The camera looks at the figure's middle, but moves less than the figure.
        var seat = rig.Joint(FigurePart.Scarf) - rig.Joint(FigurePart.Torso);
        Smooth($"{paths[FigurePart.Torso]}/{Body.Seat}", nameof(SSPart), "pos.x", film.Sample(_ => -seat.x), PlaceTolerance);
        Smooth($"{paths[FigurePart.Torso]}/{Body.Seat}", nameof(SSPart), "pos.y", film.Sample(_ => seat.y), PlaceTolerance);
        float middle = rig.Joint(FigurePart.Hips).y;
        Smooth(Body.Camera, nameof(SSPart), "pos.x", film.Sample(time => (Ahead(time) / 2 - film.At(Channel.LookX, time)) * Body.Size), PlaceTolerance);
        Smooth(Body.Camera, nameof(SSPart), "pos.y", film.Sample(time => (middle + film.At(Channel.ShiftY, time) / 2 + film.At(Channel.LookY, time)) * Body.Size), PlaceTolerance);
        if (motion.Moves(Channel.Close)) Smooth(Body.Camera, nameof(Transform), "localScale.x", film.Sample(time => 1 / (1 + film.At(Channel.Close, time))), SizeTolerance);
        for (int i = 0; i < Body.Marks.Length; i++)
            AddMarks($"{Body.Whole}/{Body.Marks[i]}", motion.Marks.Where((_, number) => number % Body.Marks.Length == i).ToList());
        return clip;

        float Ahead(float time) => motion.Reach * rig.Height - film.At(Channel.ShiftX, time);

        void Smooth(string path, string component, string member, float[] samples, float tolerance)
        {
            var curve = CurveFit.Fit(samples, film.TimeOf, tolerance, motion.Loops);
            if (curve.keys is not [{ value: 0 }]) clip.Add(path, component, member, curve);
        }

        void Show(string path, FigurePart part, bool ink)
        {
            var cells = Body.CellsOf(figure, part, ink);
            if (cells.Count == 0) return;
            float[] shown = film.Sample(time => cells.TryGetValue(motion.FaceAt(time), out int cell) ? cell : cells[Expression.Normal]);
            clip.Add(path, nameof(SSPart), "cellId", CurveFit.Steps(shown, film.TimeOf));
            clip.Add(path, nameof(MeshRenderer), "enabled", new Engine.Curve(new CurveKey(0, 1)));
            if (motion.Print is { } print) AddPrint(path, print);
        }

        // A strongly negative blend colour leaves only none or all of each colour.
        void AddPrint(string path, PrintMoment print)
        {
            const float Hard = 14;
            foreach (var (member, edge) in new[] { "vcol.r", "vcol.g", "vcol.b" }.Zip(print.Edge)) clip.Add(path, nameof(SSPart), member, new Engine.Curve(new CurveKey(0, edge)));
            clip.Add(path, nameof(SSPart), "vcol.a", new Engine.Curve(Jump(0, 0), Jump(print.Start, -Hard), Jump(print.End, 0)));
        }

        void AddMarks(string path, List<MarkMoment> marks)
        {
            if (marks.Count == 0) return;
            int first = figure.Parts.Sum(part => part.Cells.Count);
            clip.Add(path, nameof(MeshRenderer), "enabled", new Engine.Curve(new CurveKey(0, 1)));
            Steps("cellId", mark => first + (int)mark.Mark, -1);
            Ways(nameof(SSPart), "pos.x", mark => -mark.From[0] * rig.Height, mark => -mark.To[0] * rig.Height);
            Ways(nameof(SSPart), "pos.y", mark => mark.From[1] * rig.Height, mark => mark.To[1] * rig.Height);
            Ways(nameof(SSPart), "rot.z", mark => mark.Turn[0], mark => mark.Turn[1]);
            Ways(nameof(Transform), "localScale.x", mark => mark.Size[0] * rig.Height, mark => mark.Size[1] * rig.Height);
            Ways(nameof(Transform), "localScale.y", mark => mark.Size[0] * rig.Height, mark => mark.Size[1] * rig.Height);
            clip.Add(path, nameof(SSPart), "alpha", new Engine.Curve([.. marks.SelectMany(mark => new CurveKey[]
            {
                new(mark.Start, 1), new((mark.Start + mark.End) / 2, 1), new(mark.End, 0),
            })]));

            void Steps(string member, Func<MarkMoment, float> value, float between)
            {
                var keys = new List<CurveKey> { Jump(0, between) };
                foreach (var mark in marks) keys.AddRange([Jump(mark.Start, value(mark)), Jump(mark.End, between)]);
                clip.Add(path, nameof(SSPart), member, new Engine.Curve([.. keys]));
            }

            void Ways(string component, string member, Func<MarkMoment, float> from, Func<MarkMoment, float> to) =>
                clip.Add(path, component, member, new Engine.Curve([.. marks.SelectMany(mark => Engine.Curve.Line(mark.Start, from(mark), mark.End, to(mark)).keys)]));
        }
    }

    private static CurveKey Jump(float time, float value) => new(time, value, float.PositiveInfinity, float.PositiveInfinity);

    /// <summary>Returns what the player needs: the clip with its labels and commands.</summary>
    public static SceneObject Describe(string name, Motion motion, Clip clip)
    {
        var made = new SceneObject(name, isTemplate: true);
        made.AddData(clip, motion.Labels, motion.Calls);
        return made;
    }
}
