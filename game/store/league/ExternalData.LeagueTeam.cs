using Net;

public partial class ExternalData
{
    public enum LeagueBattleKind { Normal, FriendBattle, TutorialBattle }

    /// <summary>The player's league team, as it is sent to the opponent.</summary>
    public partial class LeagueTeam
    {
        public uint seasonId;
        public ulong playerID;
        public string playerName;
        public uint playerRank, titlePoint, titleId, frameId, totalLevel;
        public int winningStreak;
        public CharaData[] teamCharacters;

        /// <summary>Returns the team of the player on this device. The receivers calculate its season and total level.</summary>
        public static LeagueTeam ConvertLeagueTeamData(ExternalData store)
        {
            var player = store.userInfo;
            return new()
            {
                playerID = store.getPlayerId, playerName = store.getPlayerName, playerRank = store.getPlayerRank,
                titlePoint = player.rtpvp2Data?.title_pt ?? 0, titleId = player.rtpvp2Data?.title_id ?? 0, winningStreak = player.rtpvp2Data?.wins_count ?? 0,
                frameId = store.getFrameInfoData.frame_id, teamCharacters = [.. store.currentLeagueTeamCharaDatas],
            };
        }

        /// <summary>Returns the player and the team in the form that lists of players show.</summary>
        public FriendData ToFriendData() =>
            new FriendData().SetParam(playerID, playerRank, playerName, frameId, teamCharacters, instance.GetFriendData(playerID).favorite_flag, titleId);

        /// <summary>Returns a copy, which shares its units with the original.</summary>
        public LeagueTeam Clone() => (LeagueTeam)MemberwiseClone();
    }

    /// <summary>The data that the host sends to the guest.</summary>
    public class LeagueTeamHost
    {
        public string hash;
        public LeagueTeam leagueTeam;

        public LeagueTeamHost() { }

        public LeagueTeamHost(string hash, LeagueTeam leagueTeam) => (this.hash, this.leagueTeam) = (hash, leagueTeam.Clone());
    }
}
