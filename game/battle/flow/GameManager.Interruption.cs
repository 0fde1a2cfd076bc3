using Net;

/// <summary>Saves the battle at each turn, so that it can be resumed after the program was closed.</summary>
public partial class GameManager
{
    /// <summary>The campaign bonuses of units in this battle. A resumed battle keeps those that were valid when it began.</summary>
    private List<SpecialAttackInputParam> interrputedTokkouList = [];

    public void UpdateInterruption()
    {
        var ed = ExternalData.instance;
        waveMng.ResetSkip();
        var saved = interruptedData = new()
        {
            waveCount = waveMng.waveCount,
            dropsFloor = [.. dropsFloor], drops = [.. drops], gemsFloor = [.. gemsFloor], gems = [.. gems], raritys = dropRares,
            selectIndex = process.selectIndex, selectDeck = process.selectDeck, isSelectedDeck = process.isSelectedDeck,
            gimmickDead = gimmickDead, isActiveEnemy = process.isActiveEnemy, turnRand = turnRand, maxDamage = maxDamage, maxjutu = maxjutu,
            currentTurn = process.turn, missionTurn = process.missionTurn, maxCombo = process.maxCombo,
            towerUsedTeams = [.. ed.userInfo.towerUsedTeams ?? []], towerDefeat = ed.userInfo.towerDefeat,
            towerSentTeams = [.. ed.userInfo.towerSentTeams ?? []],
            deadBossId = process.deadBossId, lastMapId = process.changeMapId,
            tokkouList = interrputedTokkouList,
            enemies = [.. process.enemyList.Select(Record)],
            useInterruption = true, version = NetworkManager.appVersion,
        };
        saved.map.Record(mapManager);
        saved.item.Record(itemMng);
        saved.BossBoostRecord(friendBossBoost);
        saved.SetSelectBuddys(process.deckList);
        for (int i = 0; i < saved.subMissions.Length; i++)
            saved.subMissions[i] = ed.subMissionAchievementInfo.GetAchievementValue((GameConfig.SubMissionConditionType)i);
        foreach (var gimmick in gimmicks) gimmick.Record();
        saved.gimmicks = [.. gimmicks.Select(gimmick => gimmick.status)];
        process.InterruptedInternal(saved);
        saved.Save();
        ed.RecordTotalDamage();
    }

    private static CharacterUnit.InterruptedUnit Record(CharacterUnit unit)
    {
        var record = new CharacterUnit.InterruptedUnit();
        record.Record(unit);
        return record;
    }

    private void ReflectDrops(BattleInterruptedData saved)
    {
        dropsFloor.Clear();
        dropsFloor.AddRange(saved.dropsFloor);
        drops.Clear();
        drops.AddRange(saved.drops);
        gemsFloor.Clear();
        gemsFloor.AddRange(saved.gemsFloor);
        gems.Clear();
        gems.AddRange(saved.gems);
        saved.raritys.CopyTo(dropRares, 0);
        dropCount = drops.Count;
        container.dropLabel.text = $"{dropCount:D2}";
    }

    public SpecialAttackInputParam GetTokkouChara(uint unitId)
    {
        var known = interrputedTokkouList.Find(gains => gains.charaId == unitId);
        if (known != null || interruptedData != null) return known;
        known = ExternalData.instance.GetBattleTokkouChara(unitId);
        if (known != null) interrputedTokkouList.Add(known);
        return known;
    }
}

[Offered]
public partial class GameManager
{
    public CharaData[] interruptedStartUnits => interruptedData?.startUnits;
    public ulong interruptedPhantomId => interruptedData?.phantomId ?? 0;
}
