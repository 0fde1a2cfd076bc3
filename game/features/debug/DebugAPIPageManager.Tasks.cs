using DebugTaskManager;
using Net;
using static DebugTaskManager.TaskFuncNames;
using static GameConfig;
using static TransitMode;

/// <summary>Completes the beginner's tasks, with the same requests that a player's game sends.</summary>
public partial class DebugAPIPageManager
{
    /// <summary>What a task counts, with the numbers from its table.</summary>
    private enum Deed { Mission = 1, ThisMission = 2, Growth = 5, Evolution = 6, Draw = 7, Arena = 8, Friend = 9, ThisStage = 10, Panel = 11 }

    private const uint FirstMission = 100101, Helper = 10013;

    /// <summary>The tasks that couldn't be completed, since they need time or other players.</summary>
    private readonly List<string> notCleared = [];

    /// <summary>Called instead of the callback if a request for the current task fails.</summary>
    private Action<CommonData> failed;

    private static List<DadododAchievementsData> Trials => ed.achievementsCategoryDataListOnlyTutorial;

    /// <summary>The prize for all panels comes last.</summary>
    private static List<DadododAchievementsData> Panels =>
        [.. ed.achievementsCategoryDataListOnlyBeginnerPanel.OrderBy(static task => (Deed)task.state == Deed.Panel)];

    private static bool IsReceived(DadododAchievementsData task) => ed.IsClearAchievement((uint)task.id, true);

    private static string TitleOf(DadododAchievementsData task) => ed.GetLanguageData(task.languageTitleId, task.value1);

    /// <summary>Trials are completed in order. The last completed one can be tapped again.</summary>
    private IEnumerable<DebugRow> TrialRows()
    {
        var trials = Trials;
        int latest = trials.TrueForAll(IsReceived) ? -1 : trials.FindLastIndex(IsReceived);
        return trials.Select((trial, i) => new DebugRow(TitleOf(trial),
            () => DebugBeginnerAchievementClear_n(i + 1, static () => OpenConfirmDialog("トライアルを達成しました", static () => sm.Go(Debug_BeginnerAchievementUpdate))),
            () => IsReceived(trial) ? "✓" : "") { isOff = () => IsReceived(trial) && i != latest, isLatest = i == latest })
            .Prepend(new("全て達成", () => DebugBeginnerAchievementClearAll(null)) { isOff = () => trials.TrueForAll(IsReceived) });
    }

    private IEnumerable<DebugRow> PanelRows()
    {
        var panels = Panels;
        List<DebugRow> rows = [.. panels.Select((panel, i) => new DebugRow(TitleOf(panel),
            () => DebugBeginnerPanelMissionClear_n(i + 1,
                () => OpenConfirmDialog($"{TitleOf(panel)}を達成しました", static () => sm.Go(Debug_BeginnerPanelMissionUpdate))),
            () => IsReceived(panel) ? "✓" : "") { isOff = () => IsReceived(panel) })];
        return [new("全て達成", () => DebugBeginnerPanelMissionClearAll(null)) { isOff = () => panels.TrueForAll(IsReceived) }, rows[^1], .. rows[..^1]];
    }

    // ---- chains of tasks ----------------------------------------------------------------------------------------

    /// <param name="_callback">If null, a notice is shown.</param>
    private void DebugBeginnerAchievementClearAll(Action _callback) => DebugBeginnerAchievementClear_n(Trials.Count,
        _callback ?? (static () => OpenConfirmDialog("全トライアルを達成しました", static () => sm.Go(Debug_RTPvP2LockStateWindow))));

    private void DebugBeginnerPanelMissionClearAll(Action _callback) => DebugBeginnerPanelMissionClear_n(Panels.Count,
        _callback ?? (static () => OpenConfirmDialog("全初心者パネルミッションを達成しました", static () => sm.Go(Debug_RTPvP2LockStateWindow))));

    /// <summary>Completes a trial, and those before it.</summary>
    private void DebugBeginnerAchievementClear_n(int trialNumber, Action _callback) => ClearAll(BeginnerAchievementClear_1, trialNumber, _callback);

    /// <summary>Completes a panel. The last number is the prize for all of them.</summary>
    private void DebugBeginnerPanelMissionClear_n(int _missionNumber, Action _callback)
    {
        if (_missionNumber == Panels.Count) ClearAll(BeginnerPanelMissionClear_1, _missionNumber, _callback);
        else ClearAll(BeginnerPanelMissionClear_1 + _missionNumber - 1, 1, _callback);
    }

    private void ClearAll(TaskFuncNames first, int count, Action _callback)
    {
        notCleared.Clear();
        var tasks = new CallbackTaskManager(this);
        for (int i = 0; i < count; i++) tasks.TaskStack(first + i, i < count - 1 ? null : () =>
        {
            if (notCleared.Count == 0) _callback();
            else OpenConfirmDialog($"達成できませんでした：\n{string.Join('\n', notCleared)}", () => sm.Go(transitMode));
        });
        nm.AchievementList(_ => tasks.TaskExec()); // some may have been completed in the meantime
    }

    internal void DebugBeginnerAchievementClear(int index, Action _callback) => Clear(Trials[index], _callback);

    internal void DebugBeginnerPanelMissionClear(int index, Action _callback) => Clear(Panels[index], _callback);

    /// <summary>Does what a task counts, as often as it asks for, and receives its reward.</summary>
    private void Clear(DadododAchievementsData task, Action _callback)
    {
        if (IsReceived(task))
        {
            _callback();
            return;
        }
        failed = answer =>
        {
            notCleared.Add(TitleOf(task) + ReasonOf(answer));
            _callback();
        };
        var finish = GetSuccessResponse((uint)task.id, _callback);
        var deeds = ed.IsClearAchievement((uint)task.id, false) ? [] : FindDeeds(task).ToList();
        var tasks = new CallbackTaskManager(this);
        for (int i = 0; i < deeds.Count; i++) tasks.TaskStack(deeds[i].name, i < deeds.Count - 1 ? null : finish, deeds[i].arguments);
        if (deeds.Count > 0) tasks.TaskExec();
        else finish();
    }

    private static IEnumerable<(TaskFuncNames name, uint[] arguments)> FindDeeds(DadododAchievementsData task) => (Deed)task.state switch
    {
        Deed.Mission => FindWay(FirstMission, task.value1),
        Deed.ThisMission => FindWay((uint)task.value2, task.value1),
        Deed.ThisStage => FindWay(ed.GetStageData(task.value2).missionList[^1], task.value1),
        Deed.Draw => Enumerable.Repeat((RareGasha, Array.Empty<uint>()), task.value1),
        Deed.Growth => Enumerable.Repeat((MixChara, new[] { Helper }), task.value1),
        Deed.Evolution => Enumerable.Repeat((AwakeChara, new[] { Helper }), task.value1),
        Deed.Arena => Enumerable.Repeat((WinPvP, Array.Empty<uint>()), task.value1),
        Deed.Friend => Enumerable.Repeat((AddFriend, Array.Empty<uint>()), task.value1),
        _ => [],
    };

    /// <summary>The story has to be played in order, so all missions before this one are played first.</summary>
    private static IEnumerable<(TaskFuncNames, uint[])> FindWay(uint id, int times)
    {
        List<uint> story = [.. ed.GetStageDatas(StageCategory.Story).Where(IsWalked).SelectMany(static stage => stage.missionList)];
        return story.Take(story.IndexOf(id)).Where(static mission => !ed.IsMissionClear(mission)).Concat(Enumerable.Repeat(id, times))
            .Select(static mission => (MissionClear, new[] { mission, Helper }));
    }

    /// <summary>Returns an action that receives the reward of a completed task.</summary>
    private Action GetSuccessResponse(uint achievementId, Action _callback) => () => SendAll(() =>
    {
        if (ed.IsClearAchievement(achievementId, false)) ed.GetClearAchievementReward(achievementId, _callback, null);
        else failed(null);
    }, nm.Player, nm.AchievementList);

    // ---- single tasks -------------------------------------------------------------------------------------------

    private void SendAll(Action _callback, params Action<Action<CommonData>>[] calls) => StartRoutine(Fill(calls, answer =>
    {
        if (IsDone(answer)) _callback();
        else failed(answer);
    }));

    internal void DebugMissionClear(uint _missionId, uint _charaId, Action _callback) => SendAll(_callback,
        static answered => nm.ModStamina(ed.getMaxStamina, answered),
        answered =>
        {
            ed.missionId = _missionId;
            nm.StartSolo(_missionId, [], 0, _charaId, 1, 1, 0, 2, 0, answered);
        },
        answered =>
        {
            ed.userInfo.DeleteNewMission(_missionId);
            cm.HeaderStaminaInfoUpdate(ed.GetMissionInfo(_missionId).stamina,
                () => nm.ResultSolo(ed.userInfo.hash, [], 0, Left(nm.startSoloData), [], answered));
        });

    /// <summary>Returns all drops as not received, since no enemy was defeated.</summary>
    private static ExcludeDropUnitData[] Left(NetworkManager.ResStartSolo start) =>
        [.. (start.drop_units ?? []).Where(static drop => drop is { enemy.Length: > 0, ids.Length: > 0 })
            .Select(static drop => new ExcludeDropUnitData { map_id = drop.map_id, enemy = drop.ids })];

    internal void DebugStartRareGasha(Action _callback)
    {
        var draw = nm.startUpData.m_gasha_rare.Values.FirstOrDefault(static draw => draw.gasha_rare_type is 1 or 2);
        if (draw == null) failed(null);
        else SendAll(() =>
        {
            ed.deletefirstFreeGashaCount(draw.gasha_rare_id);
            _callback();
        }, Set(PresentItemType.Jewel, Math.Max(ed.getPlayerJewel, draw.once_consume_num)),
            answered => nm.RareGasha(draw.gasha_rare_id, 1, draw.once_consume_num, answered));
    }

    /// <summary>Trains a new unit with another new one of the same kind.</summary>
    internal void DebugMixStart(uint _chara_id, Action _callback)
    {
        var had = ed.userCharas.Keys.ToHashSet();
        SendAll(_callback,
            Set(PresentItemType.Coin, MostCoins),
            answered => nm.AddChara(new() { ["1"] = new EventInfoData(new CharaData(_chara_id)) { seq = 1, num = 2,
                type = (uint)PresentItemType.Charactor } }, answered),
            answered =>
            {
                ulong[] pair = [.. ed.userCharas.Where(entry => !had.Contains(entry.Key)).Select(static entry => entry.Value.chara_no)];
                ed.SetSelectCharaData(ed.GetPlayerCharaData(pair[0]));
                ed.ClearAllSelectCharaData();
                ed.AddSelectCharaData(_chara_id, (uint)ed.GetUnit(_chara_id, BattleMode.Normal).type3, pair[1], 0);
                nm.CharaGrowth(pair[0], [pair[1]], new(), ed.getMixCost, [], answered);
                ed.ClearAllSelectCharaData();
            });
    }

    /// <summary>Evolves a new unit that has reached its highest level.</summary>
    internal void DebugAwakeStart(uint _chara_id, Action _callback)
    {
        var had = ed.userCharas.Keys.ToHashSet();
        var master = ed.GetUnit(_chara_id, BattleMode.Normal);
        var given = new OrderedDictionary<string, EventInfoData>();
        foreach (uint id in master.GetRecipe().Where(static id => id != 0).Prepend(_chara_id))
            given[$"{given.Count + 1}"] = new EventInfoData(new CharaData(id) { chara_level = id == _chara_id ? master.GetMaxLevel(0)
                : 1 }) { seq = (uint)given.Count + 1, num = 1, type = (uint)PresentItemType.Charactor };
        SendAll(_callback,
            Set(PresentItemType.Coin, MostCoins),
            answered => nm.AddChara(given, answered),
            answered => nm.CharaAwake((uint)EvolveType.Evolve,
                ed.userCharas.First(entry => !had.Contains(entry.Key) && entry.Value.chara_id == _chara_id).Value.chara_no, new(), 0, answered));
    }

    internal void DebugWinPvP(Action _callback) => SendAll(_callback,
        static answered => nm.ModPvPEnergy(PVP_STAMINA_MAX, answered), nm.PvPTop, nm.OpponentList,
        static answered =>
        {
            ed.PvPOopponentData = ed.getOpponentDatas[0];
            nm.PvPStart(ed.getOpenPvPId, ed.PvPOopponentData.player_id, [], answered);
        },
        static answered => nm.Result(ed.userInfo.hash, 1, 0, 0, 1, answered));

    internal void DebugAddFriend(Action _callback) =>
        SendAll(_callback, nm.AddFriendRequest, nm.AcceptList, static answered => nm.Accept(ulong.Parse(nm.acceptListData.accept_list.Keys.Last()), answered));

    /// <summary>Returns the mission of a kind that costs the least stamina, or 0. It has to be open, repeatable and playable alone.</summary>
    [Offered]
    public static uint GetSelectCategoryMostMinStaminaMissionId(StageCategory _main, StageInfo.SubCategory _sub) =>
        ed.GetOpenDateStages(_main).Select(static open => ed.GetStageData((int)open.mission_stage_id))
            .Where(stage => ed.IsOpenStage((uint)stage.id) && !StageEnum.IsOnlyMulti(stage) && stage.subCategory == (int)_sub && !stage.onlyOnce)
            .SelectMany(static stage => stage.missionList).Where(static id => ed.GetMissionInfo(id) != null)
            .OrderBy(static id => ed.GetMissionInfo(id).stamina).FirstOrDefault();
}
