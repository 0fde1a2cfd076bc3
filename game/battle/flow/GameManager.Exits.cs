/// <summary>The HP that a team shares, pauses, and the ways out of a battle.</summary>
public partial class GameManager
{
    /// <summary>Adds a unit's HP to the team's.</summary>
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

    /// <summary>The arena scales what its opponents can bear. Counted in whole numbers, as 33 % of 1000 are 330.</summary>
    public static void SetPvPParamLife(Counter hp, Counter maxHp)
    {
        var rate = ExternalData.instance.PvPParamData?.arenaHp ?? 100;
        hp.value = maxHp.value = (int)((long)rate * maxHp.value / 100);
    }

    /// <summary>Shows a change of HP before it is true: of the player's side, and of the other.</summary>
    public void SimulateHp(CharacterUnit unit, int change) => container.lifeGauge.Simulate(Seen(unit, change));

    public void EmSimulateHp(CharacterUnit unit, int change) => container.vsLifeGauge.Simulate(Seen(unit, change));

    private static int Seen(CharacterUnit unit, int change) => change > 0 ? unit.GetInvertHealDamage(change) : change;

    // ---- the team is healed -------------------------------------------------------------------------------------

    public void DamageHeal(int heal)
    {
        CreateHealLabel(-1, heal, 0, (Vector2)container.lifeGauge.GetGlobalBarCenterPoint() * (ScreenHeight / 2), true, renderQueue_unitPanel);
        process.HealHPBarEffect();
        currentHP.value = Math.Min(currentMaxHP.value, currentHP.value + heal);
        foreach (var unit in GetMyUnits())
        {
            var effect = CreateEffect(BattleEffects.HealChara);
            if (effect == null) continue;
            unit.AttachHealEffectFakeTrans(effect);
            effect.SetPlayEndDestroy(true);
            effect.PlayEffect();
        }
    }

    private int Lost => Math.Clamp(currentMaxHP.value - currentHP.value, 0, currentMaxHP.value);

    public void DamageHeal_Full() => DamageHeal(Lost);

    /// <summary>The way to the next map refreshes.</summary>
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

    /// <summary>A blow holds everything up for a moment.</summary>
    public void GameStop(float seconds) => timeStop = Math.Max(timeStop, seconds);

    /// <summary>Held up by the player; battles with others never are.</summary>
    public bool IsUpdatePause => updatePause && process is not { isNetwork: true };

    private void SetUpdatePause(bool pause)
    {
        updatePause = pause;
        if (pause) touchMng.LetGo();
        actionMng.ActionPauseUpdate(IsUpdatePause);
    }

    /// <summary>False when the battle can't be held up now. It can always go on.</summary>
    public bool SetGamePause(bool pause)
    {
        if (pause && !IsSetGamePause) return false;
        SetUpdatePause(pause);
        return true;
    }

    /// <summary>A window of the battle's own is open.</summary>
    public bool isOpenMenuWindow => bpMng != null && bpMng.transitMode != TransitMode.Battle_Main;

    /// <summary>Something lies over the plates, or does no more.</summary>
    public void OnUpdateUnderPause(bool isOpen, Action closeCallback)
    {
        if (isOpen == updateUnderPause) return;
        updateUnderPause = isOpen;
        if (!isOpen) closeCallback?.Invoke();
    }

    /// <summary>Nothing shows that must come to its end.</summary>
    public bool IsSetGamePause =>
        !BattleTutorialManager.instance.isTutorial && loadQueue.Count == 0 && wipe.isWipeOutEnd && !eventPause &&
        floorEffect == null && finishEffect == null && healEffect == null &&
        !waveMng.IsWave && !clearMng.IsClear && !failedMng.IsFailed && !changeMng.isChange && process is { isBattleStateChange: true };

    // ---- ways out -----------------------------------------------------------------------------------------------

    /// <summary>The player leaves; not from a battle that is over.</summary>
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
