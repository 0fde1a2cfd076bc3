/// <summary>Where the rows stand.</summary>
public static partial class PageBook
{
    private static partial SceneKind[] FindScenes() =>
    [
        .. OverlayPages.Scenes, .. StartPages.Scenes, .. HomePages.Scenes, .. UnitPages.Scenes, .. MissionPages.Scenes, .. BattlePages.Scenes,
        .. ArenaPages.Scenes, .. TowerPages.Scenes, .. LeaguePages.Scenes, .. GashaPages.Scenes, .. ShopPages.Scenes, .. FriendPages.Scenes,
        .. MailPages.Scenes, .. AchievementPages.Scenes, .. OtherMenuPages.Scenes, .. DebugPages.Scenes,
    ];
}
