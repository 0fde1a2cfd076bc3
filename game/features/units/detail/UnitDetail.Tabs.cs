using static CharacterBase.UseAttackType;
using static GameConfig;

public partial class UnitDetail
{
    private enum Tab { Status, Passive, Skill }

    private const int tabDepthFront = 35, tabDepthCenter = 30, tabDepthBack = 25;

    public UnitDetailTab statusTab, passiveTab, skillTab;
    /// <summary>The look of the last two tabs while they are closed.</summary>
    public SceneObject restTabs;
    public UnitDetailStatus statusInfo;
    public UnitDetailPassiveInfo passiveInfo;
    public UnitDetailScrollListAdviser infoPanel;

    private Tab shown;
    private bool isCanBattle = true;

    public void OnClickStatusTab() => Choose(Tab.Status);
    public void OnClickPassiveTab() => Choose(Tab.Passive);
    public void OnClickSkillTab() => Choose(Tab.Skill);

    private void Choose(Tab tab)
    {
        Play(SE_Type.SE_TAB_CHOICE);
        SetTabActive(tab);
    }

    /// <summary>Materials only have the first tab.</summary>
    private void SetTabActive(Tab tab)
    {
        shown = tab;
        passiveTab.sceneObject.SetActive(isCanBattle);
        skillTab.sceneObject.SetActive(isCanBattle);
        restTabs.SetActive(isCanBattle);
        statusTab.SetActive(tab == Tab.Status, tab == Tab.Status ? tabDepthFront : tab == Tab.Passive ? tabDepthCenter : tabDepthBack);
        passiveTab.SetActive(tab == Tab.Passive, tab == Tab.Passive ? tabDepthFront : tabDepthCenter);
        skillTab.SetActive(tab == Tab.Skill, tab == Tab.Skill ? tabDepthFront : tab == Tab.Passive ? tabDepthCenter : tabDepthBack);
        statusInfo.sceneObject.SetActive(tab == Tab.Status);
        passiveInfo.sceneObject.SetActive(tab == Tab.Passive);
        infoPanel.sceneObject.SetActive(tab == Tab.Skill);
    }

    // ---- skills -------------------------------------------------------------------------------------------------

    /// <summary>Lists the unit's own skills, and in grey those that it can learn in a later form.</summary>
    private void SetScrollDetailSkillAdviser()
    {
        infoPanel.Clear();
        if (unitData.IsBattleUnit() && unitData.skillId != 0)
        {
            infoPanel.AddDetailMenuSkillItem(unitData, CharacterBase.UseAttackType.Skill, 0);
            var current = AddSecret();
            if (current.IsUseSSkillId_2()) infoPanel.AddDetailMenuSkillItem(current, Limited, 0);
            else CreateLimitedSkillItem(current);
        }
        infoPanel.InitializeList();
    }

    private Unit AddSecret()
    {
        var (current, note) = (unitData, 0);
        if (current.sSkillId == 0 && current.IsEvoEnabled()) (current, note) = (ed.GetUnit(current.evoId, ed.paramMode), Awaken_Rare_6);
        if (current.sSkillId != 0) infoPanel.AddDetailMenuSkillItem(current, Secret, note);
        return current;
    }

    private void CreateLimitedSkillItem(Unit current)
    {
        List<Unit> later = [];
        if (current.IsEvoEnabled()) later.Add(ed.GetUnit(current.evoId, ed.paramMode));
        uint other = current.IsEvo2Enabled() ? current.evo2Id : current.IsDegEnabled() ? current.degId : 0;
        // A last resort that the awakening itself teaches is available long before the seventh star.
        if (other != 0 && ed.GetUnit(other, ed.paramMode) is { evoId: not 0 } turned && ed.GetUnit(turned.evoId, ed.paramMode) is var last
            && last.sSkillId_2 != turned.sSkillId_2) later.Add(last);
        later.RemoveAll(static unit => unit.id == 0 || !unit.IsUseSSkillId_2());
        foreach (var (kind, note) in ((int, int)[])[(2, Awaken_Rare_7_Legendary), (0, Awaken_Rare_7), (1, Awaken_Rare_7_Glimmax)])
        {
            if (later.Find(unit => unit.type2 == kind) is not { } found) continue;
            infoPanel.AddDetailMenuSkillItem(found, Limited, note);
            return;
        }
    }

    private const int Awaken_Rare_6 = 10, Awaken_Rare_7 = 20, Awaken_Rare_7_Glimmax = 21, Awaken_Rare_7_Legendary = 22;
}

/// <summary>A tab at the edge of the unit's details.</summary>
public class UnitDetailTab : Component
{
    private const float ACTIVE_OFFSET_Y = -5;
    private static readonly Color ACTIVE_COLOR_TRUE = new(0x99 / 255f, 0x33 / 255f, 0), ACTIVE_COLOR_FALSE = new(0x55 / 255f, 0x77 / 255f, 0x33 / 255f);

    public UISprite frame, bg;
    public UILabel label;

    /// <summary>The positions from the layout, without the shift that <see cref="SetActive"/> adds.</summary>
    private float? frameY, labelY;

    public void SetActive(bool isActive, int depth)
    {
        frameY ??= frame.transform.localPosition.y;
        labelY ??= label.transform.localPosition.y;
        float shift = isActive ? 0 : ACTIVE_OFFSET_Y;
        bg.transform.localPosition = new Vector3(0, shift);
        frame.transform.localPosition = new Vector3(0, frameY.Value + shift);
        label.transform.localPosition = new Vector3(0, labelY.Value + shift);
        bg.color = isActive ? ACTIVE_COLOR_TRUE : ACTIVE_COLOR_FALSE;
        (bg.depth, frame.depth, label.depth) = (depth, depth + 1, depth + 1);
    }
}

/// <summary>The effects that a unit has on units around it, and on its partner.</summary>
public class UnitDetailPassiveInfo : LanguageUtil
{
    public UILabel fieldSkillInfo, buddySkillInfo;

    public void Initialize(uint fieldSkillId, uint buddySkillId)
    {
        fieldSkillInfo.text = fieldSkillId == 0 ? "-" : ed.GetFieldSkillInfoText(fieldSkillId);
        buddySkillInfo.text = buddySkillId == 0 ? "-" : ed.GetBuddySkillInfoText(buddySkillId);
    }
}
