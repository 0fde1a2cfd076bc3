using SkiaSharp;

namespace Content;

/// <summary>
/// The proportions and the pose of a figure. Points are in figure pixels: 0,0 is the middle of the ground, and up is negative. Pairs are near, far.
/// </summary>
public sealed record Pose
{
    public SKPoint Neck { get; init; } = new(0, -214);
    public SKPoint Hip { get; init; } = new(0, -100);
    public SKPoint NearHand { get; init; } = new(-60, -126);
    public SKPoint FarHand { get; init; } = new(70, -150);
    public float[] Feet { get; init; } = [-30, 26];
    public float[] Lift { get; init; } = [0, 0];
    public float[] Elbows { get; init; } = [1, 1];
    public float[] Weapons { get; init; } = [0, 0];
    public float Tilt { get; init; }

    public float Shoulders { get; init; } = 36;
    public float Waist { get; init; } = 32;
    public float Hips { get; init; } = 34;
    public float Head { get; init; } = 1.17f;
    public float Hand { get; init; } = 1;
    public float Foot { get; init; } = 1;

    /// <summary>The lengths of the upper and the lower half, then half the width at the root and at the joint between them.</summary>
    public float[] Arm { get; init; } = [38, 36, 13, 13];
    public float[] Leg { get; init; } = [43, 42, 20, 16];

    /// <summary>Returns this pose with everything that a line of a description sets.</summary>
    public Pose With(DescriptionLine line) => this with
    {
        Neck = line.Point("neck", Neck), Hip = line.Point("hip", Hip),
        NearHand = line.Point("near", NearHand), FarHand = line.Point("far", FarHand),
        Feet = line.Numbers("feet", Feet), Lift = line.Numbers("lift", Lift), Elbows = line.Numbers("elbows", Elbows),
        Weapons = line.Numbers("weapons", Weapons), Tilt = line.Number("tilt", Tilt),
        Shoulders = line.Number("shoulders", Shoulders), Waist = line.Number("waist", Waist), Hips = line.Number("hips", Hips),
        Head = line.Number("head", Head), Hand = line.Number("hand", Hand), Foot = line.Number("foot", Foot),
        Arm = line.Numbers("arm", Arm), Leg = line.Numbers("leg", Leg),
    };
}
