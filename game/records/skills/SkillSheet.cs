using System.Globalization;

/// <summary>Skills out of a spreadsheet, whose columns are called like the fields that they fill.</summary>
[Offered]
public static class SkillSheet
{
    /// <summary>Players read these by their keys.</summary>
    private static readonly string[] Wordings = ["nameJP", "explanation", "explanationJP", "effectExplanationJP"];

    /// <summary>Ends at the first number that can't be read. Of an id that occurs twice the first skill stays.</summary>
    /// <param name="idOf">Also tells the key of the skill's name.</param>
    /// <param name="unread">Says which column, cell and line ended it.</param>
    /// <param name="repeated">Names the skill that stays, the one that goes, and the id.</param>
    /// <param name="others">Columns that aren't wanted either.</param>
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
