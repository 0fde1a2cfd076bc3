/// <summary>Stretches the sprites and labels below it once, to the shape of the screen.</summary>
[Offered]
public sealed class UIFiexible : Component
{
    protected override void OnCreated()
    {
        float x = SystemConfig.getConvertWidthRate, y = SystemConfig.getConvertHEIGHTRate;
        if (x != 1 || y != 1)
        {
            foreach (var sprite in GetAllBelow<UISprite>()) Stretch(sprite, x, y);
            foreach (var label in GetAllBelow<UILabel>()) Stretch(label, x, y);
        }
        Destroy(this);
    }

    /// <summary>Along an axis on which its pivot is centred, a widget keeps its position.</summary>
    private static void Stretch(UIWidget widget, float x, float y)
    {
        var place = widget.transform.localPosition;
        bool isMiddleColumn = widget.pivot is Pivot.Top or Pivot.Center or Pivot.Bottom,
            isMiddleRow = widget.pivot is Pivot.Left or Pivot.Center or Pivot.Right;
        widget.transform.localScale = new Vector3(x, y, 1);
        widget.transform.localPosition = new Vector3(isMiddleColumn ? place.x : place.x * x, isMiddleRow ? place.y : place.y * y, place.z);
    }
}
