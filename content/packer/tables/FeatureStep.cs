using System.Text.Json;
using System.Text.Json.Serialization;
using Net;

namespace Content;

/// <summary>
/// Packs the tables of a feature. content/tables/FEATURE.json contains them by the names of <see cref="TableKind"/>. They are read into the client's own
/// records: missing fields keep the record's default, and unknown fields are a mistake. A unit may be written as its name in the cast, and everything that a
/// table refers to must exist.
/// </summary>
public sealed class FeatureStep : IPackStep
{
    private const string Folder = "content/tables";

    private const int Regions = 3, Months = 12;

    /// <summary>The seasons of the league. Each month of half a year has preliminaries with an odd number, and a final with the next number.</summary>
    private const uint FirstSeason = 3, LastSeason = 14;

    private static readonly string[] Others = [Cast.Source, "content/tables/locales.json"];
    private static readonly JsonReaderOptions Reading = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    public IEnumerable<PackJob> Plan(SourceTree sources) =>
        from file in sources.Find(Folder, "*.json")
        where file.LastIndexOf('/') == Folder.Length && !Others.Contains(file)
        select new PackJob($"features/{Path.GetFileNameWithoutExtension(file)}",
            [file, Cast.Source, .. TableKind.Code], output => Pack(sources, file, output));

    private static void Pack(SourceTree sources, string file, PackOutput output)
    {
        byte[] source = sources.ReadBytes(file);
        CheckForm(source, file);
        var cast = new Cast(sources);
        var options = OptionsFor(cast);
        var reader = new Utf8JsonReader(source, Reading);
        int line = 1;
        try
        {
            reader.Read();
            while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
            {
                string name = reader.GetString();
                line = LineOf(source, (int)reader.TokenStartIndex);
                var kind = TableKind.All.FirstOrDefault(kind => kind.Name == name) ?? throw new PackException(file, line, $"there is no table {name}");
                reader.Read();
                line = LineOf(source, (int)reader.TokenStartIndex);
                var lines = new JsonLines(source, reader);
                object table = JsonSerializer.Deserialize(ref reader, kind.Record, options);
                Complete(table, cast, output);
                output.AddTable(kind.Bundle, kind.Asset, table, (file, lines));
            }
        }
        catch (JsonException mistake) { throw new PackException(file, line + (int)(mistake.LineNumber ?? 0), mistake.Message); }
    }

    /// <summary>
    /// Checks the syntax first, since the line of a syntax error is counted from the start of the file, and that of other mistakes from the start of their
    /// table.
    /// </summary>
    private static void CheckForm(byte[] source, string file)
    {
        var reader = new Utf8JsonReader(source, Reading);
        try { while (reader.Read()) { } }
        catch (JsonException mistake) { throw new PackException(file, 1 + (int)(mistake.LineNumber ?? 0), mistake.Message.Split(" LineNumber: ")[0]); }
    }

    /// <summary>Adds what can be derived from the other values of a table.</summary>
    private static void Complete(object table, Cast cast, PackOutput output)
    {
        if (table is SerializeListData<SpecialAttackData> campaigns)
            foreach (var campaign in campaigns.datas) AddForms(campaign.specialAttackInputParamList, cast);
        if (table is PlayerParamInfo parameters) output.AddTable("ranktablebin/ranktable.bytes", "ranktable.bytes", RankRows(parameters));
        // The computer's teams of the first region are used in the other regions, too.
        if (table is RTPvPChampCPUAsset.RTPvPChampCPUList { Count: 1 } opponents)
            for (int region = 2; region <= Regions; region++) opponents.Add(region, opponents[1]);
        RepeatMonth(table);
        if (table is List<RTPvPChampItemInfo> items) RepeatItems(items);
        // The boot screen looks for the forbidden words in another bundle.
        if (table is OrderedDictionary<string, string[]> words) output.AddTable("ngwordedatabin/ngword.bytes", "ngword.bytes", words);
    }

    /// <summary>Adds the other forms of each unit, which have the same bonus.</summary>
    private static void AddForms(List<SpecialAttackInputParam> units, Cast cast)
    {
        foreach (var unit in units.ToList())
            foreach (uint form in cast.FormsOf((uint)unit.charaId))
            {
                if (units.Exists(other => other.charaId == form)) continue;
                var row = unit.Copy(units.Count + 1);
                row.charaId = (int)form;
                units.Add(row);
            }
    }

    /// <summary>Copies the first month of the league to the other months, with the same rewards.</summary>
    private static void RepeatMonth(object table)
    {
        for (uint month = 2; month <= Months; month++)
            switch (table)
            {
                case List<RTPvPChampCycleData> cycles when cycles.Count == month - 1:
                    var cycle = cycles[0].Clone();
                    (cycle.cycleId, cycle.cycleNo) = (month, month);
                    cycles.Add(cycle);
                    break;
                case List<RTPvPChampTitleRewardAssetData> titles when titles.Count == month - 1: titles.Add(new() { id = month, data = titles[0].data }); break;
                case List<RTPvPChampCombinedRankingData> places when places.Count == month - 1:
                    places.Add(new() { rankingId = month, rankingDatas = places[0].rankingDatas });
                    break;
            }
    }

    /// <summary>Adds the missing seasons of the league. They have the items of the previous preliminaries or final.</summary>
    private static void RepeatItems(List<RTPvPChampItemInfo> seasons)
    {
        for (uint next = FirstSeason + 2; next <= LastSeason; next++)
        {
            if (seasons.Exists(season => season.seasonId == next)) continue;
            var copy = seasons.Find(season => season.seasonId == next - 2).ExClone();
            copy.seasonId = next;
            seasons.Add(copy);
        }
    }

    /// <summary>The ranks follow from the curves of the parameters. Each row has the experience needed for the next rank, and the total up to there.</summary>
    private static List<RankTableData> RankRows(PlayerParamInfo parameters)
    {
        var rows = new List<RankTableData>();
        uint total = 0;
        for (int rank = 1; rank <= parameters.maxRank; rank++)
        {
            uint exp = (uint)parameters.GetExp((uint)rank);
            total += exp;
            rows.Add(new() { rank = rank, exp = exp, totalExp = total, stamina = (uint)parameters.GetStamina((uint)rank),
                cost = (uint)parameters.GetCost((uint)rank) });
        }
        return rows;
    }

    private static int LineOf(byte[] source, int position) => 1 + source.AsSpan(0, Math.Max(position, 0)).Count((byte)'\n');

    private static JsonSerializerOptions OptionsFor(Cast cast) => new()
    {
        IncludeFields = true, ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow, AllowDuplicateProperties = false,
        Converters = { new JsonStringEnumConverter(), new UnitNumber(cast), new PackageText() },
    };

    /// <summary>Some records contain a list of items as JSON text. Sources write it as a plain list.</summary>
    private sealed class PackageText : JsonConverter<string>
    {
        public override string Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType != JsonTokenType.StartArray) return reader.GetString();
            try
            {
                var items = JsonSerializer.Deserialize<List<ItemPackageData>>(ref reader, options);
                if (items.Find(static item => item.type == 0 || !Enum.IsDefined((GameConfig.PresentItemType)item.type)) is { } unknown)
                    throw new JsonException($"there is no item of type {unknown.type}");
                return Json.Write(items);
            }
            catch (JsonException mistake) { throw new JsonException(mistake.Message.Split(" Path: ")[0]); } // the message would name the line within the list
        }

        public override string ReadAsPropertyName(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetString();

        public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WriteStringValue(value);
    }

    /// <summary>Reads a number, or a unit's name as its id.</summary>
    private sealed class UnitNumber(Cast cast) : JsonConverter<uint>
    {
        public override uint Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType == JsonTokenType.Number)
                return reader.TryGetUInt32(out uint number) ? number : throw new JsonException($"a number from 0 to {uint.MaxValue} is needed");
            string name = reader.GetString();
            return cast.Find(name) ?? throw new JsonException($"{name} isn't in the cast");
        }

        public override void Write(Utf8JsonWriter writer, uint value, JsonSerializerOptions options) => writer.WriteNumberValue(value);
    }
}
