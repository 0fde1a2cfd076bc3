namespace Content;

/// <summary>
/// An effect, as described by its source: pictures that appear, move and disappear.
/// <code>
/// effect sys_0020_hit 0.9                                  // seconds
///   label second 0.3                                      // a section that the game can play separately; it starts at this share of the time
///   call 0.1 se SE_22_heal                                // a command
///   place film 0,100                                      // where the game places something
///   part ring in=0,0.5 size=0.2>1.1>1.2 alpha=1>0         // "in" is a share of the time
///   burst spark 8 in=0,0.4 reach=10>90 size=1>0           // the same picture in all directions
///   rain leaf 5 across=60 at=0,0>0,120                      // or one after the other, side by side
///   use shine in=0.5,1 colour=gold                        // inserts the lines of "pattern shine", which contain $colour
/// </code>
/// A "banner" is an effect with brushed words, with a version for each language. A "ground" is an effect on the field and has a number: the first digits are
/// its folder, the last three its own number. It repeats the first four fifths of its time, and ends with the rest. An "art" belongs to a character's secret
/// art and a "skill" to his skill. Both have the character's name; if "-behind" is added, the effect is drawn behind all units. Forward is to the right.
/// <code>
/// ground 1001 3
///   area at=0,0 size=220,130                                // the area in which it affects units
///   place baseline 0,-40                                  // units below this line are drawn in front of it
/// </code>
/// A "standing" effect has a number, too. It stands on the fields whose table names it (tables/stages.txt), its foot is at 0,0, and it never ends. Effects for
/// battles are downloaded together. Others name the group that they belong to: "effect ux_00001_levelup 1.2 folder=ux".
/// </summary>
public sealed class EffectSource
{
    public const string Sources = "content/art/effects";

    private readonly IReadOnlyDictionary<string, Node> patterns;
    private readonly Random chance;

    public string Name { get; }
    public float Length { get; }
    public bool IsBanner { get; }
    public bool IsGround { get; }
    public bool IsStanding { get; }

    /// <summary>Effects of the same folder are packed together.</summary>
    public string Folder { get; }

    /// <summary>The character whose technique the effect belongs to; null for other effects.</summary>
    public string Master { get; }

    /// <summary>Whether the effect belongs to the skill and not to the secret art.</summary>
    public bool IsSkill { get; }

    /// <summary>Whether the effect is drawn behind all units.</summary>
    public bool IsBehind { get; }
    public List<(Vector2 At, Vector2 Size, float Turn)> Areas { get; } = [];
    public List<EffectFlight> Flights { get; } = [];
    public List<(float Time, string Name)> Labels { get; } = [];
    public List<(float Time, string Text)> Calls { get; } = [];
    public List<(string Name, Vector2 At)> Places { get; } = [];

    private EffectSource(Node line, IReadOnlyDictionary<string, Node> patterns)
    {
        this.patterns = patterns;
        if (line.Values.Count != 2 || !float.TryParse(line.Values[1], out float length) || length <= 0) throw line.Error($"{line.Word} NAME SECONDS");
        (Name, Length, IsBanner, IsGround, IsStanding) = (line.Values[0], length, line.Word == "banner", line.Word == "ground", line.Word == "standing");
        Folder = line.Text("folder", "system");
        IsSkill = line.Word == "skill";
        if (IsSkill || line.Word == "art") (Master, IsBehind) = (Name.Split('-')[0], Name.EndsWith("-behind"));
        if (IsGround) Name = int.TryParse(Name, out int number) ? $"{number:D7}_gimmick" : throw line.Error("ground NUMBER SECONDS");
        if (IsStanding) Name = int.TryParse(Name, out int thing) ? $"{thing:D6}" : throw line.Error("standing NUMBER SECONDS");
        chance = new Random(Name.Sum(letter => letter * 31));
        Read(line, static text => text, (0, length), Vector2.zero);
        if (IsGround) Labels.Add((0.8f * length, "end"));
    }

    public static List<EffectSource> ReadAll(SourceTree sources)
    {
        var lines = sources.Find(Sources, "*.txt").SelectMany(file => Node.Parse(file, sources.ReadText(file)).Children).ToList();
        var patterns = new Dictionary<string, Node>();
        foreach (var line in lines.Where(line => line.Word == "pattern"))
            if (!patterns.TryAdd(line.Values[0], line)) throw line.Error($"{line.Values[0]} exists twice");
        var effects = new List<EffectSource>();
        foreach (var line in lines.Where(line => line.Word != "pattern"))
        {
            if (line.Word is not ("effect" or "banner" or "ground" or "standing" or "art" or "skill")) throw line.Error($"{line.Word} is neither effect, banner, ground, standing, art, skill nor pattern");
            effects.Add(new EffectSource(line, patterns));
        }
        return effects;
    }

    private void Read(Node block, Func<string, string> fill, (float Start, float End) time, Vector2 place)
    {
        foreach (var line in block.Children)
            switch (line.Word)
            {
                case "part":
                    var part = new EffectPart(line, fill, EffectPart.Window(line, fill, time));
                    part.CheckSettings();
                    Flights.Add(new EffectFlight(part, place));
                    break;
                case "burst": Burst(line, fill, EffectPart.Window(line, fill, time), place); break;
                case "rain": Rain(line, fill, EffectPart.Window(line, fill, time), place); break;
                case "use": Use(line, fill, time, place); break;
                case "label": Labels.Add((Time(line, 1), fill(line.Values[0]))); break;
                case "place": Places.Add((line.Values[0], line.Values.Count == 2 ? Point(line) : throw line.Error("place NAME X,Y"))); break;
                case "call": Calls.Add((Time(line, 0), string.Join('\n', line.Values.Skip(1).Select(fill)))); break;
                case "area" when IsGround:
                    float[] at = line.Numbers("at"), size = line.Numbers("size");
                    if (at.Length != 2 || size.Length != 2) throw line.Error("area at=X,Y size=WIDTH,HEIGHT");
                    Areas.Add((new(at[0], at[1]), new(size[0], size[1]), line.Number("turn", 0)));
                    break;
                default: throw line.Error($"{line.Word} is unknown in an effect");
            }

        Vector2 Point(Node line) => fill(line.Values[1]).Split(',') is [var x, var y] && float.TryParse(x, out float across) && float.TryParse(y, out float up)
            ? new Vector2(across, up) : throw line.Error("place NAME X,Y");

        float Time(Node line, int index) => index < line.Values.Count && float.TryParse(fill(line.Values[index]), out float share) && share is >= 0 and <= 1
            ? time.Start + share * (time.End - time.Start) : throw line.Error($"{line.Word} needs a share of the time");
    }

    private void Use(Node line, Func<string, string> fill, (float Start, float End) time, Vector2 place)
    {
        string name = line.Values.Count == 1 ? fill(line.Values[0]) : throw line.Error("use PATTERN");
        if (!patterns.TryGetValue(name, out var pattern)) throw line.Error($"there is no pattern {name}");
        var at = new EffectPart(line, fill, time).Track("at", 0, 0);
        Read(pattern, Fill, EffectPart.Window(line, fill, time), place + new Vector2(at[0].At(0), at[1].At(0)));

        string Fill(string text)
        {
            foreach (var (key, setting) in line.Settings) text = text.Replace("$" + key, fill(setting.Value));
            return text.Contains('$') ? throw line.Error($"{name} needs a value for {text}") : text;
        }
    }

    /// <summary>Adds the same picture several times, each flying in another direction from the middle.</summary>
    private void Burst(Node line, Func<string, string> fill, (float Start, float End) time, Vector2 place)
    {
        int count = Count(line, fill);
        var part = new EffectPart(line, fill, time);
        part.CheckSettings("reach", "arc", "lift");
        var arc = part.Track("arc", 0, 360);
        float from = arc[0].At(0), way = arc[1].At(0) - from;
        for (int i = 0; i < count; i++)
        {
            float direction = from + way * (i + 0.35f * (chance.NextSingle() - 0.5f)) / (way == 360 ? count : Math.Max(1, count - 1));
            Flights.Add(new EffectFlight(part, place) { Direction = direction, Reach = part.Track("reach", 60)[0], Lift = part.Track("lift", 0)[0], Share = 0.75f + 0.5f * chance.NextSingle() });
        }
    }

    /// <summary>Adds the same picture several times, side by side, each starting at another time.</summary>
    private void Rain(Node line, Func<string, string> fill, (float Start, float End) time, Vector2 place)
    {
        int count = Count(line, fill);
        float length = time.End - time.Start;
        for (int i = 0; i < count; i++)
        {
            float start = time.Start + length * 0.45f * (i * 0.618f % 1);
            var part = new EffectPart(line, fill, (start, start + length * 0.55f));
            part.CheckSettings("across");
            float across = part.Track("across", 60)[0].At(0) * ((i + 0.5f + 0.5f * (chance.NextSingle() - 0.5f)) / count - 0.5f);
            Flights.Add(new EffectFlight(part, place + new Vector2(across, 14 * chance.NextSingle())));
        }
    }

    private static int Count(Node line, Func<string, string> fill) =>
        line.Values.Count == 2 && int.TryParse(fill(line.Values[1]), out int count) ? count : throw line.Error($"{line.Word} PICTURE COUNT");
}

/// <summary>One picture of an effect, relative to the effect's position.</summary>
public sealed record EffectFlight(EffectPart Part, Vector2 Place)
{
    /// <summary>For the pictures of a burst: the direction in degrees anticlockwise from the right, the distance, and an additional height.</summary>
    public float Direction { get; init; }
    public SmoothTrack Reach { get; init; }
    public SmoothTrack Lift { get; init; }

    /// <summary>The factor for the distance, which makes some pictures fly farther than others.</summary>
    public float Share { get; init; } = 1;
}
