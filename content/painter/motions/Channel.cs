namespace Content;

/// <summary>
/// The values that a motion animates. Each is a number over time that is 0 at rest. Lengths are in figure pixels. Angles are in degrees: forwards for
/// everything that leans or swings, clockwise for everything that rotates. Figures look to the right here, and up is positive.
/// </summary>
public enum Channel
{
    ShiftX, ShiftY, Turn, Wide, Tall,
    HipX, HipY, Lean, Tilt,
    NearSwing, NearReach, FarSwing, FarReach,
    NearFootX, NearFootY, FarFootX, FarFootY,
    Weapon, OtherWeapon, ThrowX, ThrowY,
    Close, LookX, LookY,
}

/// <summary>A setting in a motion's source, and the channels for its numbers.</summary>
/// <param name="To">The word that sets the same channels to absolute values instead of values relative to the figure's own stance.</param>
internal sealed record ChannelWord(string Word, string To, params Channel[] Channels)
{
    public static readonly ChannelWord[] All =
    [
        new("shift", null, Channel.ShiftX, Channel.ShiftY), new("turn", null, Channel.Turn), new("size", null, Channel.Wide, Channel.Tall),
        new("hip", null, Channel.HipX, Channel.HipY), new("lean", null, Channel.Lean), new("tilt", null, Channel.Tilt),
        new("near", "nearTo", Channel.NearSwing, Channel.NearReach), new("far", "farTo", Channel.FarSwing, Channel.FarReach),
        new("nearFoot", null, Channel.NearFootX, Channel.NearFootY), new("farFoot", null, Channel.FarFootX, Channel.FarFootY),
        new("weapon", "weaponTo", Channel.Weapon), new("otherWeapon", "otherWeaponTo", Channel.OtherWeapon),
        new("throw", null, Channel.ThrowX, Channel.ThrowY),
        // The camera during a technique: how much closer it comes, and how far it looks aside.
        new("close", null, Channel.Close), new("look", null, Channel.LookX, Channel.LookY),
    ];
}
