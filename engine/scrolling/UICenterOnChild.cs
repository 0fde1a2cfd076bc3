namespace Engine;

/// <summary>Belongs above the items of a scroll view. Moves the nearest item to the centre of the window when the player releases the view.</summary>
public sealed class UICenterOnChild : Component
{
    public float strength = 8;

    /// <summary>The speed, in units per second, from which a flick moves on to the next item, regardless of its distance.</summary>
    public float flickSpeed = 200;

    public CallbackList onFinished = new();
    public Action<SceneObject> onCentered;

    private UIScrollView view;

    public SceneObject centered { get; private set; }

    private UIScrollView View
    {
        get
        {
            if (view != null) return view;
            view = GetAbove<UIScrollView>();
            if (view != null) view.onReleased.Add(CenterAfterTouch);
            return view;
        }
    }

    protected override void OnStart()
    {
        if (View != null && centered == null) Recenter();
    }

    private void CenterAfterTouch()
    {
        if (isActiveAndEnabled) Recenter();
    }

    /// <summary>Centres the nearest item. After a flick, this is the next one that was moving towards the centre.</summary>
    public void Recenter()
    {
        if (View == null || transform.childCount == 0) return;
        Vector2 middle = Middle(), flick = View.currentMomentum;
        Transform nearest = null;
        float least = float.MaxValue;
        foreach (var child in transform)
        {
            if (!child.sceneObject.isActive) continue;
            var way = PlaceOf(child) - middle;
            float distance = way.length;
            // After a flick, items that were moving away from the centre don't count.
            if (flick.length > flickSpeed && Vector2.Dot(way, flick) > 0 && distance > 1) distance += 10000;
            if (distance >= least) continue;
            (nearest, least) = (child, distance);
        }
        CenterOn(nearest);
    }

    public void CenterOn(Transform child)
    {
        if (child == null || View == null) return;
        View.Halt();
        Vector3 way = Middle() - PlaceOf(child);
        if (!View.canMoveHorizontally) way.x = 0;
        if (!View.canMoveVertically) way.y = 0;
        centered = child.sceneObject;
        UISpring.Begin(View.sceneObject, View.transform.localPosition + way, strength, () => onFinished.Run());
        onCentered?.Invoke(centered);
    }

    private Vector2 Middle() => View.panel.clipArea.center;

    private Vector2 PlaceOf(Transform child) => View.transform.ToLocal(child.position);
}
