/// <summary>The shared HP of a team, pauses, and the ways to leave a battle.</summary>
public partial class GameManager
{
    /// <summary>Adds a unit's HP to the team's HP.</summary>
    public Counter GetHP(int own)
    {
        currentHP.value += own;
        return currentHP;
    }

    public Counter GetMaxHP(int own)
    {
        currentMaxHP.value += own;
        return currentMaxHP;
    }

    public void SetSelectHP(Counter hp, Counter maxHp)
    {
        (currentHP, currentMaxHP) = (hp, maxHp);
        container.lifeGauge.SetLife(hp, maxHp);
    }

    /// <summary>Scales the HP of arena opponents. Calculated with integers, so that 33 % of 1000 are 330.</summary>
    public static void SetPvPParamLife(Counter hp, Counter maxHp)
    {
        var rate = ExternalData.instance.PvPParamData?.arenaHp ?? 100;
        hp.value = maxHp.value = (int)((long)rate * maxHp.value / 100);
    }

    /// <summary>Shows a change of HP before it takes effect, for the player's side and for the other one.</summary>
    public void SimulateHp(CharacterUnit unit, int change) => container.lifeGauge.Simulate(Seen(unit, change));

    public void EmSimulateHp(CharacterUnit unit, int change) => container.vsLifeGauge.Simulate(Seen(unit, change));

    private static int Seen(CharacterUnit unit, int change) => change > 0 ? unit.GetInvertHealDamage(change) : change;

    // ---- healing the team ---------------------------------------------------------------------------------------

    public void DamageHeal(int heal)
    {
        CreateHealLabel(-1, heal, 0, (Vector2)container.lifeGauge.GetGlobalBarCenterPoint() * (ScreenHeight / 2), true, renderQueue_unitPanel);
        process.HealHPBarEffect();
        currentHP.value = Math.Min(currentMaxHP.value, currentHP.value + heal);
        foreach (var unit in GetMyUnits())
        {
            var effect = CreateHealCharaEffect();
            if (effect == null) continue;
            unit.AttachHealEffectFakeTrans(effect);
            effect.SetPlayEndDestroy(true);
            effect.PlayEffect();
        }
    }

    private int Lost => Math.Clamp(currentMaxHP.value - currentHP.value, 0, currentMaxHP.value);

    public void DamageHeal_Full() => DamageHeal(Lost);

    /// <summary>Heals the team before the next map.</summary>
    public void DamageHeal_Map() => DamageHeal((int)MathF.Ceiling(container.map.GetDamageHealRate() * Lost));

    public void NextFloorAbilityUnit()
    {
        var units = GetMyUnits().Concat(GetBackUnits()).ToList();
        foreach (var unit in units) unit.NextFloorAbility();
        foreach (var unit in units) unit.CheckAlive();
    }

    private void UpdateMapFloorLabel() => container.mapFloorLabel.text = $"{mapIndex + 1:#,0}/{mapManager.missionInfo?.mapCount}";

    public int mapIndex => mapManager.mapIndex;

    // ---- pauses -------------------------------------------------------------------------------------------------

    /// <summary>Stops everything for a moment, as when an attack hits.</summary>
    public void GameStop(float seconds) => timeStop = Math.Max(timeStop, seconds);

    /// <summary>Whether the player has paused the battle. Battles with other players are never paused.</summary>
    public bool IsUpdatePause => updatePause && process is not { isNetwork: true };

    private void SetUpdatePause(bool pause)
    {
        updatePause = pause;
        if (pause) touchMng.LetGo();
        actionMng.ActionPauseUpdate(IsUpdatePause);
    }

    /// <summary>Returns false if the battle can't be paused now. It can always be resumed.</summary>
    public bool SetGamePause(bool pause)
    {
        if (pause && !IsSetGamePause) return false;
        SetUpdatePause(pause);
        return true;
    }

    /// <summary>Whether one of the battle's own windows is open.</summary>
    public bool isOpenMenuWindow => bpMng != null && bpMng.transitMode != TransitMode.Battle_Main;

    /// <summary>Called when something starts or stops covering the plates.</summary>
    public void OnUpdateUnderPause(bool isOpen, Action closeCallback)
    {
        if (isOpen == updateUnderPause) return;
        updateUnderPause = isOpen;
        if (!isOpen) closeCallback?.Invoke();
    }

    /// <summary>Whether the battle can be paused, because nothing is shown that must finish first.</summary>
    public bool IsSetGamePause =>
        !BattleTutorialManager.instance.isTutorial && loadQueue.Count == 0 && wipe.isWipeOutEnd && !eventPause &&
        floorEffect == null && finishEffect == null && healEffect == null &&
        !waveMng.IsWave && !clearMng.IsClear && !failedMng.IsFailed && !changeMng.isChange && process is { isBattleStateChange: true };

    // ---- leaving the battle -------------------------------------------------------------------------------------

    /// <summary>Gives up the battle, unless it is already over.</summary>
    public void GameGiveUpExit()
    {
        if (GetPhase() is not (Phase.GameClear or Phase.RefreshVSResult)) connecter.SendGiveUp();
    }

    public void GameOverExit()
    {
        if (GetPhase() != Phase.GameClear) connecter.SendGameOver();
    }

    public bool IsGameOver => GetPhase() == Phase.GameOver;

    public void ClearBattleExit() => bpMng.ClearBattleExit();

    [Offered]
    public void OnClickExitBattle() => ClearBattleExit();

    public void GiveUpBattleExit() => bpMng.GiveUpBattleExit();

    public void ContinueBattle() => bpMng.ContinueBattle();

    public void FailedBattleExit() => bpMng.FailedBattleExit();

    public void DrawBattleExit() => bpMng.DrawBattleExit();
}
