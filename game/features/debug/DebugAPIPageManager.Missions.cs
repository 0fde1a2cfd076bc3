using Net;
using static GameConfig;
using static TransitMode;

/// <summary>Changes which missions are cleared, and plays stories without their battles.</summary>
public partial class DebugAPIPageManager
{
    private IEnumerable<DebugRow> MissionRows() =>
    [
        To(Debug_ModMissionSelect), To(Debug_ModMissionIndividual) with
        {
            click = () =>
            {
                checkedCategory = 0;
                sm.Go(Debug_ModMissionIndividual);
            },
        },
        To(Debug_MissionSupport), To(Debug_DemoCategorySelect),
        new("ストーリーのハードモード開放フラグリセット", () => Ask("ストーリーのハードモード\n開放フラグをリセットします\nよろしいですか？", static () =>
        {
            ed.userInfo.hardMissionState = UserInfo.HardMissionState.NotOpen;
            ed.userInfo.Save();
            ed.SetHardMissionProgress();
            Tell("ストーリーのハードモード\n開放フラグをリセットしました");
        })),
        new("外伝のハードモード開放フラグリセット", () => Ask("外伝のハードモード\n開放フラグをリセットします\nよろしいですか？", static () =>
        {
            ed.userInfo.ResetPlayDescriptionNo();
            Tell("外伝のハードモード\n開放フラグをリセットしました");
        })),
    ];

    // ---- cleared missions ---------------------------------------------------------------------------------------

    private IEnumerable<DebugRow> MissionSetRows() =>
    [
        new("ノーマル全開放", () => SetModMission(false, 1)), new("ハード全開放", () => SetModMission(true, 1)),
        new("ノーマル全閉鎖", () => SetModMission(false, 0)), new("ハード全閉鎖", () => SetModMission(true, 0)),
    ];

    private void SetModMission(bool isHard, byte flag) =>
        SendMissions(CheckedCategories.SelectMany(entry => isHard ? entry.hard is { } hard ? ed.GetStageDatas(hard) : []
            : ed.GetStageDatas(entry.normal)).Where(IsWalked).SelectMany(static stage => stage.missionList).Distinct().ToDictionary(static id => id, _ => flag),
            Debug_ModMissionSelect, Debug_ModMissionSelect);

    /// <summary>Returns false for tutorial stages. The player can't return to them, so marking them as not cleared would block all progress.</summary>
    private static bool IsWalked(StageData stage) => stage.subCategory != (int)StageInfo.SubCategory.Tutorial;

    /// <summary>Sends all missions with the changes. The player's own record is changed by the answer.</summary>
    private void SendMissions(Dictionary<uint, byte> changes, TransitMode next, TransitMode afterFailure)
    {
        var missions = new OrderedDictionary<string, Net.MissionData>(ed.getPlayerMissionClearData);
        foreach (var (id, flag) in changes) missions[$"{id}"] = new Net.MissionData { mission_id = id, clear_flag = flag };
        nm.ModMission(missions, Report("ミッションの進捗を更新しました", "ミッションの進捗更新に失敗しました", next, afterFailure));
    }

    private static readonly (string name, StageCategory normal, StageCategory? hard)[] CheckedCategories =
    [
        ("ストーリー", StageCategory.Story, StageCategory.StoryHard), ("外伝", StageCategory.SideStory, StageCategory.SideStoryHard),
        ("イベント", StageCategory.Event, null), ("トライアル", StageCategory.Trial, null),
    ];

    private int checkedCategory;

    /// <summary>Stages to tick. In the story, clearing a stage also clears those before it. Hard stages need the normal one.</summary>
    private IEnumerable<DebugRow> StageCheckRows()
    {
        var (name, normal, hard) = CheckedCategories[checkedCategory];
        var stages = ed.GetStageDatas(normal).FindAll(static stage => stage.enabled && IsWalked(stage)); // no progress is stored for the others
        var twins = hard is { } category ? ed.GetStageDatas(category) : [];
        var before = new[] { normal, hard ?? normal }.SelectMany(static category => ed.getCategoryProgressList(category))
            .Where(static entry => entry.Value).Select(static entry => entry.Key).ToHashSet();
        var cleared = before.ToHashSet();
        yield return new($"カテゴリー：{name}", () =>
        {
            checkedCategory = (checkedCategory + 1) % CheckedCategories.Length;
            sm.Go(Debug_ModMissionIndividual);
        });
        yield return new("更新",
            () => SendMissions(stages.Concat(twins).SelectMany(stage => stage.missionList.Select(id => (id, isCleared: cleared.Contains(stage.id))))
            .GroupBy(static entry => entry.id).ToDictionary(static group => group.Key,
                static group => (byte)(group.Any(static entry => entry.isCleared) ? 1 : 0)),
                Debug_ModMissionIndividual, Debug_MissionAPI)) { isOff = () => cleared.SetEquals(before) };
        yield return new("全てチェック / 解除", () =>
        {
            int[] all = [.. stages.Concat(twins).Select(static stage => stage.id)];
            if (cleared.IsSupersetOf(all)) cleared.ExceptWith(all);
            else cleared.UnionWith(all);
        });
        for (int i = 0; i < stages.Count; i++)
        {
            int place = i;
            string title = normal switch { StageCategory.Story => $"STAGE {stages[i].publicID:D2} ", StageCategory.SideStory => "外伝 ", _ => "" }
                + ed.GetLanguageData(stages[i].langStageNameId);
            yield return new(title, () => Tick(stages, place), () => cleared.Contains(stages[place].id) ? "✓" : "");
            if (Twin(stages[i]) is { } twin)
                yield return new($"{title}【HARD】", () => Tick(twins, twins.IndexOf(twin)), () => cleared.Contains(twin.id) ? "✓" : "");
        }

        StageData Twin(StageData stage) => twins.Find(twin => twin.publicID == stage.publicID);

        void Tick(List<StageData> row, int place)
        {
            if (!cleared.Remove(row[place].id)) cleared.Add(row[place].id);
            if (normal == StageCategory.Story)
            {
                cleared.UnionWith(row.Take(place).Select(static stage => stage.id));
                cleared.ExceptWith(row.Skip(place + 1).Select(static stage => stage.id));
            }
            cleared.ExceptWith(stages.Where(stage => !cleared.Contains(stage.id)).Select(Twin).Where(static twin => twin != null)
                .Select(static twin => twin.id));
        }
    }

    private IEnumerable<DebugRow> SupportRows() => new uint[] { 5, 10 }.Select(points => new DebugRow($"助っ人ポイント＋{points}", () =>
        nm.AddSupportPassive([points], Report("助っ人情報を付与しました\n再起動することで付与されたポイントが\n確認できます", "助っ人情報更新に失敗しました", Debug_MissionSupport))));

    // ---- stories ------------------------------------------------------------------------------------------------

    private StageData storyStage;
    private MissionInfo storyMission;
    private StageCategory storyCategory;
    private int storyDemo;

    private IEnumerable<DebugRow> StoryCategoryRows() =>
        new[] { ("ストーリー", StageCategory.Story), ("外伝", StageCategory.SideStory), ("イベント", StageCategory.Event) }.Select(entry => new DebugRow(entry.Item1, () =>
        {
            storyCategory = entry.Item2;
            sm.Go(Debug_StoryDemoStageSelect);
        }));

    private IEnumerable<DebugRow> StoryStageRows() => ed.GetAllHasDemoStageData(storyCategory).Select(stage => new DebugRow(
        (stage.publicID >= 1 ? $"STAGE {stage.publicID:D2}\n" : "") + ed.GetLanguageData(stage.langStageNameId), () =>
        {
            storyStage = stage;
            sm.Go(Debug_StoryDemoMissionSelect);
        }));

    private IEnumerable<DebugRow> StoryMissionRows() => (storyStage?.missionList ?? []).Select(id => new DebugRow(
        $"ID{id:D}\n{ed.GetLanguageData(ed.GetMissionInfo(id)?.langMissionTitleId)}", () =>
        {
            storyMission = ed.GetMissionInfo(id);
            sm.Go(Debug_StoryDemoStorySelect);
        }));

    private IEnumerable<DebugRow> StoryRows()
    {
        if (storyMission == null) yield break;
        foreach (var (when, id) in new[] { ("バトル開始前", storyMission.prologueEventId), ("ボスバトル前", storyMission.talkEventId),
            ("バトル終了後", storyMission.epilogueEventId) })
            if (id > 0) yield return new($"{when}\n～ID: {id}…", () =>
            {
                storyDemo = id;
                sm.Go(Debug_StoryDemoPlayer); // a page without any controls, so that nothing below the story takes taps
            });
    }

    /// <summary>After the story, the wipe uncovers this list again.</summary>
    private void PlayStoryDemo()
    {
        ShowHandle(false);
        StoryManager.instance.StartStory(storyDemo, static () =>
        {
            ShowHandle(true);
            cm.TransitionWipeOut(static () => sm.Go(Debug_StoryDemoStorySelect), 1);
        });
    }

    /// <summary>The developers' handle would cover the story.</summary>
    private static void ShowHandle(bool isShown)
    {
        if (DebugAPIButton.isInstance) DebugAPIButton.instance.handle.SetActive(isShown);
    }
}
