using System.Globalization;
using System.Text.Json;

namespace Content;

/// <summary>Converts the ranks of effects to the percentages and amounts that players read. They are part of the game's parameters.</summary>
internal sealed class RankWorth
{
    public const string Source = "content/tables/player.json";

    private static readonly JsonDocumentOptions Reading = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private readonly PlayerParamInfo defaults = new();
    private readonly JsonElement tuning;

    public RankWorth(SourceTree sources)
    {
        if (!sources.Exists(Source)) return;
        using var document = JsonDocument.Parse(sources.ReadBytes(Source), Reading);
        if (document.RootElement.TryGetProperty("parameters", out var parameters)) tuning = parameters.Clone();
    }

    /// <param name="table">A member of the parameters, such as AtkUpRanks.</param>
    public string Of(string table, string rank, Node line)
    {
        if (!int.TryParse(rank, out int number) || number < 1) throw line.Error($"{rank} isn't a rank");
        float worth = Read(table, line) is var worths && number <= worths.Length ? worths[number - 1] : throw line.Error($"{table} has no rank {number}");
        return table switch
        {
            "BarrierRanks" => $"{worth}",
            "CriticalRiseRanks" or "CriticalDamageRanks" => "×" + worth.ToString("0.##", CultureInfo.InvariantCulture),
            "AtkUpRanks" or "AtkDownRanks" or "SpdUpRanks" or "SpdDownRanks" or "AdvUpRanks" or "AttrKillerRanks" =>
                $"{MathF.Round(Math.Abs(worth - 1) * 100)}%",
            "SlipRanks" or "ScapeGoatRanks" or "ResistRanks" or "ReliefRanks" or "InvertHealRanks" => $"{MathF.Round(worth * 100)}%",
            _ => throw line.Error($"{table} needs a line in RankWorth, which defines how players read its values"),
        };
    }

    private float[] Read(string table, Node line)
    {
        if (tuning.ValueKind == JsonValueKind.Object && tuning.TryGetProperty(table, out var own)) return own.Deserialize<float[]>();
        return typeof(PlayerParamInfo).GetField(table)?.GetValue(defaults) switch
        {
            float[] worths => worths,
            int[] amounts => [.. amounts],
            _ => throw line.Error($"there is no rank table {table}"),
        };
    }
}
