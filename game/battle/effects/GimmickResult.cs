namespace Gimmick;

/// <summary>The results of field effects for a unit in the current update. The unit turns them into damage, healing, skill power and instant buffs.</summary>
public class GimmickResult
{
    public int poison, chakra;
    public bool changeBind, bind;
    public int damage, heal;
    /// <summary>Set to false by a field effect that invalidates all others.</summary>
    public bool valid = true;
    public int barrier;
    public bool resetDebuff;
    public int atkUpRate, spdUpRate, slip, reduceDamageRate;
    public bool chakraBind;
    public int atkDownRate, spdDownRate;
    public bool skillBind, healBind;
    public bool isChakraDamage, isChakraHeal;
    /// <summary>Whether a trap hurts the unit. This is kept together with the damage until that is applied.</summary>
    public bool isTrapDamage;

    /// <summary>The field effects that have written here. At the end, each is notified whether it took effect.</summary>
    public readonly List<IGimmick> gimmicks = [];

    /// <summary>Poison, damage and healing that a reset has stored for the damage step.</summary>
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
