using Net;
using static GameConfig;
using static TransitMode;

/// <summary>The available stages of a kind: for stories the latest one first, events in their own order.</summary>
public class InfiniteScrollStageList : InfiniteScrollCommonListBase<InfiniteScrollStageListItem.Stage, InfiniteScrollStageListItem>
{
    public SceneObject storyRow, eventRow, beginnerIconPrefab;

    private MissionPageManager mpb;

    public void Initialize(MissionPageManager manager, StageCategory category, OrderedDictionary<int, bool> progress)
    {
        mpb = manager;
        bool isEvent = StageKind.Of(category).isEvent;
        listItemPrefab = isEvent ? eventRow : storyRow;
        cellHeight = listItemPrefab.Get<UIWidget>().height;
        headOffset = cellHeight / 2 + 18;
        var stages = progress.Select(stage => Find(category, stage.Key, stage.Value)).Where(static stage => stage != null)
            .Select(static (stage, index) => stage with { index = index });
        SetRecords(isEvent ? [.. stages.OrderBy(static stage => stage.sort_no).ThenByDescending(static stage => stage.stageData.id)]
            : [.. stages.OrderByDescending(static stage => stage.sort_no).ThenBy(static stage => stage.stageData.id)], true);
    }

    /// <summary>Returns null if the stage is closed or has nothing left to play.</summary>
    private static InfiniteScrollStageListItem.Stage Find(StageCategory category, int id, bool isCleared)
    {
        if (ed.GetStageData(category, id) is not { } stage || !ed.IsOpenDateStage(category, (uint)id) || !ed.IsOpenMission(category, (uint)id)) return null;
        if (ed.GetOpenDataStageNearest((uint)id) is not { } open) return null;
        if (stage.subCategory == (int)StageInfo.SubCategory.LimitedTimes && !ed.isRemainLimitedMissionCount(category, id)) return null;
        return new(open.sort_no, stage, isCleared, ed.IsNewStage(category, (uint)id));
    }

    protected override void ShowRecord(InfiniteScrollStageListItem row, InfiniteScrollStageListItem.Stage stage)
    {
        row.SetDataStageListItem(stage, mpb);
        if (!ed.isNowTutorialPlay) UIManager.instance.CreateStageBeginnerMark(stage.stageData, row.transform, beginnerIconPrefab);
    }
}

public class InfiniteScrollStageListItem : InfiniteScrollItemBase
{
    public record Stage(uint sort_no, StageData stageData, bool clear, bool isNew)
    {
        /// <summary>The position among the available stages, before they are sorted.</summary>
        public int index { get; init; }
    }

    [Optional] public StageListItem storyItem;
    [Optional] public StageEventListItem eventItem;

    private MissionPageManager mpb;
    private StageOpenData stageOpenData;
    private Stage stage;
    private bool isChangeStageRemain;

    public void SetDataStageListItem(Stage stage, MissionPageManager manager)
    {
        (this.stage, mpb, isChangeStageRemain) = (stage, manager, false);
        stageOpenData = ed.GetOpenDateStage(stage.stageData);
        if (storyItem != null) storyItem.SetTypeStageList(stage);
        else eventItem.SetTypeStageList(stage, stageOpenData, OnChangeStageRemainTime);
    }

    public void OnClickSelectStage()
    {
        if (mpb == null) return; // it is the header above the stage's missions
        if (!ed.IsOpenStage(stageOpenData.mission_stage_id))
        {
            OnClickDisableOpenNews();
            return;
        }
        Play(SE_Type.SE_SELECT);
        UIManager.instance.SetSelectStageData(stage.index, stage.stageData, mpb.OpenStage);
    }

    /// <summary>Opens the news page of a stage that is only open at other hours, if there is one.</summary>
    public void OnClickDisableOpenNews()
    {
        if (stageOpenData.news_id == 0) return;
        Play(SE_Type.SE_SELECT);
        UIManager.instance.SetSelectStageData(stage.index, stage.stageData, () => mpb.OnClickNewsDisplayStageUI(stageOpenData));
    }

    /// <summary>Reloads the list once when the stage has opened or closed.</summary>
    private void OnChangeStageRemainTime()
    {
        if (isChangeStageRemain) return;
        isChangeStageRemain = true;
        mpb.ReloadEventStageList();
    }
}
