using System.Collections;
using Net;
using static TransitMode;

/// <summary>How the player stands in the league's open cycle.</summary>
public partial class DebugAPIPageManager
{
    private const uint FirstRealTitle = 3;

    /// <summary>Milliseconds in each lobby.</summary>
    private const int LookTime = 1000;

    private static RtPvP2Data LeagueRecord => ed.GetPlayerLeagueData(ed.getOpenLeagueCycleId);

    private IEnumerable<DebugRow> LeagueRows() =>
    [
        new("各数値入力", () => WithLeagueRecord(static () => Go(Debug_RTPvP2RankTitleWinInputWindow))),
        new("アカデミーリーグを修了する", OnClickRTPvP2ClearFRank), To(Debug_RTPvP2SpecialRule),
        new("対戦相手を待っている人", () => StartRoutine(TellWhoWaits())),
    ];

    /// <summary>Who has opened a room in the league just now.</summary>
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
        Tell(collector.roomParams.Count == 0 ? "誰もいません"
            : string.Join('\n', collector.roomParams.Select(static waiting => $"{waiting.room.player_id}  {ed.GetLeagueTitleText(waiting.room.titleId)}  {waiting.playerCount}/{waiting.maxPlayers}")));
    }

    /// <summary>The record as the server has it now.</summary>
    private static void WithLeagueRecord(Action next) => nm.RtPvP2Top(ed.getOpenLeagueCycleId, true, answer =>
    {
        if (NetworkManager.IsLeagueResponseOk((StatusCode)answer.status_code, false, false)) next();
    });

    private IEnumerable<DebugRow> LeagueRecordRows()
    {
        if (LeagueRecord == null) return [];
        return Form(OnClickRTPvP2DataInputOk, ("クラスポイント", static () => LeagueRecord.title_pt), ("ランキングポイント", static () => LeagueRecord.ranking_pt), ("勝", static () => LeagueRecord.win_count),
            ("敗", static () => LeagueRecord.lose_count), ("引分", static () => LeagueRecord.draw_count), ("連勝", static () => LeagueRecord.wins_count), ("連敗", static () => LeagueRecord.loses_count))();
    }

    private void OnClickRTPvP2DataInputOk(uint[] numbers)
    {
        uint points = Math.Max(1, numbers[0]), title = ed.GetLeagueTitleID(points);
        if (ed.isCompleteLeagueTutorialBattle && ed.IsAcademyLeague(title)) Tell("既にアカデミーリーグ修了済です\nアカデミーリーグに変更できません");
        else SendLeagueRecord(points, numbers[1], [.. numbers.Skip(2).Select(static number => (ushort)Math.Min(number, ushort.MaxValue))]);
    }

    private void OnClickRTPvP2ClearFRank() => WithLeagueRecord(() =>
    {
        uint needed = ed.GetLeagueTitleData(FirstRealTitle)?.titlePoint ?? 0;
        if (LeagueRecord is { } record && record.title_pt < needed) SendLeagueRecord(needed, 0, new ushort[5]);
        else Tell("既にアカデミーリーグ修了済です");
    });

    private static void SendLeagueRecord(uint points, uint ranking, ushort[] counts) =>
        nm.ModRtPvP2(ed.getOpenLeagueCycleId, counts[0], counts[1], counts[2], counts[3], counts[4], points, ed.GetLeagueTitleID(points), ranking, LeagueRecord?.final_status ?? 0, answer =>
        {
            if (NetworkManager.IsLeagueResponseOk((StatusCode)answer.status_code, false, false))
                WithLeagueRecord(static () => Tell("ターンウォルド頂上決戦プレイヤーデータを\n更新しました", static () => sm.TransitTo(Debug_RTPvP2RankTitleWinInputWindow, null)));
        });

    private static IEnumerable<DebugRow> RuleRows() => ed.specialRuleDatas.Select(static entry => new DebugRow(ed.GetLanguageData(entry.rule.langID)));
}
