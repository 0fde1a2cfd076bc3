using static DescriptionDisplayData;

/// <summary>What the league's pages explain about the season.</summary>
public partial class ExternalData
{
    public List<DescriptionDisplayData> getEnableDescriptionDisplayDataList => descriptionDisplayDataList.FindAll(static description => description.enabled);

    /// <summary>The explanation of the present season, also if the player has seen it; null without one.</summary>
    public DescriptionDisplayData getDescriptionDisplayDataForSeasonType => getEnableDescriptionDisplayDataList.Find(description =>
        (SubState)description.subState is SubState.LeagueSeasonType or SubState.LeagueExhibitionCPUBattle &&
        TutorialPageManager.IsOpenDescriptionState(description, (TransitMode)transitParamTo, false, true));
}
