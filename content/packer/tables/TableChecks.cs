using System.Collections;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Net;

namespace Content;

/// <summary>
/// Searches a table for everything that it refers to: texts, pictures, sounds and rows of other tables. If something doesn't exist when all jobs are done,
/// packing fails with the line that names it.
/// </summary>
internal sealed class TableChecks(PackOutput output, string name, string file, JsonLines lines)
{
    private static readonly JsonSerializerOptions Members = new() { IncludeFields = true, TypeInfoResolver = new DefaultJsonTypeInfoResolver() };

    /// <summary>Values that mean that there is no text or picture.</summary>
    private static readonly string[] Nothing = ["", "_", "0", "NoTitle", "NoText"];

    public void Check(object table) => Walk(table, "", new(file, 1));

    /// <summary>Reports settings that the code never requested, since they are probably misspelt.</summary>
    public static void CheckSettings(Node source, PackOutput output) =>
        output.Mistakes.AddRange(source.FindUnasked()
            .Where(setting => !TextStep.Languages.Any(language => language.ToString() == setting.Key)).Select(setting => setting.Mistake));

    private void Walk(object value, string path, SourcePlace place)
    {
        if (value == null || IsPlain(value)) return;
        place = lines == null ? SourcePlace.Of(value) ?? place : new(file, lines.Find(path));
        KindUses.Tell(value, output);
        if (value is BattleItemLeagueData.ItemDetail detail && detail.IsDetailWarning())
            output.Mistakes.Add(place.Error($"a level of {detail.type} needs a text or a picture"));
        if (value is LeagueItemInfo season) output.TryTell($"item for league season {season.seasonId}", "");
        if (value is SpecialAttackData { category: (int)GameConfig.StageCategory.RTPvPChamp } bonus)
            output.TryTell($"bonus scout for league season {bonus.targetId}", "");
        if (value is ItemPackageData { weight.Length: > 0 } pool && pool.weight.Length != pool.chara_id.Length)
            output.Mistakes.Add(place.Error($"{pool.chara_id.Length} units have {pool.weight.Length} weights"));
        if (value is IDictionary map)
        {
            foreach (DictionaryEntry entry in map) Walk(entry.Value, $"{path}.{entry.Key}", place);
            return;
        }
        if (value is IEnumerable list)
        {
            int index = 0;
            foreach (object item in list) Walk(item, $"{path}[{index++}]", place);
            return;
        }
        foreach (var member in Members.GetTypeInfo(value.GetType()).Properties)
        {
            if (member.Set == null || member.Get?.Invoke(value) is not { } inner) continue;
            string at = $"{path}.{member.Name}";
            if (inner is string text && text.StartsWith("[{")) inner = ItemPackageData.ReadAll(text);
            if (TableRules.NumberOf(value.GetType(), member.Name, name) is { } number) Number($"{number} {inner}", place, at);
            if (TableRules.ReferenceOf(value.GetType(), member.Name) is { } fact && IsPlain(inner)) Refer(inner, fact, at, place);
            else Walk(inner, at, place);
        }
    }

    /// <summary>Whether the value is a text, a number, or a list of them.</summary>
    private static bool IsPlain(object value)
    {
        var type = value.GetType();
        if (type.IsArray) type = type.GetElementType();
        else if (value is IList and not IDictionary && type.IsGenericType) type = type.GetGenericArguments()[0];
        return type == typeof(string) || type.IsPrimitive || type.IsEnum;
    }

    /// <summary>Tables of several languages may contain the same row.</summary>
    private void Number(string fact, SourcePlace place, string path)
    {
        string row = lines == null ? place.ToString() : path;
        if (output.TryTell(fact, row) != row) output.Mistakes.Add(place.Error($"{fact} exists twice"));
    }

    private void Refer(object value, string fact, string path, SourcePlace place)
    {
        // Members that the source doesn't set have the record's default, which needs no check.
        if (lines?.Has(path) == false) return;
        if (value is string text)
        {
            // A member may contain several keys. Everything that doesn't look like a key is a text itself.
            foreach (string key in text.Split(',').Where(key => !Nothing.Contains(key) && char.IsAsciiLetterOrDigit(key[0]))) Expect(key);
        }
        else if (value is IEnumerable list)
        {
            int index = 0;
            foreach (object item in list) Refer(item, fact, $"{path}[{index++}]", place);
        }
        else if (Convert.ToInt64(value) > 0) Expect(value);

        void Expect(object named)
        {
            string expected = string.Format(fact, named);
            output.Expect(expected, (lines == null ? place : new(file, lines.Find(path)))
                .Error($"there is no {char.ToLowerInvariant(expected[0])}{expected[1..]}"));
        }
    }
}
