/// <summary>An effect of a passive skill, a partner's skill or an aura. The parameters that it changes are joined with "&amp;".</summary>
public class PassiveSkillAssist : SkillAssist
{
    public enum Param { Atk, Def, Asp, Rsp, Range, Speed, Hp, Msp }

    private const Param NoParam = (Param)(-1);

    private static readonly string[] paramKeys = ["ATK", "DEF", "ASP", "RSP", "RNG", "SPD", "HP", "MSP"];
    private static readonly string[] paramNames = ["攻撃力", "防御力", "攻撃速度", "回復速度", "射程", "移動速度", "HP", "発動SP"];

    public List<Param> listParam = [];
    public List<float> listValue = [];

    public PassiveSkillAssist(string effect, int state, int stateParam, int stateParam2, int limited)
        : base(state, stateParam, stateParam2, limited) => enabled = effect == "" || Parse(effect);

    public static List<PassiveSkillAssist> CreateAssists(string script, int state, int stateParam, int stateParam2, int limited) =>
        SkillScript.Effects(script).Select(effect => new PassiveSkillAssist(effect, state, stateParam, stateParam2, limited))
            .Where(assist => assist.enabled).ToList();

    public static List<PassiveSkillAssist> CreateAssists(PassiveSkill skill) =>
        CreateAssists(skill.script, skill.state, skill.stateParam, skill.stateParam2, skill.limited);

    /// <summary>Whether the effect applies to a unit. Effects that need a certain partner never do.</summary>
    public static bool IsAssistable(PassiveSkillAssist assist, Unit unit) =>
        !(assist.state == State.Partner && assist.stateParam > 0) && assist.IsFor(unit);

    public int GetParamCount() => Math.Min(listParam.Count, listValue.Count);

    public string GetParamValueText(int index)
    {
        if (index >= GetParamCount()) return "";
        return IsFactor(index) ? $"{SkillScript.Plain(listValue[index])}倍に" : SkillScript.Signed(listValue[index]);
    }

    /// <summary>Returns the short form for deck icons.</summary>
    public string GetParamValueTextAtDeckIcon(int index)
    {
        if (index >= GetParamCount()) return "";
        return IsFactor(index) ? $"x{SkillScript.Plain(listValue[index])}" : SkillScript.Signed(listValue[index]);
    }

    /// <summary>Returns the effect as a sentence.</summary>
    public string GetPassiveSkillExplanationJP(PlayerParamInfo info)
    {
        if (!enabled) return ScriptError;
        if (typeMask == 0 && attrMask == 0) return "";
        var filter = info.MakeFilterText(typeMask, attrMask);
        var changes = listParam.Select((param, index) => $"{paramNames[(int)param]}を{GetParamValueText(index)}").ToList();
        var sentence = GetStateText(state, stateParam, stateParam2) + (filter == "" ? "" : filter + "の");
        return changes.Count == 0 ? sentence : $"{sentence}{string.Join('、', changes)}する";
    }

    public string GetPassiveSkillExplanationUS(PlayerParamInfo info) => EnglishExplanation;

    private bool IsFactor(int index) => listParam[index] is Param.Atk or Param.Rsp or Param.Hp;

    private bool Parse(string effect)
    {
        var at = SkillScript.FindOperator(effect);
        if (at < 0) return false;
        var filterEnd = effect.IndexOf('\'', 0, at);
        SkillScript.ReadFilter(effect[..Math.Max(filterEnd, 0)], out typeMask, out attrMask);
        var changes = effect[(filterEnd + 1)..].Split('&', StringSplitOptions.RemoveEmptyEntries);
        if (changes.Any(change => SkillScript.FindOperator(change) < 0)) return false;
        return changes.All(ParseChange);
    }

    private bool ParseChange(string change)
    {
        var at = SkillScript.FindOperator(change);
        var param = (Param)Array.IndexOf(paramKeys, change[..at]);
        if (param == NoParam) return false;
        var value = SkillScript.ReadNumber(change[(at + 1)..]);
        listParam.Add(param);
        listValue.Add(change.Contains('-') ? -value : value);
        return true;
    }
}
