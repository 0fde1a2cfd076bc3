namespace Content;

/// <summary>A character or enemy, as described in cast.json.</summary>
public sealed record CastMember
{
    public uint Id { get; init; }
    public string Key { get; init; }

    /// <summary>By language.</summary>
    public Dictionary<string, string> Name { get; init; }

    /// <summary>The title before the name. Enemies have none.</summary>
    public Dictionary<string, string> Title { get; init; } = [];

    public Attribute Attribute { get; init; }
    /// <summary>A second attribute, which some attacks use as well; 0 for none.</summary>
    public Attribute Second { get; init; }
    public int Rarity { get; init; }
    public string Weapon { get; init; }
    public string Temper { get; init; }
    public Home Home { get; init; }

    /// <summary>
    /// The enemy whose skills this one has, and whose looks unless it has its own. An enemy may have several such variants, each with its own behaviour, name
    /// or level.
    /// </summary>
    public string Like { get; init; }
    public uint LikeId { get => field == 0 ? Id : field; init; }
    /// <summary>The id of the unit whose looks and animations are used.</summary>
    public uint FigureId { get => field == 0 ? Id : field; init; }

    /// <summary>A unit whose values never change has those of this level. Others start at level 1.</summary>
    public int Level { get; init; } = 1;

    /// <summary>The highest rarity. A few characters can evolve beyond their awakening.</summary>
    public int Highest { get; init; } = Awakened;
    /// <summary>Whether the last form is a legend and not just a further awakening.</summary>
    public bool Legendary { get; init; }

    /// <summary>The ids of all forms. Each form is one rarity higher than the previous one. Only characters evolve.</summary>
    public IEnumerable<uint> Forms => Enumerable.Range(0, Title.Count > 0 ? Highest - Rarity + 1 : 1).Select(form => Id + Step * (uint)form);

    private const uint Step = 100_000;
    public const int Awakened = 6;

    /// <summary>The line in the source.</summary>
    public int Line { get; init; }

    /// <summary>The description of the figure in each form.</summary>
    public IEnumerable<(uint Id, FigureDescription Description)> Looks(SourceTree sources) =>
        Forms.Select((id, form) => (id, FigureDescription.Read(sources, Figure, form == 0 ? 0 : Rarity + form)));

    /// <summary>The file that describes the figure.</summary>
    public string Figure => $"content/art/characters/{Key}.txt";

    public string NameKey => $"unit_{Id}";

    public string TitleKey => $"unit_{Id}_title";

    public PackException Error(string reason) => new(Cast.Source, Line, $"{Key}: {reason}");

    /// <summary>The names, as lines of a source of texts.</summary>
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

/// <summary>The company of a character, in the order of the companies' ids.</summary>
public enum Home { Post = 1, Ferry, Archive, Festival, Mill, Shrine, Rooftops, Guard, Forest, Cranes, Court, Strays }
