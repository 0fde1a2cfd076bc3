/// <summary>The skills of a unit, in three tabs: its techniques, what it gives to other units around it, and its bonds.</summary>
public partial class BattleCharaDetail
{
    /// <summary>The colours of the techniques' headers, from the cheapest to the strongest.</summary>
    public static readonly Color[] Colours = [Color.white, new(1, 0.85f, 0.63f), new(1, 0.69f, 0.63f)];

    private enum BattleCharaDetailSkillTabType { Skill, FBSkill, CSkill }

    /// <summary>Ordered by their costs.</summary>
    private Skill[] techniques = [];

    private void SetSkill(BattleCharaDetailSkillTabType tab)
    {
        for (int i = 0; i < tabs.Length; i++) tabs[i].SetActive(i == (int)tab);
        foreach (var row in rows) Destroy(row.sceneObject);
        rows.Clear();
        warningLabel.text = "";
        detailScrollAdviser.sceneObject.SetActive(tab == BattleCharaDetailSkillTabType.Skill);
        if (tab == BattleCharaDetailSkillTabType.Skill) ShowTechniques();
        else if (tab == BattleCharaDetailSkillTabType.FBSkill) ShowSurroundings(openUnit.unitInfo);
        else ShowBonds(openUnit.unitInfo);
        skillRows.Reposition();
        skills.ResetPosition();
    }

    private void ShowTechniques()
    {
        detailScrollAdviser.Clear();
        int[] replaced = openUnit.campaign is { } gains ? [gains.skillId, gains.sskillId, gains.getBattleLimitedId] : new int[3];
        for (int i = 0; i < techniques.Length; i++)
        {
            if (techniques[i] is not { id: not 0 } skill) continue;
            int cost = openUnit.max_chakra * (i == 0 ? 1 : 2);
            detailScrollAdviser.AddDetailBattleSkillItem((uint)skill.id, CharacterBase.UseAttackType.Skill + i, replaced[i] != 0, cost);
        }
        detailScrollAdviser.InitializeList();
    }

    private void ShowSurroundings(Unit master)
    {
        if (master.fieldSkillId != 0)
            AddRow().Show(ed.GetLanguageData(ed.GetFieldSkills(master.fieldSkillId).nameLangId),
                ed.GetFieldSkillInfoText(master.fieldSkillId), ed.GetLanguageData("common_name_169"), "", Colours[0],
                openUnit.campaign?.fieldSkillID > 0);
        if (master.buddySkillId != 0)
            AddRow().Show(ed.GetLanguageData(ed.GetBuddySkill(master.buddySkillId).nameLangId),
                ed.GetBuddySkillInfoText(master.buddySkillId), ed.GetLanguageData("common_name_172"), "", Colours[0],
                openUnit.campaign?.buddySkillID > 0);
    }

    private void ShowBonds(Unit master)
    {
        for (int i = 0; i < master.connectSkills.Length; i++)
        {
            uint id = master.connectSkills[i];
            if (ed.GetConnectSkillData(id) is { } bond)
                AddRow().Show(ed.GetLanguageData(bond.nameLangId), ed.GetConnectSkillEffectString(id), "", $"{rows.Count}", Colours[0],
                    openUnit.campaign?.connectSkillIds[i] > 0);
        }
        if (rows.Count == 0) warningLabel.text = ed.GetLanguageData("common_name_728");
    }

    private BattleCharaDetailListItemBase AddRow()
    {
        var row = rowTemplate.Copy(skillRows.transform);
        rows.Add(row);
        return row;
    }
}
