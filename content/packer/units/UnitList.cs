namespace Content;

/// <summary>Units with the members of the cast that they show.</summary>
internal sealed class UnitList(IEnumerable<(CastMember member, Unit unit)> rows)
{
    private readonly List<(CastMember member, Unit unit)> rows = rows.ToList();

    /// <summary>Returns the units with their names in a language. The two parts of a name are shown as one text.</summary>
    public List<Unit> In(string language)
    {
        string space = language == "ja" ? "" : " ";
        return rows.Select(row =>
        {
            var unit = row.unit.Clone();
            unit.nameJP = row.member.Title.TryGetValue(language, out string title) ? title + space : "";
            unit.name2 = row.member.Name.TryGetValue(language, out string name) ? name : throw row.member.Error($"has no name for {language}");
            SourcePlace.Remember(unit, SourcePlace.Of(row.unit));
            return unit;
        }).ToList();
    }
}
