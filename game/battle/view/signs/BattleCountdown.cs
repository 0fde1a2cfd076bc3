using AIPattern;

/// <summary>
/// The number of turns until an enemy acts, on a seal beside its HP bar. The seal has rays if the enemy acts next.
/// A small sign shows what the enemy will do then.
/// </summary>
public sealed class BattleCountdown : Component
{
    private const float Beat = 0.09f, BeatsPerSecond = 1.2f, ReadingTime = 2, FadeTime = 0.2f;
    private const int SlipPadding = 12;

    public UIWidget whole;
    public UILabel turnLabel, turnAddLabel, heading;
    public UISprite ground, sign, slip;

    private AITurnType.Type turnType;
    private float beat, headingTime;

    /// <summary>Whether a sign shows what the enemy will do.</summary>
    public bool hasCaption => turnType != AITurnType.Type.Normal;

    /// <summary>Sets what the enemy will do next. Returns false if that hasn't changed.</summary>
    public bool SetTurnType(AITurnType.Type type)
    {
        if (type == turnType) return false;
        turnType = type;
        if (!hasCaption) return true;
        heading.text = GameUtility.GetAIName(type);
        slip.width = (int)heading.width + SlipPadding;
        sign.spriteName = SignOf(type);
        return true;
    }

    /// <summary>Shows the name of the next action for a moment. The sign stays.</summary>
    public void TellType() => headingTime = ReadingTime;

    private static string SignOf(AITurnType.Type type) => type switch
    {
        AITurnType.Type.Danger => "06_Icon_danger",
        AITurnType.Type.Heal => "06_Icon_recovery",
        AITurnType.Type.Buff => "06_Icon_up",
        AITurnType.Type.Debuff => "06_Icon_down",
        AITurnType.Type.Escape => "06_Icon_agility_up",
        AITurnType.Type.Change => "06_Icon_switching_elemental",
        AITurnType.Type.Ressurect => "06_Icon_relief",
        AITurnType.Type.Summon or AITurnType.Type.Divide => "06_Icon_counter",
        _ => "06_Icon_follow",
    };

    /// <summary>Updates the seal. Called once a frame.</summary>
    /// <param name="isSeen">Whether the seal has anything to show.</param>
    public void UpdateSeal(bool isSeen, bool isNext)
    {
        ground.enabled = isSeen;
        sign.enabled = isSeen && hasCaption;
        headingTime = Math.Max(0, headingTime - Time.delta);
        heading.enabled = slip.enabled = sign.enabled && headingTime > 0;
        heading.alpha = slip.alpha = Math.Min(1, headingTime / FadeTime);
        if (!isSeen) return;
        ground.spriteName = isNext ? "turn_badge_next" : "turn_badge";
        ground.MakePixelPerfect();
        beat = isNext ? (beat + Time.delta * BeatsPerSecond) % 1 : 0;
        ground.transform.localScale = Vector3.one * (1 + Beat * GameUtility.EaseCircle(beat));
    }
}
