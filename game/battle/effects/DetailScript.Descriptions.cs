using System.Text.RegularExpressions;
using BattleCompute;

namespace BattleScript;

/// <summary>Describes an effect to authors of skills.</summary>
public abstract partial class DetailScript
{
    private const string Missing = "##";

    /// <summary>Whether it was written with the old name, in which a letter is missing.</summary>
    public bool isMisspelt { get; set; }

    private string sentence => isMisspelt ? "スペルミスがありましたので、こちらのスクリプトは使用しないでください。(※別途ChangeAttributeを用意しました。)" : meaning;

    /// <summary>The description, with a placeholder for each argument. If there is no argument for the limit, the text only says that there is one.</summary>
    private string meaning => type == ScriptType.AttackLink && _length > 0
        ? $"{string.Concat(Enumerable.Range(0, _length).Select(static hit => $"{{{hit}}}倍 "))}の順に{_length}連撃する"
        : EffectDescriptions.Of(type).Replace("上限{1}", _length < 2 ? "※上限有り" : $"上限{Par100(1)}%");

    /// <summary>
    /// The number of arguments that the effect needs. They are counted in the description, except for effects whose description doesn't show all of them.
    /// </summary>
    public int requiredValueCnt => type switch
    {
        ScriptType.Instead or ScriptType.AttackLink => 1,
        ScriptType.CounterSkill or ScriptType.AddRelief => 3,
        ScriptType.IgnoreGimmick => Math.Max(1, _length),
        _ => Regex.Matches(meaning, @"\{(\d)").Select(static found => found.Groups[1].Value[0] - '0' + 1).DefaultIfEmpty(0).Max(),
    };

    /// <summary>The index of the argument with the number of turns, or -1.</summary>
    public virtual int isTurnIndex => Regex.Match(meaning, @"\{(\d)\}ターン") is { Success: true } found ? found.Groups[1].Value[0] - '0' : -1;

    public string GetRegexParamText(int i) => GetTextType(i) == TextType.Percent ? $"{Rate(i) * 100:#,0.##}%" : $"{Rate(i):#,0.##}";

    /// <summary>Returns the arguments as texts. If the effect has no number of turns, that of the skill is used.</summary>
    public string[] GetScriptTextParams(int defaultTurn) =>
        [.. Enumerable.Range(0, Math.Max(Math.Max(_length, requiredValueCnt), isTurnIndex + 1))
            .Select(i => i == isTurnIndex && (isGimmick || i >= _length) ? $"{defaultTurn}" : i < _length ? GetRegexParamText(i) : Missing)];

    public string Describe(int defaultTurn) =>
        string.Format(sentence.Replace("nターン", $"{defaultTurn}ターン"), GetScriptTextParams(defaultTurn)).Replace("%%", "%");
}

[Offered]
public abstract partial class DetailScript
{
    /// <summary>Whether the effect lasts for a time instead of turns in the league.</summary>
    public bool isPvPTimer => type is ScriptType.AddRelief or ScriptType.Bind or ScriptType.BindAttack or ScriptType.ShareBind or ScriptType.SkillBind
        or ScriptType.SkillBindAttack or ScriptType.SpeedDown or ScriptType.SpeedDownAttack or ScriptType.SpeedUp;

    /// <summary>Returns the description for readers who don't see the skill's number of turns.</summary>
    public string DumpFormat() => isGimmick ? $"{sentence}[ nはturnカラムのみ参照 ]" : sentence;

    /// <summary>Returns a pattern that recognizes the effect in a description for players. Numbers in braces stand for the texts of the arguments.</summary>
    public string RegexFormat() => EffectPatterns.Of(type).Replace("{rank}", Written(RankWorth)).Replace("{chance}", getRegexFormatProbability())
        .Replace("{resist}", Rate(0) < 1 ? "(?=.*軽減)(?=.*{0})" : "(?=.*無効)").Replace("{loss}", $"{Math.Abs(Fix(0))}")
        .Replace("{sensor}", Rate(0) > 1 ? "(?=.*無効|.*無視)" : "(?=.*{0})(?=.*下げる)(?=.*確率)");

    /// <summary>Returns an empty text if the effect is certain.</summary>
    private string getRegexFormatProbability()
    {
        bool isAttack = hitType == ComHitType.BadAttack;
        int chance = isAttack ? 1 : 0;
        return Rate(chance) >= 1 ? "" : $"(?=.*{GetRegexParamText(chance)}の{(isAttack ? "(成功率|確率)" : "成功率")})";
    }

    private float RankWorth => type switch
    {
        ScriptType.Barrier => BuffStatus.gGetBarrierRank(Fix(0)),
        ScriptType.AddScapeGoat => BuffStatus.gGetScapeGoatRate(Fix(0)) * 100,
        ScriptType.AddRelief => BuffStatus.gGetReliefRate(Fix(0)) * 100,
        ScriptType.AddCriticalRise => BuffStatus.gGetCriticalRiseRate(Fix(0)),
        ScriptType.AddCriticalDamageUp => BuffStatus.gGetCriticalDamageRate(Fix(0)),
        ScriptType.AtkUp or ScriptType.FirstAtkUp => Gain(BuffStatus.gGetAtkUpRate(Fix(0))),
        ScriptType.AtkUpHPLessThan => Gain(BuffStatus.gGetAtkUpRate(Fix(1))),
        ScriptType.SpeedUp => Gain(BuffStatus.gGetSpeedUpRate(Fix(0))),
        ScriptType.AdvantageUp => Gain(BuffStatus.gGetAdvUpRate(Fix(0))),
        ScriptType.AddAttrKiller => Gain(BuffStatus.gGetAttrKillerRate(Fix(1))),
        _ => BuffStatus.gGetResistRate(Fix(0)) * 100,
    };

    private static float Gain(float rate) => rate * 100 - 100;
}
