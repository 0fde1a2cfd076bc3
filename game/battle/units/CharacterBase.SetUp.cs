using AIPattern;
using Net;
using static GameConfig;

public abstract partial class CharacterBase
{
    protected const float Percent = 0.01f;

    protected bool isArena => battleMode == BattleMode.PvP;

    /// <summary>Sets the unit's character and calculates its values from its level and its permanent increases. Only the first call counts.</summary>
    protected void SetCharacter(CharaData data)
    {
        if (info.unitData != null) return;
        info.unitData = data;
        info.unit = ExternalData.instance.GetUnit(data.chara_id, battleMode);
        if (isArena) SetPhantomParameter();
        info.edit = null;
        SetHp(data);
        SetValues(data);
        SetSkills();
        SetCampaignParameter();
        UpdateAlive();
        NameSkills();
        var mind = ExternalData.instance.GetAIData((int)info.unit.aiid);
        info.pattern = new(this, mind);
        SetAIList(mind);
    }

    private void SetHp(CharaData data)
    {
        var own = info.unit.GetHp(data.chara_level) + (int)data.plus_s;
        if (isArena && PvPAttrHPRates != null && info.unit.attr is >= 1 and <= 5) own = (int)((long)own * PvPAttrHPRates[info.unit.attr - 1] / 100);
        info.baseHp = own;
        info.maxHp = getMaxHPInt?.Invoke(own) ?? new(own);
        info.hp = getHPInt?.Invoke(own) ?? new(own);
    }

    private void SetValues(CharaData data)
    {
        var (unit, level) = (info.unit, data.chara_level);
        info.power = unit.GetAtk(level) + (int)data.plus_a;
        info.def = (isArena ? unit.GetDefPvP(level) : unit.GetDef(level)) + (int)data.plus_d;
        info.spd = unit.GetSpeed(level) + (int)data.plus_sp;
        info.max_chakra = unit.chakuraMax;
        info.chainRate = unit.chainRate * Percent;
    }

    private void SetSkills()
    {
        var (store, unit) = (ExternalData.instance, info.unit);
        info.skill = store.GetSkill(isArena ? unit.skillIdPvP : unit.skillId);
        info.secret = store.GetSkill(isArena ? unit.sSkillIdPvP : unit.sSkillId);
        info.limited = store.GetSkill(isArena ? unit.getBattleLimitedIdPvP() : unit.getBattleLimitedId());
    }

    private void NameSkills()
    {
        info.skillText = Name(info.skill, info.skillText);
        info.secretText = Name(info.secret, info.secretText);
        info.limitedText = Name(info.limited, info.limitedText);

        static string Name(Skill skill, string none) => skill.id == 0 ? none : ExternalData.instance.GetLanguageData(skill.langNameID);
    }
}
