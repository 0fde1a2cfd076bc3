/// <summary>A skill of a unit, with its cost. Skills of a later form are grey, with a note that names the rarity.</summary>
[Offered]
public sealed class UnitDetailSkillInfo : LanguageUtil
{
    public UISprite frame;
    public UILabel skillName, skillInfo, useChakura, skillNotes;
    public UnitDetailSkillViewObject skillViewObject;

    private UIWidget[] components;
    private List<CommonButtonSetting> commonButtons = [];

    public void Initialize(Unit unit, bool isSSkill)
    {
        UnitDetailSkillInfoEx.Fill(unit, isSSkill, skillName, skillInfo, useChakura);
        skillNotes.text = ed.GetLanguageData("system_679", unit.rare);
        skillViewObject.Init(isSSkill);
    }

    public void GrayOut(bool isGray)
    {
        if (components == null)
        {
            commonButtons = [.. GetAllBelow<CommonButtonSetting>()];
            components = [.. GetAllBelow<UIWidget>().Where(static widget => widget.Get<CommonButtonSetting>() == null)];
        }
        UnitDetailSkillInfoEx.GrayOut(components, isGray, frame, skillInfo, skillNotes);
        foreach (var button in commonButtons) button.isEnabled = !isGray;
    }
}

/// <summary>Opens the skill viewer.</summary>
[Offered]
public sealed class UnitDetailSkillViewObject : LanguageUtil
{
    public UIEventTrigger eventTrigger;

    public void Init(bool isSSkill)
    {
        eventTrigger.onClick = new();
        eventTrigger.onClick.Add(() =>
        {
            if (isSSkill) UIManager.instance.OnClickStartSSkillViewer(ed.getDetailUnitData);
            else UIManager.instance.OnClickStartSkillViewer();
        });
    }
}
