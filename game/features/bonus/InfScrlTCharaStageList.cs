using static ExternalData;

/// <summary>The stages where a unit has a bonus. Those where it ends first come first.</summary>
public sealed class InfScrlTCharaStageList : InfiniteScrollCommonListBase<TokkouStageInChara, InfScrlTCharaStageListItem>
{
    public void Initialize(List<TokkouStageInChara> stages) => SetRecords(SortTokkouStage(stages), true);

    private static List<TokkouStageInChara> SortTokkouStage(List<TokkouStageInChara> stages) => [.. stages.OrderBy(static stage => stage.endDate)
        .ThenBy(static stage => stage, new TokkouStageInChara.CategorySorter()).ThenBy(static stage => stage, new TokkouStageInChara.StageIdSorter())];

    protected override void ShowRecord(InfScrlTCharaStageListItem row, TokkouStageInChara stage) => row.SetItem(stage);
}

public sealed class InfScrlTCharaStageListItem : InfiniteScrollItemBase
{
    public TCharaStageListItem listItem;

    private TokkouStageInChara tokkouStage;

    private static CommonPageManager.PageTokkouCharaStage page => CommonManager.instance.pageManager.pageTokkouCharaStageWindow;

    public void SetItem(TokkouStageInChara stage)
    {
        tokkouStage = stage;
        listItem.SetItem(stage);
    }

    public void OnClickItem()
    {
        if (page.isNews) OnClickNewsStage();
        else TokkouStageWay.Follow(tokkouStage);
    }

    private void OnClickNewsStage() => CommonManager.instance.OpenNewsTokkouCharaDetail(new(page.TokkouChara.unit, tokkouStage.param, tokkouStage.endDate,
        tokkouStage.tokkouStageData, tokkouStage.stageCategory));
}
