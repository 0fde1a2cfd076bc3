/// <summary>A passive skill, a partner's skill or an aura. Its script contains effects separated by "/"; one effect may change several parameters.</summary>
public partial class PassiveSkill
{
    public uint id;
    public string nameJP = "", nameLangId = "";
    public string script = "", secondScript = "";
    public string explanation = "", explanationLangId = "";
    /// <summary>The condition: a <see cref="SkillAssist.State"/> with its values.</summary>
    public int state, stateParam, stateParam2;
    public int limited;
    public uint circleId;

    public PassiveSkill Clone() => (PassiveSkill)MemberwiseClone();

    public string[] Split() => Split(explanation);

    public static string[] Split(string text) => text.Split('/');
}
