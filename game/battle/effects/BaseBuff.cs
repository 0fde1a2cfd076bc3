using System.Text.RegularExpressions;

namespace BattleScript;

/// <summary>The effects of a passive skill, and their description for the player.</summary>
public abstract partial class BaseBuff(string script)
{
    protected static ExternalData ed => ExternalData.instance;

    protected readonly Param _param = new(script);
    /// <summary>The attribute and the type that a target must have; 0 for any.</summary>
    protected int attrMask, typeMask;
    protected int row = 1;
    protected bool isFormatText;
    protected string langText = "";

    public void SetMask(PassiveSkill ps) => (attrMask, typeMask) = (ps.stateParam, ps.stateParam2);

    public bool IsMatch(CharacterUnit target) =>
        (attrMask == 0 || target.attribute == attrMask) && (typeMask == 0 || target.paramType == typeMask);

    protected void FormatTextSetup(string langId)
    {
        langText = ed.GetLanguageData(langId);
        isFormatText = Place().IsMatch(langText);
    }

    protected void CalcRow() => row = Math.Max(1, langText.Split(['\n', '\r'], StringSplitOptions.RemoveEmptyEntries).Length);

    /// <summary>Placeholders without an argument become empty.</summary>
    protected string GetLangText(params string[] args)
    {
        if (isFormatText) return Place().Replace(langText, place => args.ElementAtOrDefault(int.Parse(place.Groups[1].Value)) ?? "");
        return args.FirstOrDefault() is { Length: > 0 } first ? $"{langText}:{first}" : langText;
    }

    protected string[] EffectTexts() => _param.Select(effect => effect.GetText()).ToArray();

    [GeneratedRegex(@"\{(\d+)\}")]
    private static partial Regex Place();
}
