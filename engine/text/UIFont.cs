namespace Engine;

/// <summary>A typeface, with others behind it for the characters that it lacks.</summary>
public sealed class UIFont : LiveObject
{
    private static readonly List<UIFont> All = [];

    private readonly Dictionary<int, Character> characters = [];
    private readonly Character?[] latin = new Character?[0x80]; // the most frequent ones, without a search
    private readonly List<Typeface> faces = [];
    private readonly Typeface own;
    private readonly IEnumerator<Typeface> unread;

    /// <summary>A font that came with the program; without a file, whatever else there is.</summary>
    internal UIFont(ReadOnlyMemory<byte> file = default)
    {
        own = file.IsEmpty ? null : Typeface.Read(file);
        unread = FindFaces().GetEnumerator();
        All.Add(this);
    }

    /// <summary>The font of the player's language, which every label has until it gets another one.</summary>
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

    /// <summary>Its own face, and behind it those of the program's other fonts and at last the system's, which are only read when a character is missing.</summary>
    private IEnumerable<Typeface> FindFaces()
    {
        if (own != null) yield return own;
        if (Assets.bundle != null)
            foreach (var other in Assets.bundle.LoadAll<UIFont>())
                if (other != this && other.own != null) yield return other.own;
        foreach (string file in SystemFonts.Files)
            if (Typeface.Read(file) is { } face) yield return face;
    }

    /// <summary>The loaded font of that name, or null.</summary>
    public static UIFont Find(string name) => All.Find(font => font.name == name);

    /// <summary>How far the middle of its characters lies above the baseline, in ems.</summary>
    internal float middle => faces.Count > 0 || ReadNext() ? faces[0].middle : 0.36f;

    /// <summary>The character's shape from the first face that has it; else a box from the first face.</summary>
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

/// <summary>How a font shows a character.</summary>
internal readonly record struct Character(Typeface face, int glyph, float advance);
