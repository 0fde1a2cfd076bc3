using Net;
using static CommonManager;
using static TransitMode;

/// <summary>A new player writes his name, and learns by what he is known from now on.</summary>
public partial class ConnectPageManager
{
    public UIInput playerRegistNameInput;
    public UILabel playerRegistNameLabel, nameMistake;
    public DataPagePlayerConfirmation dataPagePlayerConfirmation = new();

    private bool isRegistering;

    [Serializable]
    public class DataPagePlayerConfirmation
    {
        /// <summary>He got his name just now.</summary>
        [NotKept] public bool isPlayerRegist;
        public UILabel playerNameLabel, playerIdLabel, secretCodeLabel;
        /// <summary>The code, and what it is for: no other device takes one from a server within the program.</summary>
        public SceneObject transfer;

        public void SetLabelData(string playerName, string playerId, string secretCode) =>
            (playerNameLabel.text, playerIdLabel.text, secretCodeLabel.text) = (playerName, playerId, secretCode);
    }

    private sealed class PagePlayerRegist(ConnectPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == Connect_PlayerRegist;

        /// <summary>There is only one thing to do here: he can write at once.</summary>
        public override void Update()
        {
            base.Update();
            if (isOn && isOnChanged) manager.playerRegistNameInput.isSelected = true;
        }
    }

    private sealed class PagePlayerConfirmation(ConnectPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == Connect_PlayerConfirmation;

        public override void Start()
        {
            base.Start();
            manager.dataPagePlayerConfirmation.SetLabelData(ed.getPlayerName, $"{ed.getPublicId}", ed.getSecretCode);
            manager.dataPagePlayerConfirmation.transfer.SetActive(!NetworkManager.isServerWithin);
        }
    }

    /// <summary>Enter only tidies up what was written; the button sends it.</summary>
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
