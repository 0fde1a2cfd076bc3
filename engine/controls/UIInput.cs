using System.Globalization;

namespace Engine;

/// <summary>Name removes white space, emoji and square brackets, and replaces accented letters by plain ones.</summary>
public enum InputFilter { None, Digits, LettersAndDigits, Name }

/// <summary>A text field. Its label shows the value, or the default text while the value is empty: read <see cref="value"/>, not the label.</summary>
public class UIInput : Component
{
    public UILabel label;
    public string defaultText = "";
    public Color activeColor = Color.white;
    public Color defaultColor = new(1, 1, 1, 0.6f);
    public InputFilter filter;

    /// <summary>0 for no limit.</summary>
    public int characterLimit;

    public bool isMultiLine;

    /// <summary>If several lines are pasted into a single-line field, whether it takes the last one instead of the first.</summary>
    public bool takesLastLine;

    public bool isPassword;

    /// <summary>Called whenever the value has changed, also by code. Changes within the callback don't call it again.</summary>
    public CallbackList onChange = new();

    /// <summary>Called when the player presses Enter, but not when the field only loses the focus.</summary>
    public CallbackList onSubmit = new();

    private const double CaretBlink = 0.5;

    [Kept] private string ownValue = "";
    private UITexture caretLine;
    private int caret;

    /// <summary>Whether the whole text is selected, as after entering the field. Typed text then replaces it.</summary>
    private bool isMarked;
    private bool isTelling;

    /// <summary>The field that has the focus, or null.</summary>
    public static UIInput selected { get; private set; }

    public bool isSelected
    {
        get => selected == this;
        set
        {
            if (value == isSelected) return;
            var left = selected;
            selected = value ? this : null;
            if (left != null) left.Show();
            caret = ownValue.Length;
            isMarked = caret > 0;
            Show();
        }
    }

    public string value
    {
        get => ownValue;
        set
        {
            string allowed = Allowed(value ?? "");
            if (characterLimit > 0) allowed = Cut(allowed, characterLimit);
            if (allowed == ownValue)
            {
                Show();
                return;
            }
            ownValue = allowed;
            caret = Math.Min(caret, allowed.Length);
            Show();
            if (isTelling) return;
            isTelling = true;
            try { onChange.Run(ownValue); }
            finally { isTelling = false; }
        }
    }

    protected override void OnStart() => Show();

    protected override void OnDisabled() => isSelected = false;

    /// <summary>Takes the focus on release, not on press: text typed in the frame of the press still belongs to the previous field.</summary>
    public void OnPress(bool isDown)
    {
        if (!isDown && isActiveAndEnabled) isSelected = true;
    }

    public void Submit() => onSubmit.Run(ownValue);

    protected override void OnFrame()
    {
        if (!isSelected) return;
        if (Keys.typed != "") Insert(Keys.typed);
        foreach (var key in Keys.pressed) Press(key);
        if (Touches.current is { phase: TouchPhase.Began } touch && touch.pressed != sceneObject) isSelected = false;
        ShowCaret();
    }

    private void Press(Key key)
    {
        if (isMarked && key is Key.Backspace or Key.Delete or Key.Cut)
        {
            if (key == Key.Cut) Copy();
            Clear();
            return;
        }
        isMarked = key == Key.SelectAll && ownValue != "" || isMarked && key == Key.Copy;
        switch (key)
        {
            case Key.Left: caret = before; break;
            case Key.Right: caret = after; break;
            case Key.Home: caret = 0; break;
            case Key.End: caret = ownValue.Length; break;
            case Key.Copy: Copy(); break;
            case Key.Backspace: Remove(before, caret); break;
            case Key.Delete: Remove(caret, after); break;
            case Key.Enter when isMultiLine: Insert("\n"); break;
            case Key.Enter:
                isSelected = false;
                Submit();
                break;
            case Key.Back:
                Keys.Use(key); // the key leaves only the field, not the page
                isSelected = false;
                break;
        }
    }

    // The caret's positions after a step to the left and to the right. A visible character may consist of several chars, which stay together.
    private int before => Cut(ownValue, caret - 1).Length;
    private int after => caret + StringInfo.GetNextTextElementLength(ownValue, caret);

    private static IEnumerable<string> SignsOf(string text)
    {
        for (int start = 0, length; start < text.Length; start += length)
        {
            length = StringInfo.GetNextTextElementLength(text, start);
            yield return text.Substring(start, length);
        }
    }

    private static string Cut(string text, int length)
    {
        int end = 0;
        foreach (string sign in SignsOf(text))
        {
            if (end + sign.Length > length) break;
            end += sign.Length;
        }
        return text[..end];
    }

    /// <summary>Passwords aren't copied.</summary>
    private void Copy()
    {
        if (isMarked && !isPassword) Services.device.clipboard = ownValue;
    }

    private void Clear()
    {
        (isMarked, caret) = (false, 0);
        value = "";
    }

    private void Remove(int from, int to)
    {
        if (from == to) return;
        caret = from;
        value = ownValue.Remove(from, to - from);
    }

    private void Insert(string text)
    {
        if (!isMultiLine && text.Contains('\n')) text = text.Trim().Split('\n')[takesLastLine ? ^1 : 0];
        text = Allowed(text);
        if (isMarked && text != "") Clear();
        int room = characterLimit > 0 ? characterLimit - ownValue.Length : text.Length;
        if (room <= 0) return;
        string typed = ownValue[..caret] + Cut(text, room);
        string rest = ownValue[caret..];
        value = typed + rest;
        // onChange may have reformatted the value, for example in groups of digits: then the caret keeps its distance from the end.
        caret = ownValue.StartsWith(typed, StringComparison.Ordinal) ? typed.Length : Math.Max(0, ownValue.Length - rest.Length);
    }

    private string Allowed(string written)
    {
        string text = JoinedSigns.Join(written);
        return filter switch
        {
            InputFilter.Digits => string.Concat(text.Select(Narrow).Where(char.IsAsciiDigit)),
            InputFilter.LettersAndDigits => string.Concat(text.Select(Narrow).Where(char.IsAsciiLetterOrDigit)),
            InputFilter.Name => string.Concat(SignsOf(text).Where(static sign => IsSeen(sign) && !IsPicture(sign) && !char.IsWhiteSpace(sign[0]) && sign[0] is not ('[' or ']'))
                .Select(static sign => char.IsSurrogate(sign[0]) ? sign : Plain(sign[0]) + string.Concat(sign.Skip(1).Where(char.IsLetter)))),
            _ => string.Concat(SignsOf(text).Where(IsSeen)),
        };
    }

    /// <summary>Converts full-width letters and digits, as Japanese keyboards type them, to ASCII.</summary>
    private static char Narrow(char letter) => letter is >= '！' and <= '～' ? (char)(letter - '！' + '!') : letter;

    /// <summary>Whether the character is an emoji. The variation selector FE0F turns even hearts and digits into one.</summary>
    private static bool IsPicture(string sign) => sign.Contains('\uFE0F') || char.IsSurrogate(sign[0]) && !char.IsLetter(sign, 0);

    /// <summary>Whether the character is visible by itself. Control characters and lone combining marks aren't, and the player couldn't notice them.</summary>
    private static bool IsSeen(string sign) => char.IsWhiteSpace(sign[0]) || CharUnicodeInfo.GetUnicodeCategory(sign, 0) is not
        (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Surrogate);

    /// <summary>Each entry is a plain letter, followed by its accented forms.</summary>
    private static readonly string[] Accents =
        ("AÀÁÂÃÄÅĀĂĄ aàáâãäåāăą CÇĆĈĊČ cçćĉċč DĎĐ dďđ EÈÉÊËĒĔĖĘĚ eèéêëēĕėęě " +
         "GĜĞĠĢ gĝğġģ HĤ hĥ IÌÍÎÏĨĪĬĮİ iìíîïĩīĭįı JĴ jĵ KĶ kķ LĹĻĽŁ lĺļľł NÑŃŅŇ nñńņň " +
         "OÒÓÔÕÖŌŎŐØ oòóôõöōŏőø RŔŖŘ rŕŗř SŚŜŞŠ sśŝşš TŢŤ tţť UÙÚÛÜŨŪŬŮŰŲ uùúûüũūŭůűų WŴ wŵ YÝŶŸ yýÿŷ ZŹŻŽ zźżž").Split(' ');

    private static string Plain(char letter) => letter switch
    {
        'ß' => "ss", 'æ' => "ae", 'Æ' => "Ae", 'œ' => "oe", 'Œ' => "Oe",
        _ => letter < 'À' ? $"{letter}" : Array.Find(Accents, family => family.Contains(letter))?[..1] ?? $"{letter}",
    };

    private void Show()
    {
        if (label == null) return;
        label.readsMarkup = false; // typed text must not be read as markup
        bool isEmpty = ownValue == "";
        string shown = isPassword ? new string('*', ownValue.Length) : ownValue;
        if (!isSelected && caretLine != null) caretLine.enabled = false;
        label.text = isEmpty ? defaultText : shown;
        label.color = isEmpty ? defaultColor : activeColor;
    }

    private void ShowCaret()
    {
        if (label == null || !isSelected) return;
        if (caretLine == null)
        {
            var line = new SceneObject("Caret") { layer = label.sceneObject.layer };
            line.transform.SetParent(label.transform);
            line.transform.localScale = Vector3.one;
            caretLine = line.Add<UITexture>();
            caretLine.mainTexture = Texture.white;
            caretLine.depth = label.depth + 1;
        }
        Rect place = label.GetCaretArea(caret), first = label.GetCaretArea(0);
        float width = isMarked ? place.center.x - first.center.x : 0; // for several lines, only the last one is marked
        caretLine.SetSize(Math.Max(2, (int)width), (int)place.height);
        caretLine.transform.localPosition = place.center - new Vector2(width / 2, 0);
        caretLine.color = activeColor.WithAlpha(isMarked ? 0.25f : 1);
        caretLine.enabled = isMarked || Time.unscaledNow % (2 * CaretBlink) < CaretBlink;
    }
}
