public partial class PassiveSkill
{
    /// <summary>Returns a generated explanation, for skills without a written one.</summary>
    public string GetPassiveSkillDefaultExplanation(PlayerParamInfo info) =>
        string.Join('/', PassiveSkillAssist.CreateAssists(this).Select(assist => assist.GetPassiveSkillExplanationJP(info)));
}
