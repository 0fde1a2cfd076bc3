public partial class MapManager
{
    /// <summary>How far a battle has got through its maps, in case it is interrupted.</summary>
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

        public void Record(MapManager manager)
        {
            isRecord = true;
            (seed, missionId, mapIndex) = (manager.seed, manager.missionId, manager.mapIndex);
            waveList = [.. manager.waveList];
            (waveCreateCount, waveAttackerCount) = ([.. manager.waveCreateCount], [.. manager.waveAttackerCount]);
            (attackerCreateCounts, attackerCreateCount, totalAttackerCount) = ([.. manager.attackerCreateCounts],
                manager.attackerCreateCount, manager.totalAttackerCount);
            (waveIndex, waveCount, isAfterWaitDestroyAll) = (manager.waveIndex, manager.waveCount, manager.isAfterWaitDestroyAll);
            (attackerDeadCount, bossCount, bossDeadCount) = (manager.attackerDeadCount, manager.bossCount, manager.bossDeadCount);
        }

        public void Reflect(MapManager manager)
        {
            if (!isRecord) return;
            (manager.seed, manager.missionId, manager.mapIndex) = (seed, missionId, mapIndex);
            manager.waveList = [.. waveList];
            if (waveCreateCount.Length > 0) manager.waveCreateCount = [.. waveCreateCount];
            if (waveAttackerCount.Length > 0) manager.waveAttackerCount = [.. waveAttackerCount];
            if (attackerCreateCounts.Length > 0) manager.attackerCreateCounts = [.. attackerCreateCounts];
            (manager.attackerCreateCount, manager.totalAttackerCount) = (attackerCreateCount, totalAttackerCount);
            (manager.waveIndex, manager.waveCount, manager.isAfterWaitDestroyAll) = (waveIndex, waveCount, isAfterWaitDestroyAll);
            (manager.attackerDeadCount, manager.bossCount, manager.bossDeadCount) = (attackerDeadCount, bossCount, bossDeadCount);
        }
    }
}
