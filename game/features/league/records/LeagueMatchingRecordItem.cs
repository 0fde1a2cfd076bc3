using Net;
using static ExternalData;

/// <summary>An opponent from the league, with the result of the battle.</summary>
public sealed class LeagueMatchingRecordItem : LanguageUtil
{
    private const float Alone = -14, BelowRank = -36;
    /// <summary>The place of the friend request button, which computer opponents don't have.</summary>
    private static readonly Vector3 AtRight = new(393, 36);

    public FriendListItem friendListItem;
    public Transform standing;
    public SceneObject titlePointString, resultWin, resultLose, resultDraw;
    public UILabel titlePointLabel;
    public LeagueLeaguePlate leaguePlate;
    /// <summary>Shown instead of the points, or next to them.</summary>
    public SceneObject leaguePlateCPULimited;

    public void SetMatchingRecordItem(LeagueFriendBattleRecordMatchingInfo record)
    {
        var match = record as LeagueRecordMatchingInfo;
        var kind = match == null ? Kind.Points : match.finalTitleFlag ? Kind.LastTitle
            : match.cpu_only_flag ? Kind.ComputerOnly : Kind.Points;
        friendListItem.SetFriendState(record.ToFriendData(), FriendListType.LeagueRecordMatching);
        leaguePlate.SetLeaguePlate(ed.GetLeagueLastTitleData.titleId);
        Show(kind, match == null ? $"{record.titlePoint:#,0}" : getTitlePointText(record.playerId, record.titlePoint));
        foreach (var (mark, result) in new[]
        {
            (resultWin, LeagueFriendBattleRecordMatchingInfo.Result.Win), (resultLose, LeagueFriendBattleRecordMatchingInfo.Result.Lose),
            (resultDraw, LeagueFriendBattleRecordMatchingInfo.Result.Draw),
        }) mark.SetActive(record.result == result);
    }

    /// <summary>Used right after the battle, where the result is already known.</summary>
    public void SetMatchingRecordItem(FriendData opponent, FriendListType list, uint titlePoints)
    {
        friendListItem.SetFriendState(opponent, list);
        Show(ed.isFriendBattle ? Kind.None : Kind.Points, getTitlePointText(opponent.player_id, titlePoints));
        bool isComputer = !ed.isFriendBattle && IsCPUData(opponent.player_id);
        leaguePlateCPULimited.SetActive(isComputer);
        friendListItem.resultFriendRequestObj.SetActive(!isComputer); // its place is taken by the plate
        if (isComputer) friendListItem.rankValue.text = "-";
        leaguePlateCPULimited.transform.localPosition = AtRight;
        foreach (var mark in (SceneObject[])[resultWin, resultLose, resultDraw]) mark.SetActive(false);
    }

    private enum Kind { None, Points, LastTitle, ComputerOnly }

    private void Show(Kind kind, string points)
    {
        var name = friendListItem.nameValue.transform;
        name.localPosition = name.localPosition with { x = 0 }; // aligns all lines
        standing.localPosition = standing.localPosition with { y = friendListItem.RankParent.isActiveSelf ? BelowRank : Alone };
        titlePointString.SetActive(kind == Kind.Points);
        titlePointLabel.sceneObject.SetActive(kind == Kind.Points);
        titlePointLabel.text = ed.GetLanguageData("system_664", points);
        leaguePlate.sceneObject.SetActive(kind == Kind.LastTitle);
        leaguePlateCPULimited.SetActive(kind == Kind.ComputerOnly);
    }

    /// <summary>Returns a dash for computer opponents, who have no title points.</summary>
    public static string getTitlePointText(ulong playerId, uint titlePoints) => ed.IsCPUDataStatus(playerId, false) ? " - " : $"{titlePoints:#,0}";
}
