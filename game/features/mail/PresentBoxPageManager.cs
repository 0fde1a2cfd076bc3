using System.Collections;
using Net;
using static GameConfig;
using static TransitMode;

/// <summary>The gifts in the player's box, which can be received one by one or all at once.</summary>
public partial class PresentBoxPageManager : ManagerPageBase
{
    public Transform rootPagePresentBoxTop, rootPagePresentBoxConfirm, rootPagePresentBoxAllConfirm, rootPagePresentBoxError;
    public InfiniteScrollPresentBoxList presentBoxList;
    public UILabel prensentCount;
    public UIButton allGetButton;
    public SceneObject noPresentMessage;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.ScenePresentBox);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PagePresentBoxTop(this, rootPagePresentBoxTop));
        pages.AddPage(new PagePresentBoxConfirm(this, rootPagePresentBoxConfirm));
        pages.AddPage(new PagePresentBoxAllConfirm(this, rootPagePresentBoxAllConfirm));
        pages.AddPage(new PagePresentBoxError(this, rootPagePresentBoxError));
        OpenScene(PresentBox_Top);
    }

    private sealed class PagePresentBoxTop(PresentBoxPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == PresentBox_Top;

        /// <summary>The box is loaded on each visit, since gifts can arrive at any time.</summary>
        public override void Start()
        {
            base.Start();
            manager.presentBoxList.Clear(false);
            manager.SetActiveNoPresent(false);
            if (ed.isNowTutorialPlay) manager.allGetButton.isEnabled = false; // until the gifts for the lesson have arrived
            nm.BoxList(answer =>
            {
                if (manager != null && NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) manager.ShowBox();
            });
        }
    }

    private void ShowBox()
    {
        uint count = ed.getPresentBoxCount;
        prensentCount.text = $"{count:#,0}";
        allGetButton.isEnabled = true;
        presentBoxList.Initialize(this, ed.userInfo.boxListData.u_box.Values);
        SetActiveNoPresent(count == 0);
    }

    private void SetActiveNoPresent(bool isEmpty)
    {
        if (ed.isNowTutorialPlay) return;
        allGetButton.isEnabled = !isEmpty;
        noPresentMessage.SetActive(isEmpty);
    }

    // ---- receiving gifts ------------------------------------------------------------------------------------------

    /// <summary>Gifts that would exceed the player's limits stay in the box, and the player is told.</summary>
    public void Receive(BoxData present)
    {
        Play(SE_Type.SE_SELECT);
        ed.getPresentBoxData = present;
        if (!ed.Fits(present)) sm.Go(PresentBox_Error);
        else Receive([present.box_no], left => sm.Go(left.Length > 0 ? PresentBox_Error : PresentBox_Confirm));
    }

    public void OnClickAllGetButton()
    {
        ed.allPresentBoxListData = ed.getAllPresentBoxList;
        if (ed.allPresentBoxListData.getList.Count == 0) sm.Go(PresentBox_AllConfirm);
        else Receive(ed.allPresentBoxListData.getList, static left =>
        {
            ed.SetPresentsLeft(ed.allPresentBoxListData, left);
            sm.Go(PresentBox_AllConfirm);
        });
    }

    /// <param name="received">Called with the gifts that the server has left in the box.</param>
    private static void Receive(List<ulong> numbers, Action<BoxData[]> received) => nm.BoxGet(numbers, answer =>
    {
        if (!NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) return;
        var gone = ((NetworkManager.ResGet)answer).get_box_no_list.Concat(nm.GetBoxExpired() ?? []);
        received(ed.GetPresent([.. numbers.Except(gone)]) ?? []);
    });
}
