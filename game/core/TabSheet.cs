/// <summary>Reads a spreadsheet from text. Cells are separated by tabs, and the first line names the columns.</summary>
public static class TabSheet
{
    /// <summary>Returns all lines that aren't empty, with their numbers. Cells beyond the last named column are left out.</summary>
    public static IEnumerable<(int number, IEnumerable<(string column, string cell)> cells)> Read(string text)
    {
        string[] lines = (text ?? "").Replace("\r", "").Split('\n'), columns = lines[0].Split('\t');
        for (int i = 1; i < lines.Length; i++)
            if (lines[i] != "") yield return (i, columns.Zip(lines[i].Split('\t')));
    }
}
