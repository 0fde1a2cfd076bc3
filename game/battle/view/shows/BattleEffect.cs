/// <summary>An effect as the battle makes it: below which root, how deep, where, whether it shows at once, and what is heard.</summary>
public sealed record BattleEffect(
    string name, BattleEffect.Root root = BattleEffect.Root.Field, BattleEffect.Depth depth = BattleEffect.Depth.Field, int offset = 0,
    Vector3 at = default, bool isActive = true, bool hasWords = false, string cue = null)
{
    /// <summary>Given: whoever wants it says below what.</summary>
    public enum Root { Field, HudUnder, Hud, Given }

    public enum Depth { Back, Field, HudUnder, Hud, Plates }
}
