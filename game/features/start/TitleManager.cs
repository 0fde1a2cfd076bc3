using System.Collections;
using static TransitMode;

/// <summary>The title. Whoever hasn't agreed to the present terms is asked first.</summary>
public partial class TitleManager : ManagerPageBase
{
    public Transform rootPageTitle, rootPageAgreementCheck;
    public UILabel VersionId, playerId;
    public SceneObject playerLabel;

    private bool isLeaving;

    private sealed class Page(ManagerPageBase manager, Transform root, TransitMode own) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == own;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneTitle);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new Page(this, rootPageTitle, Title_Title));
        pages.AddPage(new Page(this, rootPageAgreementCheck, Title_AgreementCheck));
        VersionId.text = $"Ver. {NetworkManager.appVersion}";
        ulong known = ed.userInfo.playerData?.public_id ?? 0;
        playerLabel.SetActive(known != 0);
        playerId.text = known == 0 ? "" : $"{known}".AddUserIdPeriod();
        OpenScene(Title_Title);
    }

    public void OnClickNextPage()
    {
        if (isLeaving || transitMode != Title_Title) return;
        if (ed.userInfo.isAgreeEula(ed.playerParamInfo.ruleVersion))
        {
            TransitPage(Title_AgreementCheck);
            return;
        }
        isLeaving = true;
        am.SE_UI_play(AudioManager.SE_Type.SE_MODE_CHANGE_AUDIO, ed.getSEVolume, false);
        sm.LoadScene(SceneList.SceneConnect, Connect_Connecting, false, false, null);
    }

    // ---- terms --------------------------------------------------------------------------------------------------

    public void OnClickAgreementCheckOk()
    {
        ed.userInfo.SetRuleData(ed.playerParamInfo.ruleVersion);
        TransitPage(Title_Title);
    }

    public void OnClickAgreementCheckNo() => TransitPage(Title_Title);

    public void OnClickAgreementCheckAgreement() => OpenPage(ed.playerParamInfo.agreementURL);

    public void OnClickPrivacyPolicyButton() => OpenPage(ed.playerParamInfo.privacyPolicyURL);

    /// <summary>The tables name pages of the game's own site without its address.</summary>
    private static void OpenPage(string url) => UIManager.OpenBrowser(url.StartsWith('/') ? nm.kvqURL.TrimEnd('/') + url : url);
}
