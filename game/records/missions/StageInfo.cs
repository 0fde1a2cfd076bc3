/// <summary>The table of stages: a list for each kind.</summary>
public partial class StageInfo
{
    public enum Type { Storys, Events, Hards, Road, Trial, League, Arena, SideStory, SideStoryHard, RTPvPChamp, Count }

    public enum SubCategory
    {
        None, Growth, Awake, Campaign, GetCoin, Boos, Event, ExLimit, Extras, Tutorial, StoryNormal, StoryHard, SRoad, Beginner,
        LimitedTimes, SideStory, SideStoryHard, Max,
    }

    public enum sortType { ascending, descending }

    public const int Length = 10;

    public List<StageList> stages = [];

    public StageList this[Type type] => stages[(int)type];
}

public class StageList
{
    public List<StageData> stageList = [];

    public int Length => stageList.Count;

    public StageData this[int index] => stageList[index];
}
