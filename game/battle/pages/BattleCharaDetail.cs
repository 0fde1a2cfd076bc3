/// <summary>The details of a unit: its values, its skills, and the effects on it.</summary>
public partial class BattleCharaDetail : Component
{
    private static readonly Color levelMaxColor = new(1, 239 / 255f, 55 / 255f), RaisedTop = new(1, 0.6f, 0.55f), RaisedBottom = new(1, 0.95f, 0.4f);

    public UnitIconBase unitIcon;
    public UILabel charaName, charaName2, charaLevel, charaHp, charaAtk, charaSpe, charaCost, charaLuck, charaRange;
    /// <summary>Shown beside values that are raised.</summary>
    public UISprite hpTokkouIcon, atkTokkouIcon, spdTokkouIcon;
    public AbilityIconManager abilityIconMgr;
    public BattleEffectStatusManager effectStatusManager;
    public TabItemBattle[] tabs = [];
    public InfiniteScrollBattleCharaDetailList skills;
    public UILabel warningLabel;
    /// <summary>The techniques, one on each page.</summary>
    public UnitDetailScrollListAdviser detailScrollAdviser;

    private static ExternalData ed => ExternalData.instance;

    /// <summary>The unit that is shown.</summary>
    public CharacterUnit openUnit { get; private set; }

    public void SetCharaData(Net.CharaData data, CharacterUnit unit, Skill skill, Skill secret, Skill limited)
    {
        openUnit = unit;
        var master = unit.unitInfo;
        unitIcon.EditUnitData(data);
        charaName.text = ed.GetLanguageData(master.langId);
        charaName2.text = ed.GetLanguageData(master.langId2);
        abilityIconMgr.SetMember(master, data.ability_count);
        ShowValues(data, unit, master);
        effectStatusManager.SetAllEffectStatuses(unit);
        techniques = [skill, secret, limited];
        detailScrollAdviser.target = 0;
        SetSkill(BattleCharaDetailSkillTabType.Skill);
    }

    /// <summary>The effects on the unit may change while its details are open.</summary>
    public void BattleUpdate()
    {
        if (openUnit != null) effectStatusManager.UpdateEffectStatuses(openUnit);
    }

    private void ShowValues(Net.CharaData data, CharacterUnit unit, Unit master)
    {
        const int Plain = 1000;
        var gains = unit.campaign;
        charaLevel.text = $"{data.chara_level:#,0}";
        Show(charaHp, hpTokkouIcon, unit.baseHp, gains?.hpRate > Plain);
        Show(charaAtk, atkTokkouIcon, unit.viewAtk, gains?.attackRate > Plain || unit.isRuleAtkUp);
        Show(charaSpe, spdTokkouIcon, unit.viewSpd, unit.isRuleSpdUp);
        ed.SetUnitCost(charaCost, master, data.ability_count);
        charaLuck.text = $"{data.luck:#,0}";
        charaLuck.color = data.luck >= GameConfig.rareLuckValues[master.rare] ? levelMaxColor : Color.white;
        charaRange.text = ed.GetLanguageData(ed.GetCircleData(master.circleNormalId).langId);
    }

    /// <param name="isRaised">Whether a campaign or the battle's rules have raised it.</param>
    private static void Show(UILabel label, UISprite mark, int value, bool isRaised)
    {
        label.text = $"{value:#,0}";
        SetStatusUp(mark, label, isRaised);
    }

    public static void SetStatusUp(UISprite mark, UILabel label, bool isRaised)
    {
        mark.sceneObject.SetActive(isRaised);
        label.usesGradient = isRaised;
        (label.gradientTop, label.gradientBottom) = (RaisedTop, RaisedBottom);
    }

    // ---- tabs ---------------------------------------------------------------------------------------------------

    public void OnClickSkillTab() => Choose(BattleCharaDetailSkillTabType.Skill);

    public void OnClickFieldSkillTab() => Choose(BattleCharaDetailSkillTabType.FBSkill);

    public void OnClickCSkillTab() => Choose(BattleCharaDetailSkillTabType.CSkill);

    private void Choose(BattleCharaDetailSkillTabType tab)
    {
        SetSkill(tab);
        Play(SE_Type.SE_TAB_CHOICE);
    }
}
