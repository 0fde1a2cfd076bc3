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
        detailScrollAdviser.sceneObject.SetActive(tab == BattleCharaDetailSkillTabType.Skill);
        if (tab == BattleCharaDetailSkillTabType.Skill) ShowTechniques();
        List<BattleCharaDetailListItemDataBase> others = tab switch
        {
            BattleCharaDetailSkillTabType.FBSkill => FindSurroundings(openUnit.unitInfo),
            BattleCharaDetailSkillTabType.CSkill => FindBonds(openUnit.unitInfo),
            _ => [],
        };
        skills.SetListData(others);
        warningLabel.text = tab == BattleCharaDetailSkillTabType.CSkill && others.Count == 0 ? ed.GetLanguageData("common_name_728") : "";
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

    private List<BattleCharaDetailListItemDataBase> FindSurroundings(Unit master)
    {
        var found = new List<BattleCharaDetailListItemDataBase>();
        if (master.fieldSkillId != 0)
            found.Add(new(ed.GetLanguageData(ed.GetFieldSkills(master.fieldSkillId).nameLangId), ed.GetFieldSkillInfoText(master.fieldSkillId),
                ed.GetLanguageData("common_name_169"), "", openUnit.campaign?.fieldSkillID > 0));
        if (master.buddySkillId != 0)
            found.Add(new(ed.GetLanguageData(ed.GetBuddySkill(master.buddySkillId).nameLangId), ed.GetBuddySkillInfoText(master.buddySkillId),
                ed.GetLanguageData("common_name_172"), "", openUnit.campaign?.buddySkillID > 0));
        return found;
    }

    private List<BattleCharaDetailListItemDataBase> FindBonds(Unit master)
    {
        var found = new List<BattleCharaDetailListItemDataBase>();
        for (int i = 0; i < master.connectSkills.Length; i++)
        {
            uint id = master.connectSkills[i];
            if (ed.GetConnectSkillData(id) is { } bond)
                found.Add(new(ed.GetLanguageData(bond.nameLangId), ed.GetConnectSkillEffectString(id), "", $"{found.Count + 1}",
                    openUnit.campaign?.connectSkillIds[i] > 0));
        }
        return found;
    }
}
