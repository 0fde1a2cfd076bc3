using Net;

public partial class ExternalData
{
    public enum LeagueBattleKind { Normal, FriendBattle, TutorialBattle }

    /// <summary>The player's league party, as it is sent to the opponent.</summary>
    public partial class LeagueTeam
    {
        public uint seasonId;
        public ulong playerID;
        public string playerName;
        public uint playerRank, titlePoint, titleId, frameId, totalLevel;
        public int winningStreak;
        public CharaData[] teamCharacters;

        /// <summary>The same party; its units stay shared.</summary>
        public LeagueTeam Clone() => (LeagueTeam)MemberwiseClone();
    }

    /// <summary>What the host tells the guest.</summary>
    public class LeagueTeamHost
    {
        public string hash;
        public LeagueTeam leagueTeam;

        public LeagueTeamHost() { }

        public LeagueTeamHost(string hash, LeagueTeam leagueTeam) => (this.hash, this.leagueTeam) = (hash, leagueTeam.Clone());
    }
}
