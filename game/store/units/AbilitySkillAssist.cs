using Net;

/// <summary>An effect of an ability: the parameter that it changes, and the amount.</summary>
public partial class AbilitySkillAssist : SkillAssist
{
    private const Param NoParam = (Param)(-1);

    public Param param = NoParam;
    public float value;
    public string secondScript;

    public AbilitySkillAssist(string script, string secondScript, int state, int stateParam, int stateParam2, int limited)
        : base(state, stateParam, stateParam2, limited)
    {
        this.secondScript = secondScript;
        enabled = script == "" || Parse(script);
    }

    public AbilitySkillAssist(AbilitySkill skill)
        : this(skill.script, skill.secondScript, skill.state, skill.stateParam, skill.stateParam2, skill.limited) { }

    /// <summary>Returns the effects of a script. Unknown effects are ignored.</summary>
    public static List<AbilitySkillAssist> CreateAssists(
        string script, string secondScript, int state, int stateParam, int stateParam2, int limited) =>
        SkillScript.Effects(script).Select(effect => new AbilitySkillAssist(effect, secondScript, state, stateParam, stateParam2, limited))
            .Where(assist => assist.enabled).ToList();

    public static List<AbilitySkillAssist> CreateAssists(AbilitySkill skill) =>
        CreateAssists(skill.script, skill.secondScript, skill.state, skill.stateParam, skill.stateParam2, skill.limited);

    /// <summary>Returns the effects of the abilities that a unit has learned at this level.</summary>
    public static List<AbilitySkillAssist> CreateAssists(Unit unit, int abilityLevel) =>
        unit.abilityID.Take(abilityLevel).SelectMany(id => CreateAssists(ExternalData.instance.GetAbilitySkill(id))).ToList();

    public static List<AbilitySkillAssist> CreateAssists(CharaData chara) =>
        CreateAssists(ExternalData.instance.GetUnit(chara.chara_id, GameConfig.BattleMode.Normal), (int)chara.ability_count);

    /// <summary>Whether the effect applies to a unit, regardless of its condition.</summary>
    [Offered]
    public static bool IsAssistable(AbilitySkillAssist assist, Unit unit) => assist.IsFor(unit);

    private bool Parse(string effect)
    {
        var at = SkillScript.FindOperator(effect);
        var key = at < 0 ? effect : effect[..at];
        var filterEnd = key.IndexOf('\'');
        SkillScript.ReadFilter(key[..Math.Max(filterEnd, 0)], out typeMask, out attrMask);
        param = (Param)Array.FindIndex(paramTexts, text => text.Key == key[(filterEnd + 1)..]);
        if (param == NoParam || (at < 0 && Text.Value != Value.None)) return false;
        value = at < 0 ? 0 : SkillScript.ReadNumber(effect[(at + 1)..]);
        if (effect.Contains('-')) value = -value;
        return true;
    }
}
