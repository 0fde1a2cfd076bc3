using static GameConfig;
using static SceneList;
using static TransitMode;

/// <summary>The pages between the start of the game and the home page.</summary>
internal static class StartPages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneNotes)
        {
            music = null, scenery = Scenery.Title, layers = Layers.Scenery, hasBars = false, mode = BattleMode.Normal, refusesBackKey = true,
            pages = [new(Notes_Top)],
        },
        new(SceneTitle)
        {
            music = Music.Title, scenery = Scenery.Title, layers = Layers.Scenery, hasBars = false, mode = BattleMode.Normal, isPassedThrough = true,
            pages =
            [
                new(Title_Title),
                new(Title_ClearCacheConfirm) { title = "", back = Title_Title },
                new(Title_ClearCaching) { title = "", back = Title_Title },
                new(Title_InheritTop) { title = "", back = Title_Title },
                new(Title_InheritSelect) { title = "", back = Title_Title },
                new(Title_InheritConfirm) { title = "", back = Title_Title },
                new(Title_AgreementCheck) { title = "", back = Title_Title },
                new(Title_InputSecretCode) { title = "", back = Title_Title },
                new(Title_StartAgreementConfirm) { title = "", back = Title_AgreementCheck },
                new(Title_StartPrivacyPolicyConfirm) { title = "", back = Title_AgreementCheck },
                new(Title_StartAgreementJewelConfirm) { title = "", back = Title_AgreementCheck },
                new(Title_GDPRAgreementConfirm) { title = "", back = Title_Title, refusesBackKey = true },
                // The back key belongs to their dialogs. Before a dialog is open, the key would skip the loading of the tables.
                new(Title_DownloadAllCacheConfirm) { refusesBackKey = true }, new(Title_DownloadedAllCache) { refusesBackKey = true },
                new(Title_DownloadCompleted) { refusesBackKey = true }, new(Title_Webview) { refusesBackKey = true },
            ],
        },
        new(SceneDownLoader)
        {
            findMusic = static () => ExternalData.instance.IsReloadAssetBundleFirst ? Music.Title : null, layers = Layers.Scenery, hasBars = false, mode = BattleMode.Normal, isPassedThrough = true,
            pages =
            [
                new(DownLoader_DownLoader) { refusesBackKey = true },
                new(DownLoader_DataLoader) { refusesBackKey = true },
                new(DownLoader_Confirm) { refusesBackKey = true },
                new(DownLoader_BonusFriend) { refusesBackKey = true },
                new(DownLoader_LoginBonus), new(DownLoader_NewSpecialLoginBonus),
                new(DownLoader_ComebackLoginBonus), new(DownLoader_SpecialLoginBonus), new(DownLoader_CheckRejoin),
            ],
        },
        new(SceneOnDemand)
        {
            music = null, layers = Layers.Scenery, hasBars = false, mode = BattleMode.Normal, refusesBackKey = true, savesTeams = true,
            pages = [new(OnDemand_Common), new(OnDemand_Top)],
        },
        new(SceneConnect)
        {
            music = null, layers = Layers.Scenery, hasBars = false, mode = BattleMode.Normal, refusesBackKey = true, isPassedThrough = true,
            pages =
            [
                new(Connect_Connecting), new(Connect_DateConnecting), new(Connect_PlayerRegist), new(Connect_PlayerConfirmation),
                new(Connect_Webview),
            ],
        },
    ];
}
