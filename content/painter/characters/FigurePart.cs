namespace Content;

/// <summary>
/// The parts of a figure's puppet, from back to front. All figures use these names, so the same motions fit all of them. A figure without legs or hair leaves
/// out those parts.
/// </summary>
public enum FigurePart
{
    Tail, Back, HairBack,
    FarWeapon, FarHand, FarLowerArm, FarUpperArm,
    FarShin, FarFoot, FarThigh, NearShin, NearFoot, NearThigh,
    Torso, Hips,
    NearWeapon, NearHand, NearLowerArm, NearUpperArm,
    Scarf, Head, Face, HairFront, Brows, HeadWear,
    /// <summary>The whole picture of a unit that has taken another shape.</summary>
    Guise,
}

/// <summary>
/// The expressions of a figure. For Aim, only the weapon has another picture. A part without a picture for an expression shows its normal one.
/// </summary>
public enum Expression { Normal, Hurt, Shout, Aim }

public sealed record ArmParts(FigurePart Upper, FigurePart Lower, FigurePart Hand, FigurePart Weapon);

public sealed record LegParts(FigurePart Thigh, FigurePart Shin, FigurePart Foot);

public static class FigureTree
{
    public static readonly ArmParts NearArm =
        new(FigurePart.NearUpperArm, FigurePart.NearLowerArm, FigurePart.NearHand, FigurePart.NearWeapon);
    public static readonly ArmParts FarArm =
        new(FigurePart.FarUpperArm, FigurePart.FarLowerArm, FigurePart.FarHand, FigurePart.FarWeapon);
    public static readonly LegParts NearLeg = new(FigurePart.NearThigh, FigurePart.NearShin, FigurePart.NearFoot);
    public static readonly LegParts FarLeg = new(FigurePart.FarThigh, FigurePart.FarShin, FigurePart.FarFoot);

    /// <summary>The expressions for which faces are drawn.</summary>
    public static readonly Expression[] Faces = [Expression.Normal, Expression.Hurt, Expression.Shout];

    public static readonly FigurePart[] Parts = Enum.GetValues<FigurePart>();

    /// <summary>The part that this one is attached to. The hips, which carry all others, have none, and neither has the guise.</summary>
    public static FigurePart? Parent(this FigurePart part) => part switch
    {
        FigurePart.Hips or FigurePart.Guise => null,
        FigurePart.Torso or FigurePart.FarThigh or FigurePart.NearThigh => FigurePart.Hips,
        FigurePart.FarShin => FigurePart.FarThigh,
        FigurePart.FarFoot => FigurePart.FarShin,
        FigurePart.NearShin => FigurePart.NearThigh,
        FigurePart.NearFoot => FigurePart.NearShin,
        FigurePart.FarLowerArm => FigurePart.FarUpperArm,
        FigurePart.FarHand => FigurePart.FarLowerArm,
        FigurePart.FarWeapon => FigurePart.FarHand,
        FigurePart.NearLowerArm => FigurePart.NearUpperArm,
        FigurePart.NearHand => FigurePart.NearLowerArm,
        FigurePart.NearWeapon => FigurePart.NearHand,
        FigurePart.HairBack or FigurePart.Face or FigurePart.HairFront or FigurePart.Brows or FigurePart.HeadWear => FigurePart.Head,
        _ => FigurePart.Torso,
    };

    public static bool HasExpressions(this FigurePart part) => part is FigurePart.Face or FigurePart.Brows;
}
