using Net;
using RTPvPChamp;

/// <summary>Sets up units and places them on the field.</summary>
public partial class GameManager
{
    private const int AllAbilities = 10;

    /// <summary>Sets a unit's character, its number and the functions with which it calls the battle.</summary>
    public void SettingUnit(CharaData data, CharacterUnit unit, ClientRuleData[] rules, bool isSupport)
    {
        if (data == null) return;
        unit.SetUnitData(data, rules, isSupport);
        unit.SetUniqueId(unitCurrentUniqueId++);
        GiveEffects(unit);
        unit.damageEmit = damage => EmitDamageLabel(damage, unit);
        unit.hitEmit = attacker => EmitHitLabel(attacker, unit);
        unit.slipEmit = damage => CreateDamageLabel(damage, damage, unit);
        unit.healEmit = heal => EmitHealLabel(heal, unit);
        unit.missEmit = EmitMissLabel;
        (unit.statusLabelCreate, unit.buddyLabelCreate) = (CreateStatusLabel, CreateBuddyLabel);
        unit.moveAreaCall = MoveAreaPoint;
        (unit.escapeReceiveCall, unit.sharedRemoveCall) = (EscapeReceive, DeadRemoveSharedBind);
        unit.SetGimmickList(gimmicks);
        unit.statusLabelController.Init();
        unit.statusLabelController.Begin();
    }

    // ---- enemies ------------------------------------------------------------------------------------------------

    /// <param name="setUp">Called before the enemy gets its character.</param>
    /// <param name="immediate">Called when the unit is complete.</param>
    public CharacterEnemy CreateWaveUnit(
        uint characterId, uint level, WaveInfo.Type type, Action<CharacterEnemy> setUp = null, Action<CharacterEnemy> immediate = null)
    {
        var enemy = new SceneObject("unit").Add<CharacterEnemy>();
        // Enemies that were summoned by others must be restored with a saved battle, too.
        enemy.WaveSetUp(new() { id = (int)characterId, level = level, type = (int)type });
        setUp?.Invoke(enemy);
        EmitEmUnit(new() { chara_id = characterId, chara_level = level, ability_count = AllAbilities }, enemy);
        enemy.enemyType = type;
        immediate?.Invoke(enemy);
        if (enemy.isBoss) MountBossSetting(enemy);
        else enemy.SetHpBar(process.CreateHpBar, -1);
        return enemy;
    }

    public void EmitEmUnit(CharaData data, CharacterEnemy enemy)
    {
        enemy.transform.SetParent(transform);
        enemy.SetBattleMode(battleMode);
        SettingUnit(data, enemy, null, false);
        enemy.deadReceiveCall = process.BeatOffEnemy;
        enemy.SetFieldBuff(GetEmField(enemy, true));
        enemy.SetFieldBuffEnemy(GetMyField(enemy, false));
        enemy.SetCurrentDeck(GetEmUnits());
        enemy.SetEnemyDeck(GetMyUnits());
        enemy.allCurrentDeck = GetAllEmUnits();
        enemy.select = GetEnemyTargetDeck;
        enemy.SetLabelCreateCall(() => Make(container.countdownLabelTemplate, container.panelRoot));
        enemy.WaveTurn();
        waveMng.EmDeckEmit(enemy);
    }

    /// <summary>Lets an enemy appear. Returns the effect that shows it, or null.</summary>
    public SpriteEffectController MountEmUnit(CharacterUnit enemy)
    {
        enemy.isMounted = true;
        if (!enemy.IsResurrected())
        {
            MountUnit(enemy, enemyBossBoost);
            enemy.NearTargetDir();
            process.enemyList.Add(enemy);
            if (BossBattleManager.instance.IsValidBoss(enemy)) BossBattleManager.instance.CreateBoss(enemy, BossBase.Camp.Foe, waveMng.waveSkip);
            process.IsWaveTurn();
            if (!waveMng.waveSkip)
            {
                foreach (var unit in GetMyUnits()) unit.NearTargetDir();
            }
        }
        return waveMng.waveSkip || enemy.isBossParts ? null : CreateMountEffect(enemy.ControllerTrans);
    }

    // ---- figures ------------------------------------------------------------------------------------------------

    public void MountMyUnit(CharacterUnit unit)
    {
        unit.isMounted = true;
        MountUnit(unit, friendBossBoost);
        unit.SetHpBar(process.CreateHpBar, process.alertHP);
        unit.dir = unit.dir; // turns the new figure, too
        unit.sceneObject.SetActive(true);
        unit.BattleUpdate();
    }

    private void MountUnit(CharacterUnit unit, BossBoostData boost)
    {
        var figure = UnitSpriteCreate.instance.CreateUnit(unit.order);
        figure.transform.SetParent(container.panelCenterRoot);
        figure.transform.localScale = Vector3.one;
        figure.SetLayer(viewLayer);
        figure.SetRenderQueue(renderQueue_centerPanel);
        figure.SetActive(false);
        figure.PlayStand();
        if (process.isMountOffset && !waveMng.waveSkip) unit.mapPosition = MapToAreaCenter(unit.mapPosition);
        unit.SetSpriteController(figure);
        unit.SetBossBoost(boost);
        unit.SetPlateSprite(CreateHeadSign);
        unit.SetShadowSprite(() => process.CreateShadowEffect(unit));
        unit._buffEnumerator = UpdateBuffEffect(unit, figure);
    }

    // ---- units that leave ---------------------------------------------------------------------------------------

    /// <summary>Called when an enemy flees, turns into another one, or leaves with its boss.</summary>
    public void EscapeReceive(CharacterUnit unit) => mapManager.ReceiveEnemyIsDead(unit);

    /// <summary>Ends a bind that two units share when one of them is gone.</summary>
    public void DeadRemoveSharedBind(int uniqueId)
    {
        var other = GetAliveAllUnits().FirstOrDefault(unit => unit.uniqueId == uniqueId);
        if (other != null) other.buff.SetSharedId(-1);
    }
}
