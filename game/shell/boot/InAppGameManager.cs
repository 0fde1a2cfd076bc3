using System.Collections;
using Net;
using static TransitMode;

/// <summary>A new player's first battle. It comes before any download, with a lent team and the bundles that are shipped with the program.</summary>
public partial class InAppGameManager : SingleObject<InAppGameManager>
{
    private const int UsualStage = 1003;
    private const uint UsualMission = 100301;

    private InAppGameData inAppGameData;
    /// <summary>The player's own teams and units, stored while others are lent.</summary>
    private OrderedDictionary<string, CharaTeamMissionData> mainTeamData, inAppTeamData = new();
    private OrderedDictionary<string, CharaData> mainData, inAppData = new();
    private bool isLent;
    private Action loadCallback;

    private static ExternalData ed => ExternalData.instance;
    private static NetworkManager nm => NetworkManager.instance;

    /// <summary>Starts the battle.</summary>
    /// <param name="missing">Called if the battle can't be loaded.</param>
    public void Begin(Action missing) => FirstPlaySettingDownload(() => LoadFirstPlayMasterData(() =>
    {
        BattleInterruptedData.Destroy();
        SetUpInAppGame();
        SceneManager.instance.Go(BattleLoader_PageTop);
    }), missing);

    // ---- loading the battle ---------------------------------------------------------------------------------------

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
        if (!ABRManager.IsDownload(path)) missing?.Invoke(); // otherwise, loading is repeated
    }));

    public void SetInAppGameData(InAppGameData setting)
    {
        inAppGameData = setting;
        inAppTeamData = new() { ["1"] = setting.GetTeamData };
        inAppData = setting.GetUnitStatus;
    }

    /// <summary>Loads the tables that battles need, if they are in the list. If several callers wait, only the last one is called back.</summary>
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

    /// <summary>Loads units that are only in the shipped list. They are removed after the battle.</summary>
    private static void LoadUnits()
    {
        var bundle = Bundle.OpenPacked($"language/{ed.languageName}/unitdata/unitlist.bytes");
        var list = bundle == null ? null : bundle.Load<DataAsset>("unitlist.bytes");
        if (list != null) ed.SetInAppGameUnitList(list);
    }

    // ---- the player's record during the battle ----------------------------------------------------------------------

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

    /// <summary>Restores the player's own teams and units. Does nothing if none are lent.</summary>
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
