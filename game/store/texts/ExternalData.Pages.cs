using static ResourceManager;

/// <summary>What one page leaves for the next, and the settings of the pages themselves.</summary>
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
    /// <summary>The story demo that waits for the home screen.</summary>
    public EventDemoInfo eventDemoInfo;
    [SurvivesReset] public LoadGameDataPhase loadGameDataPhase = LoadGameDataPhase.Start;
    /// <summary>The player chose to keep everything on the device, banners too.</summary>
    [SurvivesReset] public bool isAllCache;
    /// <summary>Where the friend pages and the departure go on after a reload.</summary>
    [SurvivesReset] public TransitMode reloadTransitNextPage = TransitMode.Friend_Top, reloadLocationTransitNextPage = TransitMode.Location_Top;

    /// <summary>Which list the friends' page opens, or the player on it was chosen from. Other rows are told what they are about.</summary>
    public FriendListType friendListType { get; set; }
    public PresentIconType presentIconType { get; set; }
    public TabItemTypeLocation tabItemTypeLocation { get; set; }
    public TabItemTypePvPLocation tabItemTypePvPLocation { get; set; }
    /// <summary>The battle shows the details of a unit.</summary>
    public bool isBattleCharaDetail { get; set; }

    public string transitParamScene => transitParam?.scene ?? nameof(SceneList.None);

    public uint transitParamTo => transitParam?.to ?? 0;

    public void SetTransitModeData(DataAsset asset, Action<bool> finished = null) =>
        Load(asset, LoadTransitModeData, pages => transitModeDataList = pages, finished);

    public TransitModeParamData GetTransitModeDataList(TransitMode from) => transitModeDataList.Find(page => page.from == from);

    /// <summary>The story demo that a page brings with it, or null.</summary>
    public EventDemoInfo GetEventDemoInfo(TransitMode from)
    {
        if (GetTransitModeDataList(from) is not { } page || !uint.TryParse(page.storyDemoId, out var demoId)) return null;
        var next = TransitParam.GetSceneJumpParam(page.playBackModeNextScene);
        return next == null ? null : new EventDemoInfo { demoId = demoId, param = next };
    }

    /// <summary>The player has seen the story demo of a stage.</summary>
    public void EventDemoOnFinish(uint stageId, uint demoId)
    {
        eventDemoInfo = null;
        userInfo.AddPlayedEventDemo(stageId, demoId);
        userInfo.Save();
    }

    /// <summary>A story demo, and where to go after it.</summary>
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

    /// <summary>False once for each player, then true.</summary>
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
