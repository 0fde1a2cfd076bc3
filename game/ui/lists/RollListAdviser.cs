/// <summary>A row of items in a circle. The player drags it, and it stops with an item in the middle.</summary>
public partial class RollListAdviser : Component
{
    /// <summary>The distance between two items.</summary>
    public float itemSize = 100;
    public UIPanel panel;
    public Transform scrollView;
    /// <summary>The parent of the items.</summary>
    public Transform contents;

    /// <summary>The item that is in the middle, or moving there.</summary>
    [NotKept] public int target;

    public int max { get; protected set; }

    protected UIScrollView scrollViewScript { get; private set; }
    protected bool initFlag;

    protected static ExternalData ed => ExternalData.instance;

    /// <summary>Null until the list has moved for the first time.</summary>
    public UISpring springPanel => scrollView.Get<UISpring>();

    public UICenterOnChild centerOnChild => contents.Get<UICenterOnChild>();

    public UIWrapContent wrapContent => contents.Get<UIWrapContent>();

    /// <summary>
    /// The position where the list will stop. Further taps count from here, so that two taps move the list by two items, regardless of its current position.
    /// </summary>
    protected Vector3 goal => springPanel is var spring && spring != null && spring.isActiveAndEnabled ? spring.target : scrollView.localPosition;

    protected override void OnCreated()
    {
        InputManager.Create();
        scrollViewScript = scrollView.Get<UIScrollView>();
    }

    /// <summary>Counts the items and moves one to the middle.</summary>
    public virtual void Initialize(int _setIndex)
    {
        max = contents.childCount;
        SetCenterChild(_setIndex);
        initFlag = true;
    }

    /// <summary>If there is no item with this number, the first one is used.</summary>
    public virtual void SetCenterChild(int _setIndex)
    {
        if (contents.childCount == 0) return;
        centerOnChild.CenterOn(contents.GetChild(_setIndex >= 0 && _setIndex < max ? _setIndex : 0));
        if (scrollViewScript != null) scrollViewScript.InvalidateBounds();
    }

    /// <summary>Whether the object belongs to the current item. While the list is moving, others can be touched, too.</summary>
    public virtual bool IsInCurrentItem(Component part) => true;

    /// <summary>Moves by the given number of items, around the circle.</summary>
    public virtual void ImageMove(int direction)
    {
        if (max > 0) SetCenterChild(Wrap(target + direction, max));
    }

    public static int Wrap(int index, int count) => index >= count ? 0 : index < 0 ? count - 1 : index;

    protected override void OnFrame()
    {
        if (initFlag && springPanel != null && springPanel.isActiveAndEnabled) target = IndexAt(1);
    }

    /// <summary>Returns the item at the list's target. While the list is dragged, an item counts as reached slightly before it is.</summary>
    protected int IndexAt(int digits)
    {
        if (max == 0 || scrollViewScript == null) return 0;
        float place = scrollViewScript.movement switch
        {
            UIScrollView.Movement.Horizontal => goal.x,
            UIScrollView.Movement.Vertical => goal.y,
            _ => 0,
        };
        return IndexOf((int)MathF.Round(place / itemSize, digits), max);
    }

    /// <summary>To show later items, the list moves in the negative direction.</summary>
    public static int IndexOf(int steps, int count)
    {
        int rest = steps % count;
        return Math.Abs(rest > 0 ? rest - count : rest);
    }
}

[Offered]
public partial class RollListAdviser
{
    public void ResetListItems()
    {
        foreach (var item in contents) Destroy(item.sceneObject);
    }

    public void StopScroll()
    {
        if (scrollViewScript != null) scrollViewScript.currentMomentum = Vector3.zero;
    }

    /// <summary>The ring has as many places as the list's own object has children.</summary>
    public void SetWrapCount() => wrapContent.maxIndex = transform.childCount;
}
