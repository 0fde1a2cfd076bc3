using Net;
using static CommonManager;
using static TransitMode;

/// <summary>Changes the player's name. Until the server has agreed, the new name is only in the field.</summary>
public partial class OtherMenuPageManager
{
    public UIInput InputName;
    public UILabel NameLabel;

    private bool isRenaming;

    /// <summary>Keeps the input when the player returns from the confirmation.</summary>
    private sealed class PageOtherMenuRename(OtherMenuPageManager manager, Transform root) : PlainPage(manager, root, OtherMenu_Rename, () =>
    {
        if (manager.transitMode is not (OtherMenu_Rename or OtherMenu_RenameConfirm)) manager.InputName.value = ed.getPlayerName;
    });

    private sealed class PageOtherMenuRenameConfirm(OtherMenuPageManager manager, Transform root) : PlainPage(manager, root, OtherMenu_RenameConfirm, () =>
        manager.NameLabel.text = manager.InputName.value);

    /// <summary>The enter key only tidies up the name.</summary>
    public void OnClickSubmitRename() => InputName.value = InputName.value == "" ? PlayerName.Default : PlayerName.Shorten(InputName.value);

    public void OnClickNameChangeButton()
    {
        string name = PlayerName.Tidy(InputName.value);
        InputName.value = name == "" ? PlayerName.Default : name;
        if (name != "") Go(OtherMenu_RenameConfirm);
        else
        {
            Play(SE_Type.SE_SELECT);
            OpenNameInputErrorDialog("name_empty");
        }
    }

    public void OnClickRenameDenyButton() => Go(OtherMenu_Rename, SE_Type.SE_CANCEL_AUDIO);

    public void OnClickRenameConfirmButton()
    {
        if (isRenaming) return;
        Play(SE_Type.SE_SELECT);
        string name = InputName.value;
        if (PlayerName.FindMistake(name) is { } mistake)
        {
            OpenNameInputErrorDialog(mistake);
            return;
        }
        isRenaming = true;
        nm.Name(name, answer => Renamed(name, answer));
    }

    private void Renamed(string name, CommonData answer)
    {
        isRenaming = false;
        switch ((StatusCode)answer.status_code)
        {
            case StatusCode.OK:
                ed.userInfo.playerData.player_name = name;
                ed.userInfo.Save();
                if (MultiplayManager.instance.LocalPlayer is { } own) own.NickName = name;
                if (CommonManager.isInstance) cm.OpenNotice("", ed.GetLanguageData("ui_other_0054"), "", Then(OtherMenu_Top));
                break;
            case StatusCode.ContainedNgwordPlayerName: OpenNameInputErrorDialog("name_words"); break;
            default: Tell(ConfirmDialogType.NetworkConflict, static () => sm.Go(Boot_Top)); break;
        }
    }

    private static void OpenNameInputErrorDialog(string mistake) => Tell(ConfirmDialogType.NameInputError, static () => sm.Go(OtherMenu_Rename), mistake);

    private static void Tell(ConfirmDialogType notice, Action next, params object[] values)
    {
        if (CommonManager.isInstance) cm.OpenConfirmDialog(notice, Then(next), values);
    }

    private static Action<Action> Then(TransitMode page) => Then(() => sm.Go(page));

    /// <summary>Closes the window before the next step.</summary>
    private static Action<Action> Then(Action next) => close =>
    {
        close();
        next?.Invoke();
    };
}
