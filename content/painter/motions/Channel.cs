namespace Content;

/// <summary>
/// What a motion moves, each a number over time and 0 at rest. Lengths are figure pixels, angles degrees: forwards for what
/// leans or swings, clockwise for what turns. Figures look to the right here, and up is positive.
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

/// <summary>A setting in a motion's source, and the channels that its numbers go to.</summary>
/// <param name="To">The word that sets the same as an absolute value instead of one seen from the figure's own stance.</param>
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
        // What the camera does while a technique shows: how much closer it comes, and where else it looks.
        new("close", null, Channel.Close), new("look", null, Channel.LookX, Channel.LookY),
    ];
}
