using static DescriptionDisplayData;

/// <summary>The explanations about the season on the league's pages.</summary>
public partial class ExternalData
{
    public List<DescriptionDisplayData> getEnableDescriptionDisplayDataList => descriptionDisplayDataList.FindAll(static description => description.enabled);

    /// <summary>The explanation of the current season, even if the player has seen it. Null if there is none.</summary>
    public DescriptionDisplayData getDescriptionDisplayDataForSeasonType => getEnableDescriptionDisplayDataList.Find(description =>
        (SubState)description.subState is SubState.LeagueSeasonType or SubState.LeagueExhibitionCPUBattle &&
        TutorialPageManager.IsOpenDescriptionState2(description, (TransitMode)transitParamTo, false, true));
}
