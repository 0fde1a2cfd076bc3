/// <summary>Who has come, who is there and who was beaten.</summary>
public partial class MapManager
{
    private int attackerDeadCount;
    /// <summary>Those whom one attack defeats, while one is counted.</summary>
    private int attackerDeadCountOnePhase;
    private bool attackerDeadIncrement;
    private int bossCount, bossDeadCount;

    /// <summary>Those on the field with those who are on their way.</summary>
    public int GetTargetAttackerCount() => gm.GetEmUnits().Count(unit => unit.isTarget) + gm.waveMng.GetTargetEmUnitCount();

    public bool IsTargetAttackerCountMax() => GetTargetAttackerCount() > maxTargetAttacker;

    /// <summary>The map is won. A map whose bosses must fall but that has none asks for everybody.</summary>
    public bool CheckAllAttackerDestroy() => mapInfo.clearCond == (int)MapInfo.ClearCond.DestroyBoss && bossCount > 0
        ? bossDeadCount >= bossCount
        : waveList.Count == 0 && GetTargetAttackerCount() == 0;

    public int GetBossCount() => bossCount;

    public int GetActiveBossCount() => bossCount - bossDeadCount;

    public bool IsFirstBoss() => bossDeadCount == 0;

    // ---- what happens to enemies --------------------------------------------------------------------------------

    public void ReceiveEnemyIsDead(CharacterUnit unit)
    {
        CountWave(unit, -1);
        attackerDeadCount++;
        if (unit.isBoss) bossDeadCount++;
        if (attackerDeadIncrement) attackerDeadCountOnePhase++;
        gm.SetMaxSubAchivement((int)GameConfig.SubMissionConditionType.KillEnemySynchroCount, attackerDeadCountOnePhase);
    }

    /// <summary>Another one has taken its place, it has come back, or another one has called it.</summary>
    public void ReceiveEnemyIsChange(CharacterUnit unit) => ReceiveEnemyIsCreate(unit);

    public void ReceiveEnemyIsResurrect(CharacterUnit unit) => ReceiveEnemyIsCreate(unit);

    public void ReceiveEnemyIsCreate(CharacterUnit unit)
    {
        CountWave(unit, 1);
        if (unit.isBoss) bossCount++;
    }

    /// <summary>Where players meet there are no waves.</summary>
    private void CountWave(CharacterUnit unit, int change)
    {
        if (unit.wIndex < waveAttackerCount.Length) waveAttackerCount[unit.wIndex] += change;
    }

    /// <summary>Counts whom one attack defeats.</summary>
    public void BeginDeadEnemyIncrement() => (attackerDeadCountOnePhase, attackerDeadIncrement) = (0, true);

    public void EndDeadEnemyIncrement() => (attackerDeadCountOnePhase, attackerDeadIncrement) = (0, false);
}
