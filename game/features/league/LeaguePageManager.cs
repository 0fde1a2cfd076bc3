using System.Collections;
using Net;
using static CommonManager;
using static TransitMode;

/// <summary>
/// The league, in which players compete for titles with teams of six: the top page, the player's teams, the search for opponents, and the records of battles.
/// </summary>
public partial class LeaguePageManager : ManagerPageBase
{
    public Transform rootPageLeagueTop, rootPageLeagueBrigadeTeam, rootPageLeagueMatching, rootPageLeagueSelectReward,
        rootPageLeagueRewardLeagueOver, rootPageLeagueRewardLeague, rootPageLeagueRewardTitleOver, rootPageLeagueRewardTitleHeader,
        rootPageLeagueRewardTitle, rootPageLeagueRewardRankingOver,
        rootPageLeagueRewardRanking, rootPageLeagueRecordHeader, rootPageLeagueRecordMatching, rootPageLeagueFriendBattleRecordMatching,
        rootPageLeagueRecordSeason, rootPageLeagueSelectRanking, rootPageLeagueRankingPlateScroller, rootPageLeagueRankingTitleOver,
        rootPageLeagueRankingTitleHeader, rootPageLeagueRankingWorldOver, rootPageLeagueRankingWorldHeader,
        rootPageLeagueRankingWorldRecord, rootPageLeagueRankingScroller, rootPageLeagueTeamDetail,
        rootPageLeagueSelectFriendBattle, rootPageLeagueMatchingFriendBattle, rootPageLeagueMask, rootPageLeagueGeneralPastRecord,
        rootPageLeagueMyPastRecord;

    private static TransitMode page => (TransitMode)ed.transitParamTo;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneLeague);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(pageLeagueTop = new(this));
        pages.AddPage(new PageLeagueBrigadeTeam(this));
        pages.AddPage(pageLeagueMatching = new(this));
        pages.AddPage(new PlainPage(this, rootPageLeagueSelectReward, League_SelectReward));
        pages.AddPage(new PlainPage(this, rootPageLeagueRewardLeagueOver, League_RewardLeague));
        pages.AddPage(new PageLeagueRewardLeague(this));
        pages.AddPage(new PlainPage(this, rootPageLeagueRewardTitleOver, League_RewardTitle));
        pages.AddPage(pageLeagueRewardTitleHeader = new(this));
        pages.AddPage(pageLeagueRewardTitle = new(this));
        pages.AddPage(new PlainPage(this, rootPageLeagueRewardRankingOver, League_RewardRanking));
        pages.AddPage(new PageLeagueRewardRanking(this));
        pages.AddPage(new PageLeagueRecordHeader(this));
        pages.AddPage(pageLeagueRecordMatching = new(this));
        pages.AddPage(pageLeagueFriendBattleRecordMatching = new(this));
        pages.AddPage(new PageLeagueRecordSeason(this));
        pages.AddPage(new PlainPage(this, rootPageLeagueSelectRanking, League_SelectRanking));
        pages.AddPage(new PageLeagueRankingPlateScroller(this));
        pages.AddPage(new PlainPage(this, rootPageLeagueRankingTitleOver, League_RankingTitleSelectLeague,
            League_RankingTitleSelectTitle, League_RankingTitleTotal, League_RankingTitleMy));
        pages.AddPage(new PageLeagueRankingTitleHeader(this));
        pages.AddPage(new PlainPage(this, rootPageLeagueRankingWorldOver, League_RankingWorldTotal, League_RankingWorldFriend,
            League_RankingWorldMy, League_RankingWorldRecordTotal,
            League_RankingWorldRecordFriend, League_RankingWorldRecordMy, League_RankingWorldRecord));
        pages.AddPage(new PageLeagueRankingWorldHeader(this));
        pages.AddPage(new PageLeagueRankingWorldRecord(this));
        pages.AddPage(new PageLeagueRankingScroller(this));
        pages.AddPage(pageLeagueTeamDetail = new(this));
        pages.AddPage(new PageLeagueFriendRequestConfirm(this));
        pages.AddPage(new PageLeagueSelectFriendBattle(this));
        pages.AddPage(pageLeagueMatchingFriendBattle = new(this));
        pages.AddPage(new PageLeagueMask(this));
        pages.AddPage(new PageLeagueGeneralPastRecord(this));
        pages.AddPage(new PageLeagueMyPastRecord(this));
        OpenScene(League_Top);
    }

    // ---- navigation ---------------------------------------------------------------------------------------------

    /// <summary>Returns whether the league is open and the target page isn't shown yet. If the league is closed, a dialog says so.</summary>
    /// <param name="target"><c>Transit_NONE</c> for a button that doesn't open one of the league's pages.</param>
    public bool CheckLeagueOnButton(TransitMode target)
    {
        if (ed.isExistSelectedLeague) return target == Transit_NONE || (uint)target != sm.nowScene.to;
        cm.OpenConfirmDialog(ConfirmDialogType.LeagueNonperiodic, static close => close());
        return false;
    }

    private void OpenIfOther(TransitMode target)
    {
        if (CheckLeagueOnButton(target)) sm.Go(target);
    }

    /// <summary>Wraps a callback so that it is only called if the server accepts. Otherwise the player has already been told why.</summary>
    private static Action<CommonData> Then(Action next) => answer =>
    {
        if (NetworkManager.IsLeagueResponseOk((StatusCode)answer.status_code, false, false)) next();
    };
}
