/// <summary>The card placements of the units.</summary>
public class CardTrimmingController
{
    public CardTrimmingList trimmingList = new();

    public DataCardTrimming GetParam(int unitId, TrimmingCardType kind)
    {
        var placements = trimmingList.Get(unitId);
        return kind switch
        {
            TrimmingCardType.PanelMission => placements.panel,
            TrimmingCardType.Gasha => placements.gasha,
            _ => placements.home,
        };
    }
}

public class CardTrimmingList
{
    public List<DataCardTrimmingList> trimmingDatas = [];
    public DataCardTrimmingList defaultData = new();

    public DataCardTrimmingList Get(int seqId) => trimmingDatas.Find(unit => unit.id == seqId) ?? defaultData;
}

/// <summary>The placements of one unit.</summary>
public class DataCardTrimmingList
{
    public int id = -1;
    public DataCardHomeTopTrimming home = new();
    public DataCardGashaTrimming gasha = new();
    public DataCardPanelMissionTrimming panel = new();

    public DataCardTrimmingList() { }

    public DataCardTrimmingList(Unit unit) => id = (int)unit.id;
}
