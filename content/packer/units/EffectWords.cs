using System.Text.RegularExpressions;
using BattleScript;

namespace Content;

/// <summary>The effects that skills consist of, and the texts that describe them.</summary>
internal sealed partial class EffectWords
{
    public const string Source = "content/tables/effects.txt";

    private readonly Dictionary<string, Node> words = [], harms = [], helps = [];
    private readonly RankWorth ranks;

    public EffectWords(SourceTree sources)
    {
        ranks = new(sources);
        foreach (var group in Node.Parse(Source, sources.ReadText(Source)).Children)
        {
            foreach (var line in group.Children)
            {
                if (group.Word == "harms") harms.Add($"{line.Word} {line.Values[0]}", line);
                else if (group.Word == "helps") helps.Add($"{line.Word} {line.Values[0]}", line);
                else words.Add(line.Word, line);
            }
        }
    }

    /// <summary>
    /// Returns the effects of a line in the game's own notation. They are written after its settings, each as a keyword and its arguments, separated by ":".
    /// </summary>
    /// <param name="holder">The kind of passive skill that has the effects; None for an active skill.</param>
    public string Script(Node line, PassiveType holder = PassiveType.None)
    {
        if (line.Values.Count == 0) throw line.Error($"{line.Word} has no effect");
        return string.Join('&', line.Values.Select(effect => Checked(line, string.Join(':', effect.Split(':').Select(NumberOf)), holder)));
    }

    /// <summary>Checks that battles can read the effect. They ignore what they can't read, so nobody would notice the mistake.</summary>
    private static string Checked(Node line, string effect, PassiveType holder)
    {
        string[] parts = effect.Split(':');
        if (new Param(effect).SingleOrDefault() is not { } known) throw line.Error($"battles know no effect {parts[0]}");
        if (!known.IsUseful(holder)) throw line.Error($"{parts[0]} has no effect here");
        if (parts[1..].FirstOrDefault(argument => !DetailScript.IsReadable(argument)) is { } unread) throw line.Error($"{unread} of {parts[0]} isn't a number");
        return effect;
    }

    /// <summary>Describes the effects of a line. An optional heading names the target of an effect.</summary>
    public string Explain(Node line, string language, Func<string, bool, string> headingOf)
    {
        var (colon, comma) = language == "ja" ? ("：", "、") : (": ", ", ");
        return string.Join('\n', line.Values.GroupBy(Heading).Select(group =>
            Sentence(group.Key, string.Join(comma, Once([.. group.Select(Phrase)]))) + Nearness(group)));

        string Heading(string effect)
        {
            Find(line, effect, out bool isHarm);
            return effect[0] == '_' && line.Has("on") ? "Self" : headingOf(effect, isHarm);
        }

        string Phrase(string effect)
        {
            string[] arguments = effect.Split(':')[1..];
            string phrase = Placeholder().Replace(Find(line, effect, out _).Text(language), place =>
            {
                string argument = arguments[place.Groups[1].Value[0] - '0'];
                return place.Groups[2].Value switch { ":attribute" or ":home" => Word(argument, language, line),
                    ":s" => argument == "1" ? "" : "s", ":size" => Readable(argument.Replace("-", ""), language),
                    ":turn" => line.Has("on") ? "" : Word("EachTurn", language, line),
                    "" => Readable(argument, language), var table => ranks.Of(table[1..], argument, line) };
            });
            phrase = Factor().Replace(phrase, language switch { "ja" => "$1倍", "ko" => "$1배", _ => "$0" });
            return Thousands().Replace(phrase, ",");
        }

        string Nearness(IEnumerable<string> effects) => !line.Has("area") || !effects.Any(static effect => effect.Contains('/')) ? ""
            : language == "ja" ? $"（{Word("Closer", language, line)}）" : $" ({Word("Closer", language, line)})";

        string Sentence(string heading, string phrases) =>
            heading == null ? char.ToUpperInvariant(phrases[0]) + phrases[1..] : Word(heading, language, line) + colon + phrases;
    }

    /// <summary>If several effects have the same duration, names it only after the last of them.</summary>
    private static IEnumerable<string> Once(string[] phrases) => phrases.Select((phrase, i) =>
        Duration().Match(phrase).Value is { Length: > 0 } duration && i + 1 < phrases.Length && phrases[i + 1].EndsWith(duration)
            ? phrase[..^duration.Length] : phrase);

    /// <summary>Returns the name of a target, an attribute or a condition.</summary>
    public string Word(string name, string language, Node line) =>
        words.TryGetValue(name, out var word) ? word.Text(language) : throw line.Error($"{name} isn't explained in {Source}");

    private Node Find(Node line, string effect, out bool isHarm)
    {
        string[] parts = effect.TrimStart('_').Split(':');
        string key = $"{parts[0]} {parts.Length - 1}";
        isHarm = harms.TryGetValue(key, out var phrase);
        if (!isHarm && !helps.TryGetValue(key, out phrase)) throw line.Error($"there is no effect {parts[0]} with {parts.Length - 1} arguments in {Source}");
        return phrase;
    }

    private static string NumberOf(string argument) =>
        !char.IsUpper(argument[0]) ? argument
        : Enum.TryParse(argument, out Attribute attribute) ? $"{(int)attribute}"
        : Enum.TryParse(argument, out Home home) ? $"{(int)home}" : argument;

    /// <summary>"x1.5" is a factor, "40/120" a range, and "h50%" a share of a unit's HP.</summary>
    private static string Readable(string argument, string language) =>
        argument.TrimStart('h').Replace('x', '×').Replace("/", language switch { "en" => " to ", "ja" => "～", _ => "~" });

    [GeneratedRegex(@" for \d+ turns?$|（\d+ターン）$| \(\d+턴\)$")]
    private static partial Regex Duration();

    [GeneratedRegex(@"×([\d.]+)")]
    private static partial Regex Factor();

    [GeneratedRegex(@"(?<=\d)(?=(\d{3})+(?!\d))")]
    private static partial Regex Thousands();

    [GeneratedRegex(@"\{(\d)(:\w+)?\}")]
    private static partial Regex Placeholder();
}
