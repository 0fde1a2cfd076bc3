namespace Engine;

/// <summary>Shows a value from 0 to 1 by the length of its foreground.</summary>
public class UIProgressBar : Component
{
    public enum FillDirection { LeftToRight, RightToLeft, BottomToTop, TopToBottom }

    public FillDirection fillDirection;
    public UIWidget foreground;
    [Optional] public UIWidget background;

    /// <summary>Placed at the end of the foreground.</summary>
    [Optional] public Transform thumb;

    /// <summary>The number of possible values, including both ends; 0 for no steps.</summary>
    public int steps;

    /// <summary>Called whenever the value changes, also by code.</summary>
    public CallbackList onChange = new();

    [Kept] private float ownValue = 1;
    private Vector2? fullSize;

    /// <summary>From 0 to 1.</summary>
    public float value
    {
        get => steps > 1 ? MathF.Round(ownValue * (steps - 1)) / (steps - 1) : ownValue;
        set
        {
            float before = this.value;
            ownValue = Math.Clamp(value, 0, 1);
            if (this.value == before) return;
            Show();
            onChange.Run(this.value);
        }
    }

    public float alpha
    {
        get => foreground != null ? foreground.alpha : background != null ? background.alpha : 1;
        set
        {
            if (foreground != null) foreground.alpha = value;
            if (background != null) background.alpha = value;
        }
    }

    protected bool isUpright => fillDirection is FillDirection.BottomToTop or FillDirection.TopToBottom;
    protected bool isBackwards => fillDirection is FillDirection.RightToLeft or FillDirection.TopToBottom;

    protected override void OnStart() => Show();

    private void Show()
    {
        if (foreground == null) return;
        if (foreground is UIImage { type: ImageType.Filled } image) image.fillAmount = value;
        else
        {
            var full = FullSize;
            int length = (int)MathF.Round((isUpright ? full.y : full.x) * value);
            foreground.enabled = length > 0;
            if (isUpright) foreground.height = length;
            else foreground.width = length;
        }
        PlaceThumb();
    }

    private void PlaceThumb()
    {
        if (thumb == null) return;
        var area = trackArea;
        float share = isBackwards ? 1 - value : value;
        var end = isUpright ? new Vector2(area.center.x, area.y + area.height * share) : new Vector2(area.x + area.width * share, area.center.y);
        thumb.position = Track.transform.ToWorld(end);
    }

    private Vector2 FullSize => fullSize ??= foreground.localSize;

    /// <summary>The widget along which the thumb moves.</summary>
    protected UIWidget Track => background != null ? background : foreground;

    /// <summary>The full area of the track, even if the foreground is the track and is shorter now.</summary>
    protected Rect trackArea
    {
        get
        {
            if (Track != foreground) return Track.localArea;
            var (size, pivot) = (FullSize, foreground.pivot);
            return new Rect(-size.x * pivot.X(), -size.y * pivot.Y(), size.x, size.y);
        }
    }
}
