using Net;
using static GameConfig;

/// <summary>A unit's level, luck, cost and values.</summary>
public class UnitDetailStatus : LanguageUtil
{
    private const int BesideCompany = 64, WithoutCompany = 14;

    public UnitChakuraGauge unitChakura;
    public UILabel level, levelSlash, maxLevel, cost, range, luck, luckString, connectSkillNumLabel, connectSkillCaption;
    public UISprite luckIcon;
    public SceneObject CostRoot;
    public UnitExp expGauge;
    public UnitDetailParam normalParam, leagueParam;
    public CharaTypeIcons companies;

    private Unit baseUnit;

    public void Initialize(CharaData chara, Unit unit, bool isLeague)
    {
        baseUnit = unit;
        unitChakura.Initialize(chara, null);
        uint most = unit.GetMaxLevel(chara);
        if (chara.chara_level < most) expGauge.Initialize((int)chara.chara_exp, unit.GetExp(chara.chara_level));
        else expGauge.Initialize(1, 1);
        range.text = unit.GetRangeTypeName();
        CostRoot.SetActive(!isLeague);
        normalParam.sceneObject.SetActive(!isLeague);
        leagueParam.sceneObject.SetActive(isLeague);
        SetParamFromLevel(chara, chara.chara_level);
        connectSkillNumLabel.text = $"{unit.connectSkillCount:#,0}";
        var page = (TransitMode)ed.transitParamTo;
        bool isOwn = page != TransitMode.UnitDetail_StatusPageJump;
        luck.text = isOwn ? $"{Math.Max(chara.luck, 1):#,0}" : "-";
        luck.color = !isOwn ? Color.grey : chara.luck >= rareLuckValues[unit.rare] ? UnitDetailInfo.LevelMaxColor : Color.white;
        luckIcon.color = isOwn ? Color.white : Color.grey;
        luckString.color = isOwn ? connectSkillCaption.color : Color.grey;
        UnitDetailInfo.Blink(luck, page == TransitMode.UnitDetail_Status_Mix && ed.mixResultData.newCharaData.luck != ed.mixResultData.oldCharaData.luck);
        companies.CreateCharaTypeIcon(unit);
        connectSkillCaption.anchors.left.absolute = companies.icons.transform.childCount > 0 ? BesideCompany : WithoutCompany;
        connectSkillCaption.UpdateAnchors();
    }

    /// <summary>Shows the values at a level, which is lower than the unit's during animations.</summary>
    public void SetParamFromLevel(CharaData chara, uint shown)
    {
        uint most = baseUnit.GetMaxLevel(chara);
        bool isMost = shown >= most;
        level.text = isMost && chara.exlimit_count >= baseUnit.exLimitMax ? ed.GetLanguageData("system_576") : $"{shown:#,0}";
        maxLevel.text = isMost && most == 1 ? "" : $"{most:#,0}";
        levelSlash.enabled = maxLevel.text != "";
        UnitDetailInfo.ColorLevel(chara, level, levelSlash, maxLevel, isMost && baseUnit.exLimitMax == 0);
        ed.SetUnitCost(cost, baseUnit, chara);
        normalParam.SetParamData(baseUnit, shown, chara);
        leagueParam.SetParamData(baseUnit, shown, chara);
    }
}

/// <summary>A unit's values in battle. Units that don't fight have none.</summary>
public partial class UnitDetailParam : Component
{
    public UILabel hpLabel, atkLabel;
    [Optional] public UILabel speLabel;

    public void SetParamData(Unit unit, uint level, CharaData chara)
    {
        bool hasValues = unit.IsBattleUnit() || unit.type3 == (int)CharaType.AbilityUp;
        foreach (var (label, value) in Values()) Show(label, hasValues ? value(unit, level, chara) : 1);
    }

    /// <summary>Highlights the values that rise.</summary>
    public void SettingLabelParam(CharaData before, CharaData after, Unit unit)
    {
        bool isMost = after.chara_level >= unit.GetMaxLevel(after);
        foreach (var (label, value) in Values())
            UnitDetailInfo.SetMixStatus(label, value(unit, after.chara_level, after) != value(unit, before.chara_level, before), isMost);
    }

    public void MarkLosses(CharaData before, Unit unitBefore, CharaData after, Unit unit)
    {
        foreach (var (label, value) in Values())
            if (value(unit, after.chara_level, after) < value(unitBefore, before.chara_level, before)) label.color = MixMaterialBoard.NotMoneyLabelColor;
    }

    private IEnumerable<(UILabel label, Func<Unit, uint, CharaData, int> value)> Values()
    {
        yield return (hpLabel, static (unit, level, chara) => unit.GetHpWithPlusAndAbility(level, chara));
        yield return (atkLabel, static (unit, level, chara) => unit.GetAtkWithPlusAndAbility(level, chara));
        if (speLabel != null) yield return (speLabel, static (unit, level, chara) => unit.GetAgiWithPlusAndAbility(level, chara));
    }

    private static void Show(UILabel label, int value)
    {
        if (label.Get<RollingNumber>() is var rolling && rolling != null) rolling.RollTo(value);
        else label.text = $"{value:#,0}";
    }
}

[Offered]
public partial class UnitDetailParam
{
    /// <summary>Stops all values from blinking.</summary>
    public void Init()
    {
        foreach (var (label, _) in Values()) label.alpha = 1;
    }

    public void SettingLabelColor(Color color)
    {
        foreach (var (label, _) in Values()) label.color = color;
    }

    public void SettingLabelParam(bool applyGradient, Color color)
    {
        foreach (var (label, _) in Values()) label.usesGradient = applyGradient;
        SettingLabelColor(color);
    }
}
