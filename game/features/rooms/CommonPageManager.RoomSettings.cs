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

    public void OnClickRoomIdOn() => pageRoomSettingWindow.SetRommIdState(true);
    public void OnClickRoomIdOff() => pageRoomSettingWindow.SetRommIdState(false);
    public void OnClickPasswordOn() => pageRoomSettingWindow.SetPasswordState(true);
    public void OnClickPasswordOff() => pageRoomSettingWindow.SetPasswordState(false);

    private sealed class PageRoomSettingWindow(CommonPageManager manager, Transform root)
        : DialogPage(manager, root, Common_RoomSettingWindow, manager.dataPageRoomSettingWindow)
    {
        private readonly DataPageRoomSettingWindow data = manager.dataPageRoomSettingWindow;

        /// <summary>The settings as they were when the player confirmed them. A notice about a mistake returns to them.</summary>
        private RoomSettingData localRoomSetting;

        private bool isRoomIdEnabele, isPasswordEnabele;

        public void Open(RoomSettingData setting)
        {
            localRoomSetting = setting;
            dialog.SetState("", "", ed.GetLanguageData("common_name_240"), FreeBackKey(_ => OnClickRoomSettingOK()), false);
            dialog.noCallback = FreeBackKey(null);
            Open(isScroll: false, closesPage: false);
        }

        public override void Start()
        {
            base.Start();
            Fill(data.roomIdInput, localRoomSetting.roomId, "system_78", ROOM_ID_LENGTH_MAX, InputFilter.Digits);
            Fill(data.passwordInput, localRoomSetting.password, "system_33", ROOM_PASS_LENGTH_MAX, InputFilter.LettersAndDigits);
            Fill(data.commentInput, localRoomSetting.comment, "system_61", ROOM_COMMENT_LENGTH_MAX, InputFilter.None);
            (isRoomIdEnabele, isPasswordEnabele) = (localRoomSetting.isRoom, localRoomSetting.isPassword);
            ShowSwitches();
        }

        private static void Fill(UIInput field, string text, string hint, int length, InputFilter filter)
        {
            (field.defaultText, field.characterLimit, field.filter) = (ed.GetLanguageData(hint, length), length, filter);
            field.value = text;
        }

        public void SetRommIdState(bool isOn)
        {
            isRoomIdEnabele = isOn;
            Play(SE_Type.SE_SELECT);
            ShowSwitches();
        }

        public void SetPasswordState(bool isOn)
        {
            isPasswordEnabele = isOn;
            Play(SE_Type.SE_SELECT);
            ShowSwitches();
        }

        /// <summary>Only a room with a number can have a password.</summary>
        private void ShowSwitches()
        {
            Choose(data.roomIdOnButton, data.roomIdOffButton, isRoomIdEnabele);
            Choose(data.passwordOnButton, data.passwordOffButton, isPasswordEnabele);
            data.passwordOnButton.isEnabled = isRoomIdEnabele;
            data.passwordOffButton.isEnabled = isRoomIdEnabele;
            Open(data.roomIdInput, isRoomIdEnabele);
            Open(data.passwordInput, isRoomIdEnabele && isPasswordEnabele);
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

        private RoomSettingData GetSettingData() =>
            new(isRoomIdEnabele, data.roomIdInput.value, isPasswordEnabele, data.passwordInput.value, data.commentInput.value.Trim());

        private void OnClickRoomSettingOK()
        {
            localRoomSetting = GetSettingData();
            ConfirmDialogType? fault = localRoomSetting.validateRoomId() switch
            {
                ValidateResult.nothing => ConfirmDialogType.MultiNothingRoomId,
                ValidateResult.shortLength => ConfirmDialogType.MultiShortRoomId,
                ValidateResult.wrongCode => ConfirmDialogType.MultiWrongRoomId,
                _ => null,
            };
            if (isPasswordEnabele) fault ??= PasswordFault(localRoomSetting);
            fault ??= localRoomSetting.validateComment() switch
            {
                ValidateResult.longLength => ConfirmDialogType.MultiLongComment,
                ValidateResult.ngWord => ConfirmDialogType.MultiWrongComment,
                _ => null,
            };
            if (fault != null) TellFault(fault.Value);
            else if (localRoomSetting.comment == "") Keep();
            else nm.NgWord(localRoomSetting.comment, answer =>
            {
                var status = (StatusCode)answer.status_code;
                if (status == StatusCode.ContainedNgword) TellFault(ConfirmDialogType.MultiWrongComment);
                else if (NetworkManager.IsConflictResponseOk(status)) Keep();
            });
        }

        private void TellFault(ConfirmDialogType fault) => cm.OpenConfirmDialog(fault, close =>
        {
            close();
            Open(localRoomSetting);
        });

        private void Keep()
        {
            ed.userInfo.roomSetting = localRoomSetting;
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
