using Net;
using static GameConfig;

/// <summary>Shows how a unit's HP and attack are made up of level, training and abilities.</summary>
public class UnitDetailMissionStatus : LanguageUtil
{
    private static readonly Color PlusValueNotMaxColor = new(0, 1, 1);

    public UILabel baseHP, baseAttack, plusHP, plusAttack, abilityHP, abilityAttack;

    public void Initialize(CharaData now) => Initialize(now, now);

    /// <summary>Highlights the values that have risen.</summary>
    public virtual void Initialize(CharaData old, CharaData now)
    {
        var (unit, all) = Know(now);
        bool isMost = now.chara_level >= unit.GetMaxLevel(now);
        ShowBase(baseHP, unit.GetHp(old.chara_level), unit.GetHp(now.chara_level), isMost);
        ShowBase(baseAttack, unit.GetAtk(old.chara_level), unit.GetAtk(now.chara_level), isMost);
        ShowPlus(plusHP, old.plus_s, now.plus_s, rarePlusSValues[unit.rare]);
        ShowPlus(plusAttack, old.plus_a, now.plus_a, rarePlusAValues[unit.rare]);
        ShowPlus(abilityHP, ed.GetAbilityHp(old), ed.GetAbilityHp(now), ed.GetAbilityHp(all));
        ShowPlus(abilityAttack, ed.GetAbilityAtk(old), ed.GetAbilityAtk(now), ed.GetAbilityAtk(all));
    }

    /// <summary>Returns the unit, and a copy of its data with all abilities learned.</summary>
    protected static (Unit unit, CharaData all) Know(CharaData now)
    {
        var unit = ed.GetUnit(now.chara_id, ed.paramMode);
        var all = now.Clone();
        all.ability_count = (uint)unit.abilityCount;
        return (unit, all);
    }

    protected static void ShowBase(UILabel label, int old, int now, bool isMost)
    {
        label.text = $"{now:#,0}";
        UnitDetailInfo.SetMixStatus(label, now != old, isMost && (now != old || (TransitMode)ed.transitParamTo == TransitMode.Mix_Top));
    }

    /// <summary>Yellow if the maximum is reached.</summary>
    protected static void ShowPlus(UILabel label, long old, long now, long most)
    {
        bool isMost = now != 0 && now >= most;
        label.text = $"{ed.GetLanguageData("comnon_name_472")}{now:#,0}";
        UnitDetailInfo.SetMixStatus(label, now != old, isMost);
        if (now == old && !isMost) label.color = PlusValueNotMaxColor;
    }
}

/// <summary>Also shows the speed, which only counts in the league.</summary>
public class UnitDetailLeagueStatus : UnitDetailMissionStatus
{
    public UILabel baseSpeed, plusSpeed, abilitySpeed;

    public override void Initialize(CharaData old, CharaData now)
    {
        base.Initialize(old, now);
        var (unit, all) = Know(now);
        int SpeedOf(CharaData chara) => unit.GetSpeed(chara.chara_level) + (int)chara.plus_sp;
        int fed = SpeedOf(now);
        ShowBase(baseSpeed, unit.GetSpeed(old.chara_level), unit.GetSpeed(now.chara_level), now.chara_level >= unit.GetMaxLevel(now));
        ShowPlus(plusSpeed, old.plus_sp, now.plus_sp, rarePlusSPValues[unit.rare]);
        ShowPlus(abilitySpeed, ed.GetAbilitySpd(old, SpeedOf(old)) - SpeedOf(old), ed.GetAbilitySpd(now, fed) - fed, ed.GetAbilitySpd(all, fed) - fed);
    }
}
