using static ExternalData;
using static TransitMode;

/// <summary>Both teams after a friend battle.</summary>
public partial class LeagueResultPageManager
{
    [Serializable]
    public class DataLeagueFriendBattleResult
    {
        public LeagueResultIssue resultIssue;
        public Transform friendListItemAnchor, myselfListItemAnchor;
        public FriendListItem friendListItem;
        public UIButton finishButton;
    }

    public DataLeagueFriendBattleResult dataFriendBattleLeagueResult = new();

    public void OnClickFriendBattleFinishButton()
    {
        PlaySelect();
        Open(LeagueResult_FriendBattleFriendRequest);
    }

    private sealed class PageLeagueFriendBattleResult(LeagueResultPageManager manager) : PageBase(manager, manager.rootPageLeagueResultFriendBattle)
    {
        private readonly DataLeagueFriendBattleResult data = manager.dataFriendBattleLeagueResult;
        private bool isInitialized;

        public override bool isOnTransitMode(TransitMode mode) => mode == LeagueResult_FriendBattle;

        public override void Start()
        {
            base.Start();
            if (isInitialized) return;
            isInitialized = true;
            data.resultIssue.Initialize();
            ed.friendListType = FriendListType.LeagueFriendBattleResult;
            if (ed.isExistOtherLeagueTeam) SetTeamItem(data.friendListItemAnchor, ed.otherLeagueTeam);
            SetTeamItem(data.myselfListItemAnchor, LeagueTeam.ConvertLeagueTeamData(ed));
        }

        private void SetTeamItem(Transform anchor, LeagueTeam team)
        {
            var row = data.friendListItem.Copy(anchor);
            row.Get<BoxCollider>().enabled = false;
            row.SetFriendState(new Net.FriendData().SetParam(team.playerID, team.playerRank, team.playerName, team.frameId, team.teamCharacters, 0, team.titleId), []);
        }
    }
}
