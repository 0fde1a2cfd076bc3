/// <summary>A signpost at the edge of the screen. It points to an open mode that isn't visible. A tap turns the reel to that mode.</summary>
public class HomeGuideIcon : Component
{
    public enum IconType { Arena, Tower, League }

    public enum Anchor { Pool, Left, Right }

    /// <summary>The board, mirrored for the other direction.</summary>
    public Transform bgAnchor;
    /// <summary>The text on the board, next to its tip.</summary>
    public Transform writing;

    private HomeGuideIconManager hgim;
    private IconType iconType;

    public void Setup(IconType iconType, HomeGuideIconManager manager) => (this.iconType, hgim) = (iconType, manager);

    public void SetAnchor(Transform parent, bool isLeft)
    {
        transform.parent = parent;
        bgAnchor.localScale = new Vector3(isLeft ? -1 : 1, 1, 1);
        writing.localPosition = new Vector3(isLeft ? 8 : -8, 0);
    }

    public void OnClickHomeGuidIcon()
    {
        if (hgim != null) hgim.OnClickHomeGuidIcon(iconType);
    }
}
