public partial class AbilitySkill
{
    /// <summary>What an ability says about itself when nobody has written an explanation.</summary>
    public string GetAbilitySkillDefaultExplanation(PlayerParamInfo info) =>
        string.Join('/', AbilitySkillAssist.CreateAssists(this).Select(assist => assist.GetAbilitySkillExplanationJP(info)));
}
