namespace Engine;

/// <summary>
/// How a label gets its text and font for the player's language: it sends a request to its target object and the objects above, and the component that handles
/// it calls the label back.
/// </summary>
public partial class UILabel
{
    private const string FontRequest = "OnGetLanguage", TextRequest = "OnGetLanguageString";
    private const string FontAnswer = nameof(OnChangeLanguageFont), TextAnswer = nameof(OnSetLanguageString);

    private static readonly UIFont[] LanguageFonts = new UIFont[12];

    /// <summary>Whether the label requests its text and font.</summary>
    public bool IsLanguage;

    /// <summary>Whether the label is emptied if it has no key.</summary>
    public bool IsTemporaryId;

    public LanguageFontType LanguageFontTypeData;
    public Language language;

    /// <summary>The category of the key. Without one, the label keeps its text.</summary>
    public string languagePrefix = "";

    public string languageID = "";

    /// <summary>The object to which requests are sent first.</summary>
    [Optional] public SceneObject targetLanguage;

    /// <summary>The names of the request methods, if they aren't <see cref="FontRequest"/> and <see cref="TextRequest"/>.</summary>
    public string methodGetLanguage = "", methodGetLanguageString = "";

    private bool mIsLanguageSetting, mIsChangedLanguageFont;

    public enum LanguageFontType { MainFont, SubFont }

    public enum Language { ja, en, ko, zh, SCH, de, fr, es, it, pl, pt, ru, no, sv, da, nl, fi, el, et, lt, sk, sl, th, ms, id }

    /// <summary>A label's request, with the object and method to call with the response.</summary>
    public sealed class LanguageStringArguments(LanguageFontType fontType, string prefix, string id, SceneObject returnTarget, string returnMethod)
    {
        public LanguageFontType fontType = fontType;
        public string prefix = prefix;
        public string id = id;
        public SceneObject returnTarget = returnTarget;
        public string returnMethod = returnMethod;
    }

    /// <summary>Whether the label has the font of the player's language, so that its text can be measured.</summary>
    public bool isOnChangedLanguageFont => mIsChangedLanguageFont;

    public bool IsChangeLanguageFont => trueTypeFont != null;

    /// <summary>
    /// The characters \ and n start a new line. A label with a <see cref="languageID"/> only accepts the text of the player's language: to show another one,
    /// clear the key first.
    /// </summary>
    public string text
    {
        get => ownText;
        set => Show(value, isAnswer: false);
    }

    private void Show(string value, bool isAnswer)
    {
        value ??= "";
        bool hasKey = value != "" && !string.IsNullOrEmpty(languageID) && !sceneObject.isTemplate;
        // Log this for the first text already, even though it is shown: the text that is ignored may come much later and go unnoticed.
        if (hasKey && !isAnswer)
            Log.WarnOnce($"{sceneObject.path} has the key {languageID} and is given a text: a label that changes begins with text=- in its layout");
        if (value == ownText || (hasKey && mIsLanguageSetting)) return;
        mIsLanguageSetting |= hasKey;
        ownText = value.Replace("\\n", "\n");
        Resized();
    }

    /// <summary>The label's font, or the standard font if none is set.</summary>
    public UIFont trueTypeFont
    {
        get => ownFont != null ? ownFont : UIFont.standard;
        set
        {
            if (value == trueTypeFont) return;
            ownFont = value;
            mIsChangedLanguageFont = true;
            Resized();
        }
    }

    protected override void OnStart()
    {
        if (IsLanguage) Ask(methodGetLanguage != "" ? methodGetLanguage : FontRequest, "", "", FontAnswer);
    }

    private void Ask(string method, string prefix, string id, string answer)
    {
        if (targetLanguage != null && targetLanguage.isActive)
            targetLanguage.SendUpwards(method, new LanguageStringArguments(LanguageFontTypeData, prefix, id, sceneObject, answer));
    }

    public void OnChangeLanguageFont()
    {
        // Set even if the language has no font of its own: other code waits for this before it measures the text.
        mIsChangedLanguageFont = true;
        ChangeLanguageFont(false);
    }

    public void ChangeLanguageFont(bool force)
    {
        if (force || IsChangeLanguageFont) UpdateLanguageString();
    }

    public void UpdateLanguageString()
    {
        if (!IsLanguage || languagePrefix == "") return;
        if (languageID != "") Ask(methodGetLanguageString != "" ? methodGetLanguageString : TextRequest, languagePrefix, languageID, TextAnswer);
        else if (IsTemporaryId) text = "";
    }

    public void OnSetLanguageString(string answer) => Show(answer, isAnswer: true);

    /// <summary>Called when the player has chosen another language.</summary>
    public void ChangeLanguageString(string answer)
    {
        mIsLanguageSetting = false;
        Show(answer, isAnswer: true);
    }

    /// <summary>Sends a response to the object that has requested it.</summary>
    public static void SendLanguageStringMessage(LanguageStringArguments request, string answer)
    {
        if (request == null || request.returnTarget == null) return;
        var label = request.returnTarget.Get<UILabel>();
        if (label != null && request.returnMethod == TextAnswer) label.OnSetLanguageString(answer);
        else if (label != null && request.returnMethod == FontAnswer) label.OnChangeLanguageFont();
        else request.returnTarget.SendUpwards(request.returnMethod, answer);
    }
}

[Offered]
public partial class UILabel
{
    public static string GetFontObjectName(Language language) => language switch
    {
        Language.ja or Language.en => "FOT-MatissePro-EB",
        Language.ko => "FOTK-YDMincho140",
        _ => "Arial",
    };

    /// <summary>Returns the loaded font for a language, or null if there is none.</summary>
    public static UIFont GetFontObject(Language language)
    {
        int slot = (int)language;
        if (slot < 0 || slot >= LanguageFonts.Length) return null;
        if (LanguageFonts[slot] == null) LanguageFonts[slot] = UIFont.Find(GetFontObjectName(language));
        return LanguageFonts[slot];
    }
}
