using System.Reflection;

/// <summary>What is forgotten when the game starts anew, the player changes, or new tables come.</summary>
public partial class ExternalData
{
    /// <summary>The boot begins again. The tables stay until it replaces them.</summary>
    public void DestroyExternalDataInfo()
    {
        RestartExternalDataInfo();
        ClearCampaignExternalData();
        spriteListCacheClear();
        mainteFunctionStatusCodeList = [];
    }

    /// <summary>A player has signed in. Of the one before him nothing stays.</summary>
    public void RestartExternalDataInfo()
    {
        var first = new ExternalData();
        foreach (var field in PlayersOwn) field.SetValue(this, field.GetValue(first));
    }

    private static readonly FieldInfo[] PlayersOwn = typeof(ExternalData)
        .GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        .Where(field => !field.IsInitOnly && !field.IsDefined(typeof(SurvivesResetAttribute))).ToArray();

    /// <summary>Makes room for the tables of a download. Its units come from several of them, so they are collected anew.</summary>
    public void ClearListInDownload()
    {
        units = new();
        missionInfoList = new();
        ClearLeagueExternalDataChangeSeason();
        rm.ClearStoryTextureList();
        rm.ClearSheets();
        rm.homeButtonsTexture.Clear();
        rm.stageBannerEventPaths.Clear();
        rm.pvpNabiCharas = [];
    }

    /// <summary>For whoever made them himself, and shows none of them any more.</summary>
    public static void FreeTexture2D<TKey>(Dictionary<TKey, Texture> textures)
    {
        foreach (var texture in textures.Values) LiveObject.Destroy(texture);
        textures.Clear();
    }
}

[Offered]
public partial class ExternalData
{
    /// <summary>The news open by themselves once more.</summary>
    public void ClearExternalData() => hasOpenedWebview = false;

    public void MemoryCacheClear()
    {
        units = new();
        skills = new();
        skillIds = [];
    }

    /// <summary>Whom he has chosen, what he has written, what he has been given, and how far he is led.</summary>
    public void ClearPlayerExternalData()
    {
        (selectPlayerId, mailText, selectFriendData) = (0, "", new());
        (getPresentBoxData, allPresentBoxListData) = (null, null);
        (tutorialIndex, currentTutorialList) = (0, []);
    }

    /// <summary>The last battle's result, and which missions he has cleared.</summary>
    public void ClearMissionExternalData()
    {
        (missionResultData, sroadResultData, subMissionAchievementInfo) = (new(), new(), new([]));
        (battleMode, playerMissions, missionAssetBundle) = (GameConfig.BattleMode.Normal, new(), null);
        foreach (var stages in new[] { progressStoryStages, progressHardStages, progressEventStages, progressTrialStages, progressSRoadStages,
            progressSideStoryStages, progressSideStoryHardStages }) stages.Clear();
        foreach (var missions in new[] { progressStoryMissions, progressHardMissions, progressEventMissions, progressTrialMissions, progressSRoadMissions,
            progressSideStoryMissions, progressSideStoryHardMissions }) missions.Clear();
    }

    /// <summary>Pictures that wait to be read, with their sizes.</summary>
    public static void FreeByteTexture<TKey>(Dictionary<TKey, (byte[] bytes, Vector2 size)> textures) => textures.Clear();
}
