public partial class TCharaStageListItem
{
    /// <summary>The kinds of stages in which bonus units count, in the order in which a unit's list shows them.</summary>
    public enum TokkouStageCategory
    {
        None, Extras, LimitedTimes, Event, Boos, Trial, Growth, Awake, GetCoin, Arena, RTPvPChamp, SRoad,
        StoryNormal, StoryNormalAll, StoryHard, StoryHardAll, SideStoryNormal, SideStoryNormalAll, SideStoryHard, SideStoryHardAll,
    }
}

public partial class GashaTCharaListItem
{
    /// <summary>The same kinds in the order of a gacha's page, where every stage of a story comes before a single one.</summary>
    public enum GashaTokkouStageCategory
    {
        None, RTPvPChamp, Arena, Event, SRoad, Extras, LimitedTimes, Boos, Trial, Growth, Awake, GetCoin,
        StoryNormalAll, StoryNormal, StoryHardAll, StoryHard, SideStoryNormalAll, SideStoryNormal, SideStoryHardAll, SideStoryHard,
    }
}
