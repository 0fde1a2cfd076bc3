public partial class AbilitySkillAssist
{
    private ParamText Text => paramTexts[(int)param];

    public string GetParamValueText() => Text.Value switch
    {
        Value.Times => $"{SkillScript.Plain(value)}倍に",
        Value.Signed => SkillScript.Signed(value),
        Value.SignedPercent => $"{SkillScript.Signed(value)}％",
        Value.Minus => $"-{SkillScript.Size(value)}",
        Value.PlusPercent => $"+{SkillScript.Size(value)}％",
        _ => "",
    };

    /// <summary>Returns the short form for deck icons.</summary>
    [Offered]
    public string GetParamValueTextAtDeckIcon() =>
        Text.Value == Value.Signed || Text.Sentence == Sentence.Recover ? SkillScript.Signed(value) : $"x{SkillScript.Plain(value)}";

    /// <summary>Returns the effect as a sentence.</summary>
    public string GetAbilitySkillExplanationJP(PlayerParamInfo info)
    {
        if (!enabled) return ScriptError;
        if (typeMask == 0 && attrMask == 0) return "";
        if (Text.Value == Value.None) return $"{Text.Name}する";
        return Text.Sentence switch
        {
            Sentence.Seconds => Seconds(),
            Sentence.Recover => $"{Prefix(info)}{Text.Name}を{GetParamValueText()}回復する",
            _ => $"{Prefix(info)}{Text.Name}を{GetParamValueText()}する",
        };
    }

    [Offered]
    public string GetAbilitySkillExplanationUS(PlayerParamInfo info) => EnglishExplanation;

    private string Prefix(PlayerParamInfo info)
    {
        var condition = GetStateText(state, stateParam, stateParam2);
        var filter = info.MakeFilterText(typeMask, attrMask);
        return (condition == "" ? "" : condition + " ") + (filter == "" ? "" : filter + "への");
    }

    /// <summary>Only whole seconds are supported.</summary>
    private string Seconds()
    {
        var seconds = value == (int)value ? (int)value : 0;
        return $"{Text.Name}を{Math.Abs(seconds)}秒間{(seconds > 0 ? "長く" : "短く")}する";
    }
}
