using static SceneList;

/// <summary>Touches on a unit's portrait: a tap selects the unit, a long press opens its details, and a drag moves it to another place of the team.</summary>
public partial class UnitIconBase
{
    private EndlessScroller scroller;
    private bool isHeld;

    protected override void OnStart() => scroller = GetAbove<EndlessScroller>();

    public void OnPress(bool isDown)
    {
        if (scroller != null) scroller.OnPress(isDown);
        if (isDown) OnPressEvent();
        else OnRelease();
    }

    public void OnDrag()
    {
        ResetPressInfo();
        if (scroller != null) scroller.OnDrag();
    }

    public void OnScroll(float steps)
    {
        if (scroller != null) scroller.OnScroll(steps);
    }

    /// <summary>The current page defines what a tap does.</summary>
    public void OnClick()
    {
        if (isSelectable && !isHeld) UIManager.instance.OnClickSelectChara(this, int.TryParse(name, out int place) ? place : 0);
    }

    public override void OnPressEvent()
    {
        isHeld = false;
        if (!IsChangingPlaces) base.OnPressEvent();
        else if (!isLongPress && !isFriend && charaNo != 0 && !ed.IsDragPosition(this))
        {
            GetAbove<UIPanel>().depth++;
            ed.AddSelectUnitIconBases(this);
        }
    }

    /// <summary>Opens the unit's details, if there is a page for them. Ignored if another page has begun to open since the touch.</summary>
    public override void OnLongPress()
    {
        if (!isLongPress || ed.isNowTutorialPlay || id == 0 || !Scenes.Exists(nameof(SceneUnitDetail)) || SceneManager.instance.isTransitMaskCollider) return;
        bool isOwn = charaNo != 0 && !isFriend;
        var shown = isOwn ? ed.GetPlayerCharaData(charaNo) : charaData;
        if (shown == null) return;
        isHeld = true;
        CloseWindow();
        if (!SceneManager.IsExsistNowScene(SceneEvolve)) ed.SetLongPressCharaDataDetail(shown);
        else if (isOwn) ed.SetAfterAwakeCharaData(charaNo);
        else ed.SetAfterAwakeCharaData(id);
        Play(SE_Type.SE_SELECT);
        SceneManager.instance.Go(TransitMode.UnitDetail_Status);
    }

    /// <summary>An open dialog would cover the details.</summary>
    private static void CloseWindow()
    {
        if (CommonManager.isInstance && CommonManager.instance.isOpenCommonDialogOpen) CommonManager.instance.CloseDialog();
    }

    // ---- moving to another place --------------------------------------------------------------------------------

    public override void OnRelease()
    {
        base.OnRelease();
        if (isLongPress) return;
        if (!ed.IsDragPosition(this))
        {
            if (IsChangingPlaces) DropAll();
            return;
        }
        GetAbove<UIPanel>().depth--;
        transform.localPosition = Vector3.zero;
        var icons = ed.GetSelectUnitIconBases().ToArray();
        DropAll();
        bool isMoved = icons.Length > 1 && Array.TrueForAll(icons, static icon => icon.isChangePosition)
            && SceneManager.instance.GetNowSceneCache().ChangePlaces(icons[0], icons[1]);
        Play(isMoved ? SE_Type.SE_SELECT : SE_Type.SE_CANCEL_AUDIO);
    }

    private static void DropAll()
    {
        ed.ClearSelectUnitIconBases();
        ed.ClearAllSelectCharaData();
    }
}
