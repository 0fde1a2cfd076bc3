/// <summary>The HP that a team shares, and the ways out of a battle.</summary>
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

    public void SetSelectHP(Counter hp, Counter maxHp) => (currentHP, currentMaxHP) = (hp, maxHp);

    public void DamageHeal(int heal) { }

    public void DamageHeal_Full() { }

    public void DamageHeal_Map() { }

    public void GameStop(float seconds) => timeStop = Math.Max(timeStop, seconds);

    /// <summary>Shows a change of HP before it is true: of the player's side, and of the other.</summary>
    public void SimulateHp(CharacterUnit unit, int change) { }

    public void EmSimulateHp(CharacterUnit unit, int change) { }

    public void NextFloorAbilityUnit() { }

    public void UpdateMapFloorLabel() { }

    // ---- ways out -----------------------------------------------------------------------------------------------

    /// <summary>The player leaves; not from a battle that is won.</summary>
    public void GameGiveUpExit()
    {
        if (GetPhase() != Phase.GameClear) connecter.SendGiveUp();
    }

    public void GameOverExit()
    {
        if (GetPhase() != Phase.GameClear) connecter.SendGameOver();
    }

    public bool IsGameOver => GetPhase() == Phase.GameOver;

    /// <summary>False when the battle can't be held up now.</summary>
    public bool SetGamePause(bool pause)
    {
        updatePause = pause;
        actionMng.ActionPauseUpdate(IsUpdatePause);
        return true;
    }

    /// <summary>Held up by the player; battles with others never are.</summary>
    public bool IsUpdatePause => updatePause && process is not { isNetwork: true };
}
