using Net;

public partial class ExternalData
{
    /// <summary>The result of a tower run.</summary>
    public class SRoadResultData : MissionResultData
    {
        public OrderedDictionary<string, EventInfoData> mission_event_info = new(), hit_bonus_event_info = new();
        public OrderedDictionary<string, MapEventInfoData> map_event_info = new(), map_first_event_info = new();
        /// <summary>The last map reached, and the highest combo.</summary>
        public int clearMap, maxHit;
        public bool denyContinue;
        public uint tokkouTavolenCoinCorrection;

        public SRoadResultData() { }

        public SRoadResultData(
            List<bool> subMissionBefore, List<bool> subMissionAfter, float getCoin, float getExp, float nowExpSum,
            float coinBonusRatio, float expBonusRatio, float charaExpBonusRatio, int rankBefore, int rankAfter, uint tavolenCoinCorrection,
            OrderedDictionary<string, EventInfoData> drops, OrderedDictionary<string, EventInfoData> mission,
            OrderedDictionary<string, EventInfoData> missionBonus, OrderedDictionary<string, EventInfoData> hitBonus,
            OrderedDictionary<string, MapEventInfoData> maps, OrderedDictionary<string, MapEventInfoData> rareMaps,
            OrderedDictionary<string, MapEventInfoData> firstMaps,
            OrderedDictionary<string, MissionSubEventInfoData> subMissions, OrderedDictionary<string, CharaData> charas)
        {
            SetProgress(subMissionBefore, subMissionAfter, getCoin, getExp, nowExpSum, coinBonusRatio, expBonusRatio, charaExpBonusRatio);
            this.rankBefore = rankBefore;
            this.rankAfter = rankAfter;
            tokkouTavolenCoinCorrection = tavolenCoinCorrection;
            stage_event_info = null;
            if (drops is { Count: > 0 }) drop_event_info = drops;
            mission_event_info = mission;
            mission_bonus_event_info = missionBonus;
            hit_bonus_event_info = hitBonus;
            map_event_info = maps;
            rare_map_event_info = rareMaps;
            map_first_event_info = firstMaps;
            SetGains(subMissions, charas);
        }
    }
}
