/// <summary>The windows about scouts that lie over other scenes.</summary>
public partial class CommonManager
{
    public bool isOpenCharaListFullDialog => mode == TransitMode.Common_DialogWindow;

    /// <summary>There is no room for more scouts: what the player can do about it.</summary>
    public void OpenCharaListFullDialog(Action sell, Action extend, Action enhance, Action close)
    {
        if (!isReady) return;
        // One way out is enough, and letting somebody go is always possible.
        var other = Scenes.Exists(nameof(SceneList.SceneShop)) ? extend : null;
        pageManager.pageDialogWindow.Open("", Say("units_full"), Say("common_name_14"), Say(other == null ? "common_name_449" : "units_more_room"),
            done => Leave(done, sell), done => Leave(done, other ?? close));

        static void Leave(Action done, Action way)
        {
            done();
            way();
        }
    }

    public void CloseCharaListFullDialog() => CloseDialog();
}
