using Net;
using System.Text.Json.Serialization;

public partial class UserInfo
{
    public partial class OpponentPlayerData
    {
        public OpponentPlayerData() { }

        public OpponentPlayerData(uint cycleId) => this.cycleId = cycleId;

        /// <summary>Whether there has been no opponent since the player's record was created.</summary>
        [JsonIgnore] public bool isResetPlayerData => cycleId == uint.MaxValue;

        [JsonIgnore] public bool isExistPlayerData => opponentId != 0 && opponentCharaId != 0 && opponentCharaLv != 0;

        [JsonIgnore] public bool isS10User => ExternalData.instance.IsLastLeagueTitleData(titleId);

        [Offered]
        public void SetLeagueResultData(uint type) => leagueResultType = type;

        public void SetCharaData(CharaData leader)
        {
            opponentCharaId = leader.chara_id;
            opponentCharaLv = leader.chara_level;
            opponentSkillLevel = leader.skill_level;
            opponentAbilityCount = leader.ability_count;
            opponentLuck = leader.luck;
            opponentPlusS = leader.plus_s;
            opponentPlusA = leader.plus_a;
            opponentPlusD = leader.plus_d;
            opponentPlusSP = leader.plus_sp;
            opponentExlimitCount = leader.exlimit_count;
            opponentGrade = leader.grade;
        }

        public CharaData GetCharaData() => new()
        {
            chara_id = opponentCharaId, chara_level = opponentCharaLv, skill_level = opponentSkillLevel, ability_count = opponentAbilityCount,
            luck = opponentLuck, plus_s = opponentPlusS, plus_a = opponentPlusA, plus_d = opponentPlusD, plus_sp = opponentPlusSP,
            exlimit_count = opponentExlimitCount, grade = opponentGrade,
        };

        public OpponentPlayerData Clone() => (OpponentPlayerData)MemberwiseClone();
    }

    /// <summary>Whether the league frame differs from the one that was last shown. The rank within the frame is ignored.</summary>
    public bool IsChangeFrameInfo(RtPvP2FrameInfoData frame) => (leagueFrameInfo.frame_id, leagueFrameInfo.rtpvp2_id) != (frame.frame_id, frame.rtpvp2_id);

    public bool UpdateLeagueFrameId(RtPvP2FrameInfoData frame)
    {
        if (!IsChangeFrameInfo(frame)) return false;
        leagueFrameInfo = frame.Clone();
        Save();
        return true;
    }

    [Offered]
    public LeagueItemInfo GetCacheLeagueItemInfo() => leagueItemInfo;

    public void UpdateLeagueItem(LeagueItemInfo items) => leagueItemInfo = items;
}
