using Net;
using static GameConfig;

public partial class Unit
{
    public int abilityCount => Leading(abilityID);

    [Offered]
    public int charaTypeCount => Leading(charaTypes);

    public int connectSkillCount => Leading(connectSkills);

    public bool isAbilityLevelMax(uint abilityCount) => abilityCount >= this.abilityCount;

    public int GetCost() => cost;

    public int GetCostWithAbility(CharaUnitData chara) => GetCostWithAbility(chara.ability_count);

    public int GetCostWithAbility(uint abilityLevel)
    {
        var rates = ExternalData.instance.playerParamInfo.abiCostDownRate;
        return GetCostWithAbility(abilityLevel, rates is { Length: > 0 } ? rates[Math.Min(abilityLevel, rates.Length - 1)] : 0);
    }

    /// <summary>Returns the cost after abilities have reduced it by a percentage. It never falls below 1.</summary>
    public int GetCostWithAbility(uint abilityLevel, int abiCostDownRate) =>
        cost < 1 ? 0 : Math.Max(1, cost - (int)MathF.Floor(cost * abiCostDownRate / 100f));

    public uint GetPrice(CharaData chara) => price * chara.chara_level;

    /// <summary>Whether training can't improve the unit any further.</summary>
    public bool isMixLimitStatus(CharaData chara) =>
        chara.chara_level >= GetMaxLevel(chara) && isMaxPrimaryStatus(chara) && isMaxSecondaryStatus(chara);

    /// <summary>Whether the unit has the best possible values. Speed points don't count.</summary>
    public bool isAllMaxStatus(CharaData chara)
    {
        var master = ExternalData.instance.GetUnit(chara.chara_id, BattleMode.Normal);
        return chara.chara_level >= GetMaxLevel(master.exLimitMax) && isMaxPrimaryStatus(chara);
    }

    public bool isMaxSecondaryStatus(CharaData chara) => chara.plus_sp >= rarePlusSPValues[rare];

    private bool isMaxPrimaryStatus(CharaData chara) =>
        isAbilityLevelMax(chara.ability_count) && chara.plus_s >= rarePlusSValues[rare] && chara.plus_a >= rarePlusAValues[rare] &&
        chara.luck >= rareLuckValues[rare];

    private static int Leading(uint[] ids) => ids.TakeWhile(id => id != 0).Count();
}
