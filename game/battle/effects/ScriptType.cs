namespace BattleScript;

/// <summary>All effects. The scripts of skills use these names in lower case.</summary>
public enum ScriptType
{
    Attack, AbsAttack, FixAttack, PercentAttack, Heal, SetLife, ChakraHeal, ChakraDamage, AtkUp, Protect, Barrier, AddScapeGoat,
    AtkDown, Slip, HealBind, Bind, ShareBind, SkillBind, ChangeBind, ChakraBind, AtkUpReset, ProtectReset, BarrierReset, AllUpReset,
    AtkDownReset, SlipReset, HealBindReset, BindReset, SkillBindReset, ChangeBindReset, ChakraBindReset, AllDownReset,
    AtkDownAttack, SlipAttack, HealBindAttack, BindAttack, SkillBindAttack, ChangeBindAttack, ChakraBindAttack, AddResAtkDown,
    AddResSlip, AddResHealBind, AddResBind, AddResSkillBind, AddResChangeBind, AddResChakraBind, ResAtkDown, ResSlip, ResHealBind,
    ResBind, ResSkillBind, ResChangeBind, ResChakraBind, AttackCounter, ScapeGoat, AttackCounterSensor, ScapeGoatSensor,
    ProtectSensor, ProtectSensorAttack, AtkRise, CriticalRise, TurnInc, TurnIncSkill, TurnIncSecret, StartUpChakra,
    StartUpChakraSolo, StartUpChakraPvP, AtkFall, CriticalFall, TurnDec, HpRise, ChakraRise, Relief, AttrRelief, InvalidateAtk,
    InvalidateSklScrt, AtkDownKiller, SlipKiller, HealBindKiller, BindKiller, SkillBindKiller, ChangeBindKiller, ChakraBindKiller,
    DebuffKiller, AtkDownRiseUp, SlipRiseUp, HealBindRiseUp, BindRiseUp, SkillBindRiseUp, Absorption, NextMapHeal, NextMapChakra,
    NextMapDispel, AttrAbs, AttrCounter, NoAttrAttack, BarrierPass, BarrierBreak, ChainAtkUp, ChainCritical, ChainHeal,
    ChainChakraHeal, ChainAbsorption, ChainNoAttrAttack, ChainAtkDown, ChainSlip, ChainHealBind, ChainBind, ChainSkillBind,
    ChainChangeBind, ChainChakraBind, Instead, Status, CircleChange, AttrKiller, CounterSkill, AttackLink, GimmickPoison,
    GimmickChakraDmg, GimmickDamage, GimmickHeal, GimmickAttrBoost, GimmickBarrier, GimmickScapeGoat, GimmickChakraHeal,
    GimmickChangeBind, GimmickBind, GimmickInvalid, HealBoost, SkillHealBoost, SecretHealBoost, DmgBoost, SkillDmgBoost,
    SecretDmgBoost, ProbBoost, SkillProbBoost, SecretProbBoost, ChangeTargetSkill, ChangeTargetSecret, ChangeConsumeSkill,
    ChangeConsumeSecret, GimmickBurst, BlowInvalid, FollowInvalid, SpeedUp, SpeedDown, SpeedDownAttack, SpeedRise, SpeedFall,
    DamagedChakraHeal, TurnHeal, ForcedChangeBuddy, IgnoreGimmick, IgnoreGimmickPoison, IgnoreGimmickChakraDmg, LineBack,
    FirstAtkUp, AtkUpHPLessThan, SpdUpHPLessThan, BuildUp, DefeatedHeal, DefeatedFrontHeal, DefeatedDamage, DefeatedBuildUp,
    TypeKiller, AddRelief, ChainAtkUpBuff, IgnoreRelief, AdvantageUp, DisadvantageUp, AddAttrKiller, ChangeAttribute,
    ProbChakraHeal, AttackedChakraHeal, ResSpeedDown, AddResSpeedDown, BadConditionAtkRise, InvertHeal, ResInvertHeal,
    AddResInvertHeal, RestrictAttack, ResRestrictAttack, AddResRestrictAttack, RestrictArea, ResRestrictArea, AddResRestrictArea,
    AddCriticalRise, CriticalDamageUp, AddCriticalDamageUp, RandomAttribute,
}
