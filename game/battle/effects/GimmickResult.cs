namespace Gimmick;

/// <summary>
/// What the gimmicks did to a unit in the current update. The unit turns it into damage, healing, chakra and instant buffs.
/// </summary>
public partial class GimmickResult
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
    public bool isTrapDamage, isChakraDamage, isChakraHeal;

    /// <summary>Poison, damage and healing that a reset has put aside until the damage step.</summary>
    public int totalDamage { get; set; }

    public void Reset()
    {
        totalDamage += poison + damage - heal;
        poison = chakra = damage = heal = barrier = 0;
        atkUpRate = spdUpRate = slip = reduceDamageRate = atkDownRate = spdDownRate = 0;
        changeBind = bind = resetDebuff = chakraBind = skillBind = healBind = false;
        isTrapDamage = isChakraDamage = isChakraHeal = false;
        valid = true;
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
