using static BattleCompute.BuffStatus;
using static BossBoost;

namespace BattleCompute;

/// <summary>The properties of a kind of lasting effect. They are the same for all units.</summary>
/// <param name="name">The text key of its name.</param>
/// <param name="icon">The icon beside the unit.</param>
/// <param name="effect">The effect that plays when a unit gets it.</param>
/// <param name="start">Creates a unit's counter, which defines what the strength means and how it grows.</param>
/// <param name="ranks">The value of each rank, if there are ranks.</param>
internal sealed class BuffKind(BuffType type, string name, string icon, string effect, Func<BuffKind, IBuff> start, RankRate ranks = null)
{
    public readonly BuffType type = type;
    public readonly string icon = icon, effect = effect;
    public readonly RankRate ranks = ranks;
    public bool isFine = true;
    /// <summary>The immunity that protects a boss from it.</summary>
    public ImmuneType immune = ImmuneType.DownAtk;
    /// <summary>Whether it lasts for a time instead of turns, in modes that measure time.</summary>
    public bool isTimer;
    /// <summary>The effect that it protects from.</summary>
    public BuffType? resist;
    /// <summary>Whether it can be given again while it is active.</summary>
    public bool isAppend = true;
    /// <summary>Whether parts of a boss can have it.</summary>
    public bool bossValid = true;

    private static readonly BuffKind[] Rows =
    [
        new(BuffType.AtkUp, "common_name_406", "06_Icon_up", "sys_0042_kougeki_up", Rise, gAtkUpRanks),
        new(BuffType.Protect, "common_name_407", "06_Icon_counter", "sys_0043_bunshin", Protect),
        new(BuffType.Barrier, "common_name_408", "06_Icon_damagecut", "sys_0044_baria", Barrier),
        new(BuffType.AtkDown, "common_name_409", "06_Icon_down", "sys_0045_kougeki_down", Fall, gAtkDownRanks) { isFine = false },
        new(BuffType.Slip, "common_name_410", "06_Icon_damage", "sys_0046_doku", Rank, gSlipRanks) { isFine = false, immune = ImmuneType.SlipDamage },
        new(BuffType.HealBind, "common_name_411", "06_Icon_kaihukuhunou", "sys_0047_noroi", Lasts) { isFine = false, immune = ImmuneType.NotHealHp },
        new(BuffType.Bind, "common_name_412", "06_Icon_koudouhunou", "sys_0048_genjyutu", Lasts) { isFine = false, immune = ImmuneType.NotAction, isTimer = true, isAppend = false },
        new(BuffType.SkillBind, "common_name_413", "06_Icon_ninjutsuhunou", "sys_0050_jyutu_fuin", Lasts) { isFine = false, immune = ImmuneType.NotSkill, isTimer = true, bossValid = false },
        new(BuffType.ChangeBind, "common_name_414", "06_Icon_koutaihunou", "sys_0051_koutai_fuin", Lasts) { isFine = false, immune = ImmuneType.NotChange },
        new(BuffType.ChakraBind, "common_name_415", "06_Icon_tyakurahunou", "sys_0052_keiro_mahi", Lasts) { isFine = false, immune = ImmuneType.NotHealChakra },
        new(BuffType.ScapeGoat, "ability_name_8", "06_Icon_scapegoat", "sys_0053_kawarimi", Rank, gScapeGoatRanks),
        new(BuffType.ResAtkDown, "ability_name_30", "06_Icon_taisei_down", "sys_0058_kougeki_taisei", Rank, gResistRanks) { resist = BuffType.AtkDown },
        new(BuffType.ResSlip, "ability_name_31", "06_Icon_taisei_damage", "sys_0060_slip_taisei", Rank, gResistRanks) { resist = BuffType.Slip },
        new(BuffType.ResHealBind, "ability_name_32", "06_Icon_taisei_kaihukuhunou", "sys_0057_tairyoku_taisei", Rank, gResistRanks) { resist = BuffType.HealBind },
        new(BuffType.ResBind, "ability_name_33", "06_Icon_taisei_koudouhunou", "sys_0055_koudou_taisei", Rank, gResistRanks) { resist = BuffType.Bind },
        new(BuffType.ResSkillBind, "ability_name_34", "06_Icon_taisei_ninjutsuhunou", "sys_0054_jyutu_taisei", Rank, gResistRanks) { resist = BuffType.SkillBind },
        new(BuffType.ResChangeBind, "ability_name_35", "06_Icon_taisei_koutaihunou", "sys_0056_koutai_taisei", Rank, gResistRanks) { resist = BuffType.ChangeBind },
        new(BuffType.ResChakraBind, "ability_name_36", "06_Icon_taisei_tyakurahunou", "sys_0059_keiro_taisei", Rank, gResistRanks) { resist = BuffType.ChakraBind },
        new(BuffType.ResSpeedDown, "ability_name_144", "06_Icon_taisei_agility_down", "sys_0150_decelerator_taisei", Rank, gResistRanks) { resist = BuffType.SpeedDown },
        new(BuffType.ResInvertHeal, "common_name_830", "06_Icon_taisei_invert_heal", "sys_0152_undead_taisei", Rank, gResistRanks) { resist = BuffType.InvertHeal },
        new(BuffType.ResRestrictAttack, "common_name_832", "06_Icon_taisei_restrict_attack", "sys_0154_restrict_attack_taisei", Rank, gResistRanks) { resist = BuffType.RestrictAttack },
        new(BuffType.ResRestrictArea, "common_name_835", "06_Icon_taisei_restrict_area", "sys_0156_restrict_area_taisei", Rank, gResistRanks) { resist = BuffType.RestrictArea },
        new(BuffType.CircleChange, "ability_name_97", "06_Icon_range_expansion", "sys_0061_rangebig", Area),
        new(BuffType.SpeedUp, "common_name_742", "06_Icon_agility_up", "sys_0062_acceralator", Rise, gSpdUpRanks) { isTimer = true },
        new(BuffType.SpeedDown, "common_name_743", "06_Icon_agility_down", "sys_0063_decelerator", Fall, gSpdDownRanks) { isFine = false, immune = ImmuneType.Decelerator, isTimer = true },
        new(BuffType.TurnHeal, "system_871", "06_Icon_recovery", "sys_0064_recovery", TurnHeal),
        new(BuffType.InvalidateAtk, "system_883", "06_Icon_invalidate_attack", "sys_0065_invalidate_attack", Lasts),
        new(BuffType.InvalidateSklScrt, "system_884", "06_Icon_invalidate_skill", "sys_0066_invalidate_skill", Lasts),
        new(BuffType.Relief, "system_882", "06_Icon_relief", "sys_0067_relief", Rank, gReliefRanks) { isTimer = true },
        new(BuffType.AdvantageUp, "common_name_805", "06_Icon_cause_boosts_damage_elemental_properly", "sys_0143_yuuri_zokusei_up", Rise, gAdvUpRanks),
        new(BuffType.DisadvantageUp, "common_name_806", "06_Icon_suffer_boosts_damage_elemental_disadvantage", "sys_0144_huri_zokusei_up", Rise, gAdvUpRanks) { isFine = false, immune = ImmuneType.Disadvantage },
        new(BuffType.AttrKiller1, "ability_name_126", "06_Icon_heart_elemental_killer", "sys_0145_heart_killer", Rise, gAttrKillerRanks),
        new(BuffType.AttrKiller2, "ability_name_127", "06_Icon_skill_elemental_killer", "sys_0146_skill_killer", Rise, gAttrKillerRanks),
        new(BuffType.AttrKiller3, "ability_name_128", "06_Icon_body_elemental_killer", "sys_0147_skill_killer", Rise, gAttrKillerRanks),
        new(BuffType.AttrKiller4, "ability_name_129", "06_Icon_bravery_elemental_killer", "sys_0148_bravery_killer", Rise, gAttrKillerRanks),
        new(BuffType.AttrKiller5, "ability_name_130", "06_Icon_wisdom_elemental_killer", "sys_0149_wisdom_killer", Rise, gAttrKillerRanks),
        new(BuffType.ChangeAttribute, "common_name_807", "06_Icon_switching_elemental", "sys_0141_zokusei_change", Attribute) { immune = ImmuneType.Disadvantage },
        new(BuffType.InvertHeal, "common_name_829", "06_Icon_invert_heal", "sys_0151_invert_heal", Rank, gInvertHealRanks) { isFine = false, immune = ImmuneType.Undead },
        new(BuffType.RestrictAttack, "common_name_831", "06_Icon_restrict_attack", "sys_0153_restrict_attack", Lasts) { isFine = false, immune = ImmuneType.RestrictAttack, isTimer = true },
        new(BuffType.RestrictArea, "common_name_834", "06_Icon_restrict_area", "sys_0155_restrict_area", Area) { isFine = false, immune = ImmuneType.RestrictArea },
        new(BuffType.CriticalRise, "ability_name_2", "06_Icon_critical_rise", "sys_0157_critical_rise", Factor, gCriticalRiseRanks),
        new(BuffType.CriticalDamageUp, "common_name_828", "06_Icon_critical_damage_up", "sys_0158_critical_damage_up", Factor, gCriticalDamageRanks),
    ];

    /// <summary>Indexed by type.</summary>
    public static readonly BuffKind[] All = [.. Enum.GetValues<BuffType>().Select(static type => Array.Find(Rows, kind => kind.type == type) ?? throw new InvalidOperationException($"BuffKind has no row for {type}."))];
    public static readonly BuffKind[] Resistances = Array.FindAll(All, static kind => kind.resist != null);

    public static BuffKind Of(BuffType type) => All[(int)type];

    public string label => ExternalData.instance.GetLanguageData(name);

    public IBuff Start() => start(this);
}
