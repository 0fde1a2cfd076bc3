using BattleCompute;
using static SpriteUserSettingManager;

/// <summary>How a unit shows the hits that it takes. It doesn't until it is built.</summary>
public partial class CharacterUnit
{
    public bool AnimDamage(CharacterUnit attacker, HitType type, string endLabel, bool isLast) => false;

    public bool HitMotion(HitType type, string endLabel, bool isLast) => false;

    /// <summary>Its own blow sets it in motion, not the end of the hits.</summary>
    public void SetupBlowCallBack() { }
}
