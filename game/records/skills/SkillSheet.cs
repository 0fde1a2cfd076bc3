using System.Globalization;

/// <summary>Imports skills from a spreadsheet whose columns are named like the fields.</summary>
[Offered]
public static class SkillSheet
{
    /// <summary>Columns that aren't imported, because the game finds these texts by their keys.</summary>
    private static readonly string[] Wordings = ["nameJP", "explanation", "explanationJP", "effectExplanationJP"];

    /// <summary>Stops at the first number that can't be read. If an id occurs twice, the first skill is kept.</summary>
    /// <param name="idOf">Returns the skill's id and the key of its name.</param>
    /// <param name="unread">The message for the column, the cell and the line at which the import has stopped.</param>
    /// <param name="repeated">The message for the skill that is kept, the one that is left out, and their id.</param>
    /// <param name="others">Further columns that aren't imported.</param>
    public static List<T> Import<T>(string text, List<string> errors, Func<T, (uint id, string name)> idOf, string unread, string repeated, params string[] others)
        where T : new()
    {
        var skills = new List<T>();
        var names = new Dictionary<uint, string>();
        foreach (var (line, cells) in TabSheet.Read(text))
        {
            var skill = new T();
            foreach (var (column, cell) in cells)
            {
                if (Wordings.Contains(column) || others.Contains(column) || Fill(skill, column, cell)) continue;
                errors.Add(string.Format(unread, column, cell, line));
                return skills;
            }
            var (id, name) = idOf(skill);
            if (names.TryAdd(id, name)) skills.Add(skill);
            else errors.Add(string.Format(repeated, names[id], name, id));
        }
        return skills;
    }

    private static bool Fill(object skill, string column, string cell)
    {
        var field = skill.GetType().GetField(column);
        object value = cell;
        if (field?.FieldType == typeof(int))
            value = int.TryParse(cell, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : null;
        else if (field?.FieldType == typeof(uint))
            value = uint.TryParse(cell, NumberStyles.Integer, CultureInfo.InvariantCulture, out uint number) ? number : null;
        if (value != null) field?.SetValue(skill, value);
        return value != null;
    }
}
