/// <summary>Collects the pages of all features.</summary>
public static partial class PageBook
{
    private static partial SceneKind[] FindScenes() =>
    [
        .. OverlayPages.Scenes, .. BootPages.Scenes, .. StartPages.Scenes, .. HomePages.Scenes, .. UnitPages.Scenes, .. BonusPages.Scenes,
        .. MissionPages.Scenes, .. ArenaPages.Scenes, .. GashaPages.Scenes, .. FriendPages.Scenes, .. BattlePages.Scenes, .. ShopPages.Scenes,
        .. OtherMenuPages.Scenes, .. MailPages.Scenes, .. StoryPages.Scenes, .. TowerPages.Scenes, .. AchievementPages.Scenes,
        .. LeaguePages.Scenes, .. DebugPages.Scenes,
    ];
}
