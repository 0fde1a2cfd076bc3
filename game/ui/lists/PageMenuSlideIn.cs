using static Easing;

/// <summary>Moves the rows of a list in from the left, one after the other. During this, the scene ignores touches.</summary>
public sealed partial class PageMenuSlideIn : Component
{
    public enum State { Non, Start, Move, End }

    private const float nextDelay = 0.05f, slideInTime = 0.25f, Away = 1000;

    public Equations equations = Equations.BackEaseOut;

    private readonly List<PageMenuSlideInItem> cildItem = [];
    private State slideMode;
    private float timer;

    private readonly record struct PageMenuSlideInItem(Transform row, float cildTo, float delay)
    {
        /// <summary>Returns whether the row is still moving.</summary>
        public bool Update(float timer, Equations equations)
        {
            float t = timer - delay;
            if (t >= 0) Place(t > slideInTime ? cildTo : Solution(equations, t, cildTo - Away, cildTo, slideInTime));
            return t <= slideInTime;
        }

        public void Close() => Place(cildTo);

        private void Place(float x)
        {
            if (row != null) row.localPosition = new Vector3(x, row.localPosition.y);
        }
    }

    public bool isEndState => slideMode is State.Non or State.End;

    private static partial bool HasScene();

    /// <summary>The scene ignores touches until it is released.</summary>
    private partial void HoldScene();
    private partial void LetSceneGo();

    public void Initialize()
    {
        enabled = true;
        slideMode = State.Start;
        PutInPlace();
        HoldScene();
    }

    /// <summary>Hides the list on the left until its new rows move in.</summary>
    public void ResetPosition()
    {
        if (Get<EndlessScroller>() != null) transform.localPosition = new Vector3(-750, 0);
    }

    protected override void OnEnabled()
    {
        if (slideMode == State.Non && HasScene()) Initialize();
    }

    protected override void OnAfterFrame()
    {
        if (slideMode == State.Start) Begin();
        else if (slideMode == State.Move) Move();
        else enabled = false;
    }

    private void Begin()
    {
        var rows = new List<Transform>();
        foreach (var row in transform) rows.Add(row);
        foreach (var row in rows.OrderByDescending(static row => row.localPosition.y))
        {
            cildItem.Add(new(row, row.localPosition.x, cildItem.Count * nextDelay));
            row.localPosition = new Vector3(-Away, row.localPosition.y);
        }
        (slideMode, timer) = (State.Move, 0);
    }

    private void Move()
    {
        bool isMoving = false;
        foreach (var item in cildItem) isMoving |= item.Update(timer, equations);
        if (!isMoving) slideMode = State.End;
        timer += Time.delta;
    }

    /// <summary>If the list is hidden during the movement, all rows are placed at once, and the scene accepts touches again.</summary>
    protected override void OnDisabled()
    {
        PutInPlace();
        slideMode = State.Non;
        LetSceneGo();
    }

    private void PutInPlace()
    {
        foreach (var item in cildItem) item.Close();
        cildItem.Clear();
        if (Get<EndlessScroller>() != null) transform.localPosition = transform.localPosition with { x = 0 };
    }
}
