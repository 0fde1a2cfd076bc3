/// <summary>Who comes when. Nobody until it is built.</summary>
public partial class MapManager
{
    public void CreateWaveList() { }

    public void CreateEnemyAtTurnStart() { }

    public void CreateEnemyAtTurnEnd() { }

    /// <summary>The map is won.</summary>
    public bool CheckAllAttackerDestroy() => false;

    public int GetTargetAttackerCount() => 0;

    public int GetBossCount() => 0;

    public int GetActiveBossCount() => 0;

    public bool IsFirstBoss() => false;

    public bool IsLastBoss() => false;

    public void ReceiveEnemyIsDead(CharacterUnit unit) { }

    public void ReceiveEnemyIsChange(CharacterUnit unit) { }

    public void ReceiveEnemyIsResurrect(CharacterUnit unit) { }

    public void ReceiveEnemyIsCreate(CharacterUnit unit) { }

    /// <summary>Counts whom one attack defeats.</summary>
    public void BeginDeadEnemyIncrement() { }

    public void EndDeadEnemyIncrement() { }

    /// <summary>An entry that still brings enemies, or still waits. A saved battle keeps it.</summary>
    public class Wave
    {
        public int wIndex;
        public WaveInfo waveInfo = new();
        public int restCount, turn;
    }
}
