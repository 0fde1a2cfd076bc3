/// <summary>The way over a mission's maps, and who comes on each. Every map is empty and the last until it is built.</summary>
public partial class MapManager
{
    public int seed;
    public uint missionId;
    public int mapIndex;
    public MissionInfo missionInfo { get; private set; }
    public readonly List<MapObjSort> mapObjSorts = [], mapObjBacks = [], mapObjGimmicks = [];
    public bool isFinishedLoadMap => true;

    public bool ExistNextMap() => false;

    public bool GoToNextMap() => false;

    public void CreateWaveList() { }

    public void CreateEnemyAtTurnStart() { }

    public void CreateEnemyAtTurnEnd() { }

    /// <summary>The map is won.</summary>
    public bool CheckAllAttackerDestroy() => false;

    public void ReceiveEnemyIsDead(CharacterUnit unit) { }

    public void ReceiveEnemyIsChange(CharacterUnit unit) { }

    public void ReceiveEnemyIsResurrect(CharacterUnit unit) { }

    public void ReceiveEnemyIsCreate(CharacterUnit unit) { }

    /// <summary>Counts whom one attack defeats.</summary>
    public void BeginDeadEnemyIncrement() { }

    public void EndDeadEnemyIncrement() { }

    public int GetActiveBossCount() => 0;
}
