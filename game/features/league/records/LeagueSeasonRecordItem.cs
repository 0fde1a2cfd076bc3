using Net;
using static CommonButtonSetting;

/// <summary>The past cycles, latest first. If cycle ids restart each year, ids above the current one are from the previous year.</summary>
public sealed class InfiniteScrollLeagueSeasonRecordList : InfiniteScrollCommonListBase<RtPvP2LogPastData, LeagueSeasonRecordItem>
{
    public void Initialize(OrderedDictionary<string, RtPvP2LogPastData> cycles) =>
        SetRecords([.. cycles.Values.OrderByDescending(static past => past.rtpvp2_id < ExternalData.instance.selectedCycleId)
            .ThenByDescending(static past => past.rtpvp2_id)], false);

    protected override void ShowRecord(LeagueSeasonRecordItem row, RtPvP2LogPastData cycle) => row.SetSeasonRecordItem(cycle);
}

/// <summary>The player's result in a past cycle, with buttons for its rankings.</summary>
public sealed class LeagueSeasonRecordItem : InfiniteScrollItemBase
{
    /// <summary>The badge of players who didn't take part. Only higher badges have a record.</summary>
    private const int Absent = 1;

    private static readonly Dictionary<int, string> Badges = new()
    {
        [Absent] = "tarnwold2_badge_vossrel_not_participated_txt", [2] = "tarnwold2_badge_vossrel_qualifier_txt", [3] = "tarnwold2_badge_vossrel_txt",
    };

    public UILabel nameValueLabel;
    public CommonButtonSetting myRecordButton;
    public TextureString batchTextureString;

    private uint cycle;

    public void SetSeasonRecordItem(RtPvP2LogPastData past)
    {
        cycle = past.rtpvp2_id;
        nameValueLabel.text = ed.GetLeagueCycleData(cycle) is { } data ? ed.GetLanguageData("common_name_819", data.cycleNo % 100) : "";
        MyRecordButtonDisplay(past.league_badge);
        BatchDisplay(past.league_badge);
    }

    private void MyRecordButtonDisplay(int badge)
    {
        bool hasPlayed = badge > Absent;
        myRecordButton.SetButtonType(hasPlayed ? ButtonType.orange : ButtonType.panelOff, false);
        myRecordButton.buttonCollider.enabled = hasPlayed;
    }

    private void BatchDisplay(int badge)
    {
        if (Badges.TryGetValue(badge, out string texture)) batchTextureString.SetTexture(texture);
    }

    public void OnClickMyRecordButton() => GetAbove<LeaguePageManager>().OnClickLeagueRecordList_MyPastRecordButton(cycle);

    public void OnClickGeneralRecordButton() => GetAbove<LeaguePageManager>().OnClickLeagueRecordList_GenericPastRecordButton(cycle);
}
