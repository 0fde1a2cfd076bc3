using Net;

public partial class ExternalData
{
    private const ushort PlayerInfoVersion = 1;
    private const int PlayerInfoUnits = 6;

    /// <summary>
    /// Decodes a player's league information: numbers separated by commas. The player's own values come first, followed by each field of all six units. If the
    /// text ends too early, the result contains the values read so far, but no units.
    /// </summary>
    public static RtPvP2PlayerInfoData GetConvertRtPvPPlayerInfo(string text)
    {
        var info = new RtPvP2PlayerInfoData();
        if (string.IsNullOrEmpty(text)) return info;
        var pieces = text.Split(',').AsEnumerable().GetEnumerator();
        if (!Read(out info.format_version) || info.format_version != PlayerInfoVersion) return info;
        if (!Read(out info.rank) || !Read(out info.title_pt) || !Read(out info.title_id)) return info;
        if (!Read(out info.ranking_pt) || !Read(out info.ranking)) return info;

        var units = Enumerable.Range(0, PlayerInfoUnits).Select(_ => new CharaData()).ToList();
        if (units.All(unit => Read(out unit.chara_id)) && units.All(unit => Read(out unit.chara_level)) &&
            units.All(unit => Read(out unit.ability_count)) && units.All(unit => Read(out unit.luck)) &&
            units.All(unit => Read(out unit.plus_s)) && units.All(unit => Read(out unit.plus_a)) &&
            units.All(unit => Read(out unit.plus_d)) && units.All(unit => Read(out unit.plus_sp)) &&
            units.All(unit => Read(out unit.exlimit_count)) && units.All(unit => Read(out unit.grade)))
        {
            info.charas_list = units;
        }
        return info;

        bool Read<T>(out T value) where T : IParsable<T>
        {
            value = default;
            return pieces.MoveNext() && T.TryParse(pieces.Current, null, out value);
        }
    }
}
