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

    public void ClearBattleExit() { }

    public void FailedBattleExit() { }

    public void GiveUpBattleExit() { }

    /// <summary>Held up by the player; battles with others never are.</summary>
    public bool IsUpdatePause => updatePause && process is not { isNetwork: true };
}
