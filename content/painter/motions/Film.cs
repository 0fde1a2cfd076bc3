namespace Content;

/// <summary>A motion performed by one figure: the position of the whole figure and the rotation of each part at each moment.</summary>
public sealed class Film
{
    public const float Rate = 30;

    /// <summary>The number of steps within a moment, which the simulation of cloth needs.</summary>
    private const int Steps = 8;

    private readonly Motion motion;
    private readonly Rig rig;
    private readonly SmoothTrack[] tracks;
    private readonly float[] world = new float[FigureTree.Parts.Length];

    public int Count { get; }

    /// <summary>The rotation of each part in degrees anticlockwise, relative to the part that carries it.</summary>
    public float[][] Turns { get; }

    private readonly Vector2[] hips, thrown;

    public Film(Motion motion, Rig rig, FigureParts figure)
    {
        this.motion = motion;
        this.rig = rig;
        tracks = motion.TracksFor(rig.AtRest);
        Count = (int)MathF.Round(motion.Length * Rate) + 1;
        hips = new Vector2[Count];
        thrown = new Vector2[Count];
        Turns = [.. FigureTree.Parts.Select(_ => new float[Count])];
        for (int i = 0; i < Count; i++)
        {
            hips[i] = rig.Pose(channel => At(channel, TimeOf(i)), world);
            thrown[i] = Rig.Rotate(new Vector2(At(Channel.ThrowX, TimeOf(i)), At(Channel.ThrowY, TimeOf(i))), -world[(int)FigurePart.FarHand]);
            foreach (var part in FigureTree.Parts)
            {
                float[] turns = Turns[(int)part];
                turns[i] = world[(int)part] - (part.Parent() is { } parent ? world[(int)parent] : 0);
                if (i > 0) turns[i] = turns[i - 1] + MathF.IEEERemainder(turns[i] - turns[i - 1], 360);
            }
        }
        foreach (var part in figure.Parts)
            if (Cloth.Of(part) is { } cloth) Hang(cloth);
    }

    /// <summary>Returns the position of the part's joint, relative to the part that carries it.</summary>
    public Vector2[] Places(FigurePart part) => part switch
    {
        FigurePart.Hips => hips,
        FigurePart.Guise => [.. hips.Select(place => place - rig.Joint(FigurePart.Hips))],
        FigurePart.FarWeapon => [.. thrown.Select(offset => rig.Offset(part) + offset)],
        _ => [.. Enumerable.Repeat(rig.Offset(part), Count)],
    };

    public float TimeOf(int moment) => Math.Min(moment / Rate, motion.Length);

    public float[] Sample(Func<float, float> value) => [.. Enumerable.Range(0, Count).Select(i => value(TimeOf(i)))];

    public float At(Channel channel, float time) => tracks[(int)channel]?.At(time) ?? 0;

    /// <summary>Lets a loose part lag behind the part that carries it. Looping motions are simulated several times, until the result repeats itself.</summary>
    private void Hang(Cloth cloth)
    {
        float step = 1 / (Rate * Steps);
        int moments = (Count - 1) * Steps;
        var carrier = new (Vector2 Place, float Turn)[moments + 1];
        for (int i = 0; i <= moments; i++) carrier[i] = Carrier(cloth.Part, i * step);

        float[] turns = Turns[(int)cloth.Part];
        float[] rigid = [.. turns];
        for (int round = motion.Loops ? 3 : 1; round > 0; round--)
            for (int i = 0; i <= moments; i++)
            {
                if (i % Steps == 0) turns[i / Steps] = rigid[i / Steps] + cloth.Lag * (motion.Loops ? 1 : 1 - Math.Clamp((i / (float)moments - 0.8f) / 0.2f, 0, 1));
                if (i == moments) break;
                var (before, after) = (carrier[Around(i - 1)], carrier[Around(i + 1)]);
                var pull = (after.Place + before.Place - 2 * carrier[i].Place) / (step * step);
                float twist = (after.Turn + before.Turn - 2 * carrier[i].Turn) / (step * step);
                cloth.Swing(carrier[i].Turn, -pull - new Vector2(motion.Wind, 0), twist, step);
            }

        int Around(int i) => motion.Loops ? (i + moments) % moments : Math.Clamp(i, 0, moments);
    }

    private (Vector2, float) Carrier(FigurePart part, float time)
    {
        var hips = rig.Pose(channel => At(channel, time), world);
        var torso = hips + Rig.Rotate(rig.Offset(FigurePart.Torso), world[(int)FigurePart.Hips]);
        var head = torso + Rig.Rotate(rig.Offset(FigurePart.Head), world[(int)FigurePart.Torso]);
        bool isOnHead = part.Parent() == FigurePart.Head;
        float turn = world[(int)(isOnHead ? FigurePart.Head : FigurePart.Torso)];
        var place = (isOnHead ? head : torso) + Rig.Rotate(rig.Offset(part), turn);
        float whole = -At(Channel.Turn, time);
        return (Rig.Rotate(place, whole) + new Vector2(At(Channel.ShiftX, time), At(Channel.ShiftY, time)), turn + whole);
    }
}
