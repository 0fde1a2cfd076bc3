/// <summary>A signpost at the screen's edge. It points to a mode that is open and out of sight; a touch turns the reel there.</summary>
public class HomeGuideIcon : Component
{
    public enum IconType { Arena, Tower, League }

    public enum Anchor { Pool, Left, Right }

    /// <summary>The board, which is turned to the side to which it points.</summary>
    public Transform bgAnchor;
    /// <summary>What stands on it, beside its tip.</summary>
    public Transform writing;

    private HomeGuideIconManager hgim;
    private IconType iconType;

    public void Setup(IconType iconType, HomeGuideIconManager manager) => (this.iconType, hgim) = (iconType, manager);

    public void Point(bool isLeft)
    {
        bgAnchor.localScale = new Vector3(isLeft ? -1 : 1, 1, 1);
        writing.localPosition = new Vector3(isLeft ? 8 : -8, 0);
    }

    public void OnClickHomeGuidIcon()
    {
        if (hgim != null) hgim.OnClickHomeGuidIcon(iconType);
    }
}
