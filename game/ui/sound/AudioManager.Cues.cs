/// <summary>The sounds of menus and battles, by their meaning.</summary>
public partial class AudioManager
{
    public const string AUDIO_LEVEL_UP = "JG_2_levelup", AUDIO_MISSION_CLEAR = "JG_3_mission_clear", AUDIO_MISSION_FAIL = "JG_4_mission_fail";
    public const string AUDIO_MULTI_STAMP_POP = "SE_108_stamp_pop", AUDIO_HIT = "SE_27_hit_dageki_1";

    public enum SE_Type
    {
        SE_SELECT, SE_MODE_CHANGE_AUDIO, SE_CANCEL_AUDIO, SE_FOOTER_AUDIO, SE_FLICK_AUDIO, SE_GAUGE_AUDIO, SE_ITEMGET_AUDIO,
        SE_Ability_AUDIO, SE_CUPIN_AUDIO, SE_DESTRUCT_AUDIO, SE_QUAKE01A_AUDIO, SE_QUAKE01B_AUDIO, SE_QUAKE02A_AUDIO, SE_QUAKE02B_AUDIO,
        SE_GASHA_SMOKEA_AUDIO, SE_GASHA_SMOKEB_AUDIO, SE_CHAR_OPEN_AUDIO, SE_GET_RARE_AUDIO, SE_RANK_UP_AUDIO, SE_EVOLVE_AUDIO,
        SE_MIX_AUDIO, SE_SPACIAL_REWARD, SE_TAB_CHOICE, SE_LOGIN_MARK, SE_SUB_MISSION_ClEAR, SE_TURN_CHANGE_AUDIO,
        SE_CHAEA_ACTIVE_AUDIO, SE_CHAEA_TAP_AUDIO, SE_LOCKON_AUDIO, SE_SELECT_ENTRY_AUDIO, SE_FIELDSKILL_ON_AUDIO,
        SE_FIELDSKILL_OFF_AUDIO, SE_SKILL_MODE_ON_AUDIO, SE_SSKILL_MODE_ON_AUDIO, SE_LIMITED_MODE_ON_AUDIO, SE_BUDDY_CHANGE_AUDIO,
        SE_SKILL_CUTIN_AUDIO, SE_BOSS_AVOID_AUDIO, SE_BOSS_AWAKE_AUDIO, SE_GET_HEAL_ITEM_AUDIO, SE_MULTI_ADD_MEMBER_AUDIO,
        SE_CONNECTSKILL_NOTICE_AUDIO, SE_MATCHING_OK, SE_MATCHING_NG, SE_BATTLESKIP_CHANGEBG_AUDIO,
    }

    public static string CueOf(SE_Type kind) => Cues.ElementAtOrDefault((int)kind);

    private static readonly string[] Cues =
    [
        "SE_1_menu_slct", "SE_2_menu_fix", "SE_3_menu_cancel", "SE_4_menu_footer", "SE_5_menu_flick", "SE_6_menu_gauge",
        "SE_7_item_get", "SE_106_ability", "SE_78_gasha_cupin", "SE_79_gasha_destruct", "SE_80_gasha_quake_01_a",
        "SE_81_gasha_quake_01_b", "SE_82_gasha_quake_02_a", "SE_83_gasha_quake_02_b", "SE_84_gasha_smoke_a", "SE_85_gasha_smoke_b",
        "SE_88_char_open", "SE_89_get_rare", "JG_2_levelup", "JG_6_Revolution", "JG_5_evolution", "SE_103_special_reward",
        "SE_100_choice", "SE_101_login_mark", "SE_102_clear_submission", "SE_12_cutin_sys", "SE_9_lockon_1", "SE_11_btl_ui",
        "SE_8_lockin", "SE_10_lockon_2", "SE_57_escape_1", "SE_57_escape_1", "SE_32_skill_on", "SE_34_s_skill_on_2",
        "SE_34_s_skill_on_2", "SE_86_buddy_change", "SE_13_cutin_skill", "SE_14_avoid", "SE_15_boss_caution", "SE_22_heal",
        "SE_107_matching", "SE_97_link_start", "SE_64_moravel", "SE_3_menu_cancel", "SE_17_move_2",
    ];
}
