using static ResourceManager;

/// <summary>What new players see: the title, the first battle, the tutorial and the signs on buttons.</summary>
public partial class ExternalData
{
    /// <summary>The index of the current event in the tutorial's stage.</summary>
    public int tutorialIndex;
    /// <summary>The events of the stage that the player has reached.</summary>
    public List<TutorialData> currentTutorialList = [];
    [SurvivesReset] public List<BeginnerSignData> beginnerSignDataList = [];
    [SurvivesReset] public CommonParameters beginnerSignCommonParameters = new();
    /// <summary>The voices that say the game's title.</summary>
    [SurvivesReset] public List<TitleCallListData> titleCallDataList = [];
    /// <summary>Whether the first battle was played before the download. The first tables are then loaded again.</summary>
    [field: SurvivesReset] public bool IsReloadAssetBundleFirst { get; set; }
    /// <summary>Whether the player has refused the download. The boot then uses the files that come with the program.</summary>
    [field: SurvivesReset] public bool IsBootReloadInAppResource { get; set; }

    public void SetTitleCallDataList(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadTitleCallListDataList, SetTitleCallDataList, finished);

    public void SetTitleCallDataList(List<TitleCallListData> calls) => titleCallDataList = calls;

    [Offered]
    public void SetTitlteCallData(DataAsset asset) => titleCallDataList = LoadSetTitleCallData(asset) ?? [];

    /// <summary>The stage that the player has reached.</summary>
    public int getPlayerTutorialProgress => userInfo.playerData?.tutorial_id ?? 0;

    /// <summary>Loads the tutorial's table for a stage. If there are several with the same name, the first one is kept.</summary>
    public void SetTutorialData(DataAsset asset, Action<bool> finished = null) => Load(asset, LoadTutorialData, events =>
    {
        rm.tutorialData.TryAdd(Path.GetFileNameWithoutExtension(asset.name).ToLowerInvariant(), events);
        LoadCurrentTutorialList();
    }, finished);

    /// <summary>Loads the events of the current stage. Without a player, there are none.</summary>
    public void LoadCurrentTutorialList() => currentTutorialList = userInfo.playerData == null ? null : rm.GetTutorialDataList(getPlayerTutorialProgress);

    public void SetBeginnerSignData(DataAsset asset, Action<bool> finished = null) => Load(asset, LoadSetBeginnerSignDataAsset, signs =>
    {
        beginnerSignDataList = signs.dataList;
        beginnerSignCommonParameters = signs.commonParameters;
    }, finished);

    /// <summary>Whether the tutorial is running.</summary>
    public bool isTutorialOpen => currentTutorialList != null && tutorialIndex < currentTutorialList.Count;

    /// <summary>Whether the tutorial is running and the player's record is loaded.</summary>
    public bool isNowTutorialPlay => isTutorialOpen && userInfo.playerData != null;

    public List<TutorialData> getCurrentTutorialList => currentTutorialList;

    /// <summary>Sets the stage, which starts with its first event.</summary>
    public void SetPlayerTutorialProgress(int stage)
    {
        if (userInfo.playerData == null) return;
        userInfo.playerData.tutorial_id = stage;
        tutorialIndex = 0;
    }

    public int NextLocalTutorial() => ++tutorialIndex;

    public int getPlayerNextTutorialProgress => userInfo.playerData == null ? 0 : getPlayerTutorialProgress + 1;

    public bool isFinishedTutorial => userInfo.playerData == null || getPlayerTutorialProgress >= (int)GameConfig.TutorialProgress.Gasha;

    /// <summary>Called after an action that may complete a step of the tutorial. The step is reported to the server before the callback is called.</summary>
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

    /// <summary>Marks the first battle as completed, and removes the units that were lent for it.</summary>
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

    /// <summary>The stage that the player must have reached, judging by missions, units and gifts.</summary>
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

    /// <summary>Corrects the server if it has stored another stage than the player has reached.</summary>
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
