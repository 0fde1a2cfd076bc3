using SkiaSharp;

namespace Content;

/// <summary>
/// The positions of a posed figure's parts. Hands and feet are given, and elbows and knees follow from them. Each part is drawn in its own coordinates: limbs
/// point down from their joint, a weapon points up from its grip, and the head looks right with its chin at 0,0.
/// </summary>
public sealed class Skeleton
{
    private readonly Dictionary<FigurePart, SKMatrix> frames = [];
    private readonly Dictionary<FigurePart, SKPoint> joints = [];
    private readonly Dictionary<FigurePart, float> lengths = [];

    public Pose Pose { get; }

    public float TorsoLength { get; }

    public Skeleton(Pose pose)
    {
        Pose = pose;
        SKPoint neck = pose.Neck, hip = pose.Hip;
        TorsoLength = SKPoint.Distance(neck, hip);
        float lean = Degrees(MathF.Atan2(neck.X - hip.X, hip.Y - neck.Y));
        var torso = Frames.At(neck.X, neck.Y, lean);
        var waist = torso.Then(0, TorsoLength * .72f);
        var head = Frames.At(neck.X + 2, neck.Y + 8, pose.Tilt, pose.Head);

        Set(FigurePart.Head, head, head.MapPoint(0, -8));
        foreach (var part in FigureTree.Parts)
        {
            if (part.Parent() == FigurePart.Head) Set(part, head, head.MapPoint(0, -8));
            else if (part is FigurePart.Torso or FigurePart.Tail or FigurePart.Back or FigurePart.Scarf) Set(part, torso, neck);
        }
        Set(FigurePart.Hips, waist, hip);
        Set(FigurePart.Guise, Frames.At(0, 0), default);
        joints[FigurePart.Torso] = waist.MapPoint(0, 0);

        Arm(FigureTree.FarArm, 1, pose.FarHand, pose.Elbows[1], pose.Weapons[1]);
        Arm(FigureTree.NearArm, -1, pose.NearHand, pose.Elbows[0], pose.Weapons[0]);
        Leg(FigureTree.FarLeg, 1, pose.Feet[1], pose.Lift[1]);
        Leg(FigureTree.NearLeg, -1, pose.Feet[0], pose.Lift[0]);
    }

    /// <summary>Returns the part's own coordinate system, in figure pixels.</summary>
    public SKMatrix Frame(FigurePart part) => frames[part];

    /// <summary>Returns the point that the part rotates around, in figure pixels.</summary>
    public SKPoint Joint(FigurePart part) => joints[part];

    /// <summary>Returns the distance from a limb's joint to the next one.</summary>
    public float Length(FigurePart limb) => lengths[limb];

    private void Set(FigurePart part, SKMatrix frame, SKPoint joint)
    {
        frames[part] = frame;
        joints[part] = joint;
    }

    private void Arm(ArmParts arm, int side, SKPoint target, float bend, float weaponAngle)
    {
        var shoulder = new SKPoint(Pose.Neck.X + side * (Pose.Shoulders - 9), Pose.Neck.Y + 20);
        var elbow = Bend(shoulder, target, Pose.Arm[0], Pose.Arm[1], bend);
        var wrist = new SKPoint(target.X + (elbow.X - target.X) * .35f, target.Y + (elbow.Y - target.Y) * .35f);
        Limb(arm.Upper, shoulder, elbow);
        Limb(arm.Lower, elbow, wrist);
        float angle = Angle(elbow, wrist);
        // The thumb points forward or up.
        Set(arm.Hand, Frames.At(target.X, target.Y, angle, Pose.Hand, MathF.Sin(angle * MathF.PI / 180) > .3f ? -1 : 1), wrist);
        Set(arm.Weapon, Frames.At(target.X, target.Y, weaponAngle), target);
    }

    private void Leg(LegParts leg, int side, float x, float lift)
    {
        var hip = new SKPoint(Pose.Hip.X + side * Pose.Hips * .48f, Pose.Hip.Y + 4);
        var ankle = new SKPoint(x, -18 - lift);
        var knee = Bend(hip, ankle, Pose.Leg[0], Pose.Leg[1], -1);
        Limb(leg.Thigh, hip, knee);
        Limb(leg.Shin, knee, ankle);
        Set(leg.Foot, Frames.At(x, -lift, lift * .6f, Pose.Foot), ankle);
    }

    private void Limb(FigurePart part, SKPoint from, SKPoint to)
    {
        Set(part, Frames.At(from.X, from.Y, Angle(from, to)), from);
        lengths[part] = SKPoint.Distance(from, to);
    }

    /// <summary>Returns the elbow or knee between two points. A limb that is too short is stretched.</summary>
    private static SKPoint Bend(SKPoint from, SKPoint to, float first, float second, float side)
    {
        float distance = SKPoint.Distance(from, to), stretch = MathF.Max(1, distance / (first + second));
        first *= stretch;
        second *= stretch;
        float far = MathF.Min(distance, first + second - .1f), along = (far * far + first * first - second * second) / (2 * far);
        float off = side * MathF.Sqrt(MathF.Max(first * first - along * along, 0));
        float x = (to.X - from.X) / distance, y = (to.Y - from.Y) / distance;
        return new SKPoint(from.X + x * along - y * off, from.Y + y * along + x * off);
    }

    /// <summary>Returns how far the line between two points is rotated from hanging down.</summary>
    private static float Angle(SKPoint from, SKPoint to) => Degrees(MathF.Atan2(to.Y - from.Y, to.X - from.X)) - 90;

    private static float Degrees(float radians) => radians * 180 / MathF.PI;
}
