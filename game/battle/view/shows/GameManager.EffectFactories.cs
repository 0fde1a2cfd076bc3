using static BattleItemManager;
using static CharacterBase;

/// <summary>A method for each effect of a battle that has no logic of its own.</summary>
public partial class GameManager
{
    private const int OverPlate = 100, OverTrack = 50;

    private static readonly Vector3 centerTopScreenOffset = new(0, 187, -10);

    // ---- with text ----------------------------------------------------------------------------------------------

    public SpriteEffectController CreateChainHitEffect() => CreateUXEffect("sys_0091_rengeki_chou");
    public SpriteEffectController CreateStartEffect() => CreateBanner("sys_0100_kaishi", "SE_93_mission_start", centerTopScreenOffset);
    public SpriteEffectController CreateClearEffect() => CreateBanner("sys_0101_tassei", "JG_3_mission_clear");
    public SpriteEffectController CreateFailedEffect() => CreateBanner("sys_0102_sippai", "JG_4_mission_fail");
    public SpriteEffectController CreateVictoryEffect() => CreateBanner("sys_0103_win", "JG_3_mission_clear");
    public SpriteEffectController CreateDefeatEffect() => CreateBanner("sys_0104_lose", "JG_4_mission_fail");
    public SpriteEffectController CreateVictoryEffect_League() => CreateBanner("sys_0103_win_tarnwold", "JG_3_mission_clear");
    public SpriteEffectController CreateDefeatEffect_League() => CreateBanner("sys_0104_lose_tarnwold", "JG_4_mission_fail");
    public SpriteEffectController CreateBossEffect() => CreateBanner("sys_0105_boss_toujyou", "SE_15_boss_caution", centerTopScreenOffset);
    public SpriteEffectController CreateLastBossEffect() => CreateBanner("sys_0106_sinobi_lastboss", "SE_15_boss_caution", centerTopScreenOffset);
    public SpriteEffectController CreateBoostGetEffect() => CreateBanner("sys_0107_boostget", "SE_106_ability", centerTopScreenOffset);
    public SpriteEffectController CreateBonusEffect() => CreateBanner("sys_0108_raremap_chance", "SE_12_cutin_sys", centerTopScreenOffset);
    public SpriteEffectController CreateTowerStart() => CreateBanner("sys_0109_sinobi_start", "SE_93_mission_start", centerTopScreenOffset);
    public SpriteEffectController CreateFollowEffect() => CreateUXEffect("sys_0110_tuigeki");
    public SpriteEffectController CreateEvenEffect() => CreateBanner("sys_0111_draw", "SE_12_cutin_sys");
    public SpriteEffectController CreateRemainEvenEffect() => CreateBanner("sys_0111_draw_remain", "SE_12_cutin_sys");
    public SpriteEffectController CreateBattleStartEffect() => CreateBanner("sys_0112_sentou_kaishi", "SE_93_mission_start", centerTopScreenOffset);
    public SpriteEffectController CreateConnectUIEffect() => CreateUXEffect("sys_0113_kyoumei_moji");
    public SpriteEffectController CreateShrinkAlertEffect() => CreateNotice("sys_0114_jiantanshuku");
    public SpriteEffectController CreateCountDownEffect() => CreateNotice("sys_0115_count_tarnwold");

    /// <summary>Creates an announcement, which the caller shows later.</summary>
    private SpriteEffectController CreateBanner(string name, string cue, Vector3 at = default) => CreateUXEffect(name, at: at, isActive: false, cue: cue);

    private SpriteEffectController CreateNotice(string name) => CreateUXEffect(name, container.panelHudRoot, renderQueue_unitPanel + OverPlate);

    // ---- cut-ins ------------------------------------------------------------------------------------------------

    public SpriteEffectController CreateNoIconCutInEffect() => CreateCutIn("Cutin_5");
    public SpriteEffectController CreateCutInEffect() => CreateCutIn("Cutin_1");
    public SpriteEffectController CreateRareCutInEffect() => CreateCutIn("cutin_3");
    public SpriteEffectController CreateSecretNormalCutInEffect() => CreateCutIn("cutin_4");
    public SpriteEffectController CreateSecretCutInEffect() => CreateCutIn("Cutin_2");
    public SpriteEffectController CreateLimitedCutInEffect() => CreateCutIn("cutin_7");

    /// <param name="countFirst">Whether only one other unit joins the attack.</param>
    public SpriteEffectController CreateChainCutInEffect(bool countFirst) =>
        CreateEffect(countFirst ? "chain_cutin_2" : "chain_cutin_3", container.panelHudUnderRoot, renderQueue_hudUnderPanel, cue: "SE_12_cutin_sys");

    public SpriteEffectController CreateConnectCutInEffect() =>
        CreateEffect("kyoumei_cutin", container.panelHudUnderRoot, renderQueue_unitPanel, cue: "SE_12_cutin_sys");

    private SpriteEffectController CreateCutIn(string name) =>
        CreateEffect(name, container.panelHudUnderRoot, renderQueue_hudUnderPanel, new(0, 0, -10), false, "SE_13_cutin_skill");

    // ---- units --------------------------------------------------------------------------------------------------

    public SpriteEffectController CreateSmokeEffect() => CreateEffect("sys_0007_kemuri", at: new(0, 0, -3));
    public SpriteEffectController CreateSmokeEffect_League() => CreateEffect("sys_0131_kemuri_tarnwold", at: new(0, 0, -3));
    public SpriteEffectController CreateTransEndEffect() => CreateEffect("sys_0041_down", at: new(0, 0, -1));
    public SpriteEffectController CreateRemoveShadowEffect(Transform parent) => CreateEffect("sys_0012_kemuri_b", parent, at: new(0, 0, -3));
    public SpriteEffectController CreateShadowEffect() => CreateEffect("sys_0008_shadow", queue: renderQueue_bgPanel + 2, at: new(0, 0, -1));
    public SpriteEffectController CreateShadowEffect_LHost() => CreateEffect("sys_0025_ally_marker", queue: renderQueue_bgPanel + 2, at: new(0, 0, -1));
    public SpriteEffectController CreateShadowEffect_LGuest() => CreateEffect("sys_0026_enemy_marker", queue: renderQueue_bgPanel + 2, at: new(0, 0, -1));
    public SpriteEffectController CreateChainEffect() => CreateEffect("sys_0084_renkei_hatudou", at: centerTopScreenOffset, isActive: false);
    public SpriteEffectController CreateChainEnemyEffect() => CreateEffect("sys_0085_renkei_hatudou", at: centerTopScreenOffset, isActive: false);
    public SpriteEffectController CreateChangeEffect() => CreateEffect("sys_0092_koutai", at: new(0, 0, -10));
    public SpriteEffectController CreateChakraSignEffect() => CreateEffect("sys_0094_chakra_standby", at: new(0, 0, 10));
    public SpriteEffectController CreateHealCharaEffect() => CreateEffect("sys_0010_recovery_chara");
    public SpriteEffectController CreateMountEffect(Transform parent) => CreateEffect("sys_0018_mob_append", parent, at: new(0, 0, -10));
    public SpriteEffectController CreateTeleportEffect() => CreateEffect("sys_0019_mob_teleport");
    public SpriteEffectController CreateChainTeleportEffect() => CreateEffect("sys_0019_mob_teleport");
    public SpriteEffectController CreateScapeGoatEffect(Transform place) => CreateEffectAt("sys_0006_kawarimi", place);
    public SpriteEffectController CreateStandByRareEffect() => CreateEffect("sys_0097_rare_effect");
    public SpriteEffectController CreateExtremeUnitEffect() => CreateEffect("sys_0133_ren_effect2");
    public SpriteEffectController CreateConnectMountEffect() => CreateEffect("sys_0120_kyoumei_effect");
    public SpriteEffectController CreateExAttackUpEffect() => CreateEffect("sys_0142_super_attack_back", at: new(0, 0, 10));
    public SpriteEffectController CreateStatusUpEffect(Transform place) => CreateEffectAt("sys_0040_up", place);
    public SpriteEffectController CreateStatusDownEffect(Transform place) => CreateEffectAt("sys_0041_down", place);

    /// <summary>Creates the effect around a unit that waits with an attack. CreateStartEffect creates the one with which the attack starts.</summary>
    public SpriteEffectController CreateStandByEffect(UseAttackType type) =>
        CreateEffect(NameOf(type, "sys_0070_jyutu_standby", "sys_0071_ougi_standby", "sys_0159_higi_standby"));

    public SpriteEffectController CreateStartEffect(UseAttackType type) =>
        CreateEffect(NameOf(type, "sys_0072_jyutu_hatudou", "sys_0073_ougi_hatsdou", "sys_0160_higi_hatsdou"));

    /// <summary>Returns null for a normal attack, which has no effects.</summary>
    private static string NameOf(UseAttackType type, string skill, string secret, string limited) => type switch
    {
        UseAttackType.Skill => skill,
        UseAttackType.Secret => secret,
        UseAttackType.Limited => limited,
        _ => null,
    };

    // ---- the field ----------------------------------------------------------------------------------------------

    public SpriteEffectController CreateCursorEffect() => CreateEffect("sys_0003_cursor", isActive: false);
    public SpriteEffectController CreateChainLinkEffect() => CreateEffect("sys_0083_renkei_ao");
    public SpriteEffectController CreatePointMarkerEffect() => CreateEffect("sys_0095_commu_marker", queue: renderQueue_centerPanel + 4);
    public SpriteEffectController CreatePointWaveEffect() => CreateEffect("sys_0096_commu_hamon", queue: renderQueue_bgPanel + 1, at: new(0, 0, -1));
    public SpriteEffectController CreateDeployFrontMarkerEffect() => CreateEffect("sys_0076_sinobi_marker_front", queue: renderQueue_centerPanel + 4);
    public SpriteEffectController CreateDeployBackMarkerEffect() =>
        CreateEffect("sys_0077_sinobi_marker_back", queue: renderQueue_bgPanel + 1, at: new(0, 0, -1));
    public SpriteEffectController CreateItemEmitEffect(PotionType type) => CreateEffect(PotionKind.Of(type).emit);
    public SpriteEffectController CreateItemMountEffect(PotionType type) => CreateEffect(PotionKind.Of(type).mount);
    public SpriteEffectController CreateItemLevelUpEffect(PotionType type) => CreateEffect(PotionKind.Of(type).levelUp);
    public SpriteEffectController CreateItemUseEffect(PotionType type) => CreateEffect(PotionKind.Of(type).use);

    // ---- plates, gauges and the track ---------------------------------------------------------------------------

    public SpriteEffectController CreateHealBarEffect() => CreateEffect("sys_0011_recovery_gauge", container.panelHudRoot, renderQueue_hudPanel);
    public SpriteEffectController CreateSortiePressEffect() =>
        CreateEffect("sys_0098_sinobi_shutugeki", container.panelHudUnderRoot, renderQueue_hudUnderPanel, new(0, -320, 0));
    public SpriteEffectController CreateTowerBoostEffect() =>
        CreateEffect("sys_0099_sinobi_boost", container.panelHudUnderRoot, renderQueue_hudUnderPanel - 60, new(0, 505, 0));
    public SpriteEffectController CreateConnectPlateEffect() => CreateOnHud("sys_0126_kyoumei_chara_eff", OverPlate);
    public SpriteEffectController CreateConnectAHeadEffect() => CreateOnHud("sys_0125_kyoumei_ahead");
    public SpriteEffectController CreateMemInEffect() => CreateOnHud("sys_0135_gauge_in", OverTrack);
    public SpriteEffectController CreateMemOutEffect() => CreateOnHud("sys_0136_gauge_out", OverTrack);
    public SpriteEffectController CreateOnSpeedGaugeEffect(Transform icon) => CreateOnTrack("sys_0140_hatena_gauge", icon);
    public SpriteEffectController CreateArrivalEffect_Player(Transform icon) => CreateOnTrack("sys_0132_ally_goal_tarnwold", icon);
    public SpriteEffectController CreateArrivalEffect_Enemy(Transform icon) => CreateOnTrack("sys_0133_enemy_goal_tarnwold", icon);

    /// <summary>Creates the effect of a plate whose unit has selected an attack.</summary>
    public SpriteEffectController CreatePlateEffect(UseAttackType type) =>
        CreateEffect(NameOf(type, "sys_0108_ninjutsu", "sys_0109_ougi", "sys_0110_higi"), container.panelHudRoot, renderQueue_hudPanel);

    /// <summary>Creates the effect of a plate whose unit has enough skill power for an attack.</summary>
    public SpriteEffectController CreatePlateMaxEffect(UseAttackType type) =>
        CreateOnHud(NameOf(type, "sys_0118_chakramax", "sys_0119_chakramax_ougi", "sys_0119_chakramax_ougi"), OverPlate);

    private SpriteEffectController CreateOnHud(string name, int offset = 0) => CreateEffect(name, container.panelHudRoot, renderQueue_unitPanel + offset);

    private SpriteEffectController CreateOnTrack(string name, Transform icon) => CreateEffect(name, icon, renderQueue_unitPanel + OverTrack);
}

[Offered]
public partial class GameManager
{
    public SpriteEffectController CreateNoSupportFieldEffect() => CreateEffect("sys_0080_aka", isActive: false);
    public SpriteEffectController CreateSupportFieldEffect() => CreateEffect("sys_0081_ao", isActive: false);
}
