using static BattleEffect;

public static class BattleEffects
{
    private static readonly Vector3 Top = new(0, 187, -10);

    // ---- with text: loaded in the player's language -------------------------------------------------------------

    public static readonly BattleEffect ChainHit = Words("sys_0091_rengeki_chou");
    public static readonly BattleEffect Start = Words("sys_0100_kaishi", at: Top, isActive: false, cue: "SE_93_mission_start");
    public static readonly BattleEffect Clear = Words("sys_0101_tassei", isActive: false, cue: "JG_3_mission_clear");
    public static readonly BattleEffect Failed = Words("sys_0102_sippai", isActive: false, cue: "JG_4_mission_fail");
    public static readonly BattleEffect Victory = Words("sys_0103_win", isActive: false, cue: "JG_3_mission_clear");
    public static readonly BattleEffect Defeat = Words("sys_0104_lose", isActive: false, cue: "JG_4_mission_fail");
    public static readonly BattleEffect VictoryLeague = Words("sys_0103_win_tarnwold", isActive: false, cue: "JG_3_mission_clear");
    public static readonly BattleEffect DefeatLeague = Words("sys_0104_lose_tarnwold", isActive: false, cue: "JG_4_mission_fail");
    public static readonly BattleEffect Boss = Words("sys_0105_boss_toujyou", at: Top, isActive: false, cue: "SE_15_boss_caution");
    public static readonly BattleEffect LastBoss = Words("sys_0106_sinobi_lastboss", at: Top, isActive: false, cue: "SE_15_boss_caution");
    public static readonly BattleEffect BoostGet = Words("sys_0107_boostget", at: Top, isActive: false, cue: "SE_106_ability");
    public static readonly BattleEffect Bonus = Words("sys_0108_raremap_chance", at: Top, isActive: false, cue: "SE_12_cutin_sys");
    public static readonly BattleEffect TowerStart = Words("sys_0109_sinobi_start", at: Top, isActive: false, cue: "SE_93_mission_start");
    public static readonly BattleEffect Follow = Words("sys_0110_tuigeki");
    public static readonly BattleEffect Even = Words("sys_0111_draw", isActive: false, cue: "SE_12_cutin_sys");
    public static readonly BattleEffect RemainEven = Words("sys_0111_draw_remain", isActive: false, cue: "SE_12_cutin_sys");
    public static readonly BattleEffect BattleStart = Words("sys_0112_sentou_kaishi", at: Top, isActive: false, cue: "SE_93_mission_start");
    public static readonly BattleEffect ConnectUI = Words("sys_0113_kyoumei_moji");
    public static readonly BattleEffect ShrinkAlert = Words("sys_0114_jiantanshuku", Root.Hud, Depth.Plates, offset: 100);
    public static readonly BattleEffect CountDown = Words("sys_0115_count_tarnwold", Root.Hud, Depth.Plates, offset: 100);

    // ---- without text -------------------------------------------------------------------------------------------

    public static readonly BattleEffect Cursor = new("sys_0003_cursor", isActive: false);
    public static readonly BattleEffect Smoke = new("sys_0007_kemuri", at: new(0, 0, -3));
    public static readonly BattleEffect SmokeLeague = new("sys_0131_kemuri_tarnwold", at: new(0, 0, -3));
    public static readonly BattleEffect TransEnd = new("sys_0041_down", at: new(0, 0, -1));
    public static readonly BattleEffect RemoveShadow = new("sys_0012_kemuri_b", Root.Given, at: new(0, 0, -3));
    public static readonly BattleEffect Shadow = new("sys_0008_shadow", Root.Given, Depth.Back, offset: 2, at: new(0, 0, -1));
    public static readonly BattleEffect ShadowLHost = new("sys_0025_ally_marker", depth: Depth.Back, offset: 2, at: new(0, 0, -1));
    public static readonly BattleEffect ShadowLGuest = new("sys_0026_enemy_marker", depth: Depth.Back, offset: 2, at: new(0, 0, -1));
    public static readonly BattleEffect NoIconCutIn = OfCutIn("Cutin_5");
    public static readonly BattleEffect CutIn = OfCutIn("Cutin_1");
    public static readonly BattleEffect RareCutIn = OfCutIn("cutin_3");
    public static readonly BattleEffect SecretNormalCutIn = OfCutIn("cutin_4");
    public static readonly BattleEffect SecretCutIn = OfCutIn("Cutin_2");
    public static readonly BattleEffect LimitedCutIn = OfCutIn("cutin_7");
    public static readonly BattleEffect Chain = new("sys_0084_renkei_hatudou", at: Top, isActive: false);
    public static readonly BattleEffect ChainEnemy = new("sys_0085_renkei_hatudou", at: Top, isActive: false);
    public static readonly BattleEffect Change = new("sys_0092_koutai", at: new(0, 0, -10));
    public static readonly BattleEffect ChakraSign = new("sys_0094_chakra_standby", at: new(0, 0, 10));
    public static readonly BattleEffect NoSupportField = new("sys_0080_aka", isActive: false);
    public static readonly BattleEffect SupportField = new("sys_0081_ao", isActive: false);
    public static readonly BattleEffect ChainLink = new("sys_0083_renkei_ao");
    public static readonly BattleEffect ConnectCutIn = new("kyoumei_cutin", Root.HudUnder, Depth.Plates, cue: "SE_12_cutin_sys");
    public static readonly BattleEffect HealBar = new("sys_0011_recovery_gauge", Root.Hud, Depth.Hud);
    public static readonly BattleEffect HealChara = new("sys_0010_recovery_chara");
    public static readonly BattleEffect Mount = new("sys_0018_mob_append", Root.Given, at: new(0, 0, -10));
    public static readonly BattleEffect Teleport = new("sys_0019_mob_teleport");
    public static readonly BattleEffect ChainTeleport = new("sys_0019_mob_teleport");
    public static readonly BattleEffect ScapeGoat = new("sys_0006_kawarimi");
    public static readonly BattleEffect TurnStart = new("sys_0093_chakra_recovery");
    public static readonly BattleEffect StandByRare = new("sys_0097_rare_effect");
    public static readonly BattleEffect ExtremeUnit = new("sys_0133_ren_effect2");
    public static readonly BattleEffect SortiePress = new("sys_0098_sinobi_shutugeki", Root.HudUnder, Depth.HudUnder, at: new(0, -320, 0));
    public static readonly BattleEffect TowerBoost = new("sys_0099_sinobi_boost", Root.HudUnder, Depth.HudUnder, offset: -60, at: new(0, 505, 0));
    public static readonly BattleEffect ConnectMount = new("sys_0120_kyoumei_effect");
    public static readonly BattleEffect ConnectPlate = new("sys_0126_kyoumei_chara_eff", Root.Hud, Depth.Plates, offset: 100);
    public static readonly BattleEffect MemIn = new("sys_0135_gauge_in", Root.Hud, Depth.Plates, offset: 50);
    public static readonly BattleEffect MemOut = new("sys_0136_gauge_out", Root.Hud, Depth.Plates, offset: 50);
    public static readonly BattleEffect OnSpeedGauge = new("sys_0140_hatena_gauge", Root.Given, Depth.Plates, offset: 50);
    public static readonly BattleEffect ExAttackUp = new("sys_0142_super_attack_back", at: new(0, 0, 10));
    public static readonly BattleEffect StatusUp = new("sys_0040_up");
    public static readonly BattleEffect StatusDown = new("sys_0041_down");
    public static readonly BattleEffect PointMarker = new("sys_0095_commu_marker", offset: 4);
    public static readonly BattleEffect PointWave = new("sys_0096_commu_hamon", depth: Depth.Back, offset: 1, at: new(0, 0, -1));
    public static readonly BattleEffect DeployFrontMarker = new("sys_0076_sinobi_marker_front", offset: 4);
    public static readonly BattleEffect DeployBackMarker = new("sys_0077_sinobi_marker_back", depth: Depth.Back, offset: 1, at: new(0, 0, -1));
    public static readonly BattleEffect ArrivalPlayer = new("sys_0132_ally_goal_tarnwold", Root.Given, Depth.Plates, offset: 50);
    public static readonly BattleEffect ArrivalEnemy = new("sys_0133_enemy_goal_tarnwold", Root.Given, Depth.Plates, offset: 50);
    public static readonly BattleEffect ConnectAHead = new("sys_0125_kyoumei_ahead", Root.Hud, Depth.Plates);
    public static readonly BattleEffect ChainCutInOfTwo = new("chain_cutin_2", Root.HudUnder, Depth.HudUnder, cue: "SE_12_cutin_sys");
    public static readonly BattleEffect ChainCutInOfThree = new("chain_cutin_3", Root.HudUnder, Depth.HudUnder, cue: "SE_12_cutin_sys");

    /// <summary>Fills the screen behind a final blow.</summary>
    public static readonly BattleEffect Finish = new("sys_0074_last_hit_back", Root.HudUnder, Depth.Back, at: new(0, 0, 100), cue: "SE_215_drum");

    // ---- by hit type, and by potion size ------------------------------------------------------------------------

    public static readonly BattleEffect[] Hits =
    [
        OfHit("sys_0088_ren_effect"), OfHit("sys_0020_hit_dageki"), OfHit("sys_0021_hit_zangeki"), OfHit("sys_0022_hit_rare_dageki"),
        OfHit("sys_0023_hit_rare_zangeki"),
    ];

    public static readonly BattleEffect[] HealOfPotion = [new("sys_0111_recovery_chara"), HealChara, new("sys_0112_recovery_chara")];
    public static readonly BattleEffect[] ChakraOfPotion = [new("sys_0115_recovery_chakra"), new("sys_0014_recovery_chakra"), new("sys_0116_recovery_chakra")];

    // ---- by attack type: the normal attack has none -------------------------------------------------------------

    /// <summary>Shown while the unit waits with the attack, and when the attack starts.</summary>
    public static readonly BattleEffect[] StandBy = [null, new("sys_0070_jyutu_standby"), new("sys_0071_ougi_standby"), new("sys_0159_higi_standby")];
    public static readonly BattleEffect[] StartOfAttack = [null, new("sys_0072_jyutu_hatudou"), new("sys_0073_ougi_hatsdou"), new("sys_0160_higi_hatsdou")];

    /// <summary>Shown on the unit's plate when the attack is selected, and when there is enough skill power for it.</summary>
    public static readonly BattleEffect[] Plate = [null, OnPlate("sys_0108_ninjutsu"), OnPlate("sys_0109_ougi"), OnPlate("sys_0110_higi")];
    public static readonly BattleEffect[] PlateMax = [null, OverPlate("sys_0118_chakramax"), OverPlate("sys_0119_chakramax_ougi"),
        OverPlate("sys_0119_chakramax_ougi")];

    private static BattleEffect Words(string name, Root root = Root.HudUnder, Depth depth = Depth.HudUnder, int offset = 0, Vector3 at = default, bool isActive = true, string cue = null) =>
        new(name, root, depth, offset, at, isActive, hasWords: true, cue);

    private static BattleEffect OfCutIn(string name) => new(name, Root.HudUnder, Depth.HudUnder, at: new(0, 0, -10), isActive: false, cue: "SE_13_cutin_skill");

    private static BattleEffect OfHit(string name) => new(name, at: new(0, 0, -1));

    private static BattleEffect OnPlate(string name) => new(name, Root.Hud, Depth.Hud);

    private static BattleEffect OverPlate(string name) => new(name, Root.Hud, Depth.Plates, offset: 100);
}
