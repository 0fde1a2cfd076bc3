/// <summary>The texts and pictures on the pages about a unit.</summary>
public partial class ExternalData
{
    private const string NoSkillId = "スキルIDが不正です", NoSkill = "スキルデータが不正です";
    private const uint UsualDetailBackground = 1001;

    public string GetSkillInfoText(uint id) => id == 0 ? NoSkillId : GetSkillInfoText(GetSkill(id));

    public string GetSkillInfoText(Skill skill) => skill == null ? NoSkill : Explain(skill.langInfoID, skill.secondScript);

    public string GetAbilitySkillInfoText(uint id) => id == 0 ? NoSkillId : GetAbilitySkillInfoText(GetAbilitySkill(id));

    public string GetAbilitySkillInfoText(AbilitySkill ability) => ability == null ? NoSkill : Explain(ability.explanationLangId, ability.secondScript);

    public string GetFieldSkillInfoText(uint id) => id == 0 ? NoSkillId : Explain(GetFieldSkills(id).explanationLangId, GetFieldSkills(id).secondScript);

    public string GetBuddySkillInfoText(uint id) => id == 0 ? NoSkillId : Explain(GetBuddySkill(id).explanationLangId, GetBuddySkill(id).secondScript);

    /// <summary>If the placeholders can't be filled, the text is returned unchanged.</summary>
    private string Explain(string languageId, string values)
    {
        string text = GetLanguageData(languageId);
        try
        {
            return text.Fill(GetScriptParams(values));
        }
        catch (FormatException)
        {
            return text;
        }
    }

    /// <summary>Returns the rarity for an index in the list of drops, or 0 if there is none.</summary>
    public int GetUnitDropIconRare(int index) => index + 1 is >= 1 and <= 9 or >= 90 and <= 99 ? index + 1 : 0;

    public uint getUnitDetailBgTextureID => GetMaster(getDatailCharaData.chara_id).detailBgImageId is not 0 and uint id ? id : UsualDetailBackground;

    /// <summary>Whether the details are part of the animation for a unit that has just changed.</summary>
    [Offered]
    public bool isUXCharaDetail => (TransitMode)transitParamTo is TransitMode.UnitDetail_Mix_UXView or TransitMode.UnitDetail_Evolve_UXView
        or TransitMode.UnitDetail_GlimmaxEvolve_UXView or TransitMode.UnitDetail_RevertEvolve_UXView;

    /// <summary>Returns an empty pattern if the id is unknown.</summary>
    public AIPattern.AIPatternList GetAIData(int id) => rm.aiDatas.GetValueOrDefault(id) ?? new();
}
