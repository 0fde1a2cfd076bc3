/// <summary>
/// Cards on a turntable. The player turns it by swiping, or by tapping next to the front card. The owner adds the cards, is told which one is in front, and may
/// load more before the table turns.
/// </summary>
public partial class TurnTable : Component
{
    [Serializable]
    public class TableData
    {
        /// <summary>Half of the table's size, seen from the front.</summary>
        public float tableHeight = 100, tableWidth = 300;
        /// <summary>The scale and the colour of cards at the front and at the back.</summary>
        public float nearScale = 1.5f, farScale = 1.5f;
        public Color nearColor = Color.white, farColor = Color.grey;
        /// <summary>The areas where a tap turns the table.</summary>
        public BoxCollider left, right;
        public BoxCollider mainCollider;
    }

    private const float cHoldTime = 0.3f;
    private const int DragDistance = 32;

    /// <summary>The duration of a turn in frames.</summary>
    private const int animeTime = 10;

    public TableData data = new();

    private readonly List<UIWidget> widgets = [];
    private Action<int> holdCall, selectCall;
    private Action<Action> loadCall;
    private int index, length, timer;
    private float startT, moveFrom, moveTo, holdTime;
    private bool tableMove, isCardLoading, isLoadLeader, isDrag;
    private Vector2 dragDelta;

    private static ExternalData ed => ExternalData.instance;

    /// <summary>The distance between two cards, as a part of a full turn.</summary>
    private float nextT => length == 0 ? 1 : 1f / length;

    private bool takesTouches => isLoadLeader && !isCardLoading;

    protected override void OnStart() => EnableColliders();

    private void EnableColliders()
    {
        bool isFree = !ed.isNowTutorialPlay;
        foreach (var collider in (BoxCollider[])[data.left, data.right, data.mainCollider])
        {
            if (collider != null) collider.enabled = isFree;
        }
    }

    // ---- called by the owner ------------------------------------------------------------------------------------

    public void AddTrans(params UIWidget[] added)
    {
        foreach (var widget in added)
        {
            if (widget == null || widgets.Contains(widget)) return;
            widgets.Add(widget);
        }
    }

    public int GetChildCount => widgets.Count;

    public void DestroyChild()
    {
        foreach (var widget in widgets)
        {
            if (widget != null) Destroy(widget.sceneObject);
        }
        widgets.Clear();
    }

    /// <summary>Sets the number of places for cards.</summary>
    public void ChangeLength(int cards) => length = cards;

    public void SetHoldCallback(Action<int> callback) => holdCall = callback;
    public void SetSelectCallback(Action<int> callback) => selectCall = callback;
    public void SetLoadCallback(Action<Action> callback) => loadCall = callback;

    /// <summary>Touches are ignored while cards are loading.</summary>
    public void SetCardLoading(bool isLoading) => isCardLoading = isLoading;

    public static bool IsSceneTransiting => SceneManager.instance.isTransiting;

    public void FinishLoadLeader() => isLoadLeader = true;
    public void ClosePage() => isLoadLeader = false;

    public void ResetTurnTable()
    {
        (isDrag, tableMove, index, length, startT, holdTime) = (false, false, 0, 0, 0, 0);
        EnableColliders();
    }

    // ---- turning ------------------------------------------------------------------------------------------------

    /// <summary>Brings the card on the left to the front.</summary>
    public void SelectImageLeft() => Turn(-1);

    public void SelectImageRight() => Turn(1);

    private void Turn(int direction)
    {
        if (tableMove) return;
        loadCall?.Invoke(Begin);
        Play(SE_Type.SE_SELECT);

        void Begin()
        {
            if (this == null || widgets.Count < 2) return;
            ChangeLength(widgets.Count);
            (tableMove, timer, moveFrom, moveTo) = (true, 0, startT, startT + direction * nextT);
        }
    }

    protected override void OnFrame()
    {
        ChangeLength(widgets.Count);
        if (holdTime > 0 && (holdTime -= Time.unscaledDelta) <= 0) holdCall?.Invoke(index);
        if (tableMove) Step();
        TableUpdate();
    }

    private void Step()
    {
        timer++;
        startT = moveFrom + (moveTo - moveFrom) * timer / animeTime;
        while (startT > 1) startT--;
        while (startT < 0) startT++;
        if (timer < animeTime) return;
        tableMove = false;
        SelectImage();
    }

    /// <summary>Called when the table has stopped.</summary>
    private void SelectImage()
    {
        if (length == 0) return;
        index = (int)MathF.Floor(startT / nextT + 0.5f) % length;
        selectCall?.Invoke(index);
    }

    private void TableUpdate()
    {
        for (int i = widgets.Count - 1; i >= 0; i--)
        {
            if (widgets[i] == null) widgets.RemoveAt(i);
        }
        for (int i = 0; i < widgets.Count; i++)
        {
            float angle = MathF.Tau * (startT - i * nextT), cos = MathF.Cos(angle), distance = 0.5f - 0.5f * cos;
            var card = widgets[i].transform;
            if (card.parent != transform) card.parent = transform;
            card.localPosition = new Vector3(-MathF.Sin(angle) * data.tableWidth, -cos * data.tableHeight, -cos);
            card.localScale = Vector3.one * (data.nearScale + (data.farScale - data.nearScale) * distance);
            widgets[i].color = Color.Lerp(data.nearColor, data.farColor, distance);
            int depth = -(int)MathF.Floor(cos * length);
            if (widgets[i].depth != depth) widgets[i].depth = depth;
        }
    }

    // ---- touches ------------------------------------------------------------------------------------------------

    public void OnPress(bool isDown)
    {
        if (!takesTouches) return;
        if (isDown)
        {
            (holdTime, dragDelta) = (cHoldTime, Vector2.zero);
            return;
        }
        if (!IsSceneTransiting) OnReleaseAction();
        (isDrag, holdTime) = (false, 0);
    }

    public void OnDrag()
    {
        if (!takesTouches || tableMove || ed.isNowTutorialPlay) return;
        dragDelta = Touches.current.totalDelta;
        if (Math.Abs(dragDelta.x) <= DragDistance) return;
        (holdTime, isDrag) = (0, true);
    }

    private void OnReleaseAction()
    {
        if (isDrag)
        {
            if (dragDelta.x > 0) SelectImageLeft();
            else SelectImageRight();
        }
        else if (IsTouched(data.left)) SelectImageLeft();
        else if (IsTouched(data.right)) SelectImageRight();
    }

    private static bool IsTouched(BoxCollider area)
    {
        var touch = Touches.current;
        return area != null && area.enabled && touch != null && touch.camera != null && area.Contains(touch.camera.ToWorld(touch.position));
    }
}

[Offered]
public partial class TurnTable
{
    public void SetTableData(TableData table) => data = table ?? data;
    public TableData GetTableData() => data;
    public void RemoveTrans(UIWidget widget) => widgets.Remove(widget);
    public bool IsCardLoading => isCardLoading;
    public bool IsLoadLeader => isLoadLeader;
}
