using static ResourceManager;

/// <summary>Values that one page passes to the next, and the settings of the pages.</summary>
public partial class ExternalData
{
    public enum FriendListType
    {
        List, Request, Accept, MailBox, FriendSelect, FriendInviteMailList, ResultFriendRequest, LeagueRecordMatching, LeagueTeamDetail,
        LeagueResultRequest, ChangeFrame, LeagueFriendBattleMatcing, LeagueFriendBattleResult, LeagueFriendBattleResultFriendRequest,
    }

    public enum PresentIconType { Default, Black_Frame, NoFrame }

    public enum ArenaDeckType { Location, Ohter }

    public enum TabItemTypeLocation { Parameter, BadySkill, FieldSkill }

    public enum TabItemTypePvPLocation { Parameter, FieldSkill }

    public enum LoadGameDataPhase { Start = -1, IdList, Unload, End }

    private bool hasOpenedWebview;

    [SurvivesReset] public TransitParam transitParam = new();
    [SurvivesReset] public List<TransitModeParamData> transitModeDataList = [];
    /// <summary>The story demo that home will show.</summary>
    public EventDemoInfo eventDemoInfo;
    [SurvivesReset] public LoadGameDataPhase loadGameDataPhase = LoadGameDataPhase.Start;
    /// <summary>Whether the player has chosen to store everything on the device, including banners.</summary>
    [SurvivesReset] public bool isAllCache;
    /// <summary>The pages that follow after a reload, for the friends' pages and for the preparation of a battle.</summary>
    [SurvivesReset] public TransitMode reloadTransitNextPage = TransitMode.Friend_Top, reloadLocationTransitNextPage = TransitMode.Location_Top;

    /// <summary>
    /// The list that the friends' page shows, or from which its player was selected. Rows of other lists get their type when they are filled.
    /// </summary>
    public FriendListType friendListType { get; set; }
    public PresentIconType presentIconType { get; set; }
    public TabItemTypeLocation tabItemTypeLocation { get; set; }
    public TabItemTypePvPLocation tabItemTypePvPLocation { get; set; }
    /// <summary>Whether the battle shows the details of a unit.</summary>
    public bool isBattleCharaDetail { get; set; }

    public string transitParamScene => transitParam?.scene ?? nameof(SceneList.None);

    public uint transitParamTo => transitParam?.to ?? 0;

    public void SetTransitModeData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadTransitModeData, pages => transitModeDataList = pages, finished);

    public TransitModeParamData GetTransitModeDataList(TransitMode from) => transitModeDataList.Find(page => page.from == from);

    /// <summary>Returns the story demo that belongs to a page, or null.</summary>
    public EventDemoInfo GetEventDemoInfo(TransitMode from)
    {
        if (GetTransitModeDataList(from) is not { } page || !uint.TryParse(page.storyDemoId, out var demoId)) return null;
        var next = TransitParam.GetSceneJumpParam(page.playBackModeNextScene);
        return next == null ? null : new EventDemoInfo { demoId = demoId, param = next };
    }

    /// <summary>Called when the player has seen the story demo of a stage.</summary>
    public void EventDemoOnFinish(uint stageId, uint demoId)
    {
        eventDemoInfo = null;
        userInfo.AddPlayedEventDemo(stageId, demoId);
        userInfo.Save();
    }

    /// <summary>A story demo, and the page that follows it.</summary>
    public class EventDemoInfo
    {
        public uint demoId;
        public TransitParam param;
    }
}

[Offered]
public partial class ExternalData
{
    public ArenaDeckType arenaDeckType { get; set; }

    /// <summary>Returns false the first time for each player, then true.</summary>
    public bool isFirstOpenWebview
    {
        get
        {
            var isOpened = hasOpenedWebview;
            hasOpenedWebview = true;
            return isOpened;
        }
    }

    public void SetTransitParamMode(uint mode)
    {
        if (transitParam != null) transitParam.to = mode;
    }

    public bool IsLoadGameDataPhase(LoadGameDataPhase phase) => phase == loadGameDataPhase;
    public bool isLoadGameDataStarted => loadGameDataPhase != LoadGameDataPhase.Start;
    public bool isLoadGameDataFinished => loadGameDataPhase == LoadGameDataPhase.End;
}
