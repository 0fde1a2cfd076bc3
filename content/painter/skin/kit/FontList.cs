namespace Content;

/// <summary>The fonts that the packer needs, as listed in fonts.txt.</summary>
public static class FontList
{
    private static readonly Dictionary<string, string[]> Rows = SourceTree.OfThisProgram().ReadText("content/painter/skin/kit/fonts.txt")
        .Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Where(static line => line[0] != '#')
        .Select(static line => line.Split(' ', 4)).ToDictionary(static row => row[0]);

    /// <summary>The names of the fonts that aren't installed, with their files and where to get them.</summary>
    public static IReadOnlyList<string> Missing => Rows.Values.Where(static row => SystemFonts.TryFind(row[1]) == null)
        .Select(static row => $"{row[3]} ({row[1]}): https://packages.debian.org/{row[2]}").ToList();

    /// <summary>Returns the path of a font, such as "text-en" or "title-ja".</summary>
    public static string PathOf(string use) => SystemFonts.TryFind(Rows[use][1]) ?? throw new FileNotFoundException($"The font {Rows[use][3]} is missing");
}
