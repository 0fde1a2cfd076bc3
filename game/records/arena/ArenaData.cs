using System.Globalization;

/// <summary>An arena event.</summary>
public class ArenaData
{
    public bool extra, locked, isEnable;
    public int PvPId;
    public string name = "_", langId = "_";
    public string openDate = "0", closeDate = "0";
    public int PvPPoint = 1, floorMax = 1;
    /// <summary>Message keys separated by commas.</summary>
    public string navigatorMessage = "_", navigatorLangId = "_";
    public string pointAssetName = "_", rewardFloorAssetName = "_", rankingRewardAssetName = "_", subjectAssetName = "_";
    /// <summary>The unit that the guide's messages name.</summary>
    public uint getCharaId;

    public int localOpenTime => TimeUtility.GetUnixTime(ReadDate(openDate));

    public int localCloseTime => TimeUtility.GetUnixTime(ReadDate(closeDate));

    public int universalOpenTime => TimeUtility.GetUnixTime(TimeUtility.ToUniversal(ReadDate(openDate)));

    public int universalCloseTime => TimeUtility.GetUnixTime(TimeUtility.ToUniversal(ReadDate(closeDate)));

    public string[] splittedMessageLangId => navigatorLangId.Split(',');

    public ArenaData Clone() => (ArenaData)MemberwiseClone();

    private static DateTime ReadDate(string text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date) ? date : new DateTime(1970, 1, 1);
}
