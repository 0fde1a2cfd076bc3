using Net;
using static GameConfig;

/// <summary>What a unit's life and attack are made of: its level, what it was fed with, and its abilities.</summary>
public class UnitDetailMissionStatus : LanguageUtil
{
    protected static readonly Color LevelMaxColor = new(1, 239 / 255f, 55 / 255f), PlusValueNotMaxColor = new(0, 1, 1);

    public UILabel baseHP, baseAttack, plusHP, plusAttack, abilityHP, abilityAttack;

    public virtual void Initialize(CharaData now)
    {
        var (unit, all) = Know(now);
        baseHP.text = $"{unit.GetHp(now.chara_level):#,0}";
        baseAttack.text = $"{unit.GetAtk(now.chara_level):#,0}";
        ShowPlus(plusHP, now.plus_s, rarePlusSValues[unit.rare]);
        ShowPlus(plusAttack, now.plus_a, rarePlusAValues[unit.rare]);
        ShowPlus(abilityHP, ed.GetAbilityHp(now), ed.GetAbilityHp(all));
        ShowPlus(abilityAttack, ed.GetAbilityAtk(now), ed.GetAbilityAtk(all));
    }

    /// <summary>Also as it will be with all its abilities.</summary>
    protected static (Unit unit, CharaData all) Know(CharaData now)
    {
        var unit = ed.GetUnit(now.chara_id, ed.paramMode);
        var all = now.Clone();
        all.ability_count = (uint)unit.abilityCount;
        return (unit, all);
    }

    /// <summary>Yellow where nothing more can be gained.</summary>
    protected static void ShowPlus(UILabel label, long value, long most)
    {
        label.text = $"{ed.GetLanguageData("comnon_name_472")}{value:#,0}";
        label.color = value != 0 && value >= most ? LevelMaxColor : PlusValueNotMaxColor;
    }
}

/// <summary>In the league speed counts, too.</summary>
public class UnitDetailLeagueStatus : UnitDetailMissionStatus
{
    public UILabel baseSpeed, plusSpeed, abilitySpeed;

    public override void Initialize(CharaData now)
    {
        base.Initialize(now);
        var (unit, all) = Know(now);
        int speed = unit.GetSpeed(now.chara_level), fed = speed + (int)now.plus_sp;
        baseSpeed.text = $"{speed:#,0}";
        ShowPlus(plusSpeed, now.plus_sp, rarePlusSPValues[unit.rare]);
        ShowPlus(abilitySpeed, ed.GetAbilitySpd(now, fed) - fed, ed.GetAbilitySpd(all, fed) - fed);
    }
}

/// <summary>A unit's bonds: whom they need, and what they bring.</summary>
public class UnitDetailConnectSkillWindowHeader : LanguageUtil
{
    public UnitIconBase unitIcon;
    public InfiniteScrollCommonConnectSkillList list;
    public SceneObject noneText;

    public void SetHeader(Unit unit, CharaData chara)
    {
        unitIcon.EditUnitData(chara);
        unitIcon.SetBoxCollider(false);
        uint[] skills = [.. unit.connectSkills.Where(static skill => skill != 0)];
        list.Initialize(skills);
        noneText.SetActive(skills.Length == 0);
    }
}

public class InfiniteScrollCommonConnectSkillList : InfiniteScrollRows<uint, CommonConnectSkillListItem>
{
    public void Initialize(IReadOnlyList<uint> skills) => SetRecords(skills, true);

    protected override void ShowRecord(CommonConnectSkillListItem row, uint skill) => row.SetItem(skill);
}

public class CommonConnectSkillListItem : InfiniteScrollItemBase
{
    public UILabel titleLabel, stateLabel, detailLabel;

    public void SetItem(uint id)
    {
        var skill = ed.GetConnectSkillData(id);
        titleLabel.text = skill == null ? "" : ed.GetLanguageData(skill.nameLangId);
        stateLabel.text = skill == null ? "" : ed.GetLanguageData(skill.stateExplantionLangId);
        detailLabel.text = ed.GetConnectSkillEffectString(id);
    }
}
