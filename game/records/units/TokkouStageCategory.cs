public partial class TCharaStageListItem
{
    /// <summary>The kinds of stages on which bonus units count, in the order of a unit's list.</summary>
    public enum TokkouStageCategory
    {
        None, Extras, LimitedTimes, Event, Boos, Trial, Growth, Awake, GetCoin, Arena, RTPvPChamp, SRoad,
        StoryNormal, StoryNormalAll, StoryHard, StoryHardAll, SideStoryNormal, SideStoryNormalAll, SideStoryHard, SideStoryHardAll,
    }
}

public partial class GashaTCharaListItem
{
    /// <summary>The same kinds in the order of a draw's page, where whole stories come before their single stages.</summary>
    public enum GashaTokkouStageCategory
    {
        None, RTPvPChamp, Arena, Event, SRoad, Extras, LimitedTimes, Boos, Trial, Growth, Awake, GetCoin,
        StoryNormalAll, StoryNormal, StoryHardAll, StoryHard, SideStoryNormalAll, SideStoryNormal, SideStoryHardAll, SideStoryHard,
    }
}
