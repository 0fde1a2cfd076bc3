using System.Collections.Concurrent;
using System.Globalization;
using SkiaSharp;

namespace Content;

/// <summary>Words written with a broad brush, for the few places where they are a picture: the logo, victory, damage.</summary>
public static class Lettering
{
    /// <summary>The height of the letters in the alphabet.</summary>
    private const float CapHeight = 140;

    /// <summary>
    /// Each line contains a letter, its width, and its strokes in the order of handwriting. A stroke is a list of points x,y,width, where y is 0 at the top of
    /// the letter.
    /// </summary>
    private const string Alphabet = """
        A 112 | 60,-4,12 52,22,22 34,82,21 14,126,15 -6,146,4 | 54,0,14 66,40,22 84,96,28 102,132,31 118,142,12 | 20,98,9 50,91,15 88,88,13
        B 98 | 20,2,14 25,20,27 24,80,25 20,132,22 | 4,20,10 40,2,18 74,10,23 80,36,24 58,60,18 28,70,8 | 34,66,10 70,72,21 88,98,27 66,130,22 8,138,9
        C 98 | 92,34,10 82,8,21 48,2,22 12,40,28 10,92,30 44,136,25 82,126,17 102,104,6
        D 108 | 20,2,14 25,20,27 24,84,25 20,130,22 | 2,18,10 44,2,19 86,26,26 94,76,28 68,122,24 8,140,9
        E 90 | 20,4,14 24,24,26 22,84,25 22,132,22 | 8,16,12 44,8,19 82,0,20 92,6,9 | 24,72,12 50,66,17 76,62,14 | 10,136,14 46,130,22 86,126,25 100,118,8
        F 86 | 20,4,14 24,24,26 22,84,25 18,126,20 10,146,6 | 8,16,12 44,8,19 82,0,20 92,6,9 | 24,74,12 50,68,18 76,63,13
        G 106 | 92,34,10 82,8,21 48,2,22 12,40,28 10,92,30 44,136,25 82,126,21 92,92,17 | 56,86,9 78,80,17 108,74,11
        H 108 | 18,0,13 23,18,26 22,84,25 17,128,21 8,146,6 | 88,-6,13 94,14,26 92,84,26 92,128,22 102,146,7 | 18,76,10 54,68,17 94,62,12
        I 44 | 16,-2,14 23,18,27 22,84,25 22,126,22 12,146,7
        J 82 | 60,-4,13 66,16,26 65,88,26 50,126,24 24,138,17 0,116,6
        K 108 | 18,0,13 24,18,27 22,84,25 18,128,21 9,146,6 | 98,-8,11 76,24,19 30,72,13 | 36,66,12 62,94,22 92,128,30 116,143,10
        L 92 | 20,-2,13 25,18,27 22,84,26 20,128,23 | 8,134,13 46,130,23 86,126,26 102,112,8
        M 136 | 24,2,13 20,58,23 12,120,21 0,146,5 | 22,2,14 42,44,23 66,96,17 | 114,-8,13 94,36,18 64,98,12 | 110,-6,14 116,40,27 116,104,26 128,143,9
        N 112 | 20,4,13 23,24,25 20,84,24 14,124,19 2,146,5 | 20,2,14 46,46,25 74,98,27 92,140,13 | 94,-8,12 98,20,25 96,84,24 92,142,11
        O 110 | 66,0,12 34,8,22 8,48,28 12,104,29 50,138,27 90,114,26 102,66,25 88,20,19 52,4,8
        P 96 | 20,2,14 25,20,27 24,80,25 20,128,22 12,146,8 | 4,20,10 40,2,18 80,12,25 88,42,27 66,72,20 28,80,8
        Q 114 | 66,0,12 34,8,22 8,48,28 12,104,29 50,138,27 90,114,26 102,66,25 88,20,19 52,4,8 | 60,98,10 84,124,25 116,148,8
        R 106 | 20,2,14 25,20,27 24,80,25 20,128,22 12,146,8 | 4,20,10 40,2,18 78,10,24 84,38,25 62,66,19 28,76,8 | 42,74,12 66,96,22 92,128,30 116,142,11
        S 96 | 90,30,9 82,8,20 50,0,22 16,22,25 26,56,27 66,78,29 84,110,27 56,138,22 18,134,18 2,112,8
        T 102 | -2,22,11 34,13,22 78,6,24 108,2,12 | 56,8,15 57,40,25 54,100,23 46,132,17 34,148,5
        U 106 | 14,0,13 20,18,26 16,76,25 28,122,25 58,136,21 84,112,14 92,80,8 | 90,-4,13 95,16,25 92,84,25 94,128,21 106,144,7
        V 104 | -2,0,14 14,16,27 34,78,27 54,136,20 | 108,-10,15 98,8,20 76,72,16 54,140,9
        W 146 | -2,2,13 12,22,26 26,84,27 40,138,17 | 76,22,12 64,66,18 42,140,9 | 74,20,13 86,70,25 102,138,17 | 146,-10,14 134,14,21 116,76,17 102,140,9
        X 108 | 0,4,13 24,32,25 70,102,29 106,142,11 | 102,-6,13 82,26,20 34,104,21 -2,146,6
        Y 104 | 0,4,13 14,18,25 34,52,24 52,76,15 | 108,-8,14 98,8,21 72,50,19 54,88,23 46,128,18 34,150,5
        Z 98 | 2,20,11 44,10,20 90,2,20 | 88,4,15 58,60,19 12,130,17 | 6,136,13 46,130,23 86,126,25 104,112,8
        0 92 | 56,0,12 28,10,22 8,50,27 12,106,28 44,138,26 78,110,25 86,60,25 72,18,19 44,4,8
        1 48 | 2,28,8 18,14,15 28,2,18 | 28,0,15 31,40,28 29,100,26 25,142,10
        2 92 | 8,34,9 20,8,19 52,0,23 78,26,25 66,68,24 34,108,22 8,136,18 | 6,134,14 40,128,22 74,132,24 96,122,9
        3 88 | 10,22,9 30,4,18 64,6,23 74,36,24 44,62,16 | 42,62,13 76,78,25 78,114,27 44,138,21 6,126,8
        4 98 | 52,-2,12 38,36,22 20,70,21 4,98,14 | 2,100,12 46,94,20 98,88,12 | 68,44,14 70,84,27 66,146,11
        5 90 | 26,4,13 22,30,22 16,62,18 | 22,8,10 54,4,19 88,-2,10 | 16,62,12 56,54,22 84,88,27 58,132,23 8,130,8
        6 90 | 72,-2,9 40,22,21 12,70,27 18,118,27 54,138,23 82,108,24 66,76,19 28,84,9
        7 88 | 4,18,11 44,9,19 86,4,20 | 86,2,16 66,50,24 44,104,24 34,146,9
        8 90 | 76,20,9 50,0,18 20,20,22 34,56,24 70,88,26 66,126,25 32,138,22 8,108,21 34,74,19 72,44,18 76,18,10
        9 90 | 78,40,10 60,4,20 24,12,24 14,50,24 44,70,20 78,44,14 | 82,22,13 84,70,25 68,118,24 44,148,8
        , 22 | 12,126,20 14,144,18 2,168,4
        ! 40 | 24,-8,15 26,32,28 20,94,13 | 15,128,17 20,137,21 17,142,12
        + 80 | 2,80,11 40,73,22 80,68,10 | 42,34,12 44,72,23 38,114,9
        - 72 | 2,80,11 36,74,22 74,70,10
        × 70 | 4,54,10 34,86,22 68,124,9 | 66,50,11 34,86,18 0,128,7
        """;

    private static readonly Dictionary<char, (float Width, Dab[][] Strokes)> Letters = Alphabet
        .Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
        .Select(line => line.Split('|', StringSplitOptions.TrimEntries))
        .ToDictionary(parts => parts[0][0], parts => (Number(parts[0][2..]), parts[1..].Select(ReadStroke).ToArray()));

    private static readonly ConcurrentDictionary<char, (float Width, Dab[][] Strokes)> Printed = new();

    /// <summary>Returns a word with its upper left corner at the origin, and the width of the word.</summary>
    public static (SKPath Path, float Width) Write(string word, float height, int seed, float gap = 12, float sway = 5, int dry = 5)
    {
        var random = new Random(seed);
        var brush = new InkBrush { Rough = .055f, Dry = dry, Step = 2.4f };
        float x = 0, scale = height / CapHeight;
        using var path = new SKPathBuilder();
        for (int i = 0; i < word.Length; i++)
        {
            if (word[i] == ' ') { x += 46; continue; }
            var (width, strokes) = Find(word[i]);
            float y = sway * (2 * random.NextSingle() - 1), size = .97f + .07f * random.NextSingle();
            for (int k = 0; k < strokes.Length; k++)
            {
                var stroke = strokes[k].Select(dab =>
                    new Dab((x + dab.X * size) * scale, (dab.Y * size + y) * scale, dab.Width * 1.06f * scale));
                brush.Stroke(path, seed * 97 + i * 13 + k, stroke.ToArray());
            }
            x += width * size + gap;
        }
        return (path.Detach(), (x - gap) * scale);
    }

    /// <summary>Returns a letter from the alphabet above, or else from the font, a little larger and rising to the right.</summary>
    private static (float Width, Dab[][] Strokes) Find(char letter) =>
        Letters.TryGetValue(letter, out var known) ? known : Printed.GetOrAdd(letter, static letter =>
    {
        const float em = CapHeight * 1.16f, rise = .07f;
        var (width, strokes) = PrintedStrokes.Of($"{letter}", Print.FaceOf($"{letter}"));
        return (width * em - 12, strokes.Select(stroke => Array.ConvertAll(stroke, dab =>
            new Dab(dab.X * em, (dab.Y - .06f - rise * (dab.X - width / 2)) * em, dab.Width * em))).ToArray());
    });

    private static Dab[] ReadStroke(string stroke) => stroke.Split(' ').Select(dab =>
    {
        var numbers = dab.Split(',').Select(Number).ToArray();
        return new Dab(numbers[0], numbers[1], numbers[2]);
    }).ToArray();

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
