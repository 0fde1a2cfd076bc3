using static CommonButtonSetting;
using static CommonManager;
using static RoomSettingData;
using static TransitMode;

/// <summary>The settings of the player's room: its number and password, and a comment for others.</summary>
public partial class CommonPageManager
{
    [Serializable]
    public sealed class DataPageRoomSettingWindow : CommonDialogSetting
    {
        public CommonButtonSetting roomIdOnButton, roomIdOffButton, passwordOnButton, passwordOffButton;
        public UIInput roomIdInput, passwordInput, commentInput;
    }

    public Transform rootPageRoomSettingWindow;
    public DataPageRoomSettingWindow dataPageRoomSettingWindow = new();

    private PageRoomSettingWindow pageRoomSettingWindow;

    public void OnClickRoomSetting()
    {
        Play(SE_Type.SE_SELECT);
        pageRoomSettingWindow.Open(ed.userInfo.roomSetting ??= new());
    }

    public void OnClickRoomIdOn() => pageRoomSettingWindow.SetRoomId(true);
    public void OnClickRoomIdOff() => pageRoomSettingWindow.SetRoomId(false);
    public void OnClickPasswordOn() => pageRoomSettingWindow.SetPassword(true);
    public void OnClickPasswordOff() => pageRoomSettingWindow.SetPassword(false);

    private sealed class PageRoomSettingWindow(CommonPageManager manager, Transform root)
        : DialogPage(manager, root, Common_RoomSettingWindow, manager.dataPageRoomSettingWindow)
    {
        private readonly DataPageRoomSettingWindow data = manager.dataPageRoomSettingWindow;

        /// <summary>The settings as they were when the player confirmed them. A notice about a mistake returns to them.</summary>
        private RoomSettingData entries;

        private bool isRoom, isPassword;

        public void Open(RoomSettingData setting)
        {
            entries = setting;
            dialog.SetState("", "", ed.GetLanguageData("common_name_240"), FreeBackKey(_ => Check()), false);
            dialog.noCallback = FreeBackKey(null);
            Open(isScroll: false, closesPage: false);
        }

        public override void Start()
        {
            base.Start();
            Fill(data.roomIdInput, entries.roomId, "system_78", ROOM_ID_LENGTH_MAX, InputFilter.Digits);
            Fill(data.passwordInput, entries.password, "system_33", ROOM_PASS_LENGTH_MAX, InputFilter.LettersAndDigits);
            Fill(data.commentInput, entries.comment, "system_61", ROOM_COMMENT_LENGTH_MAX, InputFilter.None);
            (isRoom, isPassword) = (entries.isRoom, entries.isPassword);
            ShowSwitches();
        }

        private static void Fill(UIInput field, string text, string hint, int length, InputFilter filter)
        {
            (field.defaultText, field.characterLimit, field.filter) = (ed.GetLanguageData(hint, length), length, filter);
            field.value = text;
        }

        public void SetRoomId(bool isOn)
        {
            isRoom = isOn;
            Play(SE_Type.SE_SELECT);
            ShowSwitches();
        }

        public void SetPassword(bool isOn)
        {
            isPassword = isOn;
            Play(SE_Type.SE_SELECT);
            ShowSwitches();
        }

        /// <summary>Only a room with a number can have a password.</summary>
        private void ShowSwitches()
        {
            Choose(data.roomIdOnButton, data.roomIdOffButton, isRoom);
            Choose(data.passwordOnButton, data.passwordOffButton, isPassword);
            data.passwordOnButton.isEnabled = isRoom;
            data.passwordOffButton.isEnabled = isRoom;
            Open(data.roomIdInput, isRoom);
            Open(data.passwordInput, isRoom && isPassword);
        }

        /// <summary>A disabled field looks like plain paper and can't be edited.</summary>
        private static void Open(UIInput field, bool isOpen)
        {
            field.Get<UISprite>().spriteName = isOpen ? "input" : "list_row";
            field.Get<BoxCollider>().enabled = isOpen;
        }

        private static void Choose(CommonButtonSetting on, CommonButtonSetting off, bool isOn)
        {
            on.SetButtonType(isOn ? ButtonType.orange : ButtonType.blueGray, isOn);
            off.SetButtonType(isOn ? ButtonType.blueGray : ButtonType.orange, !isOn);
        }

        private void Check()
        {
            entries = new(isRoom, data.roomIdInput.value, isPassword, data.passwordInput.value, data.commentInput.value.Trim());
            ConfirmDialogType? fault = entries.validateRoomId() switch
            {
                ValidateResult.nothing => ConfirmDialogType.MultiNothingRoomId,
                ValidateResult.shortLength => ConfirmDialogType.MultiShortRoomId,
                ValidateResult.wrongCode => ConfirmDialogType.MultiWrongRoomId,
                _ => null,
            };
            if (isPassword) fault ??= PasswordFault(entries);
            fault ??= entries.validateComment() switch
            {
                ValidateResult.longLength => ConfirmDialogType.MultiLongComment,
                ValidateResult.ngWord => ConfirmDialogType.MultiWrongComment,
                _ => null,
            };
            if (fault != null) TellFault(fault.Value);
            else if (entries.comment == "") Keep();
            else nm.NgWord(entries.comment, answer =>
            {
                var status = (StatusCode)answer.status_code;
                if (status == StatusCode.ContainedNgword) TellFault(ConfirmDialogType.MultiWrongComment);
                else if (NetworkManager.IsConflictResponseOk(status)) Keep();
            });
        }

        private void TellFault(ConfirmDialogType fault) => cm.OpenConfirmDialog(fault, close =>
        {
            close();
            Open(entries);
        });

        private void Keep()
        {
            ed.userInfo.roomSetting = entries;
            ed.userInfo.Save();
            Close();
        }
    }

    /// <summary>Returns the mistake in a password, or null if it can be used.</summary>
    public static ConfirmDialogType? PasswordFault(RoomSettingData setting) => setting.validatePassword() switch
    {
        ValidateResult.nothing => ConfirmDialogType.MultiNothingPassword,
        ValidateResult.shortLength => ConfirmDialogType.MultiShortPassword,
        ValidateResult.wrongCode or ValidateResult.ngWord => ConfirmDialogType.MultiWrongPassword,
        _ => null,
    };
}
