/// <summary>A spreadsheet as a text: cells between tabs, and a first line that names their columns.</summary>
public static class TabSheet
{
    /// <summary>All lines that aren't empty, by their numbers. Cells beyond the named columns don't count.</summary>
    public static IEnumerable<(int number, IEnumerable<(string column, string cell)> cells)> Read(string text)
    {
        string[] lines = (text ?? "").Replace("\r", "").Split('\n'), columns = lines[0].Split('\t');
        for (int i = 1; i < lines.Length; i++)
            if (lines[i] != "") yield return (i, columns.Zip(lines[i].Split('\t')));
    }
}
