using System.Collections;
using Net;
using static TransitMode;

/// <summary>Signs the player in, gives a new one his name, and fetches what the server knows of him.</summary>
public partial class ConnectPageManager : ManagerPageBase
{
    public Transform rootPageConnecting, rootPagePlayerRegist, rootPagePlayerConfirmation, rootPageLost;
    public UIInput playerRegistNameInput;
    public UILabel nameMistake;
    public DataPagePlayerConfirmation dataPagePlayerConfirmation = new();

    private Action again;
    private bool isAsking;

    [Serializable]
    public class DataPagePlayerConfirmation
    {
        public UILabel playerNameLabel, playerIdLabel, secretCodeLabel;
    }

    private sealed class Page(ManagerPageBase manager, Transform root, params TransitMode[] own) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => own.Contains(mode);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneConnect);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new Page(this, rootPageConnecting, Connect_Connecting, Connect_DateConnecting));
        pages.AddPage(new Page(this, rootPagePlayerRegist, Connect_PlayerRegist));
        pages.AddPage(new Page(this, rootPagePlayerConfirmation, Connect_PlayerConfirmation));
        pages.AddPage(new Page(this, rootPageLost, Common_NetworkError));
        isReady = true;
        TransitPage(Connect_Connecting);
        SignIn();
    }

    private void SignIn() => nm.Auth(answer =>
    {
        if (answer.status_code == (int)StatusCode.RequiredPlayerInfo) TransitPage(Connect_PlayerRegist);
        else if (IsThere(answer, SignIn)) StartRoutine(Fetch(false));
    });

    /// <summary>Otherwise the page for a lost connection comes, whose button does it again.</summary>
    private bool IsThere(CommonData answer, Action again)
    {
        isAsking = false;
        if (answer.status_code == (int)StatusCode.OK) return true;
        this.again = again;
        TransitPage(Common_NetworkError);
        return false;
    }

    public void OnClickRetry()
    {
        if (again == null) return;
        var now = again;
        again = null;
        TransitPage(Connect_Connecting);
        now();
    }

    // ---- a new player -------------------------------------------------------------------------------------------

    public void OnSubmitPlayerRegist() => OnClickPlayerRegist();

    public void OnClickPlayerRegist()
    {
        if (isAsking) return;
        isAsking = true;
        am.SE_UI_play(AudioManager.SE_Type.SE_MODE_CHANGE_AUDIO, ed.getSEVolume, false);
        nm.Regist(playerRegistNameInput.value.Trim(), answer =>
        {
            isAsking = false;
            if (answer.status_code == (int)StatusCode.ContainedNgwordPlayerName) nameMistake.text = ed.GetLanguageData("name_mistake");
            else if (IsThere(answer, OnClickPlayerRegist)) nm.Auth(signedIn =>
            {
                if (IsThere(signedIn, SignIn)) StartRoutine(Fetch(true));
            });
        });
    }

    public void OnClickPlayerConfirmationOK() => GoOn();

    // ---- his things ---------------------------------------------------------------------------------------------

    private IEnumerator Fetch(bool isNew)
    {
        foreach (var call in (Action<Action<CommonData>>[])[nm.Player, nm.Date, nm.Mail, nm.AchievementList, nm.RtPvP2CheckTitleReward])
        {
            CommonData answer = null;
            call(heard => answer = heard);
            while (answer == null) yield return null;
            if (!IsThere(answer, () => StartRoutine(Fetch(isNew)))) yield break;
        }
        ed.userInfo.SetLastAccessDay();
        if (!isNew)
        {
            GoOn();
            yield break;
        }
        bool hasCode = false;
        nm.Publish(_ => hasCode = true);
        while (!hasCode) yield return null;
        var shown = dataPagePlayerConfirmation;
        shown.playerNameLabel.text = ed.getPlayerName;
        shown.playerIdLabel.text = $"{ed.userInfo.playerData.public_id}".AddUserIdPeriod();
        shown.secretCodeLabel.text = ed.userInfo.publishData?.transfer_code ?? "";
        TransitPage(Connect_PlayerConfirmation);
    }

    private static void GoOn() => sm.LoadScene(SceneList.SceneDownLoader, DownLoader_DataLoader, false, false, null);
}
