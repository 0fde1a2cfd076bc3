namespace BattleCompute;

/// <summary>The lasting effects on a unit. Saved battles and skills refer to them by number.</summary>
public enum BuffType
{
    AtkUp, Protect, Barrier, AtkDown, Slip, HealBind, Bind, SkillBind, ChangeBind, ChakraBind, ScapeGoat, ResAtkDown, ResSlip,
    ResHealBind, ResBind, ResSkillBind, ResChangeBind, ResChakraBind, ResSpeedDown, ResInvertHeal, ResRestrictAttack, ResRestrictArea,
    CircleChange, SpeedUp, SpeedDown, TurnHeal, InvalidateAtk, InvalidateSklScrt, Relief, AdvantageUp, DisadvantageUp, AttrKiller1,
    AttrKiller2, AttrKiller3, AttrKiller4, AttrKiller5, ChangeAttribute, InvertHeal, RestrictAttack, RestrictArea, CriticalRise,
    CriticalDamageUp,
}
