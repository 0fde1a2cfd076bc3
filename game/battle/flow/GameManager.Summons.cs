using BattleCompute;

/// <summary>The units that enemies bring into a battle: replacements, helpers, and revived enemies.</summary>
public partial class GameManager
{
    private const float NearestStep = 20, FarthestStep = 100;

    /// <summary>The figures of enemies that may be summoned. They are loaded with the map.</summary>
    private UnitSpriteCreate.OrderInfo[] cachedAIOrderList = [];

    public void ChangeEmUnit(CharacterUnit parent, uint characterId, uint level)
    {
        if (parent is not CharacterEnemy) return;
        CreateWaveUnit(characterId, level, parent.enemyType, null, enemy =>
        {
            mapManager.ReceiveEnemyIsChange(parent); // before the old one leaves, because it could be the last boss
            enemy.Change(parent);
        });
    }

    public void CreateEmUnit(CharacterUnit parent, uint characterId, uint level, int count)
    {
        if (parent is not CharacterEnemy) return;
        for (; count > 0 && mapManager.GetTargetAttackerCount() <= MapManager.maxTargetAttacker; count--)
        {
            mapManager.ReceiveEnemyIsCreate(CreateWaveUnit(characterId, level, parent.enemyType, null, enemy =>
            {
                float reach = enemy.radius + parent.radius;
                enemy.Create(parent, reach + NearestStep, reach + FarthestStep);
                enemy.mapPosition += container.map.FindWayOut(enemy.mapPosition + GameUtility.cMapGridOffset, enemy.radius);
            }));
        }
    }

    /// <summary>Revives all defeated enemies of a character.</summary>
    public void ResurrectEmUnit(uint characterId)
    {
        foreach (var unit in GetAllEmUnits().Where(unit => unit.chara_id == characterId && !unit.isAlive).ToList())
        {
            if (unit is not CharacterEnemy enemy) continue;
            mapManager.ReceiveEnemyIsResurrect(enemy);
            enemy.Ressurect();
            enemy.WaveTurn();
            waveMng.EmDeckEmit(enemy);
        }
    }

    /// <summary>Returns the strengthened units.</summary>
    public List<CharacterUnit> BuffEmUnit(
        uint characterId, int atkUpValue, int atkUpTurn, int protectValue, int protectTurn, int barrierValue, int barrierTurn)
    {
        var strengthened = GetEmUnits().Where(unit => unit.chara_id == characterId && unit is CharacterEnemy).ToList();
        foreach (CharacterEnemy enemy in strengthened) enemy.Buff(atkUpValue, atkUpTurn, protectValue, protectTurn, barrierValue, barrierTurn);
        return strengthened;
    }

    // ---- preloading ---------------------------------------------------------------------------------------------

    private void LoadAIUnitMotionList()
    {
        var ed = ExternalData.instance;
        cachedAIOrderList = mapManager.cacheAttackerImage.Select(id =>
        {
            var unit = ed.GetUnit(id, GameConfig.BattleMode.Normal);
            return GameUtility.OrderCreate(unit, ed.GetAIData((int)unit.aiid).FindSkillIds().Select(skill => ed.GetSkill(skill)));
        }).ToArray();
        foreach (var order in cachedAIOrderList) UnitSpriteCreate.instance.AddLoadList(order);
    }

    public void ReloadAIUnitGimmick()
    {
        foreach (var order in cachedAIOrderList) UnitSpriteCreate.instance.AddLoadGimmickList(order);
    }

    /// <summary>Returns all characters that a character can summon, directly or through others.</summary>
    public static List<uint> GetUnitIdListInAIData(uint characterId)
    {
        var found = new List<uint>();
        Follow(characterId);
        return found;

        void Follow(uint id)
        {
            var ed = ExternalData.instance;
            foreach (uint next in ed.GetAIData((int)ed.GetUnit(id, GameConfig.BattleMode.Normal).aiid).FindCharacterIds())
            {
                if (found.Contains(next)) continue;
                found.Add(next);
                Follow(next);
            }
        }
    }
}
