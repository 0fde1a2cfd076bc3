namespace Content.Composer;

/// <summary>
/// A symbol in a bar. All words of a bar have the same length, and so have all symbols of a word.
/// <code>
/// 1 to 9    a step of the scale, or whatever the part counts        -  holds the previous note      .  silence
/// 5' 5,     an octave higher, lower       #4 b7  raised, lowered        [135]  played together
/// ~5        slides to this pitch         ^5     with a short note above       5!  accented       5%  repeated quickly
/// d D       a soft and a hard drum stroke        &lt;  the step below the next chord's bass
/// </code>
/// </summary>
public sealed record Figure(Figure.Kind Does, Node Line)
{
    public enum Kind { Sound, Hold, Rest }

    public readonly record struct Step(int Number, int Sharp, int Octave);

    public List<Step> Steps { get; } = [];
    public char Letter { get; private set; }
    public bool IsAccented { get; private set; }
    public bool IsSlid { get; private set; }
    public bool HasGrace { get; private set; }
    public bool IsRolled { get; private set; }

    public static List<Figure> Read(string word, Node line)
    {
        var figures = new List<Figure>();
        int at = 0;
        while (at < word.Length) figures.Add(ReadOne(word, line, ref at));
        return figures;
    }

    private static Figure ReadOne(string word, Node line, ref int at)
    {
        if (word[at] == '-') { at++; return new Figure(Kind.Hold, line); }
        if (word[at] == '.') { at++; return new Figure(Kind.Rest, line); }

        var figure = new Figure(Kind.Sound, line);
        for (; at < word.Length && word[at] is '~' or '^'; at++)
        {
            figure.IsSlid |= word[at] == '~';
            figure.HasGrace |= word[at] == '^';
        }
        if (at < word.Length && word[at] == '[')
        {
            for (at++; at < word.Length && word[at] != ']';) figure.Steps.Add(ReadStep(word, line, ref at));
            if (at++ == word.Length) throw line.Error($"{word} lacks its ]");
        }
        else if (at < word.Length && (char.IsAsciiLetter(word[at]) && !IsSharp(word, at) || word[at] == '<'))
        {
            figure.Letter = char.ToLowerInvariant(word[at]);
            figure.IsAccented = char.IsAsciiLetterUpper(word[at++]);
        }
        else figure.Steps.Add(ReadStep(word, line, ref at));

        for (; at < word.Length && word[at] is '!' or '%'; at++)
        {
            figure.IsAccented |= word[at] == '!';
            figure.IsRolled |= word[at] == '%';
        }
        return figure;
    }

    private static Step ReadStep(string word, Node line, ref int at)
    {
        int sharp = 0, octave = 0;
        if (IsSharp(word, at)) sharp = word[at++] == '#' ? 1 : -1;
        if (at == word.Length || word[at] is < '1' or > '9') throw line.Error($"{word} isn't a note");
        int number = word[at++] - '0';
        for (; at < word.Length && word[at] is '\'' or ','; at++) octave += word[at] == ',' ? -1 : 1;
        return new Step(number, sharp, octave);
    }

    private static bool IsSharp(string word, int at) => word[at] is '#' or 'b' && at + 1 < word.Length && char.IsAsciiDigit(word[at + 1]);
}
