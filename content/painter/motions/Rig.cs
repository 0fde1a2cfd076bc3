namespace Content;

/// <summary>
/// The joints of a figure. A motion places the hands and feet, and elbows and knees follow without stretching. All parts were painted at rest, so a part in its
/// painted position has the rotation 0.
/// </summary>
public sealed class Rig
{
    /// <summary>
    /// A limb with two halves: its parts, the lengths of the halves, the side to which it bends, and the way from its first to its last joint at rest.
    /// </summary>
    private readonly record struct Limb(FigurePart Upper, FigurePart Lower, FigurePart End, float First, float Second, float Side, Vector2 Whole)
    {
        public float Length => First + Second;
    }

    private static readonly FigurePart[] Parts = FigureTree.Parts;

    private readonly Vector2[] joints = new Vector2[Parts.Length];
    private readonly Limb nearArm, farArm, nearLeg, farLeg;
    private readonly float weapon, otherWeapon;

    public Rig(Skeleton skeleton)
    {
        foreach (var part in Parts)
        {
            var joint = skeleton.Joint(part);
            joints[(int)part] = new Vector2(joint.X, -joint.Y);
        }
        nearArm = Measure(FigurePart.NearUpperArm, FigurePart.NearLowerArm, FigurePart.NearHand, 1);
        farArm = Measure(FigurePart.FarUpperArm, FigurePart.FarLowerArm, FigurePart.FarHand, 1);
        nearLeg = Measure(FigurePart.NearThigh, FigurePart.NearShin, FigurePart.NearFoot, -1);
        farLeg = Measure(FigurePart.FarThigh, FigurePart.FarShin, FigurePart.FarFoot, -1);
        weapon = skeleton.Frame(FigurePart.FarWeapon).Turn();
        otherWeapon = skeleton.Frame(FigurePart.NearWeapon).Turn();
    }

    /// <summary>The height of the figure, relative to an ordinary one.</summary>
    public float Height => Joint(FigurePart.Scarf).y / -new Pose().Neck.Y;

    public Vector2 Joint(FigurePart part) => joints[(int)part];

    /// <summary>Returns the position of the joint, relative to that of the part that carries it.</summary>
    public Vector2 Offset(FigurePart part) => part.Parent() is { } parent ? Joint(part) - Joint(parent) : Joint(part);

    private Limb Measure(FigurePart upper, FigurePart lower, FigurePart end, float usualSide)
    {
        Vector2 first = Joint(lower) - Joint(upper), second = Joint(end) - Joint(lower);
        float bend = first.x * second.y - first.y * second.x;
        float side = Math.Abs(bend) > first.length * second.length * 0.05f ? Math.Sign(bend) : usualSide;
        return new Limb(upper, lower, end, first.length, second.length, side, first + second);
    }

    /// <summary>Returns the value of a channel in the figure's own stance. Absolute values are relative to it.</summary>
    public float AtRest(Channel channel) => channel switch
    {
        Channel.NearSwing => Swing(nearArm.Whole),
        Channel.FarSwing => Swing(farArm.Whole),
        Channel.NearReach => nearArm.Whole.length / nearArm.Length,
        Channel.FarReach => farArm.Whole.length / farArm.Length,
        Channel.Weapon => weapon,
        Channel.OtherWeapon => otherWeapon,
        _ => 0,
    };

    /// <summary>Returns how far forward something that hangs from a joint has swung: 0 is down, 90 ahead, 180 up.</summary>
    private static float Swing(Vector2 hanging) => MathF.Atan2(hanging.x, -hanging.y) * Degrees;

    private const float Degrees = 180 / MathF.PI;

    /// <summary>Sets the absolute rotation of each part, in degrees anticlockwise, and returns the position of the hips.</summary>
    public Vector2 Pose(Func<Channel, float> value, float[] turns)
    {
        var hips = Joint(FigurePart.Hips) + new Vector2(value(Channel.HipX), value(Channel.HipY));
        float lean = -value(Channel.Lean), pelvis = lean * 0.3f, head = lean * 0.45f - value(Channel.Tilt);
        var torso = hips + Rotate(Offset(FigurePart.Torso), pelvis);
        foreach (var part in Parts)
            turns[(int)part] = part == FigurePart.Hips ? pelvis : part == FigurePart.Head || part.Parent() == FigurePart.Head ? head : lean;

        Bend(nearArm, Target(nearArm, Channel.NearSwing, Channel.NearReach), lean, turns);
        Bend(farArm, Target(farArm, Channel.FarSwing, Channel.FarReach), lean, turns);
        turns[(int)FigurePart.NearHand] = turns[(int)FigurePart.NearLowerArm];
        turns[(int)FigurePart.FarHand] = turns[(int)FigurePart.FarLowerArm];
        turns[(int)FigurePart.FarWeapon] = -value(Channel.Weapon) + lean;
        turns[(int)FigurePart.NearWeapon] = -value(Channel.OtherWeapon) + lean;
        Step(nearLeg, new Vector2(value(Channel.NearFootX), value(Channel.NearFootY)));
        Step(farLeg, new Vector2(value(Channel.FarFootX), value(Channel.FarFootY)));
        return hips;

        Vector2 Target(Limb arm, Channel swing, Channel reach)
        {
            float angle = (Swing(arm.Whole) + value(swing)) / Degrees, length = arm.Whole.length + value(reach) * arm.Length;
            return new Vector2(MathF.Sin(angle), -MathF.Cos(angle)) * length;
        }

        void Step(Limb leg, Vector2 foot)
        {
            var from = hips + Rotate(Offset(leg.Upper), pelvis);
            Bend(leg, Joint(leg.End) + foot - from, 0, turns);
            // The toes of a lifted foot point down behind the body and up in front of it.
            turns[(int)leg.End] = Math.Clamp(foot.y / 15, 0, 1) * (foot.x * 0.5f - foot.y * 0.6f);
        }
    }

    private void Bend(Limb limb, Vector2 target, float carried, float[] turns)
    {
        float far = Math.Clamp(target.length, Math.Abs(limb.First - limb.Second) + 0.5f, limb.Length - 0.01f);
        float opening = MathF.Acos(Math.Clamp((limb.First * limb.First + far * far - limb.Second * limb.Second) / (2 * limb.First * far), -1, 1)) * Degrees;
        float closing = MathF.Acos(Math.Clamp((limb.Second * limb.Second + far * far - limb.First * limb.First) / (2 * limb.Second * far), -1, 1)) * Degrees;
        float direction = Direction(target) + carried;
        turns[(int)limb.Upper] = Nearest(direction - limb.Side * opening - Direction(Joint(limb.Lower) - Joint(limb.Upper)), turns[(int)limb.Upper]);
        turns[(int)limb.Lower] = Nearest(direction + limb.Side * closing - Direction(Joint(limb.End) - Joint(limb.Lower)), turns[(int)limb.Upper]);
    }

    private static float Direction(Vector2 of) => MathF.Atan2(of.y, of.x) * Degrees;

    /// <summary>Returns the same rotation, at most half a turn away from another one.</summary>
    private static float Nearest(float turn, float other) => other + MathF.IEEERemainder(turn - other, 360);

    public static Vector2 Rotate(Vector2 point, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees / Degrees);
        return new Vector2(point.x * cos - point.y * sin, point.x * sin + point.y * cos);
    }
}
