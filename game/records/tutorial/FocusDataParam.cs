/// <summary>The rectangle that a tutorial step highlights.</summary>
public class FocusDataParam
{
    public float x, y, w, h;
    public int emphasis;

    public Rect GetRect() => new(x, y, w, h);

    public void SetRect(Rect rect)
    {
        x = rect.x;
        y = rect.y;
        w = rect.width;
        h = rect.height;
    }
}
