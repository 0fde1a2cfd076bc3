public partial class MapManager
{
    /// <summary>How far a battle has come on its way over the maps, in case it breaks off.</summary>
    public partial class MileStone
    {
        public bool isRecord;
        public int seed;
        public uint missionId;
        public int mapIndex;
        public Wave[] waveList = [];
        public int[] waveCreateCount = [], waveAttackerCount = [];
        public int totalAttackerCount;
        public int waveIndex, waveCount;
        public int[] attackerCreateCounts = [];
        public int attackerCreateCount, attackerDeadCount;
        public int bossCount, bossDeadCount;
        public bool isAfterWaitDestroyAll;

        public void Record(MapManager manager) { }

        public void Reflect(MapManager manager) { }
    }
}
