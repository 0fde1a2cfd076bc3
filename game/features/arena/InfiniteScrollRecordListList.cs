using Net;

/// <summary>Past rounds, the latest first.</summary>
public sealed class InfiniteScrollRecordListList : InfiniteScrollCommonListBase<PvPLogListData, RecordListItem>
{
    public void Initialize(OrderedDictionary<string, PvPLogListData> rounds) =>
        SetRecords([.. rounds.Values.Where(IsKnown).OrderByDescending(static round => round.times).ThenByDescending(static round => round.pvp_id)], true);

    private static bool IsKnown(PvPLogListData round)
    {
        if (ed.GetPvPData(round.pvp_id) != null) return true;
        Log.Error($"ID : {round.pvp_id}　※存在しないPvPIDです。※");
        return false;
    }

    protected override void ShowRecord(RecordListItem row, PvPLogListData round) => row.SetItem(round);
}

public sealed class RecordListItem : InfiniteScrollItemBase
{
    public UILabel label;

    private uint arena;

    public void SetItem(PvPLogListData round)
    {
        arena = round.pvp_id;
        label.text = ed.GetPvPRoundName(round);
    }

    public void OnClickRecordButton() => ArenaPageManager.OnClickArenaRecordList_RecordButton(arena);
}
