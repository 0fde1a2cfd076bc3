public partial class AbilitySkill
{
    /// <summary>Returns the default text of an ability, which is used if there is no written explanation.</summary>
    public string GetAbilitySkillDefaultExplanation(PlayerParamInfo info) =>
        string.Join('/', AbilitySkillAssist.CreateAssists(this).Select(assist => assist.GetAbilitySkillExplanationJP(info)));
}
