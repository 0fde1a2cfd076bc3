using Net;
using static InfiniteScrollItemBase;
using static TransitMode;

/// <summary>Players: friends, those who would like to be, and those who can come along. The game's own helpers stand before the others.</summary>
public class InfiniteScrollFriendList : InfiniteScrollRows<FriendData, InfiniteScrollFriendListItem>
{
    private UnitFilter filter;
    private SortType sortType;
    private SortOrder sortOrder;
    private List<FriendData> friendsOrign = [];
    private Unit[] vanguards = [];

    /// <param name="vanguards">The team's front row: who would join its attacks is marked.</param>
    public void Initialize(IEnumerable<FriendData> friends, SortType type, SortOrder order, UnitFilter filter, Unit[] vanguards)
    {
        (friendsOrign, sortType, sortOrder, this.filter, this.vanguards) = ([.. friends], type, order, filter, vanguards);
        Rebuild();
    }

    public void InitializeSupportList(OrderedDictionary<string, FriendData> friends, SortType type, SortOrder order, UnitFilter filter) =>
        Initialize(friends.Values, type, order, filter, ed.getCurrentMissionTeamVanguards);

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
        SetRecords([.. Assistants(), .. UnitOrder.Sort(shown, sortType, sortOrder)], true);
    }

    private static IEnumerable<FriendData> Assistants() =>
        (TransitMode)ed.transitParamTo is Friend_Top_Support or Friend_Top_Support_TypeSort or Friend_Top_Support_TypeFilter
            ? ed.GetAssistantChara(ed.stageId).Where(static helper => ed.IsExistUnit(helper.chara_id)).Select(static helper => new FriendData(helper)) : [];

    private static Unit UnitOf(FriendData friend) => ed.GetUnit(friend.chara_id, GameConfig.BattleMode.Normal);

    protected override void ShowRecord(InfiniteScrollFriendListItem row, FriendData friend) => row.SetFriendData(friend, vanguards);
}
