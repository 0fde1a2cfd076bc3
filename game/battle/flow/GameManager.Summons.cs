using BattleCompute;

/// <summary>Whom enemies bring into a battle: others in their place, helpers, and those who had fallen.</summary>
public partial class GameManager
{
    private const float NearestStep = 20, FarthestStep = 100;

    /// <summary>The figures of those who may come, which are fetched with the map.</summary>
    private UnitSpriteCreate.OrderInfo[] cachedAIOrderList = [];

    public void ChangeEmUnit(CharacterUnit parent, uint characterId, uint level)
    {
        if (parent is not CharacterEnemy) return;
        CreateWaveUnit(characterId, level, parent.enemyType, null, enemy =>
        {
            mapManager.ReceiveEnemyIsChange(parent); // before the other one leaves: it could be the last boss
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

    /// <summary>Brings all fallen ones of a character back.</summary>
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

    /// <summary>Those who were strengthened.</summary>
    public List<CharacterUnit> BuffEmUnit(
        uint characterId, int atkUpValue, int atkUpTurn, int protectValue, int protectTurn, int barrierValue, int barrierTurn)
    {
        var strengthened = GetEmUnits().Where(unit => unit.chara_id == characterId && unit is CharacterEnemy).ToList();
        foreach (CharacterEnemy enemy in strengthened) enemy.Buff(atkUpValue, atkUpTurn, protectValue, protectTurn, barrierValue, barrierTurn);
        return strengthened;
    }

    // ---- fetched in advance -------------------------------------------------------------------------------------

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

    /// <summary>Everybody whom a character can bring in, and whom those can.</summary>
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
