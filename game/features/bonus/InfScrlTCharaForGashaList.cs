using static ExternalData;
using static SelectGashaData;

/// <summary>The bonus units of a draw. Those whose bonus ends first come first. If one ends while the list is open, the player is told.</summary>
public sealed class InfScrlTCharaForGashaList : InfiniteScrollCommonListBase<TokkouCharaWithStage, InfScrlTCharaForGashaListItem>
{
    private GashaType selectGashaType = GashaType.None;
    private uint selectGashaId;

    public void Initialize(List<TokkouCharaWithStage> units, GashaType type, uint id)
    {
        (selectGashaType, selectGashaId) = (type, id);
        SetRecords(SortData(units), true);
    }

    private static List<TokkouCharaWithStage> SortData(List<TokkouCharaWithStage> units) =>
        [.. units.Order(new TokkouCharaWithStage.PreviousLimitSorter()).ThenBy(static unit => unit, new TokkouCharaWithStage.CharaIDSorter())];

    protected override void ShowRecord(InfScrlTCharaForGashaListItem row, TokkouCharaWithStage unit) => row.listItem.SetItem(unit);

    protected override void OnFrame()
    {
        base.OnFrame();
        CheckEmmisionTokkouInfo();
    }

    private void CheckEmmisionTokkouInfo()
    {
        if (!ed.isViewTokkouTermDialog && ed.IsChangeTokkou(selectGashaType, selectGashaId) && !sm.isConnectOpen && !sm.isTransitMaskCollider)
            UIManager.instance.TellTokkouEnded(selectGashaType, selectGashaId);
    }
}

public sealed class InfScrlTCharaForGashaListItem : InfiniteScrollItemBase
{
    public GashaTCharaListItem listItem;
}

/// <summary>A unit with its stages, which are shown one at a time.</summary>
public partial class GashaTCharaListItem : LanguageUtil
{
    public TCharaListItem unit;
    public TokkouStageRollListAdviser tokkouStageRollListAdviser;

    public void SetItem(TokkouCharaWithStage chara)
    {
        unit.SetItem(chara.unit, chara.validTokkou, true);
        tokkouStageRollListAdviser.SetRollList([.. chara.stages.Order(new TokkouStageInChara.MissionSorter())]);
    }
}
