using static GameConfig;

/// <summary>Stages to tick as cleared. In the story, this also clears the stages before it. Hard stages need the normal one.</summary>
public sealed class InfiniteScrollDebugMissionCheckList
{
    public static readonly (string name, StageCategory normal, StageCategory? hard)[] Categories =
    [
        ("ストーリー", StageCategory.Story, StageCategory.StoryHard), ("外伝", StageCategory.SideStory, StageCategory.SideStoryHard),
        ("イベント", StageCategory.Event, null), ("トライアル", StageCategory.Trial, null),
    ];

    private int selectedCategory;
    private List<StageData> stageList, hardStageList;
    /// <summary>The ids of the cleared stages, as loaded and as edited.</summary>
    private HashSet<int> sourceStageProgress, modStageProgress;

    private static ExternalData ed => ExternalData.instance;

    public string categoryName => Categories[selectedCategory].name;
    public bool isAnyStageChanged => !modStageProgress.SetEquals(sourceStageProgress);

    public void SetCategory(int category) => selectedCategory = category;
    public void SetNextCategory() => SetCategory((selectedCategory + 1) % Categories.Length);

    /// <summary>Loads the stages of the category, and the player's progress.</summary>
    public void ResetStageList()
    {
        var (_, normal, hard) = Categories[selectedCategory];
        // No progress is stored for the others.
        stageList = ed.GetStageDatas(normal).FindAll(static stage => stage.enabled && DebugAPIPageManager.IsWalked(stage));
        hardStageList = hard is { } category ? ed.GetStageDatas(category) : [];
        sourceStageProgress = new[] { normal, hard ?? normal }.SelectMany(static category => ed.getCategoryProgressList(category))
            .Where(static entry => entry.Value).Select(static entry => entry.Key).ToHashSet();
        modStageProgress = [.. sourceStageProgress];
    }

    public IEnumerable<DebugRow> GetRows()
    {
        foreach (var stage in stageList)
        {
            string title = Categories[selectedCategory].normal switch
            {
                StageCategory.Story => $"STAGE {stage.publicID:D2} ",
                StageCategory.SideStory => "外伝 ",
                _ => "",
            } + ed.GetLanguageData(stage.langStageNameId);
            yield return Row(title, stageList, stage);
            if (GetHardStage(stage) is { } hard) yield return Row($"{title}【HARD】", hardStageList, hard);
        }

        DebugRow Row(string title, List<StageData> list, StageData stage) =>
            new(title, () => UpdateCheckList(list, stage), () => modStageProgress.Contains(stage.id) ? "✓" : "");
    }

    private StageData GetHardStage(StageData stage) => hardStageList.Find(hard => hard.publicID == stage.publicID);

    private void UpdateCheckList(List<StageData> list, StageData stage)
    {
        if (!modStageProgress.Remove(stage.id)) modStageProgress.Add(stage.id);
        if (Categories[selectedCategory].normal == StageCategory.Story)
        {
            int place = list.IndexOf(stage);
            modStageProgress.UnionWith(list.Take(place).Select(static before => before.id));
            modStageProgress.ExceptWith(list.Skip(place + 1).Select(static after => after.id));
        }
        modStageProgress.ExceptWith(stageList.Where(normal => !modStageProgress.Contains(normal.id)).Select(GetHardStage)
            .Where(static hard => hard != null).Select(static hard => hard.id));
    }

    /// <summary>Ticks all stages, or none if all are ticked.</summary>
    public void SwitchAll()
    {
        int[] all = [.. stageList.Concat(hardStageList).Select(static stage => stage.id)];
        if (modStageProgress.IsSupersetOf(all)) modStageProgress.ExceptWith(all);
        else modStageProgress.UnionWith(all);
    }

    /// <summary>Returns whether each mission of the category is cleared.</summary>
    public Dictionary<uint, byte> GetMissionFlags() => stageList.Concat(hardStageList)
        .SelectMany(stage => stage.missionList.Select(id => (id, isCleared: modStageProgress.Contains(stage.id)))).GroupBy(static entry => entry.id)
        .ToDictionary(static group => group.Key, static group => (byte)(group.Any(static entry => entry.isCleared) ? 1 : 0));
}
