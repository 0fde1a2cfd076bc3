/// <summary>Scrolls a list to one of its rows.</summary>
public partial class InfiniteScrollBase
{
    public enum AutoScrollState { None, Start, Update }

    private const float Power = 0.2f;

    /// <summary>Blocks touches while the list scrolls automatically.</summary>
    [Optional] public SceneObject autoScrollMaskRoot;

    private AutoScrollState autoScrollState;
    private int autoScrollIndex;
    private Action autoScrolledCallback;
    private Tween pageTween;

    protected override void OnStart() => pageTween = GetAbove<Tween>();

    /// <summary>Scrolls to a row as soon as the page is visible, and calls back when it has arrived.</summary>
    public void SetAutoScroll(int index, Action callback)
    {
        (autoScrollState, autoScrollIndex, autoScrolledCallback) = (AutoScrollState.Start, index, callback);
        SetMask(true);
    }

    private void AutoScroll()
    {
        if (autoScrollState == AutoScrollState.None || pageTween != null && pageTween.IsActive) return;
        if (autoScrollState == AutoScrollState.Start)
        {
            autoScrollState = AutoScrollState.Update;
            MoveWindowBottom(autoScrollIndex);
        }
        else if (table.mDeltaScrollY == 0)
        {
            autoScrollState = AutoScrollState.None;
            SetMask(false);
            autoScrolledCallback?.Invoke();
        }
    }

    public bool IsAutoScroll => autoScrollState != AutoScrollState.None;

    private void SetMask(bool isOn)
    {
        if (autoScrollMaskRoot != null) autoScrollMaskRoot.SetActive(isOn);
    }

    /// <summary>Glides until the row is the last one in the window.</summary>
    public void MoveWindowBottom(int index) => GlideTo(table.maxY - contentsHeight * (Math.Max(0, itemMax - 1) - index));

    /// <summary>Glides until the row is the first one in the window.</summary>
    public void MoveWindowTop(int index) => GlideTo(contentsHeight * index);

    /// <summary>Jumps to the row, so that it is the first one in the window.</summary>
    protected void SetIndexPos(int index) => table.MovePosition(ShareOf(contentsHeight * index));

    private void GlideTo(float y) => table.MovePositionPress(ShareOf(y), Power);

    private float ShareOf(float y) => table.maxY > 0 ? Math.Clamp(y / table.maxY, 0, 1) : 0;

    /// <summary>Jumps to a position where the row is visible, with others above it.</summary>
    public void SelectTartgetItem(int index)
    {
        if (max < 1 || table == null || index > max) return;
        table.transform.localPosition = new Vector3(0, (table.cellHeight + cellPadiding) * Math.Clamp(index - table.viewCount + 3, 0, 999));
    }
}
