/// <summary>The icons of abilities.</summary>
public partial class AbilitySkillAssist
{
    public enum IconType
    {
        HpUp, AtkUp, SpeedUp, RangeUp, RecoverUp, FighterKiller, SniperKiller, TankerKiller, WizardKiller, HealerKiller, LoadKiller,
        FighterDef, SniperDef, TankerDef, WizardDef, HealerDef, LoadDef, PoisonDef, ParalyzeDef, KnockbackDef, StunHpUp, StunAtkUp,
        CostCut, BoostSp, DoubleSp, BoostItem, BoostDrop, RPoison, RParalyze, StunTime, CurseDef, DefenceUp, MoveSpeedUp, SuperComp,
        GemDrop, AttackAll, Critical, AbnormalStateDef, HealAll, ParamDownDef, SealDef, LpUp, Count,
    }

    private const int LastIconLevel = 9;

    /// <summary>Indexed by <see cref="IconType"/>.</summary>
    private static readonly string[] spriteNames =
    [
        "Ability01_HpUp", "Ability02_AttackUp", "Ability03_SpeedUp", "Ability04_RangeUp", "Ability05_HeartUp",
        "Ability06_FighterKiller", "Ability07_SniperKiller", "Ability08_TankerKiller", "Ability09_WizardKiller",
        "Ability10_HealerKiller", "Ability11_LordKiller", "Ability12_FighterTaisei", "Ability13_SniperTaisei",
        "Ability14_TankerTaisei", "Ability15_WizardTaisei", "Ability16_HealerTaisei", "Ability17_LordTaisei", "Ability18_PoisonNo",
        "Ability19_PalsyNo", "Ability20_FlyNo", "Ability21_StanTaisei", "Ability22_StanUp", "Ability23_CostCut",
        "Ability24_SpBoost", "Ability25_SpIncrease", "Ability26_HealIncrease", "Ability27_ItemDrop", "Ability28_PoisonDown",
        "Ability29_PalsyShort", "Ability30_FlyLong", "Ability31_CurseNo", "Ability32_DefendUp", "Ability33_MoveSpeedUp",
        "Ability34_HpUltraUp", "Ability35_JewelDrop", "Ability36_AttackAll", "Ability37_Criticall", "Ability38_AllNo",
        "Ability39_HeartAll", "Ability40_ParaDown", "Ability41_SealedNo", "Ability42_LimitPointUp",
    ];

    [Offered]
    public static string GetIconSpriteMainName(int iconType) => spriteNames[iconType];

    /// <summary>Returns the frame that shows the strength of the ability.</summary>
    [Offered]
    public static string GetIconSpriteRareName(int iconLevel) => iconLevel < 1 ? "" : $"Ability_rare0{Math.Min(iconLevel, LastIconLevel)}";
}
