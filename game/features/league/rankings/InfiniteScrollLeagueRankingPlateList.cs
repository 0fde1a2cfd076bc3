using static ExternalData;

/// <summary>The leagues, or the titles of one league, highest first.</summary>
public sealed class InfiniteScrollLeagueRankingPlateList : InfiniteScrollCommonListBase<LeagueRankingPlateInfo, LeagueRankingPlateItem>
{
    public void Initialize(IReadOnlyList<LeagueRankingPlateInfo> plates) => SetRecords(plates, true);

    protected override void ShowRecord(LeagueRankingPlateItem row, LeagueRankingPlateInfo plate) => row.SetRankingPlateItem(plate);
}

/// <summary>A league or a title with a ranking.</summary>
public sealed class LeagueRankingPlateItem : InfiniteScrollItemBase
{
    public UISprite leagueIcon;
    public UILabel nameLabel, detailLabel;
    /// <summary>Marks the player's own league or title.</summary>
    public SceneObject selectSprite;

    private LeagueRankingPlateInfo plate;

    public void SetRankingPlateItem(LeagueRankingPlateInfo plate)
    {
        this.plate = plate;
        bool isLeague = ed.selectedRankingPlateType == LeagueRankingPlateType.League;
        leagueIcon.spriteName = ed.GetLargeLeagueIconSpriteName(plate.leagueId);
        nameLabel.text = isLeague ? ed.GetLeagueLeagueText(plate.titleId) : ed.GetLeagueTitleText(plate.titleId);
        detailLabel.text = isLeague ? ed.GetLanguageData(ed.GetLeagueLeagueDataFromLeagueId(plate.leagueId)?.detailLangId ?? "")
            : ed.GetLanguageData("common_name_642") + ed.GetLanguageData("system_664", ed.GetLeagueNecessaryTitlePoint(plate.titleId));
        selectSprite.SetActive(plate.isSelected);
    }

    public void OnClickRankingPlate() => GetAbove<LeaguePageManager>().ChooseRanking(plate);
}
