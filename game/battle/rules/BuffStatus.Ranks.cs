namespace BattleCompute;

/// <summary>What the ranks are worth. It is the same for all units, and known only during a battle.</summary>
public partial class BuffStatus
{
    public static int gMaxBuffTurn = 99;
    public static int[] gBarrierRanks;
    public static int gProtectLength, gTurnHealLimit;

    public static readonly RankRate gAtkUpRanks = new(1), gScapeGoatRanks = new(0), gAtkDownRanks = new(1), gSlipRanks = new(0);
    public static readonly RankRate gResistRanks = new(0), gReliefRanks = new(0), gSpdUpRanks = new(1), gSpdDownRanks = new(1);
    public static readonly RankRate gAdvUpRanks = new(1), gAttrKillerRanks = new(1), gInvertHealRanks = new(0);
    public static readonly RankRate gCriticalRiseRanks = new(1), gCriticalDamageRanks = new(1);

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
        gAtkUpRanks.Setup(ppInfo?.AtkUpRanks);
        gScapeGoatRanks.Setup(ppInfo?.ScapeGoatRanks);
        gAtkDownRanks.Setup(ppInfo?.AtkDownRanks);
        gSlipRanks.Setup(ppInfo?.SlipRanks);
        gResistRanks.Setup(ppInfo?.ResistRanks);
        gReliefRanks.Setup(ppInfo?.ReliefRanks);
        gSpdUpRanks.Setup(ppInfo?.SpdUpRanks);
        gSpdDownRanks.Setup(ppInfo?.SpdDownRanks);
        gAdvUpRanks.Setup(ppInfo?.AdvUpRanks);
        gAttrKillerRanks.Setup(ppInfo?.AttrKillerRanks);
        gInvertHealRanks.Setup(ppInfo?.InvertHealRanks);
        gCriticalRiseRanks.Setup(ppInfo?.CriticalRiseRanks);
        gCriticalDamageRanks.Setup(ppInfo?.CriticalDamageRanks);
    }

    // ---- for the descriptions of skills ------------------------------------------------------------------------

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
    public static int gGetBarrierRank(int index) => gBarrierRanks[Math.Clamp(index, 1, gBarrierRanks.Length) - 1];

    public static string GetCircleText(int id) =>
        ExternalData.instance.GetCircleData((uint)id) is { id: not 0 } area ? ExternalData.instance.GetLanguageData(area.langId) : "";
}
