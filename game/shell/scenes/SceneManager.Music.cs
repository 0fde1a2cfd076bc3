using static GameConfig;
using static SceneList;
using static TransitMode;

/// <summary>Which music belongs to a place.</summary>
public partial class SceneManager
{
    private const string Home = "bgm_1_menu_home", Title = "BGM_2_tittle", Arena = "bgm_3_menu_pvp", League = "BGM_014_butou_top";

    /// <summary>A battle begins its music itself.</summary>
    public void PlaySceneBGM(TransitParam _nextScene)
    {
        if (_nextScene.scene != nameof(SceneBattle)) PlayBattleSceneBGM(_nextScene);
    }

    public void PlayBattleSceneBGM(TransitParam _nextScene)
    {
        if (MusicOf(_nextScene) is { } cue) AudioManager.instance.BGMPlay(cue, ed.getBgmVolume, true);
    }

    public bool IsChangeBGMTransit(TransitParam _nextScene) => _nextScene.to == (uint)Battle_Main;

    /// <summary>Null leaves the music that plays.</summary>
    private string MusicOf(TransitParam place) => place.scene switch
    {
        nameof(SceneNotes) or nameof(SceneBattleLoader) or nameof(SceneBoot) or nameof(SceneConnect) or nameof(SceneOnDemand)
            or nameof(SceneStoryPlayer) or nameof(SceneLauncher) => null,
        nameof(SceneUnitDetail) or nameof(SceneSkillViewer) => backScenes.TryPeek(out var last) ? last.scene switch
        {
            nameof(SceneArena) => Arena,
            nameof(SceneLeague) => League,
            _ => null,
        } : null,
        nameof(SceneLeague) => League,
        nameof(SceneArena) => Arena,
        nameof(SceneGashaView) => "bgm_7_gasha",
        nameof(SceneBattle) => BattleMusic(),
        nameof(SceneDownLoader) => ed.IsReloadAssetBundleFirst ? Title : null,
        nameof(SceneTitle) => Title,
        nameof(SceneHome) or nameof(SceneMission) or nameof(SceneBattleResult) or nameof(SceneTower) or nameof(SceneLeagueResult) => Home,
        _ => MusicOf((TransitMode)place.to),
    };

    private string MusicOf(TransitMode page) => page switch
    {
        >= Unit_LeagueSelectOne and <= Unit_LeagueConfirmAddMulti => League,
        UnitDetail_Status or UnitDetail_StatusPageJump when ed.paramMode == BattleMode.League &&
            (TransitMode)(nowScene?.to ?? 0) is >= Unit_LeagueSelectOne and <= Unit_LeagueConfirmAddMulti => League,
        >= Unit_PvPNoSelectOne and <= Unit_PvPAddMulti => Arena,
        _ => Home,
    };

    private static string BattleMusic()
    {
        if (ed.GetBGMOpen(BattleType.Battle) is { Length: > 0 } own) return own;
        return ed.battleMode switch
        {
            BattleMode.League when UIManager.isInstance && UIManager.instance.friendBattleMatchingMode != UIManager.FrienfBattleMatchingMode.None =>
                "BGM_014_battle_butou",
            BattleMode.League => ed.selectedSeasonType switch
            {
                RTPvPChampSeasonData.SeasonType.Academy => "BGM_014_battle_butou",
                RTPvPChampSeasonData.SeasonType.Exhibition => "BGM_014_battle_butou_rank",
                RTPvPChampSeasonData.SeasonType.Prelim => "BGM_016_rtpvp_preliminary",
                RTPvPChampSeasonData.SeasonType.Final => "BGM_016_rtpvp_vossrel",
                _ => null,
            },
            BattleMode.Tower => "BGM_013_battle_dadodod",
            BattleMode.PvP => "bgm_4_battle_pvp",
            _ => (StageCategory)ed.userInfo.selectMissionData.category is StageCategory.Event or StageCategory.Trial
                ? "bgm_012_battle_event" : "bgm_5_battle_normal",
        };
    }
}
