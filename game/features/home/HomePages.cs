using static GameConfig;
using static OnDemandManager.OnDemandType;
using static SceneList;
using static TransitMode;

internal static class HomePages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneHome)
        {
            scenery = Scenery.Home, mode = BattleMode.Normal, takesUpdates = true,
            pages =
            [
                new(Home_Home) { needs = ToHomeTop, isMain = true },
                new(Home_Image), new(Home_OpenBeginner), new(Home_MissionStoryCommonTop), new(Home_AchievementCommonTop),
                new(Home_ToTitle), new(Home_ToGame), new(Home_MissionPrologue), new(Home_MissionClear),
            ],
        },
    ];
}
