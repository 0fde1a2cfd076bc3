using static GameConfig;

/// <summary>The shops of the exchange, by their coins. Three are visible at a time. The others can be scrolled in, up to the last one.</summary>
public sealed class TavolenLimitedTabRollListAdviser : RollListAdviser
{
    private const int ON_SCROLLTAB_COUNT = 4;

    public TavolenTabButton tabTemplate;
    public SceneObject tabArrowRaightButton, tabArrowLeftButton;

    private bool isScrolling => max >= ON_SCROLLTAB_COUNT;

    public void Clear()
    {
        while (contents.childCount > 0) DestroyImmediate(contents.GetChild(0).sceneObject);
    }

    public TavolenTabButton Add() => tabTemplate.Copy(contents);

    public override void Initialize(int _setIndex)
    {
        max = contents.childCount;
        for (int i = 0; i < max; i++) contents.GetChild(i).localPosition = new Vector3(itemSize * (isScrolling ? i : i - (max - 1) / 2f), 0);
        scrollViewScript.enabled = centerOnChild.enabled = initFlag = isScrolling;
        scrollViewScript.Halt();
        scrollViewScript.MoveBy(new Vector3(-scrollView.localPosition.x, 0));
        scrollViewScript.InvalidateBounds();
        target = isScrolling ? Math.Clamp(_setIndex, 1, max - 2) : 0;
        if (isScrolling) scrollViewScript.MoveBy(new Vector3(-itemSize * target, 0));
        TabArrowButtonActive();
    }

    /// <summary>The first and the last one never move to the middle, so that no place is empty.</summary>
    public override void SetCenterChild(int _setIndex)
    {
        target = Math.Clamp(_setIndex, 1, max - 2);
        base.SetCenterChild(target);
    }

    private void TabArrowButtonActive()
    {
        tabArrowLeftButton.SetActive(isScrolling && target > 1);
        tabArrowRaightButton.SetActive(isScrolling && target < max - 2);
    }

    protected override void OnFrame()
    {
        if (!isScrolling) return;
        base.OnFrame();
        if (target < 1 || target > max - 2) SetCenterChild(target);
        TabArrowButtonActive();
    }

    public void OnTabArrowLeftButton() => Turn(-1);
    public void OnTabArrowRightButton() => Turn(1);

    private void Turn(int direction)
    {
        Play(SE_Type.SE_SELECT);
        SetCenterChild(target + direction);
    }
}

/// <summary>The button of another shop in the exchange.</summary>
public sealed class TavolenTabButton : Component
{
    public CommonButtonSetting buttonSetting;
    public UISprite icon;
    public SceneObject badgeObject;

    private Action onClickCallBack;

    /// <param name="id">The id of the limited coin, which is shown as an icon. Other shops show their name.</param>
    public void SetState(PresentItemType coin, uint id, string name, bool isChosen, bool hasNews, Action onClickCallBack)
    {
        this.onClickCallBack = onClickCallBack;
        icon.sceneObject.SetActive(id != 0);
        icon.spriteName = GetPointItemIconName(coin, id);
        buttonSetting.SetLabelText(id == 0 ? name : "");
        buttonSetting.SetButtonType(isChosen ? CommonButtonSetting.ButtonType.orange : CommonButtonSetting.ButtonType.blueGray, isChosen);
        badgeObject.SetActive(hasNews);
    }

    public void OnClick()
    {
        CommonManager.LockShortly();
        onClickCallBack();
    }
}
