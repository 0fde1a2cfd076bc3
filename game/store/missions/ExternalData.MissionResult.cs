using Net;

public partial class ExternalData
{
    /// <summary>The result of a story, event or trial mission. A dictionary is null if the server has sent none.</summary>
    public class MissionResultData
    {
        /// <summary>Whether each goal was reached before, and whether it was reached in this battle.</summary>
        public bool[] subMissionFlagBefore = [], subMissionFlagAfter = [];
        public float getCoin, getExp, nowExpSum;
        public float coinBonusRatio, expBonusRatio, charaExpBonusRatio;
        public int getJewel;
        /// <summary>The friend points that the mission has brought.</summary>
        public uint friendPoints;
        public int rankBefore, rankAfter;
        public OrderedDictionary<string, EventInfoData> stage_event_info = new(), drop_event_info = new(), mission_bonus_event_info = new();
        public OrderedDictionary<string, MapEventInfoData> rare_map_event_info = new();
        public List<BoxData> mission_sub_event_info = [];
        public int meetBonusNum;
        /// <summary>The team at the start, which the battle sets, and its units in the server's answer.</summary>
        public List<CharaData> beforeCharas = [], afterCharas = [];
        public uint tokkouTrialCoinCorrection;

        public MissionResultData() { }

        public MissionResultData(
            List<bool> subMissionBefore, List<bool> subMissionAfter, float getCoin, float getExp, float nowExpSum,
            float coinBonusRatio, float expBonusRatio, float charaExpBonusRatio,
            int getJewel, int rankBefore, int rankAfter, uint trialCoinCorrection,
            OrderedDictionary<string, EventInfoData> drops, OrderedDictionary<string, EventInfoData> stage,
            OrderedDictionary<string, EventInfoData> missionBonus, OrderedDictionary<string, MapEventInfoData> rareMaps,
            OrderedDictionary<string, MissionSubEventInfoData> subMissions, OrderedDictionary<string, CharaData> charas, int meetBonusNum)
        {
            SetProgress(subMissionBefore, subMissionAfter, getCoin, getExp, nowExpSum, coinBonusRatio, expBonusRatio, charaExpBonusRatio);
            this.getJewel = getJewel;
            this.rankBefore = rankBefore;
            this.rankAfter = rankAfter;
            tokkouTrialCoinCorrection = trialCoinCorrection;
            drop_event_info = drops is { Count: > 0 } ? drops : null;
            stage_event_info = stage is { Count: > 0 } ? stage : null;
            mission_bonus_event_info = missionBonus;
            rare_map_event_info = rareMaps;
            this.meetBonusNum = meetBonusNum;
            beforeCharas = null;
            SetGains(subMissions, charas);
        }

        protected void SetProgress(
            List<bool> subMissionBefore, List<bool> subMissionAfter, float getCoin, float getExp, float nowExpSum,
            float coinBonusRatio, float expBonusRatio, float charaExpBonusRatio)
        {
            subMissionFlagBefore = [.. subMissionBefore];
            subMissionFlagAfter = [.. subMissionAfter];
            this.getCoin = getCoin;
            this.getExp = getExp;
            this.nowExpSum = nowExpSum;
            this.coinBonusRatio = coinBonusRatio;
            this.expBonusRatio = expBonusRatio;
            this.charaExpBonusRatio = charaExpBonusRatio;
        }

        /// <summary>Sets the rewards of the goals, and the units of the answer that are in the client's table.</summary>
        protected void SetGains(OrderedDictionary<string, MissionSubEventInfoData> subMissions, OrderedDictionary<string, CharaData> charas)
        {
            var lines = subMissions?.Values.SelectMany(subMission => subMission.info.Values) ?? [];
            mission_sub_event_info = lines.Where(line => line != null && line.type != 0).Select(line => new BoxData(line)).ToList();
            afterCharas = charas?.Values.Where(chara => instance.IsExistUnit(chara.chara_id)).ToList() ?? [];
        }
    }
}
