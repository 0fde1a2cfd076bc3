using static BossBoost;
using static GameUtility;

namespace BattleCompute;

/// <summary>What is the same for all units about a kind of effect.</summary>
internal sealed record BuffKind(
    Func<string> label, string icon, string effect, bool isFine = true, ImmuneType immune = ImmuneType.DownAtk, bool isTimer = false,
    BuffType? resist = null)
{
    private static readonly BuffKind[] All =
    [
        new(() => AtkUpLabel, "06_Icon_up", "sys_0042_kougeki_up"),
        new(() => ProtectLabel, "06_Icon_counter", "sys_0043_bunshin"),
        new(() => BarrierLabel, "06_Icon_damagecut", "sys_0044_baria"),
        new(() => AtkDownLabel, "06_Icon_down", "sys_0045_kougeki_down", isFine: false),
        new(() => SlipLabel, "06_Icon_damage", "sys_0046_doku", isFine: false, immune: ImmuneType.SlipDamage),
        new(() => HealBindLabel, "06_Icon_kaihukuhunou", "sys_0047_noroi", isFine: false, immune: ImmuneType.NotHealHp),
        new(() => BindLabel, "06_Icon_koudouhunou", "sys_0048_genjyutu", isFine: false, immune: ImmuneType.NotAction, isTimer: true),
        new(() => SkillBindLabel, "06_Icon_ninjutsuhunou", "sys_0050_jyutu_fuin", isFine: false, immune: ImmuneType.NotSkill, isTimer: true),
        new(() => ChangeBindLabel, "06_Icon_koutaihunou", "sys_0051_koutai_fuin", isFine: false, immune: ImmuneType.NotChange),
        new(() => ChakraBindLabel, "06_Icon_tyakurahunou", "sys_0052_keiro_mahi", isFine: false, immune: ImmuneType.NotHealChakra),
        new(() => ScapeGoatLabel, "06_Icon_scapegoat", "sys_0053_kawarimi"),
        new(() => ResAtkDownLabel, "06_Icon_taisei_down", "sys_0058_kougeki_taisei", resist: BuffType.AtkDown),
        new(() => ResSlipLabel, "06_Icon_taisei_damage", "sys_0060_slip_taisei", resist: BuffType.Slip),
        new(() => ResHealBindLabel, "06_Icon_taisei_kaihukuhunou", "sys_0057_tairyoku_taisei", resist: BuffType.HealBind),
        new(() => ResBindLabel, "06_Icon_taisei_koudouhunou", "sys_0055_koudou_taisei", resist: BuffType.Bind),
        new(() => ResSkillBindLabel, "06_Icon_taisei_ninjutsuhunou", "sys_0054_jyutu_taisei", resist: BuffType.SkillBind),
        new(() => ResChangeBindLabel, "06_Icon_taisei_koutaihunou", "sys_0056_koutai_taisei", resist: BuffType.ChangeBind),
        new(() => ResChakraBindLabel, "06_Icon_taisei_tyakurahunou", "sys_0059_keiro_taisei", resist: BuffType.ChakraBind),
        new(() => ResSpeedDownLabel, "06_Icon_taisei_agility_down", "sys_0150_decelerator_taisei", resist: BuffType.SpeedDown),
        new(() => ResInvertHealLabel, "06_Icon_taisei_invert_heal", "sys_0152_undead_taisei", resist: BuffType.InvertHeal),
        new(() => ResRestrictAttackLabel, "06_Icon_taisei_restrict_attack", "sys_0154_restrict_attack_taisei", resist: BuffType.RestrictAttack),
        new(() => ResRestrictAreaLabel, "06_Icon_taisei_restrict_area", "sys_0156_restrict_area_taisei", resist: BuffType.RestrictArea),
        new(() => CircleChangeLabel, "06_Icon_range_expansion", "sys_0061_rangebig"),
        new(() => SpeedUpLabel, "06_Icon_agility_up", "sys_0062_acceralator", isTimer: true),
        new(() => SpeedDownLabel, "06_Icon_agility_down", "sys_0063_decelerator", isFine: false, immune: ImmuneType.Decelerator, isTimer: true),
        new(() => TurnHealLabel, "06_Icon_recovery", "sys_0064_recovery"),
        new(() => InvalidateAtkLabel, "06_Icon_invalidate_attack", "sys_0065_invalidate_attack"),
        new(() => InvalidateSklScrtLabel, "06_Icon_invalidate_skill", "sys_0066_invalidate_skill"),
        new(() => ReliefLabel, "06_Icon_relief", "sys_0067_relief", isTimer: true),
        new(() => AdvantageUpLabel, "06_Icon_cause_boosts_damage_elemental_properly", "sys_0143_yuuri_zokusei_up"),
        new(() => DisadvantageUpLabel, "06_Icon_suffer_boosts_damage_elemental_disadvantage", "sys_0144_huri_zokusei_up", isFine: false, immune: ImmuneType.Disadvantage),
        new(() => AttrKiller1Label, "06_Icon_heart_elemental_killer", "sys_0145_heart_killer"),
        new(() => AttrKiller2Label, "06_Icon_skill_elemental_killer", "sys_0146_skill_killer"),
        new(() => AttrKiller3Label, "06_Icon_body_elemental_killer", "sys_0147_skill_killer"),
        new(() => AttrKiller4Label, "06_Icon_bravery_elemental_killer", "sys_0148_bravery_killer"),
        new(() => AttrKiller5Label, "06_Icon_wisdom_elemental_killer", "sys_0149_wisdom_killer"),
        new(() => ChangeAttributeLabel, "06_Icon_switching_elemental", "sys_0141_zokusei_change", immune: ImmuneType.Disadvantage),
        new(() => InvertHealLabel, "06_Icon_invert_heal", "sys_0151_invert_heal", isFine: false, immune: ImmuneType.Undead),
        new(() => RestrictAttackLabel, "06_Icon_restrict_attack", "sys_0153_restrict_attack", isFine: false, immune: ImmuneType.RestrictAttack, isTimer: true),
        new(() => RestrictAreaLabel, "06_Icon_restrict_area", "sys_0155_restrict_area", isFine: false, immune: ImmuneType.RestrictArea),
        new(() => CriticalRiseLabel, "06_Icon_critical_rise", "sys_0157_critical_rise"),
        new(() => CriticalDamageLabel, "06_Icon_critical_damage_up", "sys_0158_critical_damage_up"),
    ];

    public static int count => All.Length;

    public static BuffKind Of(BuffType type) => All[(int)type];
}
