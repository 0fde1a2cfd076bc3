public static partial class GameUtility
{
    /// <summary>Returns the sorting order of a layer.</summary>
    public static int GetOrderLayerValue(OrderLayer layer) => layer switch
    {
        OrderLayer.Middle => -10,
        OrderLayer.Back => -20,
        OrderLayer.BackUnder => -25,
        OrderLayer.Finish => -30,
        OrderLayer.Ground => -35,
        _ => 0,
    };

    /// <summary>Attaches an object to a parent, one step closer to the viewer.</summary>
    public static void SetTransIdentity(Transform child, Transform parent)
    {
        if (child == null || parent == null) return;
        child.SetParent(parent);
        child.localPosition = new(0, 0, -1);
        child.localScale = Vector3.one;
        child.localRotation = Quaternion.identity;
    }

    /// <summary>Copies the position, scale and rotation of an object, without attaching to it.</summary>
    public static void SetTransFakeIdentity(Transform child, Transform parent)
    {
        if (child == null || parent == null) return;
        child.position = parent.position;
        child.localScale = parent.localScale;
        child.rotation = parent.rotation;
    }

    /// <summary>Moves a widget with all of its children to another panel.</summary>
    [Offered]
    public static void ReattachUIPanel(UIWidget widget, UIPanel panel)
    {
        if (widget != null && panel != null) widget.transform.SetParent(panel.transform, keepWorld: true);
    }

    /// <summary>Returns the triangles for quads of four vertices each: lower left, upper left, lower right, upper right.</summary>
    public static int[] QuadTriangles(int count, int first = 0) =>
        [.. Enumerable.Range(0, count).Select(i => first + i * 4).SelectMany(i => new[] { i, i + 2, i + 1, i + 3, i + 1, i + 2 })];
}
