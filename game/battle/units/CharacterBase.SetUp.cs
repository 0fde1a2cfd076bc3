using Net;

public abstract partial class CharacterBase
{
    /// <summary>Gives the unit its character, once. Only its HP count until it is built.</summary>
    protected void SetCharacter(CharaData data)
    {
        if (info.unitData != null) return;
        info.unitData = data;
        info.unit = ExternalData.instance.GetUnit(data.chara_id, battleMode);
        info.baseHp = info.unit.GetHp(data.chara_level);
        info.maxHp = getMaxHPInt?.Invoke(info.baseHp) ?? new(info.baseHp);
        info.hp = getHPInt?.Invoke(info.baseHp) ?? new(info.baseHp);
        UpdateAlive();
    }
}
