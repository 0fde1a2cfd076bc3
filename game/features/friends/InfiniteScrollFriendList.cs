using Net;
using static ExternalData;
using static InfiniteScrollItemBase;
using static TransitMode;

/// <summary>The content of a row: a player, or a message.</summary>
public readonly record struct FriendRecord(FriendData friend, MailData mail = null);

/// <summary>A list of players: friends, players with a request, or helpers, of which the game's own come first. It can also show messages.</summary>
public class InfiniteScrollFriendList : InfiniteScrollCommonListBase<FriendRecord, InfiniteScrollFriendListItem>
{
    /// <summary>Visible if the filter hides some players, or all of them.</summary>
    public SceneObject filterMark, nobodyPasses;

    private FriendListType kind;
    private UnitFilter filter;
    private SortType sortType;
    private SortOrder sortOrder;
    private List<FriendData> friendsOrign = [];
    private Unit[] vanguards = [];

    /// <summary>The players in the list, including those that the filter hides.</summary>
    public ulong[] players => [.. friendsOrign.Select(static friend => friend.player_id)];

    /// <param name="vanguards">The team's front row. Players whose unit would have an active bond there are marked.</param>
    public void Initialize(FriendListType kind, IEnumerable<FriendData> friends, SortType type, SortOrder order, UnitFilter filter, Unit[] vanguards)
    {
        (this.kind, friendsOrign, sortType, sortOrder, this.filter, this.vanguards) = (kind, [.. friends], type, order, filter, vanguards);
        Rebuild();
    }

    public void InitializeSupportList(OrderedDictionary<string, FriendData> friends, SortType type, SortOrder order, UnitFilter filter) =>
        Initialize(FriendListType.FriendSelect, friends.Values, type, order, filter, ed.getCurrentMissionTeamVanguards);

    /// <summary>Messages keep the order in which they have arrived.</summary>
    public void Initialize(IEnumerable<MailData> mails) => SetRecords([.. mails.Select(static mail => new FriendRecord(null, mail))], false);

    public void ListSort(SortType type, SortOrder order)
    {
        if ((type, order) == (sortType, sortOrder)) return;
        (sortType, sortOrder) = (type, order);
        Rebuild();
    }

    public void ListFilter(UnitFilter filter)
    {
        if (filter == this.filter) return;
        this.filter = filter;
        Rebuild();
    }

    private void Rebuild()
    {
        var shown = friendsOrign.FindAll(friend => filter == null || filter.IsMeets(UnitOf(friend)));
        SetRecords([.. Assistants().Concat(UnitListData.SortList(shown, sortType, sortOrder)).Select(static friend => new FriendRecord(friend))], false);
        filterMark.SetActive(shown.Count < friendsOrign.Count);
        nobodyPasses.SetActive(max == 0 && friendsOrign.Count > 0);
    }

    private static IEnumerable<FriendData> Assistants() =>
        (TransitMode)ed.transitParamTo is Friend_Top_Support or Friend_Top_Support_TypeSort or Friend_Top_Support_TypeFilter
            ? ed.GetAssistantChara(ed.stageId).Where(static helper => ed.IsExistUnit(helper.chara_id))
                .Select(static helper => new FriendData(helper) { player_name = ed.GetLanguageData(helper.playerName) }) : [];

    private static Unit UnitOf(FriendData friend) => ed.GetUnit(friend.chara_id, GameConfig.BattleMode.Normal);

    protected override void ShowRecord(InfiniteScrollFriendListItem row, FriendRecord record)
    {
        (row.record, row.list) = (record, kind);
        if (record.mail != null) row.item.SetMailState(record.mail);
        else row.item.SetFriendState(record.friend, kind, vanguards);
    }
}

/// <summary>A row. A tap selects the player, or opens the message.</summary>
public class InfiniteScrollFriendListItem : InfiniteScrollItemBase
{
    public FriendListItem item;
    [NotKept] public FriendRecord record;
    [NotKept] public FriendListType list;

    private static SceneManager sm => SceneManager.instance;

    public void OnClickSelectFriend()
    {
        if (record.mail == null) Choose(record.friend);
        else
        {
            ed.SetSelectMailData(record.mail);
            sm.Go(MailBox_MailDetail);
        }
    }

    private void Choose(FriendData friend)
    {
        (ed.selectPlayerId, ed.selectFriendData) = (friend.player_id, friend);
        if (ed.userInfo.AddNewFriend(friend.player_id)) ed.userInfo.Save();
        switch (list)
        {
            case FriendListType.FriendSelect: TakeAlong(friend); break;
            case FriendListType.List or FriendListType.FriendInviteMailList: Open(LeagueFriendDetail.Caller.FriendList,
                CommonTips.TipsChange.Friend_List_Detail); break;
            case FriendListType.Request or FriendListType.ResultFriendRequest: Open(LeagueFriendDetail.Caller.RequestList,
                CommonTips.TipsChange.Friend_Application_Detail); break;
            case FriendListType.Accept: Open(LeagueFriendDetail.Caller.AcceptList, CommonTips.TipsChange.Frind_Approval_Detail); break;
        }

        void Open(LeagueFriendDetail.Caller caller, CommonTips.TipsChange hint)
        {
            CommonTips.TipsStringType = hint;
            sm.GetPageManager<FriendPageManager>().OpenFriendDetail(friend, caller);
        }
    }

    private static void TakeAlong(FriendData friend)
    {
        if (ed.GetMissionPlayMode() != MissionPlayMode.Solo) return;
        ed.userInfo.friendData = friend;
        ed.isMemberChangeConnectSkillAnimFlag = true;
        sm.Go(Location_Top_mission_Solo_Setting);
    }
}
