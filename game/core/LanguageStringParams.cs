public static class LanguageStringParams
{
    /// <summary>The codes of the languages, which are also used in paths and messages.</summary>
    public enum LANGUAGE { ja, en, ko, zh, SCH, de, fr, es, it, pl, pt, ru, no, sv, da, nl, fi, el, et, lt, sk, sl, th, ms, id }

    public static readonly string[] language = Enum.GetNames<LANGUAGE>();

    /// <summary>The kinds of text keys.</summary>
    public static readonly string[] prefix =
        ["UI", "STAGE", "MISSION", "SKILL", "SSKILL", "CHARA", "CODENAME", "SKILLTYPE", "SKILLDETAIL", "SSKILLDETAIL", "STORY"];
}
