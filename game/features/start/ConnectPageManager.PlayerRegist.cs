using Net;
using static CommonManager;
using static TransitMode;

/// <summary>Lets a new player enter a name, and shows the new player's id and transfer code.</summary>
public partial class ConnectPageManager
{
    public UIInput playerRegistNameInput;
    public UILabel playerRegistNameLabel, nameMistake;
    public DataPagePlayerConfirmation dataPagePlayerConfirmation = new();

    private bool isRegistering;

    [Serializable]
    public class DataPagePlayerConfirmation
    {
        /// <summary>Whether the player was registered just now.</summary>
        [NotKept] public bool isPlayerRegist;
        public UILabel playerNameLabel, playerIdLabel, secretCodeLabel;
        /// <summary>The transfer code and its explanation. Hidden if the server runs within the game, since no other device could use the code.</summary>
        public SceneObject transfer;

        public void SetLabelData(string playerName, string playerId, string secretCode) =>
            (playerNameLabel.text, playerIdLabel.text, secretCodeLabel.text) = (playerName, playerId, secretCode);
    }

    private sealed class PagePlayerRegist(ConnectPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == Connect_PlayerRegist;

        /// <summary>Selects the input field at once, since there is nothing else to do on this page.</summary>
        public override void Update()
        {
            base.Update();
            if (isOn && isOnChanged) manager.playerRegistNameInput.isSelected = true;
        }
    }

    private sealed class PagePlayerConfirmation(ConnectPageManager manager, Transform root) : PlainPage(manager, root, Connect_PlayerConfirmation, () =>
    {
        manager.dataPagePlayerConfirmation.SetLabelData(ed.getPlayerName, $"{ed.getPublicId}", ed.getSecretCode);
        manager.dataPagePlayerConfirmation.transfer.SetActive(!NetworkManager.isServerWithin);
    });

    /// <summary>The enter key only tidies up the name. The button sends it.</summary>
    public void OnSubmitPlayerRegist()
    {
        string name = playerRegistNameInput.value;
        playerRegistNameInput.value = name == "" ? PlayerName.Default : PlayerName.Shorten(name);
    }

    public void OnClickPlayerRegist()
    {
        if (isRegistering) return;
        Play(SE_Type.SE_SELECT);
        nameMistake.text = "";
        string name = PlayerName.Tidy(playerRegistNameInput.value);
        if (name == "") playerRegistNameInput.value = PlayerName.Default;
        if (PlayerName.FindMistake(name) is { } mistake)
        {
            RefuseName(mistake);
            return;
        }
        isRegistering = true;
        nm.Regist(name, Registered);
    }

    private void Registered(CommonData answer)
    {
        if (this == null) return;
        isRegistering = false;
        switch ((StatusCode)answer.status_code)
        {
            case StatusCode.OK:
                dataPagePlayerConfirmation.isPlayerRegist = true;
                ed.userInfo.Reset();
                TransitPage(beginning);
                break;
            case StatusCode.ContainedNgwordPlayerName: RefuseName("name_words"); break;
            case StatusCode.ServiceUnavailablePlayerRegist: Tell(ConfirmDialogType.Maintenance, GoToTitle); break;
            default: Tell(ConfirmDialogType.NetworkConflict, GoToBoot); break;
        }
    }

    private void RefuseName(string mistake)
    {
        nameMistake.text = ed.GetLanguageData(mistake);
        NetworkManager.overlay?.OpenConfirmDialog(ConfirmDialogType.NameInputError, () => playerRegistNameInput.isSelected = true, mistake);
    }

    public void OnClickPlayerConfirmationOK() => GoOn();
}
