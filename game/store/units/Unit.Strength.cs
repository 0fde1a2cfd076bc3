using Net;

public partial class Unit
{
    /// <summary>A unit's hit points with what it was fed and what it has learned, in the kind of battle that is looked at.</summary>
    public int GetHpWithPlusAndAbility(uint level, CharaData chara)
    {
        var store = ExternalData.instance;
        return store.GetUnit(id, store.paramMode).GetHp(level) + (int)chara.plus_s + store.GetAbilityHp(chara);
    }
}
