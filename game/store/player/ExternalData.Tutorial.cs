using static ResourceManager;

/// <summary>What a new player meets: the title, the first battle, the tutorial and the signs on buttons.</summary>
public partial class ExternalData
{
    /// <summary>The event that is played within the tutorial's stage.</summary>
    public int tutorialIndex;
    /// <summary>The events of the stage that the player has reached.</summary>
    public List<TutorialData> currentTutorialList = [];
    [SurvivesReset] public List<BeginnerSignData> beginnerSignDataList = [];
    [SurvivesReset] public CommonParameters beginnerSignCommonParameters = new();
    /// <summary>The voices that call the title.</summary>
    [SurvivesReset] public List<TitleCallListData> titleCallDataList = [];
    /// <summary>The first battle was played before the download, whose first tables therefore come again.</summary>
    [field: SurvivesReset] public bool IsReloadAssetBundleFirst { get; set; }
    /// <summary>The player turned that download down, so the boot takes what the program brings.</summary>
    [field: SurvivesReset] public bool IsBootReloadInAppResource { get; set; }

    public void SetTitleCallDataList(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadTitleCallListDataList, SetTitleCallDataList, finished);

    public void SetTitleCallDataList(List<TitleCallListData> calls) => titleCallDataList = calls;

    [Offered]
    public void SetTitlteCallData(DataAsset asset) => titleCallDataList = LoadSetTitleCallData(asset) ?? [];

    /// <summary>The stage that the player has reached.</summary>
    public int getPlayerTutorialProgress => userInfo.playerData?.tutorial_id ?? 0;

    /// <summary>A table for each stage; the first of a name stays.</summary>
    public void SetTutorialData(DataAsset asset, Action<bool> finished = null) => Load(asset, LoadTutorialData, events =>
    {
        rm.tutorialData.TryAdd(Path.GetFileNameWithoutExtension(asset.name).ToLowerInvariant(), events);
        LoadCurrentTutorialList();
    }, finished);

    /// <summary>Before a player is known nobody is led.</summary>
    public void LoadCurrentTutorialList() => currentTutorialList = userInfo.playerData == null ? null : rm.GetTutorialDataList(getPlayerTutorialProgress);

    public void SetBeginnerSignData(DataAsset asset, Action<bool> finished = null) => Load(asset, LoadSetBeginnerSignDataAsset, signs =>
    {
        beginnerSignDataList = signs.dataList;
        beginnerSignCommonParameters = signs.commonParameters;
    }, finished);

    /// <summary>The tutorial is being played at this moment.</summary>
    public bool isTutorialOpen => currentTutorialList != null && tutorialIndex < currentTutorialList.Count;

    /// <summary>The same where a player's record is needed.</summary>
    public bool isNowTutorialPlay => isTutorialOpen && userInfo.playerData != null;

    public List<TutorialData> getCurrentTutorialList => currentTutorialList;

    /// <summary>The stage begins with its first event.</summary>
    public void SetPlayerTutorialProgress(int stage)
    {
        if (userInfo.playerData == null) return;
        userInfo.playerData.tutorial_id = stage;
        tutorialIndex = 0;
    }

    public int NextLocalTutorial() => ++tutorialIndex;

    public int getPlayerNextTutorialProgress => userInfo.playerData == null ? 0 : getPlayerTutorialProgress + 1;

    public bool isFinishedTutorial => userInfo.playerData == null || getPlayerTutorialProgress >= (int)GameConfig.TutorialProgress.Gasha;

    /// <summary>Something is done that the tutorial may have asked for. The server hears of the step before the player goes on.</summary>
    public void SetPlayAction(Action callback)
    {
        int next = getPlayerNextTutorialProgress;
        if (next > (int)GameConfig.TutorialProgress.Gasha) callback();
        else nm.Tutorial((uint)next, answer =>
        {
            if (NetworkManager.IsTutorialConflictResponseOk((StatusCode)answer.status_code)) callback();
        });
    }

    // ---- the first battle ---------------------------------------------------------------------------------------

    public bool IsInAppFirstBattle => userInfo.playerData is { first_play_flag: false };

    /// <summary>The units that were lent for it go back.</summary>
    public void SetInAppFirstBattleClear()
    {
        userInfo.playerData.first_play_flag = true;
        RemoveInAppGameUnits();
        userInfo.Save();
    }

    public void RemoveInAppGameUnits()
    {
        foreach (var id in inAppGameUnitIds) units.Remove(id);
    }
}

[Offered]
public partial class ExternalData
{
    public void UpdateLocalTutorial(int index) => tutorialIndex = index;

    /// <summary>How far the player must be, seen from what he has done.</summary>
    public uint getLocalTutorialProgress
    {
        get
        {
            bool isFirstClear = IsMissionClear((uint)GameConfig.TutorialMissionIds[0]), isSecondClear = IsMissionClear((uint)GameConfig.TutorialMissionIds[1]);
            return (uint)Reached();

            GameConfig.TutorialProgress Reached()
            {
                if (IsExsistCharaData(GameConfig.Tutorial_Kestro4))
                    return getPlayerCharaCount > 2 ? GameConfig.TutorialProgress.Gasha : GameConfig.TutorialProgress.Evolve;
                if (getPresentList.Count == 0 && GetPlayerCharaData(GameConfig.Tutorial_Kestro3) is { } first && IsLevelMax(first.chara_no))
                    return GameConfig.TutorialProgress.Mix;
                if (getPresentList.Count == 0 && isSecondClear) return GameConfig.TutorialProgress.PresentBox;
                if (!isFirstClear) return GameConfig.TutorialProgress.Start;
                if (!IsCurrentTeamExsitCharaId(GameConfig.Tutorial_Dessam3)) return GameConfig.TutorialProgress.Mission1;
                return isSecondClear ? GameConfig.TutorialProgress.Mission2 : GameConfig.TutorialProgress.Location;
            }
        }
    }

    /// <summary>Tells the server how far the player really is, if it thinks otherwise.</summary>
    public void CheckTutorialProgress(Action callback)
    {
        uint reached = getLocalTutorialProgress;
        if (isFinishedTutorial || reached == 0 || reached == getPlayerTutorialProgress) callback();
        else nm.Tutorial(reached, answer =>
        {
            if (NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) callback();
        });
    }
}
