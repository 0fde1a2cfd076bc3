using System.Collections;
using Net;
using static TransitMode;

/// <summary>
/// A new player's first battle: it comes before everything else, with a team that is lent to him, out of the bundles that came with the
/// program.
/// </summary>
public partial class InAppGameManager : SingleObject<InAppGameManager>
{
    private const int UsualStage = 1003;
    private const uint UsualMission = 100301;

    private InAppGameData inAppGameData;
    /// <summary>The player's own, which wait while others are lent to him.</summary>
    private OrderedDictionary<string, CharaTeamMissionData> mainTeamData, inAppTeamData = new();
    private OrderedDictionary<string, CharaData> mainData, inAppData = new();
    private bool isLent;
    private Action loadCallback;

    private static ExternalData ed => ExternalData.instance;
    private static NetworkManager nm => NetworkManager.instance;

    /// <summary>Leads into the battle. Without one the player isn't kept waiting.</summary>
    /// <param name="missing">It can't be had.</param>
    public void Begin(Action missing) => FirstPlaySettingDownload(() => LoadFirstPlayMasterData(() =>
    {
        BattleInterruptedData.Destroy();
        SetUpInAppGame();
        SceneManager.instance.Go(BattleLoader_PageTop);
    }), missing);

    // ---- what it is made of ---------------------------------------------------------------------------------------

    public void FirstPlaySettingDownload(Action callback, Action missing = null) => StartRoutine(ABRManager.instance.LoadInAppGameData(setting =>
    {
        if (setting.missionData == null || setting.teamData == null)
        {
            missing?.Invoke();
            return;
        }
        SetInAppGameData(setting);
        callback?.Invoke();
    }, path =>
    {
        if (!ABRManager.IsDownload(path)) missing?.Invoke(); // otherwise it is tried again
    }));

    public void SetInAppGameData(InAppGameData setting)
    {
        inAppGameData = setting;
        inAppTeamData = new() { ["1"] = setting.GetTeamData };
        inAppData = setting.GetUnitStatus;
    }

    /// <summary>Takes in what battles are reckoned with, as far as it is listed. Of those who wait, the last one is called back.</summary>
    public void LoadFirstPlayMasterData(Action callback)
    {
        loadCallback = callback;
        StartRoutine(Load());

        IEnumerator Load()
        {
            yield return MasterLoader.Load(MasterKind.Main);
            if (!IsLoadedLocalResources) LoadUnits();
            CallLoadCallback();
        }
    }

    public void CallLoadCallback()
    {
        var callback = loadCallback;
        loadCallback = null;
        callback?.Invoke();
    }

    /// <summary>The units of the program's own list that nobody else knows. They leave after the battle.</summary>
    private static void LoadUnits()
    {
        var bundle = Bundle.OpenPacked($"language/{ed.languageName}/unitdata/unitlist.bytes");
        var list = bundle == null ? null : bundle.Load<DataAsset>("unitlist.bytes");
        if (list != null) ed.SetInAppGameUnitList(list);
    }

    // ---- the player's record for its time ---------------------------------------------------------------------------

    public void SetUpInAppGame()
    {
        ed.battleMode = GameConfig.BattleMode.Normal;
        LoadStage();
        LoadMission();
        LoadTeam();
        CreateInterruptedData();
    }

    private void LoadStage()
    {
        if (ed.GetStageData(inAppGameData?.GetStageId ?? UsualStage) is not { } stage) return;
        var player = ed.userInfo;
        (player.stageTypeIndex, player.stageId, player.stagePublicId) = (stage.category, stage.id, stage.publicID);
    }

    private void LoadMission()
    {
        uint id = inAppGameData?.GetMissionId ?? UsualMission;
        if (ed.GetMissionInfo(id) is not { } mission) return;
        (ed.userInfo.missionId, ed.userInfo.enemySets) = (id, LoadEnemySet());
        ed.userInfo.selectMissionData.SetInAppMissionData((int)id, mission.publicID, ed.GetLanguageData(mission.title));
    }

    private List<uint> LoadEnemySet() => inAppGameData?.GetEnemySetIds.ConvertAll(static id => (uint)id) ?? [];

    private void LoadTeam()
    {
        ed.ClearCharaTeamMissionData();
        var player = ed.userInfo.playerData;
        if (!isLent) (mainTeamData, mainData) = (player.u_chara_team_mission, player.u_chara);
        isLent = true;
        (player.u_chara_team_mission, player.u_chara) = (inAppTeamData, inAppData);
        ed.userInfo.friendData = inAppGameData?.GetFriendData;
    }

    private static void CreateInterruptedData()
    {
        var battle = BattleInterruptedData.Load();
        (battle.useInterruption, battle.startUnits, battle.version) = (false, ed.getCurrentTeamAddFriendCharaDatas, NetworkManager.appVersion);
        battle.Save();
    }

    /// <summary>The player has his own team and units again. Without a loan nothing changes.</summary>
    public void RevertMasterAssetBundleList()
    {
        if (!isLent) return;
        isLent = false;
        ed.ClearCharaTeamMissionData();
        var player = ed.userInfo.playerData;
        (player.u_chara_team_mission, player.u_chara) = (mainTeamData, mainData);
        ed.userInfo.friendData = null;
    }
}
