using static ExternalData;

/// <summary>Past cycles with rankings.</summary>
public sealed class InfiniteScrollLeagueRankingWorldRecordList : InfiniteScrollCommonListBase<LeagueRankingWorldRecordInfo, LeagueRankingWorldRecordItem>
{
    public void Initialize(IReadOnlyList<LeagueRankingWorldRecordInfo> seasons) => SetRecords(seasons, true);

    protected override void ShowRecord(LeagueRankingWorldRecordItem row, LeagueRankingWorldRecordInfo season) => row.SetRankingWorldRecordItem(season);
}

public sealed class LeagueRankingWorldRecordItem : InfiniteScrollItemBase
{
    public UILabel titleLabel;

    private LeagueRankingWorldRecordInfo season;

    public void SetRankingWorldRecordItem(LeagueRankingWorldRecordInfo season)
    {
        this.season = season;
        titleLabel.text = season.title;
    }

    public void OnClickRankingWorldRecord() => GetAbove<LeaguePageManager>().ChooseRecord(season);
}
