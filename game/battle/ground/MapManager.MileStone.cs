public partial class MapManager
{
    /// <summary>How far a battle has come on its way over the maps, in case it breaks off.</summary>
    public partial class MileStone
    {
        public bool isRecord;
        public int seed;
        public uint missionId;
        public int mapIndex;
    }
}
