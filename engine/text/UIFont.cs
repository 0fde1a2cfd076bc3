namespace Engine;

/// <summary>A font, with fallback fonts for the characters that it lacks.</summary>
public sealed class UIFont : LiveObject
{
    private static readonly List<UIFont> All = [];

    private readonly Dictionary<int, Character> characters = [];
    private readonly Character?[] latin = new Character?[0x80]; // the most frequent characters, for access without a search
    private readonly List<Typeface> faces = [];
    private readonly Typeface own;
    private readonly IEnumerator<Typeface> unread;

    /// <summary>Creates a font from a file's content. Without any, it consists of the fallback fonts only.</summary>
    internal UIFont(ReadOnlyMemory<byte> file = default)
    {
        own = file.IsEmpty ? null : Typeface.Read(file);
        unread = FindFaces().GetEnumerator();
        All.Add(this);
    }

    /// <summary>The font of the player's language, used by labels without a font of their own.</summary>
    public static UIFont standard
    {
        get
        {
            if (field != null && Bundle.language == standardLanguage) return field;
            standardLanguage = Bundle.language;
            string name = Assets.bundle == null ? null : Assets.bundle.assetNames.FirstOrDefault(static name => name.StartsWith($"Font/{Bundle.language}/"));
            return field = name == null ? new UIFont() : Assets.Load<UIFont>(name);
        }
    }

    private static string standardLanguage;

    /// <summary>
    /// Returns the font's own face, then those of the program's other fonts, and finally the system's. They are only read when a character is missing.
    /// </summary>
    private IEnumerable<Typeface> FindFaces()
    {
        if (own != null) yield return own;
        if (Assets.bundle != null)
            foreach (var other in Assets.bundle.LoadAll<UIFont>())
                if (other != this && other.own != null) yield return other.own;
        foreach (string file in SystemFonts.Files)
            if (Typeface.Read(file) is { } face) yield return face;
    }

    /// <summary>Returns the loaded font of that name, or null.</summary>
    public static UIFont Find(string name) => All.Find(font => font.name == name);

    /// <summary>The height of the characters' middle above the baseline, in ems.</summary>
    internal float middle => faces.Count > 0 || ReadNext() ? faces[0].middle : 0.36f;

    /// <summary>Returns the character from the first face that has it, or else the first face's box for missing characters.</summary>
    internal Character Get(int code)
    {
        if (code >= latin.Length) return Find(code);
        return latin[code] ??= Find(code);
    }

    private Character Find(int code)
    {
        if (characters.TryGetValue(code, out var known)) return known;
        for (int i = 0; i < faces.Count || ReadNext(); i++)
        {
            int glyph = faces[i].FindGlyph(code);
            if (glyph != 0) return characters[code] = new Character(faces[i], glyph, faces[i].AdvanceOf(glyph));
        }
        return characters[code] = faces.Count == 0 ? new Character(null, 0, 0.5f) : new Character(faces[0], 0, faces[0].AdvanceOf(0));
    }

    private bool ReadNext()
    {
        if (unread.MoveNext())
        {
            faces.Add(unread.Current);
            return true;
        }
        if (faces.Count == 0) Log.WarnOnce("no font found: pack the content first");
        return false;
    }

    protected override void OnBuried() => All.Remove(this);
}

/// <summary>A character's glyph in a font.</summary>
internal readonly record struct Character(Typeface face, int glyph, float advance);
