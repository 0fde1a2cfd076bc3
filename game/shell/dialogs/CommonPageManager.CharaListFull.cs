using static TransitMode;

/// <summary>The window that opens when there is no room for more units. It offers what the player can do about it.</summary>
public partial class CommonPageManager
{
    /// <summary>Three buttons for possible solutions side by side, and below them one that only closes the window.</summary>
    [Serializable]
    public sealed class DataPageCharaListFullDialogWindow : CommonDialogSetting
    {
        [NotKept] public Action onClickFulldialogDel, onClickFulldialogExt, onClickFulldialogMix;

        public void SetState(Action<Action> close) =>
            SetState(Say("system_486"), Say("system_488"), Say("common_name_257"), Say("common_name_14"), close, null, useTitleBox: false);

        private static string Say(string key) => ed.GetLanguageData(key);

        public override void CreateButton(Action onYesClick, Action onNoClick) =>
            CreateWays(onYesClick, onClickFulldialogDel, onClickFulldialogExt, onClickFulldialogMix);

        public override void UpdateUI()
        {
            base.UpdateUI();
            MakeRoomForWays();
            window.buttons[1].setting.SetLabelText(Say("common_name_517"));
            window.buttons[2].setting.SetLabelText(Say("common_name_11"));
            window.buttons[1].setting.isEnabled = ed.getCharaListAddLimit != 0;
        }
    }

    public Transform rootPageCharaListFullDialogWindow;
    public DataPageCharaListFullDialogWindow dataPageCharaListFullDialogWindow = new();

    public PageCharaListFullDialogWindow pageCharaListFullDialogWindow { get; private set; }

    public sealed class PageCharaListFullDialogWindow : DialogPage
    {
        private Action onDelCallback, onExtCallback, onMixCallback;

        public PageCharaListFullDialogWindow(CommonPageManager manager, Transform root)
            : base(manager, root, Common_CharaListFullDialogWindow, manager.dataPageCharaListFullDialogWindow)
        {
            var data = manager.dataPageCharaListFullDialogWindow;
            data.onClickFulldialogDel = () => Leave(onDelCallback);
            data.onClickFulldialogExt = () => Leave(onExtCallback);
            data.onClickFulldialogMix = () => Leave(onMixCallback);
        }

        public void Open(Action sell, Action extend, Action enhance, Action close)
        {
            (onDelCallback, onExtCallback, onMixCallback) = (sell, extend, enhance);
            manager.dataPageCharaListFullDialogWindow.SetState(FreeBackKey(_ => close?.Invoke()));
            Open(isScroll: false, closesPage: false);
        }

        private void Leave(Action way)
        {
            Play(SE_Type.SE_SELECT);
            Close();
            way?.Invoke();
        }
    }
}

public partial class CommonManager
{
    public bool isOpenCharaListFullDialog => mode == TransitMode.Common_CharaListFullDialogWindow;

    public void OpenCharaListFullDialog(Action sell, Action extend, Action enhance, Action close)
    {
        if (isReady) pageManager.pageCharaListFullDialogWindow.Open(sell, extend, enhance, close);
    }

    [Offered]
    public void CloseCharaListFullDialog() => CloseDialog();
}
