public partial class PlayerParamInfo
{
    private const int ExpCurve = 0, StaminaCurve = 1, CostCurve = 2;

    public int maxRank => rankRanges[^1].endRank;

    /// <summary>Returns a value for a player's rank. Ranks beyond the last range have 0.</summary>
    public int GetValue(int type, uint rank)
    {
        var range = rankRanges.Find(range => range.endRank >= rank);
        return range == null ? 0 : range[type].GetValue((uint)(rank - range.startRank + 1));
    }

    public int GetExp(uint rank) => GetValue(ExpCurve, rank);

    public int GetStamina(uint rank) => GetValue(StaminaCurve, rank);

    public int GetCost(uint rank) => GetValue(CostCurve, rank);

    public Color GetAttrColor(int attribute) => Entry(attrColors, attribute, Color.grey);

    public Color GetTypeColor(int type) => Entry(typeColors, type, Color.grey);

    public string GetTypeNameJP(int type) => Entry(typeNamesJP, type, "");

    public string GetAttrNameJP(int attribute) => Entry(attrNamesJP, attribute, "");

    public string GetTypeName(int type) => GetTypeNameJP(type);

    public string GetAttrName(int attribute) => GetAttrNameJP(attribute);

    public int GetAspFrames(int step) => aspFrames[Math.Clamp(step, 0, aspFrames.Length - 1)];

    /// <summary>Returns the event's token at the attribution service.</summary>
    public string GetTrackEventToken(string eventName) => trackEventTags.Find(tag => tag.eventName == eventName)?.getEventToken() ?? "";

    public PushServiceInfo getPushInfo => SystemConfig.isJapanRom ? releaseJapanPushInfo : releaseGlobalPushInfo;

    private static T Entry<T>(T[] table, int index, T fallback) =>
        table != null && index >= 0 && index < table.Length ? table[index] : fallback;
}
