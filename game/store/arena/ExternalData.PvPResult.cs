using Net;

public partial class ExternalData
{
    /// <summary>The result of an arena battle.</summary>
    public class PvPResultData
    {
        public uint result, get_point;
        public List<CharaData> team;
        public PlayerPvPData u_pvp;
        public int maxFloor;
        /// <summary>The rewards of all reached floors, by floor and as a list.</summary>
        public OrderedDictionary<uint, BoxData> pvp_floor_event_dict = new();
        public List<BoxData> pvp_floor_event_info = [];
        public uint tokkouArenaPoint;
        /// <summary>The rewards for defeated phantoms, by phantom.</summary>
        public OrderedDictionary<uint, BoxData> phantom_win_event_info = new();

        public PvPResultData(
            uint result, uint getPoint, List<CharaData> team, PlayerPvPData pvp, int maxFloor,
            OrderedDictionary<string, PvPFloorEventInfo> floors, uint arenaPointCorrection, OrderedDictionary<string, BoxData> phantoms)
        {
            this.result = result;
            get_point = getPoint;
            this.team = team;
            u_pvp = pvp;
            this.maxFloor = maxFloor;
            tokkouArenaPoint = arenaPointCorrection;
            foreach (var floor in floors.Values) AddFloor(floor);
            foreach (var (key, reward) in phantoms)
            {
                if (reward.type != 0 && uint.TryParse(key, out var phantomId)) phantom_win_event_info[phantomId] = reward;
            }
        }

        private void AddFloor(PvPFloorEventInfo floor)
        {
            var line = floor.info.Values.FirstOrDefault(line => line != null && line.type != 0);
            if (line == null) return;
            var reward = new BoxData(line);
            pvp_floor_event_dict[floor.pvp_floor_id] = reward;
            pvp_floor_event_info.Add(reward);
        }
    }
}
