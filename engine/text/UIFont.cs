namespace Engine;

/// <summary>A typeface, with others behind it for the characters that it lacks.</summary>
public sealed class UIFont : LiveObject
{
    private static readonly List<UIFont> All = [];

    private readonly Dictionary<int, Character> characters = [];
    private readonly Character?[] latin = new Character?[0x80]; // the most frequent ones, without a search
    private readonly List<Typeface> faces = [];
    private readonly Queue<(string path, int index)> unread;

    /// <summary>A font from the first of these files that exist; the others help out with what it lacks.</summary>
    public UIFont(string name, IEnumerable<(string path, int index)> files)
    {
        this.name = name;
        unread = new(files);
        All.Add(this);
    }

    /// <summary>The system's own font for the player's language, which every label has until it gets another one.</summary>
    public static UIFont standard
    {
        get
        {
            if (field is null || field.name != Bundle.language) field = Find(Bundle.language) ?? new(Bundle.language, SystemFonts.FindFor(Bundle.language));
            return field;
        }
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
        while (unread.TryDequeue(out var next))
        {
            if (!File.Exists(next.path)) continue;
            var face = Typeface.Read(next.path, next.index);
            if (face is null)
            {
                Log.WarnOnce($"{next.path} is no readable font");
                continue;
            }
            faces.Add(face);
            return true;
        }
        if (faces.Count == 0) Log.WarnOnce("no font found: install fonts-wqy-microhei");
        return false;
    }

    protected override void OnBuried() => All.Remove(this);
}

/// <summary>How a font shows a character.</summary>
internal readonly record struct Character(Typeface face, int glyph, float advance);
