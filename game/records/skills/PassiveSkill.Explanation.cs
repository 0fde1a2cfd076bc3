public partial class PassiveSkill
{
    /// <summary>What a skill says about itself when nobody has written an explanation.</summary>
    public string GetPassiveSkillDefaultExplanation(PlayerParamInfo info) =>
        string.Join('/', PassiveSkillAssist.CreateAssists(this).Select(assist => assist.GetPassiveSkillExplanationJP(info)));
}
