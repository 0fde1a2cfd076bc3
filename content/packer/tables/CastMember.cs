namespace Content;

/// <summary>Somebody of the cast, as its source describes them.</summary>
public sealed record CastMember
{
    public uint Id { get; init; }
    public string Key { get; init; }

    /// <summary>By language.</summary>
    public Dictionary<string, string> Name { get; init; }

    /// <summary>What stands before the name; enemies have none.</summary>
    public Dictionary<string, string> Title { get; init; } = [];

    public Attribute Attribute { get; init; }
    /// <summary>A second one, which some blows strike with as well; 0 for none.</summary>
    public Attribute Second { get; init; }
    public int Rarity { get; init; }
    public string Weapon { get; init; }
    public string Temper { get; init; }
    public Home Home { get; init; }

    /// <summary>
    /// Whose skills it has, and whose looks unless it has its own: one of the cast may have several natures, each with a mind, a name or a level of its own.
    /// </summary>
    public string Like { get; init; }
    public uint LikeId { get => field == 0 ? Id : field; init; }
    /// <summary>The number under which its looks and motions are found.</summary>
    public uint FigureId { get => field == 0 ? Id : field; init; }

    /// <summary>Somebody whose numbers never change has those of this level. The others begin at 1.</summary>
    public int Level { get; init; } = 1;

    /// <summary>How rare they can become. A few go on beyond their awakening.</summary>
    public int Highest { get; init; } = Awakened;
    /// <summary>The last form is a legend, not just a further awakening.</summary>
    public bool Legendary { get; init; }

    /// <summary>The numbers of all their forms: each is one rarer than the one before. Only scouts evolve.</summary>
    public IEnumerable<uint> Forms => Enumerable.Range(0, Title.Count > 0 ? Highest - Rarity + 1 : 1).Select(form => Id + Step * (uint)form);

    private const uint Step = 100_000;
    public const int Awakened = 6;

    /// <summary>Where they stand in the source.</summary>
    public int Line { get; init; }

    /// <summary>What they look like in each of their forms.</summary>
    public IEnumerable<(uint Id, FigureDescription Description)> Looks(SourceTree sources) =>
        Forms.Select((id, form) => (id, FigureDescription.Read(sources, Figure, form == 0 ? 0 : Rarity + form)));

    /// <summary>The description of what they look like.</summary>
    public string Figure => $"content/art/characters/{Key}.txt";

    public string NameKey => $"unit_{Id}";

    public string TitleKey => $"unit_{Id}_title";

    public PackException Error(string reason) => new(Cast.Source, Line, $"{Key}: {reason}");

    /// <summary>Their names, as lines of a source of texts.</summary>
    public IEnumerable<Node> Texts()
    {
        yield return TextLine(NameKey, Name);
        if (Title.Count > 0) yield return TextLine(TitleKey, Title);
    }

    private Node TextLine(string key, Dictionary<string, string> texts)
    {
        var line = new Node { File = Cast.Source, Line = Line, Word = key };
        foreach (var (language, text) in texts) line.Settings.Add(language, new(text, Line));
        return line;
    }
}

/// <summary>Each of the first three beats the next, and the third the first. Light and dark beat each other.</summary>
public enum Attribute { Fire = 1, Wood, Water, Light, Dark }

/// <summary>Whom somebody belongs to, in the order of the affiliations' numbers.</summary>
public enum Home { Post = 1, Ferry, Archive, Festival, Mill, Shrine, Rooftops, Guard, Forest, Cranes, Court, Strays }
