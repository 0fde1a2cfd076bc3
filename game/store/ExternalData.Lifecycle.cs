using System.Reflection;

/// <summary>Resets data when the game restarts, when the player changes, and when new tables are loaded.</summary>
public partial class ExternalData
{
    /// <summary>Called when the boot starts again. The tables stay until the boot replaces them.</summary>
    public void DestroyExternalDataInfo()
    {
        RestartExternalDataInfo();
        ClearCampaignExternalData();
        spriteListCacheClear();
        mainteFunctionStatusCodeList = [];
    }

    /// <summary>Called when a player has signed in. Removes all data of the previous player.</summary>
    public void RestartExternalDataInfo()
    {
        var first = new ExternalData();
        foreach (var field in PlayersOwn) field.SetValue(this, field.GetValue(first));
    }

    private static readonly FieldInfo[] PlayersOwn = typeof(ExternalData)
        .GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        .Where(field => !field.IsInitOnly && !field.IsDefined(typeof(SurvivesResetAttribute))).ToArray();

    /// <summary>Called before a download loads new tables. The units come from several tables, so they are collected again.</summary>
    public void ClearListInDownload()
    {
        units = new();
        missionInfoList = new();
        ClearLeagueExternalDataChangeSeason();
        rm.ClearStoryTextureList();
        rm.ClearTempTextrueList();
    }

    /// <summary>Destroys textures that the caller has created and no longer shows.</summary>
    public static void FreeTexture2D<TKey>(Dictionary<TKey, Texture> textures)
    {
        foreach (var texture in textures.Values) LiveObject.Destroy(texture);
        textures.Clear();
    }
}

[Offered]
public partial class ExternalData
{
    /// <summary>Lets the news open automatically again.</summary>
    public void ClearExternalData() => hasOpenedWebview = false;

    public void MemoryCacheClear()
    {
        units = new();
        skills = new();
        skillIds = [];
    }

    /// <summary>Resets the player's selections, messages, gifts and tutorial.</summary>
    public void ClearPlayerExternalData()
    {
        (selectPlayerId, mailText, selectFriendData) = (0, "", new());
        (getPresentBoxData, allPresentBoxListData) = (null, null);
        (tutorialIndex, currentTutorialList) = (0, []);
    }

    /// <summary>Resets the result of the last battle and the cleared missions.</summary>
    public void ClearMissionExternalData()
    {
        (missionResultData, sroadResultData, subMissionAchievementInfo) = (new(), new(), new([]));
        (battleMode, playerMissions, missionAssetBundle) = (GameConfig.BattleMode.Normal, new(), null);
        foreach (var stages in new[] { progressStoryStages, progressHardStages, progressEventStages, progressTrialStages, progressSRoadStages,
            progressSideStoryStages, progressSideStoryHardStages }) stages.Clear();
        foreach (var missions in new[] { progressStoryMissions, progressHardMissions, progressEventMissions, progressTrialMissions, progressSRoadMissions,
            progressSideStoryMissions, progressSideStoryHardMissions }) missions.Clear();
    }

    /// <summary>Clears pictures that haven't been read yet, with their sizes.</summary>
    public static void FreeByteTexture<TKey>(Dictionary<TKey, (byte[] bytes, Vector2 size)> textures) => textures.Clear();
}
