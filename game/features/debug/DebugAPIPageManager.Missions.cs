using Net;
using static GameConfig;
using static TransitMode;

/// <summary>Changes which missions are cleared, and plays stories without their battles.</summary>
public partial class DebugAPIPageManager
{
    private IEnumerable<DebugRow> MissionRows() =>
    [
        To(Debug_ModMissionSelect), To(Debug_ModMissionIndividual) with { click = OnClickModMissionIndividual },
        To(Debug_MissionSupport), To(Debug_DemoCategorySelect),
        new("ストーリーのハードモード開放フラグリセット", OnClickResetStoryHardOpenConfirmData),
        new("外伝のハードモード開放フラグリセット", OnClickResetSideHardOpenDescriptionData),
    ];

    private void OnClickModMissionIndividual()
    {
        missionCheckList.SetCategory(0);
        sm.Go(Debug_ModMissionIndividual);
    }

    private static void OnClickResetStoryHardOpenConfirmData() =>
        Forget("ストーリーのハードモード\n開放フラグをリセットします", "ストーリーのハードモード\n開放フラグをリセットしました", static () =>
        {
            ed.userInfo.hardMissionState = UserInfo.HardMissionState.NotOpen;
            ed.userInfo.Save();
            ed.SetHardMissionProgress();
        });

    private static void OnClickResetSideHardOpenDescriptionData() =>
        Forget("外伝のハードモード\n開放フラグをリセットします", "外伝のハードモード\n開放フラグをリセットしました", ed.userInfo.ResetPlayDescriptionNo);

    // ---- cleared missions ---------------------------------------------------------------------------------------

    private IEnumerable<DebugRow> MissionSetRows() =>
    [
        new("ノーマル全開放", () => SetModMission(false, 1)), new("ハード全開放", () => SetModMission(true, 1)),
        new("ノーマル全閉鎖", () => SetModMission(false, 0)), new("ハード全閉鎖", () => SetModMission(true, 0)),
    ];

    private void SetModMission(bool isHard, byte flag) =>
        SendMissions(InfiniteScrollDebugMissionCheckList.Categories.SelectMany(entry => isHard ? entry.hard is { } hard ? ed.GetStageDatas(hard) : []
            : ed.GetStageDatas(entry.normal)).Where(IsWalked).SelectMany(static stage => stage.missionList).Distinct().ToDictionary(static id => id, _ => flag),
            Debug_ModMissionSelect, Debug_ModMissionSelect);

    /// <summary>Returns false for tutorial stages. The player can't return to them, so marking them as not cleared would block all progress.</summary>
    internal static bool IsWalked(StageData stage) => stage.subCategory != (int)StageInfo.SubCategory.Tutorial;

    /// <summary>Sends all missions with the changes. The player's own record is changed by the answer.</summary>
    private void SendMissions(Dictionary<uint, byte> changes, TransitMode next, TransitMode afterFailure)
    {
        var missions = new OrderedDictionary<string, Net.MissionData>(ed.getPlayerMissionClearData);
        foreach (var (id, flag) in changes) missions[$"{id}"] = new Net.MissionData { mission_id = id, clear_flag = flag };
        nm.ModMission(missions, Report("ミッションの進捗を更新しました", "ミッションの進捗更新に失敗しました", next, afterFailure));
    }

    private readonly InfiniteScrollDebugMissionCheckList missionCheckList = new();

    private IEnumerable<DebugRow> StageCheckRows()
    {
        missionCheckList.ResetStageList();
        return
        [
            new($"カテゴリー：{missionCheckList.categoryName}", () =>
            {
                missionCheckList.SetNextCategory();
                sm.Go(Debug_ModMissionIndividual);
            }),
            new("更新", OnClickMissionIndividualSelectOk) { isOff = () => !missionCheckList.isAnyStageChanged },
            new("全てチェック / 解除", missionCheckList.SwitchAll),
            .. missionCheckList.GetRows(),
        ];
    }

    private void OnClickMissionIndividualSelectOk() => SendMissions(missionCheckList.GetMissionFlags(), Debug_ModMissionIndividual, Debug_MissionAPI);

    private IEnumerable<DebugRow> SupportRows() => new uint[] { 5, 10 }.Select(points => new DebugRow($"助っ人ポイント＋{points}", () => SetAddSupportPassive(points)));

    private void SetAddSupportPassive(uint points) =>
        nm.AddSupportPassive([points], Report("助っ人情報を付与しました\n再起動することで付与されたポイントが\n確認できます", "助っ人情報更新に失敗しました", Debug_MissionSupport));

    // ---- stories ------------------------------------------------------------------------------------------------

    private StageData storyStage;
    private MissionInfo storyMission;
    private StageCategory storyCategory;
    private int storyDemo;

    private IEnumerable<DebugRow> StoryCategoryRows() =>
        new[] { ("ストーリー", StageCategory.Story), ("外伝", StageCategory.SideStory), ("イベント", StageCategory.Event) }
            .Select(entry => new DebugRow(entry.Item1, () => TransitDemoStageSelect(entry.Item2)));

    private void TransitDemoStageSelect(StageCategory category)
    {
        storyCategory = category;
        sm.Go(Debug_StoryDemoStageSelect);
    }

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
