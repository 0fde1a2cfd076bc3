using System.Text.RegularExpressions;

namespace BattleScript;

/// <summary>Tells those who write skills what an effect will do.</summary>
public abstract partial class DetailScript
{
    private const string Missing = "##";

    /// <summary>A sentence with a placeholder for each argument.</summary>
    public string DumpFormat() => type == ScriptType.AttackLink && _length > 0
        ? $"{string.Concat(Enumerable.Range(0, _length).Select(static hit => $"{{{hit}}}倍 "))}の順に{_length}連撃する" : EffectDescriptions.Of(type);

    /// <summary>How many arguments the sentence names.</summary>
    public int requiredValueCnt => Regex.Matches(DumpFormat(), @"\{(\d)").Select(static found => found.Groups[1].Value[0] - '0' + 1).DefaultIfEmpty(0).Max();

    /// <summary>The argument that counts turns, or -1.</summary>
    public int isTurnIndex => Regex.Match(DumpFormat(), @"\{(\d)\}ターン") is { Success: true } found ? found.Groups[1].Value[0] - '0' : -1;

    /// <summary>In the league it goes by time.</summary>
    [Awaiting("explanations that differ in the league")]
    public bool isPvPTimer => type is ScriptType.AddRelief or ScriptType.Bind or ScriptType.BindAttack or ScriptType.ShareBind or ScriptType.SkillBind
        or ScriptType.SkillBindAttack or ScriptType.SpeedDown or ScriptType.SpeedDownAttack or ScriptType.SpeedUp;

    public string GetRegexParamText(int i) => GetTextType(i) == TextType.Percent ? $"{Written(Rate(i) * 100)}%" : Written(Rate(i));

    /// <summary>The arguments in words. A skill's own turns count where an effect names none.</summary>
    public string[] GetScriptTextParams(int defaultTurn) =>
        [.. Enumerable.Range(0, Math.Max(_length, requiredValueCnt))
            .Select(i => i < _length ? GetRegexParamText(i) : i == isTurnIndex ? $"{defaultTurn}" : Missing)];

    public string Describe(int defaultTurn) =>
        string.Format(DumpFormat().Replace("nターン", $"{defaultTurn}ターン"), GetScriptTextParams(defaultTurn)).Replace("%%", "%");
}
