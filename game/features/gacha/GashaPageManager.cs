using System.Collections;
using static SelectGashaData;
using static TransitMode;

/// <summary>The list of all current draws, with their small banners above it.</summary>
public partial class GashaPageManager : ManagerPageBase
{
    private const float SlideAway = 1000, SlideSeconds = 0.2f;

    [Serializable]
    public class DataPageGashaTop
    {
        public SceneObject topArrowButton, bottomArrowButton;
        public GashaBannerRollListAdviser bannerRollListAdviser;
    }

    public Transform rootPageGashaTop, rootPageGashaConfirm;
    public DataPageGashaTop dataPageGashaTop = new();
    public GashaRollListAdviser drawList;
    public BannerGashaBase bannerTemplate;
    public GashaListItem rowTemplate;

    private readonly List<GashaListItem> gashaListItem = [];
    private bool isMove;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneGacha);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (ABRManager.isInstance) ABRManager.instance.UnloadCommonTextureMaterial(ABRManager.CommonTextureType.GashaDetail);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageGashaTop(this, rootPageGashaTop));
        pages.AddPage(new PageGashaConfirm(this, rootPageGashaConfirm));
        isWaitOpenTermDialog = false;
        ed.SetTokkouTermDialogFlag(false);
        ed.SetGashaTokkouDialogFlag(false);
        ed.SetConfirmPageFlag(false);
        ed.SetGashaOtherDialogFlag(false);
        drawList.centerOnChild.onCentered = row => dataPageGashaTop.bannerRollListAdviser.SetCenterChild(row.Get<GashaListItem>().gasha_no);
        SetGashaData();
        OpenScene(Gasha_Top);
    }

    /// <summary>Links and answers of the server still use a separate page for ticket draws. It shows the same list.</summary>
    private sealed class PageGashaTop(GashaPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is Gasha_Top or TicketGasha_Top;

        public override void Start()
        {
            base.Start();
            manager.CenterOnTarget();
        }

        public override void Update()
        {
            base.Update();
            if (!isOn) return;
            if (isOnChanged) manager.ShowAddition();
            manager.WatchRows();
        }
    }

    // ---- the list -----------------------------------------------------------------------------------------------

    private void SetGashaData()
    {
        int place = drawList.target;
        var looked = place < gashaListItem.Count ? gashaListItem[place].offer : null;
        foreach (var old in gashaListItem) DestroyImmediate(old.sceneObject);
        gashaListItem.Clear();
        if (isWaitOpenTermDialog) ed.SetTokkouTermDialogFlag(isWaitOpenTermDialog = false); // the new list is up to date
        var offers = GashaOffer.FindOpen();
        var list = drawList.scrollView.Get<UIScrollView>();
        foreach (var offer in offers)
        {
            var row = rowTemplate.Copy(drawList.contents);
            row.transform.localPosition = new Vector3(0, -gashaListItem.Count * drawList.itemSize);
            row.gasha_no = gashaListItem.Count;
            gashaListItem.Add(row);
            row.Initialize(offer, list);
        }
        list.InvalidateBounds();
        dataPageGashaTop.bannerRollListAdviser.SetBannerGashaData(bannerTemplate, offers, OnClickBanner);
        int same = offers.FindIndex(offer => offer.gashaRareType == looked?.gashaRareType && offer.id == looked.id);
        CenterOnTarget(same >= 0 ? same : place < offers.Count ? place : 0);
    }

    public static void ComeBackTo(GashaType kind, int id)
    {
        if (kind == GashaType.Friend) ed.FriendGashaTartgetId = id;
        else if (kind == GashaType.Ticket) ed.TicketGashaTartgetId = id;
        else ed.AddGashaTartgetId = id;
    }

    /// <summary>Moves a draw to the middle if the player returns from it, or if a link names it.</summary>
    /// <param name="other">The row to show otherwise. If negative, the list doesn't move.</param>
    private void CenterOnTarget(int other = -1)
    {
        var ids = ed.GetGashaTartgetIdList;
        int friend = ed.FriendGashaTartgetId, ticket = ed.TicketGashaTartgetId;
        int row = friend > 0 ? Find(static kind => kind == GashaType.Friend, friend) : ticket > 0 ? Find(static kind => kind == GashaType.Ticket, ticket)
            : ids.Select(id => Find(static kind => kind is not (GashaType.Friend or GashaType.Ticket), id)).FirstOrDefault(static row => row >= 0, -1);
        if (row < 0) row = other;
        if (row < 0) return;
        drawList.Initialize(row);
        drawList.target = row;

        int Find(Predicate<GashaType> isMeant, int id) => gashaListItem.FindIndex(row => isMeant(row.offer.gashaRareType) && row.offer.id == id);
    }

    /// <summary>When a draw has ended, the page slides out, and in again without it.</summary>
    private void WatchRows()
    {
        var (data, center) = (dataPageGashaTop, drawList.target);
        data.topArrowButton.SetActive(center > 0);
        data.bottomArrowButton.SetActive(center < gashaListItem.Count - 1);
        data.bannerRollListAdviser.SelectGashaBanner(center);
        foreach (var row in gashaListItem) row.SetIndex(center);
        if (isMove || gashaListItem.TrueForAll(static row => row.offer.isOpen)) return;
        isMove = true;
        StartRoutine(StartGashaMove());
    }

    private IEnumerator StartGashaMove()
    {
        for (int way = 0; way < 2; way++)
        {
            float from = way * SlideAway, to = SlideAway - from;
            for (float time = 0; time < SlideSeconds; time += Time.unscaledDelta)
            {
                rootPageGashaTop.localPosition = new Vector3(Easing.Solution(Easing.Equations.CircEaseIn, time, from, to, SlideSeconds), 0);
                yield return null;
            }
            rootPageGashaTop.localPosition = new Vector3(to, 0);
            if (way == 0) SetGashaData();
        }
        isMove = false;
    }

    /// <summary>Moving a draw to the middle also moves its small banner there.</summary>
    private void OnClickBanner(int index) => drawList.SetCenterChild(index);

    public void OnClickTopArrowButton() => Turn(-1);
    public void OnClickBottomArrowButton() => Turn(1);

    private void Turn(int direction)
    {
        Play(SE_Type.SE_SELECT);
        int next = drawList.target + direction;
        if (next >= 0 && next < gashaListItem.Count) drawList.SetCenterChild(next);
    }

    // ---- dialogs ------------------------------------------------------------------------------------------------

    public void OnClickAgreementButton()
    {
        ed.SetGashaOtherDialogFlag(true);
        cm.AgreementConfirmOpen(ed.GetLanguageData("system_588"), static () =>
        {
            ed.SetGashaOtherDialogFlag(false);
            cm.AgreementClose();
        });
    }

    /// <summary>Shows the additional gifts of the last draw.</summary>
    private void ShowAddition()
    {
        if (!ed.isGachaAddtionEventInfoData) return;
        ed.SetGashaOtherDialogFlag(true);
        cm.OpenPaymentDialog(ExternalData.PaymentItemType.GashaAdditionEvent, ed.GetLanguageData("system_677"),
            ed.GachaAddtionEventInfoData, static () => ed.SetGashaOtherDialogFlag(false));
    }
}

[Offered]
public partial class GashaPageManager
{
    private const float FadeStep = 0.085f;

    /// <summary>The button that switches between draws for jewels and draws for tickets.</summary>
    [NotKept] public UIWidget ButtonChangeButtonUiPanel;
    /// <summary>The two looks of the button.</summary>
    [NotKept] public SceneObject Jewel_FPoint, Ticket;

    /// <summary>Fades the button by one frame. It is visible while there are draws for tickets, and disappears with the page.</summary>
    public void ButtonChangeButtonProcessing()
    {
        bool isWanted = transitMode is Gasha_Top or TicketGasha_Top && nm.startUpData.m_gasha_g_ticket is { Count: > 0 };
        ButtonChangeButtonUiPanel.alpha = Math.Clamp(ButtonChangeButtonUiPanel.alpha + (isWanted ? FadeStep : -FadeStep), 0, 1);
        ButtonChangeButtonUiPanel.sceneObject.SetActive(ButtonChangeButtonUiPanel.alpha > 0);
        ChangeButtonReset();
    }

    /// <summary>The button shows the page that it opens.</summary>
    public void ChangeButtonReset()
    {
        if (!ed.isTutorialOpen && transitMode is Gasha_Top or TicketGasha_Top) ChangeButtonDataInput(transitMode == TicketGasha_Top, transitMode == Gasha_Top);
    }

    public void ChangeButtonDataInput(bool JF_State, bool T_State)
    {
        Jewel_FPoint.SetActive(JF_State);
        Ticket.SetActive(T_State);
    }

    public void ButtonChangeButtonHide()
    {
        ButtonChangeButtonUiPanel.alpha = 0;
        ButtonChangeButtonUiPanel.sceneObject.SetActive(false);
    }

    /// <summary>Switches between draws for jewels and draws for tickets.</summary>
    public void OnclickChangeGashaPage()
    {
        sm.Go(transitMode == TicketGasha_Top ? Gasha_Top : TicketGasha_Top);
        Play(SE_Type.SE_SELECT);
    }

    /// <summary>Returns the row of the first id that is in the list, or the first row.</summary>
    public int GetOpenGashaIdData(List<uint> ids) => ids.Select(id => gashaListItem.FindIndex(row => row.offer.id == id)).FirstOrDefault(static row => row >= 0);
}
