/// <summary>An effect as it is created in a battle: its parent, depth and position, whether it is visible at once, and its sound.</summary>
public sealed record BattleEffect(
    string name, BattleEffect.Root root = BattleEffect.Root.Field, BattleEffect.Depth depth = BattleEffect.Depth.Field, int offset = 0,
    Vector3 at = default, bool isActive = true, bool hasWords = false, string cue = null)
{
    /// <summary>Given: the caller chooses the parent.</summary>
    public enum Root { Field, HudUnder, Hud, Given }

    public enum Depth { Back, Field, HudUnder, Hud, Plates }
}
