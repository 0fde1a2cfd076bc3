/// <summary>A permanent bonus that a unit gains with its ability level. The script contains effects separated by "/".</summary>
public partial class AbilitySkill
{
    public uint id;
    public string nameJP = "", nameLangId = "";
    public string script = "", secondScript = "";
    public string explanation = "", explanationLangId = "";
    /// <summary>The condition: a <see cref="SkillAssist.State"/> with its values.</summary>
    public int state, stateParam, stateParam2;
    public int limited;
    public int iconType, iconLevel;

    public AbilitySkill Clone() => (AbilitySkill)MemberwiseClone();
}
