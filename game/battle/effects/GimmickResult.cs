namespace Gimmick;

/// <summary>
/// What the gimmicks did to a unit in the current update. The unit turns it into damage, healing, chakra and instant buffs.
/// </summary>
public class GimmickResult
{
    public int poison, chakra;
    public bool changeBind, bind;
    public int damage, heal;
    /// <summary>An invalidating gimmick clears it.</summary>
    public bool valid = true;
    public int barrier;
    public bool resetDebuff;
    public int atkUpRate, spdUpRate, slip, reduceDamageRate;
    public bool chakraBind;
    public int atkDownRate, spdDownRate;
    public bool skillBind, healBind;
    public bool isChakraDamage, isChakraHeal;
    /// <summary>A trap that somebody has laid hurts the unit; stays with the damage until it is taken.</summary>
    public bool isTrapDamage;

    /// <summary>Who has written here, and is told at the end whether it counted.</summary>
    public readonly List<IGimmick> gimmicks = [];

    /// <summary>Poison, damage and healing that a reset has put aside until the damage step.</summary>
    public int totalDamage { get; set; }

    public void Reset()
    {
        totalDamage += poison + damage - heal;
        poison = chakra = damage = heal = barrier = 0;
        atkUpRate = spdUpRate = slip = reduceDamageRate = atkDownRate = spdDownRate = 0;
        changeBind = bind = resetDebuff = chakraBind = skillBind = healBind = false;
        isChakraDamage = isChakraHeal = false;
        valid = true;
        gimmicks.Clear();
    }

    public void Refresh()
    {
        for (var i = gimmicks.Count - 1; i >= 0; i--) gimmicks[i].CheckGrant(valid);
        gimmicks.Clear();
    }

    public void AllReset()
    {
        Reset();
        DamageRefresh();
    }

    public void DamageRefresh()
    {
        isTrapDamage = false;
        totalDamage = 0;
    }
}
