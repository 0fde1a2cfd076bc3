namespace BattleCompute;

/// <summary>The values of the ranks. They are the same for all units, and only available during a battle.</summary>
public partial class BuffStatus
{
    public static int gMaxBuffTurn = 99;
    public static int[] gBarrierRanks;
    public static int gProtectLength, gTurnHealLimit;

    public static readonly RankRate gAtkUpRanks = new(1, static tuning => tuning.AtkUpRanks), gAtkDownRanks = new(1, static tuning => tuning.AtkDownRanks);
    public static readonly RankRate gSpdUpRanks = new(1, static tuning => tuning.SpdUpRanks), gSpdDownRanks = new(1, static tuning => tuning.SpdDownRanks);
    public static readonly RankRate gAdvUpRanks = new(1, static tuning => tuning.AdvUpRanks),
        gAttrKillerRanks = new(1, static tuning => tuning.AttrKillerRanks);
    public static readonly RankRate gCriticalRiseRanks = new(1, static tuning => tuning.CriticalRiseRanks),
        gCriticalDamageRanks = new(1, static tuning => tuning.CriticalDamageRanks);
    public static readonly RankRate gScapeGoatRanks = new(0, static tuning => tuning.ScapeGoatRanks),
        gResistRanks = new(0, static tuning => tuning.ResistRanks);
    public static readonly RankRate gSlipRanks = new(0, static tuning => tuning.SlipRanks), gInvertHealRanks = new(0, static tuning => tuning.InvertHealRanks);
    public static readonly RankRate gReliefRanks = new(0, static tuning => tuning.ReliefRanks);

    public static void DefaultSetting() => DefaultSetting(ExternalData.instance.playerParamInfo);

    public static void DefaultSetting(PlayerParamInfo ppInfo)
    {
        SetTables(ppInfo);
        gMaxBuffTurn = ppInfo.maxBuffTurn;
        gProtectLength = ppInfo.ProtectMaxRank;
        gTurnHealLimit = ppInfo.TurnHealLimit;
    }

    public static void Free() => SetTables(null);

    private static void SetTables(PlayerParamInfo ppInfo)
    {
        gBarrierRanks = ppInfo?.BarrierRanks;
        foreach (var kind in BuffKind.All) kind.ranks?.Read(ppInfo);
    }

    // ---- for the descriptions of skills ------------------------------------------------------------------------

    public static int gGetBarrierRank(int index) => gBarrierRanks[Math.Clamp(index, 1, gBarrierRanks.Length) - 1];

    public static string GetCircleText(int id) =>
        ExternalData.instance.GetCircleData((uint)id) is { id: not 0 } area ? ExternalData.instance.GetLanguageData(area.langId) : "";
}

[Offered]
public partial class BuffStatus
{
    public static float gGetAtkUpRate(int index) => gAtkUpRanks.GetRate(index);
    public static float gGetScapeGoatRate(int index) => gScapeGoatRanks.GetRate(index);
    public static float gGetAtkDownRate(int index) => gAtkDownRanks.GetRate(index);
    public static float gGetSlipRate(int index) => gSlipRanks.GetRate(index);
    public static float gGetResistRate(int index) => gResistRanks.GetRate(index);
    public static float gGetReliefRate(int index) => gReliefRanks.GetRate(index);
    public static float gGetSpeedUpRate(int index) => gSpdUpRanks.GetRate(index);
    public static float gGetSpeedDownRate(int index) => gSpdDownRanks.GetRate(index);
    public static float gGetAdvUpRate(int index) => gAdvUpRanks.GetRate(index);
    public static float gGetAttrKillerRate(int index) => gAttrKillerRanks.GetRate(index);
    public static float gGetInvertHealRate(int index) => gInvertHealRanks.GetRate(index);
    public static float gGetCriticalRiseRate(int index) => gCriticalRiseRanks.GetRate(index);
    public static float gGetCriticalDamageRate(int index) => gCriticalDamageRanks.GetRate(index);

    /// <summary>Replaces the contents of the list with those of the array.</summary>
    public static void SetBetterList<T>(List<T> list, T[] array)
    {
        list.Clear();
        list.AddRange(array);
    }
}
