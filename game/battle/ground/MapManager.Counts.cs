/// <summary>Counts the enemies: those that have appeared, that are on the field, and that were defeated.</summary>
public partial class MapManager
{
    private int attackerDeadCount;
    /// <summary>The number of enemies that the current attack has defeated.</summary>
    private int attackerDeadCountOnePhase;
    private bool attackerDeadIncrement;
    private int bossCount, bossDeadCount;

    /// <summary>The number of enemies on the field and on their way to it.</summary>
    public int GetTargetAttackerCount() => gm.GetEmUnits().Count(unit => unit.isTarget) + gm.waveMng.GetTargetEmUnitCount();

    public bool IsTargetAttackerCountMax() => GetTargetAttackerCount() > maxTargetAttacker;

    /// <summary>Whether the map is won. If its bosses must be defeated but it has none, all enemies must be.</summary>
    public bool CheckAllAttackerDestroy() => mapInfo.clearCond == (int)MapInfo.ClearCond.DestroyBoss && bossCount > 0
        ? bossDeadCount >= bossCount
        : waveList.Count == 0 && GetTargetAttackerCount() == 0;

    public int GetBossCount() => bossCount;

    public int GetActiveBossCount() => bossCount - bossDeadCount;

    public bool IsFirstBoss() => bossDeadCount == 0;

    // ---- events -------------------------------------------------------------------------------------------------

    public void ReceiveEnemyIsDead(CharacterUnit unit)
    {
        CountWave(unit, -1);
        attackerDeadCount++;
        if (unit.isBoss) bossDeadCount++;
        if (attackerDeadIncrement) attackerDeadCountOnePhase++;
        gm.SetMaxSubAchivement((int)GameConfig.SubMissionConditionType.KillEnemySynchroCount, attackerDeadCountOnePhase);
    }

    /// <summary>Called when an enemy has taken the place of another one, was revived, or was summoned.</summary>
    public void ReceiveEnemyIsChange(CharacterUnit unit) => ReceiveEnemyIsCreate(unit);

    public void ReceiveEnemyIsResurrect(CharacterUnit unit) => ReceiveEnemyIsCreate(unit);

    public void ReceiveEnemyIsCreate(CharacterUnit unit)
    {
        CountWave(unit, 1);
        if (unit.isBoss) bossCount++;
    }

    /// <summary>There are no waves in battles between players.</summary>
    private void CountWave(CharacterUnit unit, int change)
    {
        if (unit.wIndex < waveAttackerCount.Length) waveAttackerCount[unit.wIndex] += change;
    }

    /// <summary>Counts the enemies that a single attack defeats.</summary>
    public void BeginDeadEnemyIncrement() => (attackerDeadCountOnePhase, attackerDeadIncrement) = (0, true);

    public void EndDeadEnemyIncrement() => (attackerDeadCountOnePhase, attackerDeadIncrement) = (0, false);
}
