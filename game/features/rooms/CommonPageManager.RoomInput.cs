using static TransitMode;

/// <summary>Asks for the number of a room, or for its password.</summary>
public partial class CommonPageManager
{
    [Serializable]
    public sealed class DataPageRoomIDInputWindow : CommonDialogSetting
    {
        private const int Height = 350, AboveText = 44;

        public UIInput roomIdInput;

        public override void UpdateUI()
        {
            base.UpdateUI();
            windowBg.height = Height;
            bodyLabel.transform.localPosition = bodyLabel.transform.localPosition with { y = windowBg.transform.localPosition.y + Height / 2 - AboveText };
        }
    }

    public Transform rootPageRoomIDInputWindow;
    public DataPageRoomIDInputWindow dataPageRoomIDInputWindow = new();

    public PageRoomIDInputWindow pageRoomIDInputWindow { get; private set; }

    /// <param name="entered">Called with the input, which the callback has to check.</param>
    public void OpenRoomIDSetting(Action<string> entered) =>
        pageRoomIDInputWindow.Open("system_403", ed.userInfo.searchRoomId, "system_78", InputFilter.Digits, RoomSettingData.ROOM_ID_LENGTH_MAX, entered, Leave);

    public void OpenRoomPasswordSetting(Action<string> entered) =>
        pageRoomIDInputWindow.Open("system_402", ed.userInfo.inputRoomPassword, "system_33", InputFilter.LettersAndDigits,
            RoomSettingData.ROOM_PASS_LENGTH_MAX, entered, Leave);

    /// <summary>Asks for the code of a friend's room.</summary>
    public void OpenFriendBattleIDSetting(Action<string> entered) =>
        pageRoomIDInputWindow.Open("system_903", ed.friendBattleInputId, "system_78", InputFilter.Digits, ExternalData.ROOM_ID_LENGTH_MAX, entered, Leave);

    private static void Leave(Action close) => close();

    public sealed class PageRoomIDInputWindow(CommonPageManager manager, Transform root)
        : DialogPage(manager, root, Common_RoomIDInputWindow, manager.dataPageRoomIDInputWindow)
    {
        private readonly UIInput input = manager.dataPageRoomIDInputWindow.roomIdInput;

        public override bool isOnTransitMode(TransitMode mode) => mode is Common_RoomIDInputWindow or Common_RoomPasswordInputWindow;

        /// <summary>Selects the input field at once, since there is nothing else to do in this window.</summary>
        public override void Start()
        {
            base.Start();
            input.isSelected = true;
        }

        /// <param name="hint">The key of the text in the empty field, which says how many characters are needed.</param>
        /// <param name="refused">Called when the player cancels. Null if an answer is required: then there is only one button, which the back key also
        /// presses.</param>
        public void Open(string question, string text, string hint, InputFilter filter, int length, Action<string> entered, Action<Action> refused)
        {
            (input.filter, input.characterLimit, input.defaultText) = (filter, length, ed.GetLanguageData(hint, length));
            input.value = text;
            dialog.SetNoButton(refused != null);
            dialog.SetState("", ed.GetLanguageData(question), ed.GetLanguageData("common_name_240"), ed.GetLanguageData("common_name_449"), FreeBackKey(close =>
            {
                close();
                entered(input.value);
            }), refused == null ? null : FreeBackKey(refused), false);
            Open(isScroll: false, closesPage: false);
        }
    }
}
