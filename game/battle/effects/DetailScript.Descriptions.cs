using System.Text.RegularExpressions;
using BattleCompute;

namespace BattleScript;

/// <summary>Tells those who write skills what an effect will do.</summary>
public abstract partial class DetailScript
{
    private const string Missing = "##";

    /// <summary>Its name has a letter too few.</summary>
    public bool isMisspelt { get; set; }

    private string sentence => isMisspelt ? "スペルミスがありましたので、こちらのスクリプトは使用しないでください。(※別途ChangeAttributeを用意しました。)" : meaning;

    /// <summary>What it does, with a placeholder for each argument. Where none sets a limit, there is one all the same.</summary>
    private string meaning => type == ScriptType.AttackLink && _length > 0
        ? $"{string.Concat(Enumerable.Range(0, _length).Select(static hit => $"{{{hit}}}倍 "))}の順に{_length}連撃する"
        : EffectDescriptions.Of(type).Replace("上限{1}", _length < 2 ? "※上限有り" : $"上限{Par100(1)}%");

    /// <summary>How many arguments it is written with: those that the sentence names, unless it leaves some out.</summary>
    public int requiredValueCnt => type switch
    {
        ScriptType.Instead or ScriptType.AttackLink => 1,
        ScriptType.CounterSkill or ScriptType.AddRelief => 3,
        ScriptType.IgnoreGimmick => Math.Max(1, _length),
        _ => Regex.Matches(meaning, @"\{(\d)").Select(static found => found.Groups[1].Value[0] - '0' + 1).DefaultIfEmpty(0).Max(),
    };

    /// <summary>The argument that counts turns, or -1.</summary>
    public virtual int isTurnIndex => Regex.Match(meaning, @"\{(\d)\}ターン") is { Success: true } found ? found.Groups[1].Value[0] - '0' : -1;

    public string GetRegexParamText(int i) => GetTextType(i) == TextType.Percent ? $"{Rate(i) * 100:#,0.##}%" : $"{Rate(i):#,0.##}";

    /// <summary>The arguments in words. A skill's own turns count where an effect names none.</summary>
    public string[] GetScriptTextParams(int defaultTurn) =>
        [.. Enumerable.Range(0, Math.Max(Math.Max(_length, requiredValueCnt), isTurnIndex + 1))
            .Select(i => i == isTurnIndex && (isGimmick || i >= _length) ? $"{defaultTurn}" : i < _length ? GetRegexParamText(i) : Missing)];

    public string Describe(int defaultTurn) =>
        string.Format(sentence.Replace("nターン", $"{defaultTurn}ターン"), GetScriptTextParams(defaultTurn)).Replace("%%", "%");
}

[Offered]
public abstract partial class DetailScript
{
    /// <summary>In the league it goes by time.</summary>
    public bool isPvPTimer => type is ScriptType.AddRelief or ScriptType.Bind or ScriptType.BindAttack or ScriptType.ShareBind or ScriptType.SkillBind
        or ScriptType.SkillBindAttack or ScriptType.SpeedDown or ScriptType.SpeedDownAttack or ScriptType.SpeedUp;

    /// <summary>The sentence for those who don't see the skill's own turns.</summary>
    public string DumpFormat() => isGimmick ? $"{sentence}[ nはturnカラムのみ参照 ]" : sentence;

    /// <summary>Recognises the effect in an explanation for players. Numbers in braces stand for the arguments' texts.</summary>
    public string RegexFormat() => EffectPatterns.Of(type).Replace("{rank}", Written(RankWorth)).Replace("{chance}", getRegexFormatProbability())
        .Replace("{resist}", Rate(0) < 1 ? "(?=.*軽減)(?=.*{0})" : "(?=.*無効)").Replace("{loss}", $"{Math.Abs(Fix(0))}")
        .Replace("{sensor}", Rate(0) > 1 ? "(?=.*無効|.*無視)" : "(?=.*{0})(?=.*下げる)(?=.*確率)");

    /// <summary>What is certain needs no word.</summary>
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
