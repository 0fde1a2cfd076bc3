using Net;
using static ExternalData;

/// <summary>Somebody whom the player has met in the league, and how that ended.</summary>
public sealed class LeagueMatchingRecordItem : LanguageUtil
{
    private const float Alone = -14, BelowRank = -36;
    /// <summary>Where others are asked to be friends.</summary>
    private static readonly Vector3 AtRight = new(393, 36);

    public FriendListItem friendListItem;
    public Transform standing;
    public SceneObject titlePointString, resultWin, resultLose, resultDraw;
    public UILabel titlePointLabel;
    public LeagueLeaguePlate leaguePlate;
    /// <summary>In place of points, or beside them.</summary>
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

    /// <summary>Right after the battle, when everybody knows how it has ended.</summary>
    public void SetMatchingRecordItem(FriendData opponent, FriendListType list, uint titlePoints)
    {
        friendListItem.SetFriendState(opponent, list);
        Show(ed.isFriendBattle ? Kind.None : Kind.Points, getTitlePointText(opponent.player_id, titlePoints));
        bool isComputer = !ed.isFriendBattle && IsCPUData(opponent.player_id);
        leaguePlateCPULimited.SetActive(isComputer);
        friendListItem.resultFriendRequestObj.SetActive(!isComputer); // the plate takes its place
        if (isComputer) friendListItem.rankValue.text = "-";
        leaguePlateCPULimited.transform.localPosition = AtRight;
        foreach (var mark in (SceneObject[])[resultWin, resultLose, resultDraw]) mark.SetActive(false);
    }

    private enum Kind { None, Points, LastTitle, ComputerOnly }

    private void Show(Kind kind, string points)
    {
        var name = friendListItem.nameValue.transform;
        name.localPosition = name.localPosition with { x = 0 }; // all lines begin at the same place
        standing.localPosition = standing.localPosition with { y = friendListItem.RankParent.isActiveSelf ? BelowRank : Alone };
        titlePointString.SetActive(kind == Kind.Points);
        titlePointLabel.sceneObject.SetActive(kind == Kind.Points);
        titlePointLabel.text = ed.GetLanguageData("system_664", points);
        leaguePlate.sceneObject.SetActive(kind == Kind.LastTitle);
        leaguePlateCPULimited.SetActive(kind == Kind.ComputerOnly);
    }

    /// <summary>The computer's players have none to speak of.</summary>
    public static string getTitlePointText(ulong playerId, uint titlePoints) => ed.IsCPUDataStatus(playerId, false) ? " - " : $"{titlePoints:#,0}";
}
