using static GameConfig;
using static SceneLabelContentsAsset;
using static TransitMode;
using ClearedMissions = System.Collections.Generic.OrderedDictionary<int, System.Collections.Generic.OrderedDictionary<int, bool>>;
using StageProgress = System.Collections.Generic.OrderedDictionary<int, bool>;

/// <summary>The properties that all stages of a kind share. The tower, the arena and the league are kinds, too, but have no lists of stages.</summary>
public sealed class StageKind(StageCategory category)
{
    public readonly StageCategory category = category;
    /// <summary>The key of its name.</summary>
    public string name;
    /// <summary>The pages that list its stages, and the missions of a stage.</summary>
    public TransitMode stages, missions;
    /// <summary>The stages and missions that the player can see, and whether they are cleared.</summary>
    public Func<ExternalData, StageProgress> stageProgress = static _ => null;
    public Func<ExternalData, ClearedMissions> missionProgress = static _ => null;
    /// <summary>For stories: the same story with the other difficulty.</summary>
    public StageCategory? otherLevel;
    public bool isSide, isHard, isEvent;
    /// <summary>For stories: the key of the text that stands for all stages.</summary>
    public string whole;
    /// <summary>For kinds without lists: returns the id of the tower, round or season that is open now.</summary>
    public Func<ExternalData, uint> openNow;
    public BattleMode mode = BattleMode.Normal;

    /// <summary>The names of the pictures of single stages, with a placeholder for the number. Stories have theirs in separate bundles.</summary>
    public string banner;
    /// <summary>The end of the name of the picture that stands for all stages.</summary>
    public string sign = "story";
    /// <summary>For rows of stages: the sprite at both ends, and the colour of the frame.</summary>
    public string roll;
    public Color frame;
    /// <summary>For rows of missions: the colours of the spine, from its background to its clouds.</summary>
    public Color[] spine;
    /// <summary>The background colour in lists of bonus units.</summary>
    public Color? ground;
    public LabelColor heading = LabelColor.White;

    private static readonly Color Green = Color.Rgb(65, 112, 65), Red = Color.Rgb(170, 17, 17), Gold = Color.Rgb(207, 167, 9), Blue = Color.Rgb(29, 140, 156), Violet = Color.Rgb(53, 44, 139);
    private static readonly Color[] GreenSpine = [Color.Rgb(117, 147, 70), Color.Rgb(204, 238, 153), Color.Rgb(34, 68, 17), Color.Rgb(155, 176, 105)];
    private static readonly Color[] RedSpine = [Color.Rgb(178, 74, 62), Color.Rgb(247, 157, 152), Color.Rgb(117, 53, 38), Color.Rgb(208, 123, 117)];

    public static readonly StageKind[] All =
    [
        new(StageCategory.Story)
        {
            name = "common_name_375", whole = "common_name_786", stages = Mission_Story_Stage_Normal, missions = Mission_Story_Mission_Normal, otherLevel = StageCategory.StoryHard,
            stageProgress = static ed => ed.progressStoryStages, missionProgress = static ed => ed.progressStoryMissions,
            roll = "stage_list_decoration01", frame = Green, spine = GreenSpine, ground = Green, heading = LabelColor.Blue,
        },
        new(StageCategory.Event)
        {
            name = "common_name_49", stages = Mission_Event_Stage, missions = Mission_Event_Mission, isEvent = true,
            stageProgress = static ed => ed.progressEventStages, missionProgress = static ed => ed.progressEventMissions, banner = "img_event_banner_{0:D5}",
            roll = "stage_list_decoration03", frame = Gold, spine = [Color.Rgb(207, 174, 37), Color.Rgb(255, 251, 172), Color.Rgb(168, 124, 22), Color.Rgb(232, 221, 123)], ground = Gold, heading = LabelColor.Yellow,
        },
        new(StageCategory.StoryHard)
        {
            name = "common_name_376", whole = "common_name_787", stages = Mission_Story_Stage_Hard, missions = Mission_Story_Mission_Hard, otherLevel = StageCategory.Story, isHard = true,
            stageProgress = static ed => ed.progressHardStages, missionProgress = static ed => ed.progressHardMissions,
            roll = "stage_list_decoration02", frame = Red, spine = RedSpine, ground = Green, heading = LabelColor.Red,
        },
        new(StageCategory.SRoad) { name = "common_name_561", openNow = static ed => ed.openTowerStageId, mode = BattleMode.Tower, banner = "img_tower_banner_{0:D5}", sign = "road", ground = Color.Rgb(192, 68, 0) },
        new(StageCategory.Trial)
        {
            name = "system_719", stages = Mission_Event_Stage_Trial, missions = Mission_Event_Mission_Trial, isEvent = true,
            stageProgress = static ed => ed.progressTrialStages, missionProgress = static ed => ed.progressTrialMissions, banner = "img_event_banner_{0:D5}",
            roll = "stage_list_decoration04", frame = Blue, spine = [Color.Rgb(89, 146, 150), Color.Rgb(153, 209, 238), Color.Rgb(17, 63, 68), Color.Rgb(148, 193, 198)], ground = Blue, heading = LabelColor.Yellow,
        },
        new(StageCategory.League) { name = "common_name_633", openNow = static ed => ed.getOpenLeagueSeasonId, mode = BattleMode.League },
        new(StageCategory.Arena) { name = "common_name_55", openNow = static ed => ed.getOpenPvPId, mode = BattleMode.PvP, sign = "pvp", ground = Color.Rgb(104, 65, 112) },
        new(StageCategory.SideStory)
        {
            name = "common_name_799", whole = "common_name_788", stages = Mission_Story_Stage_SideStoryNormal, missions = Mission_Story_Mission_SideStoryNormal, otherLevel = StageCategory.SideStoryHard, isSide = true,
            stageProgress = static ed => ed.progressSideStoryStages, missionProgress = static ed => ed.progressSideStoryMissions,
            sign = "gaiden", roll = "stage_list_decoration05", frame = Green, spine = GreenSpine, ground = Violet,
        },
        new(StageCategory.SideStoryHard)
        {
            name = "common_name_799", whole = "common_name_789", stages = Mission_Story_Stage_SideStoryHard, missions = Mission_Story_Mission_SideStoryHard, otherLevel = StageCategory.SideStory, isSide = true, isHard = true,
            stageProgress = static ed => ed.progressSideStoryHardStages, missionProgress = static ed => ed.progressSideStoryHardMissions,
            sign = "gaiden", roll = "stage_list_decoration06", frame = Red, spine = RedSpine, ground = Violet,
        },
        new(StageCategory.RTPvPChamp) { name = "common_name_633", openNow = static ed => ed.getOpenLeagueSeasonId, mode = BattleMode.League, sign = "tarnwold2", ground = Color.Rgb(192, 0, 0) },
    ];

    private static readonly StageKind Nothing = new((StageCategory)(-1)) { name = "" };
    private static readonly Dictionary<StageCategory, StageKind> ByCategory = All.ToDictionary(static kind => kind.category);

    /// <summary>Returns an empty kind if the category is unknown.</summary>
    public static StageKind Of(StageCategory category) => ByCategory.GetValueOrDefault(category, Nothing);

    /// <summary>Records store the category as a number.</summary>
    public static StageKind Of(int category) => Of((StageCategory)category);

    /// <summary>Returns the kind whose stages or missions a page lists, or null.</summary>
    public static StageKind ListedOn(TransitMode page) => page == Transit_NONE ? null : Array.Find(All, kind => kind.stages == page || kind.missions == page);

    public bool isStory => otherLevel != null;
    public bool hasLists => stages != Transit_NONE;
}
