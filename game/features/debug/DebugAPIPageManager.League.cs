using System.Collections;
using Net;
using static TransitMode;

/// <summary>The player's record in the league's current cycle.</summary>
public partial class DebugAPIPageManager
{
    private const uint FirstRealTitle = 3;

    /// <summary>The time in each lobby, in milliseconds.</summary>
    private const int LookTime = 1000;

    private static RtPvP2Data LeagueRecord => ed.GetPlayerLeagueData(ed.getOpenLeagueCycleId);

    private IEnumerable<DebugRow> LeagueRows() =>
    [
        new("各数値入力", OnClickRTPvP2RankTitleWinInputWindow),
        new("アカデミーリーグを修了する", OnClickRTPvP2ClearFRank), To(Debug_RTPvP2SpecialRule), To(Debug_RTPvP2MatchingGroupWindow), To(Debug_RTPvP2LockStateWindow),
        new("対戦相手を待っている人", () => StartRoutine(TellWhoWaits())),
    ];

    private static void OnClickRTPvP2RankTitleWinInputWindow() => WithLeagueRecord(static () => sm.Go(Debug_RTPvP2RankTitleWinInputWindow));

    /// <summary>Lists the players who have opened a room in the league.</summary>
    private static IEnumerator TellWhoWaits()
    {
        if (!MultiplayManager.hasRooms) yield break;
        cm.ConnectOpen();
        var collector = new RoomCollector(MultiplayManager.instance.ConnectApart);
        collector.StartGetRoomList(RoomCollector.MatchingId.KVQ, Math.Max(1, ed.selectedLeagueMatchingGroup + 1), LookTime);
        while (!collector.isDone)
        {
            collector.UpdateConnection();
            yield return null;
        }
        cm.ConnectClose();
        OpenConfirmDialog(collector.error != RoomCollector.ErrorCode.None ? "ロビーに入れません" : collector.roomParams.Count == 0 ? "誰もいません"
            : string.Join('\n',
                collector.roomParams.Select(static waiting => $"{waiting.room.player_id}  {ed.GetLeagueTitleText(waiting.room.titleId)}  {waiting.playerCount}/{waiting.maxPlayers}")));
    }

    /// <summary>Loads the current record from the server first.</summary>
    private static void WithLeagueRecord(Action next) => nm.RtPvP2Top(ed.getOpenLeagueCycleId, true, IfOpen(next));

    private static Action<CommonData> IfOpen(Action next) => answer =>
    {
        if (NetworkManager.IsLeagueResponseOk((StatusCode)answer.status_code, false, false)) next();
    };

    private IEnumerable<DebugRow> LeagueRecordRows() => LeagueRecord == null ? [] : Form(OnClickRTPvP2DataInputOk, LeagueTitleRows, [.. LeagueFields]);

    private static IEnumerable<(string, Func<object>)> LeagueFields =>
    [
        ("クラスポイント", static () => LeagueRecord.title_pt), ("ランキングポイント", static () => LeagueRecord.ranking_pt), ("勝", static () => LeagueRecord.win_count),
        ("敗", static () => LeagueRecord.lose_count), ("引分", static () => LeagueRecord.draw_count),
        ("連勝", static () => LeagueRecord.wins_count), ("連敗", static () => LeagueRecord.loses_count),
    ];

    private DataPageRTPvP2RankTitleWinInputWindow leagueInputs;

    private IEnumerable<DebugRow> LeagueTitleRows(string[] typed)
    {
        leagueInputs = new(typed, LeagueRecord.final_status);
        return
        [
            new("称号", value: leagueInputs.GetTitleName),
            new("決勝進出", leagueInputs.SwitchFinalStatus, () => leagueInputs.GetFinalStatus() == 1 ? "✓" : ""),
        ];
    }

    // ---- read-only ----------------------------------------------------------------------------------------------

    /// <summary>The player's matching group, which can't be selected, and the state of the connection.</summary>
    private static IEnumerable<DebugRow> MatchingRows() =>
    [
        new("マッチンググループ", value: static () => $"{ed.selectedLeagueMatchingGroup}"),
        new("接続", value: static () => $"{MultiplayManager.instance.CurrentClientState}"),
        new("応答時間", value: static () => $"{MultiplayManager.instance.RoundTripTime} ms"),
        new("最後の切断", value: static () => $"{MultiplayManager.instance.LastDisconnectedCause}"),
        new("マッチングの役", value: static () => MultiplayManager.instance.getLeagueMatchingPhaseString),
    ];

    /// <summary>The steps that unlock the league. A tap completes a step.</summary>
    private IEnumerable<DebugRow> LockRows() =>
    [
        new("初心者パネル達成", () => DebugBeginnerPanelMissionClearAll(null),
            static () => ed.isCompleteBeginnerAchievement ? "✓" : "") { isOff = static () => ed.isCompleteBeginnerAchievement },
        new("チュートリアルバトル勝利", OnClickRTPvP2ClearFRank, static () => ed.isCompleteLeagueTutorialBattle ? "✓" : "")
            { isOff = static () => ed.isCompleteLeagueTutorialBattle },
        new("開催中", value: static () => ed.getOpenLeagueCycleId != 0 ? "✓" : ""),
    ];

    // ---- the first league, which uses the same record -----------------------------------------------------------

    private static IEnumerable<DebugRow> FirstLeagueRows() =>
    [
        .. new[] { Debug_TarnwoldRankTitleWinInputWindow, Debug_WinLoseInputWindow, Debug_TitlePointInputWindow, Debug_RankPointInputWindow }
            .Select(static page => To(page) with { click = () => WithFirstLeagueRecord(() => sm.Go(page)) }),
        To(Debug_TarnwoldMatchingGroupWindow), To(Debug_TarnwoldLockStateWindow),
    ];

    private static void WithFirstLeagueRecord(Action next) => nm.RtPvPTop(ed.getCurrentLeagueSeasonId, true, IfOpen(next));

    private static IEnumerable<DebugRow> FirstLeagueRecordRows() => LeagueRecord == null ? [] : Form(OnClickLeaguePlayerUpdateResult, static typed =>
        [new("称号", value: () => uint.TryParse(typed[0], out uint points) ? DataPageRTPvP2RankTitleWinInputWindow.GetTitleName(Math.Max(1, points)) : "")], [.. LeagueFields]);

    private static void OnClickLeaguePlayerUpdateResult(uint[] numbers)
    {
        uint points = Math.Max(1, numbers[0]);
        nm.ModRtPvP(ed.getCurrentLeagueSeasonId, numbers[2], numbers[3], numbers[4], numbers[5], points, ed.GetLeagueTitleID(points), numbers[1], numbers[6], 0,
            IfOpen(static () => WithFirstLeagueRecord(static () => OpenConfirmDialog("ターンウォルド武闘場プレイヤーデータを\n更新しました", static () => sm.Go(Debug_TarnwoldAPI)))));
    }

    /// <summary>Edits some numbers of the record. The others stay as they are.</summary>
    private static Func<IEnumerable<DebugRow>> LeagueNumberRows(Range fields) => () => LeagueRecord == null ? [] : Form(typed =>
    {
        uint[] numbers = [.. LeagueFields.Select(static field => Convert.ToUInt32(field.Item2()))];
        typed.CopyTo(numbers, fields.Start.Value);
        OnClickLeaguePlayerUpdateResult(numbers);
    }, static _ => [], [.. LeagueFields.Take(fields)]);

    // ---- changes ------------------------------------------------------------------------------------------------

    private void OnClickRTPvP2DataInputOk(uint[] numbers)
    {
        uint points = Math.Max(1, numbers[0]), title = ed.GetLeagueTitleID(points);
        if (ed.isCompleteLeagueTutorialBattle && ed.IsAcademyLeague(title)) OpenConfirmDialog("既にアカデミーリーグ修了済です\nアカデミーリーグに変更できません");
        else SendLeagueRecord(points, leagueInputs.GetFinalStatus(), numbers[1],
            [.. numbers.Skip(2).Select(static number => number > ushort.MaxValue ? (ushort)0 : (ushort)number)], Debug_RTPvP2RankTitleWinInputWindow);
    }

    private void OnClickRTPvP2ClearFRank() => WithLeagueRecord(() =>
    {
        uint needed = ed.GetLeagueTitleData(FirstRealTitle)?.titlePoint ?? 0;
        if (LeagueRecord is not { } record || record.title_pt >= needed && ed.isCompleteBeginnerAchievement) OpenConfirmDialog("既にアカデミーリーグ修了済です");
        else DebugBeginnerPanelMissionClearAll(() => // the league requires all panels
            SendLeagueRecord(Math.Max(record.title_pt, needed), record.final_status, record.ranking_pt,
            [(ushort)record.win_count, (ushort)record.lose_count, (ushort)record.draw_count, (ushort)record.wins_count, (ushort)record.loses_count],
            Debug_RTPvP2LockStateWindow));
    });

    private static void SendLeagueRecord(uint points, byte final, uint ranking, ushort[] counts, TransitMode next) =>
        nm.ModRtPvP2(ed.getOpenLeagueCycleId, counts[0], counts[1], counts[2], counts[3], counts[4], points, ed.GetLeagueTitleID(points), ranking, final,
            IfOpen(() => WithLeagueRecord(() => OpenConfirmDialog("ターンウォルド頂上決戦プレイヤーデータを\n更新しました", () => sm.Go(next)))));

    /// <summary>The special rules that seasons can have, and the bonuses of a match.</summary>
    private static IEnumerable<DebugRow> RuleRows() => ed.specialRuleDatas.Select(static entry => new DebugRow(ed.GetLanguageData(entry.rule.langID)))
        .Concat(ed.leagueResultBonusDatas.Select(static bonus => new DebugRow(RTPvPChampResultBonusConfig.Describe(bonus),
            value: () => $"{bonus.bonusValue}")));
}
