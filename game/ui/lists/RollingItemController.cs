/// <summary>
/// Items in a circle that rotate around an axis. The one in front is large, bright and can be touched, the others are smaller and grey. In each frame, the
/// owner sets the item in front and the position between the items.
/// </summary>
public abstract class RollingItemController : Component
{
    [Flags]
    public enum RollingAxis { XPlus = 1, XMinus = 2, YPlus = 4, YMinus = 8, ZPlus = 16, ZMinus = 32 }

    private const float Darkest = 0.4f;

    public List<SceneObject> itemList = [];
    public RollingAxis m_RollingAxis = RollingAxis.YMinus;
    /// <summary>The size of the item at the back, below 1.</summary>
    public float m_ScaleRate = 0.8f;
    /// <summary>The position of the item in front, towards the player.</summary>
    public float m_RotateDistance = -100;
    /// <summary>How far the items at the back are shifted, or the size of the wheel.</summary>
    public float m_MoveDistance = 25;
    public int defaultIndex;
    public bool m_IsAutoInitPosition = true, m_IgnoreColliderWithoutTop = true;

    private int front;
    private float turned = float.NaN;

    protected bool isWheel => m_RollingAxis >= RollingAxis.ZPlus;
    private bool isUpright => m_RollingAxis is RollingAxis.YPlus or RollingAxis.YMinus;
    private float step => itemList.Count == 0 ? 0 : 360f / itemList.Count;

    private Vector3 axis =>
        (m_RollingAxis is RollingAxis.XMinus or RollingAxis.YMinus or RollingAxis.ZMinus ? -1f : 1f) * (isWheel ? new Vector3(0, 0, 1)
            : isUpright ? new Vector3(0, 1) : new Vector3(1, 0));

    protected override void OnCreated() => ReloadItemList();

    /// <summary>Must be called after the list has changed.</summary>
    public void ReloadItemList()
    {
        (front, turned) = (Math.Max(0, defaultIndex), float.NaN);
        if (itemList.Count == 0) return;
        if (m_IsAutoInitPosition)
            for (int i = 0; i < itemList.Count; i++)
                itemList[i].transform.localPosition = Quaternion.Euler(axis * (step * (i - front))) * new Vector3(0, 0, m_RotateDistance);
        UpdateFront();
        OnEmulate(front, front);
    }

    /// <param name="dispPoint">The position between the items, from 0 to their number.</param>
    public void OnEmulate(int dispIndex, float dispPoint)
    {
        if (dispPoint == turned || itemList.Count == 0) return;
        turned = dispPoint;
        if (dispIndex != front)
        {
            front = dispIndex;
            UpdateFront();
        }
        Rolling(dispPoint);
    }

    private void Rolling(float dispPoint)
    {
        if (!isWheel) transform.localRotation = Quaternion.Euler(axis * (-step * dispPoint));
        for (int i = 0; i < itemList.Count; i++) Place(itemList[i], step * (i - dispPoint));
        Arrange();
    }

    /// <summary>Called after all items have been placed.</summary>
    protected virtual void Arrange() { }

    private void Place(SceneObject item, float degrees)
    {
        float angle = degrees * MathF.PI / 180, nearness = (MathF.Cos(angle) + 1) / 2, scale = isWheel ? 1 : m_ScaleRate + (1 - m_ScaleRate) * nearness;
        var place = item.transform;
        place.localScale = new Vector3(scale, scale, 1);
        float shift = (nearness * 2 - 1) * m_MoveDistance;
        place.localPosition = isWheel ? new Vector3(MathF.Sin(angle) * m_MoveDistance, MathF.Cos(angle) * m_MoveDistance, place.localPosition.z)
            : isUpright ? place.localPosition with { y = shift } : place.localPosition with { x = shift };
        place.rotation = isWheel ? Quaternion.AboutZ(-degrees) : Quaternion.identity;
        UpdateColorMask(item, isWheel ? 1 : Darkest + (1 - Darkest) * nearness);
    }

    private static void UpdateColorMask(SceneObject item, float light)
    {
        foreach (var widget in item.GetAllBelow<UIWidget>()) widget.color = new Color(light, light, light);
    }

    /// <summary>Only the item in front reacts to touches and is animated.</summary>
    private void UpdateFront()
    {
        if (m_IgnoreColliderWithoutTop) UpdateCollisionMask();
        UpdateEffectMask();
    }

    private void UpdateCollisionMask()
    {
        for (int i = 0; i < itemList.Count; i++)
            if (itemList[i].Get<BoxCollider>() is var collider && collider != null) collider.enabled = i == front;
    }

    private void UpdateEffectMask()
    {
        for (int i = 0; i < itemList.Count; i++)
            if (itemList[i].GetBelow<UITween>() is var effect && effect != null) effect.enabled = i == front;
    }
}

public sealed class RollingItemControllerSimple : RollingItemController;

/// <summary>Draws larger items in front of smaller ones.</summary>
[Offered]
public sealed class RollingItemControllerTri : RollingItemController
{
    public int m_baseDepth;

    protected override void Arrange()
    {
        int depth = m_baseDepth;
        foreach (var panel in itemList.OrderBy(static item => (int)(item.transform.localScale.x * 100)).Select(static item => item.Get<UIPanel>()))
            if (panel != null) panel.depth = depth++;
    }
}
