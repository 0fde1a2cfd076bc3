/// <summary>All pages and scenes, as the features describe them.</summary>
public static class PageBook
{
    private static readonly SceneKind[] Scenes =
    [
        .. OverlayPages.Scenes, .. StartPages.Scenes, .. HomePages.Scenes, .. UnitPages.Scenes, .. MissionPages.Scenes, .. BattlePages.Scenes,
        .. ArenaPages.Scenes, .. TowerPages.Scenes, .. LeaguePages.Scenes, .. GashaPages.Scenes, .. ShopPages.Scenes, .. FriendPages.Scenes,
        .. MailPages.Scenes, .. AchievementPages.Scenes, .. OtherMenuPages.Scenes, .. DebugPages.Scenes,
    ];

    private static readonly Dictionary<TransitMode, PageKind> Pages = Scenes.SelectMany(static scene => scene.pages).ToDictionary(static kind => kind.page);

    /// <summary>For pages about which there is nothing to say.</summary>
    private static readonly PageKind Plain = new SceneKind(SceneList.None) { pages = [new(TransitMode.Transit_NONE)] }.pages[0];

    public static PageKind Of(TransitMode page) => Pages.GetValueOrDefault(page, Plain);
}
