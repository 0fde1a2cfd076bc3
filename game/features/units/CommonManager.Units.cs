/// <summary>The windows about scouts that lie over other scenes.</summary>
public partial class CommonManager
{
    public bool isOpenCharaListFullDialog => mode == TransitMode.Common_CharaListFullDialogWindow;

    /// <summary>There is no room for more scouts: what the player can do about it.</summary>
    public void OpenCharaListFullDialog(Action sell, Action extend, Action enhance, Action close) { }

    public void CloseCharaListFullDialog() { }
}
