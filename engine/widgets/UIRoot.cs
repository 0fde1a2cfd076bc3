namespace Engine;

/// <summary>The top of a canvas of a fixed height: scales what is below it so that this height fills a camera of size 1.</summary>
public class UIRoot : Component
{
    private const float DesignWidth = 750, DesignHeight = 1334;

    /// <summary>A unit of the world is half the canvas's height.</summary>
    internal const float UnitsOfWorld = DesignHeight / 2;

    private const int FramesBetweenScales = 10;

    private static int lastRescale = -FramesBetweenScales;

    [Kept] private int ownHeight = (int)DesignHeight;

    /// <summary>How many units high the canvas is, whatever the window's size.</summary>
    public int fixedHeight
    {
        get => ownHeight;
        set
        {
            ownHeight = Math.Max(2, value);
            if (isOn) Fit();
        }
    }

    internal override void SwitchedOn() => Fit();

    private void Fit() => transform.localScale = Vector3.one * (2f / ownHeight);

    /// <summary>How large a unit of the canvas is in the window. Text is drawn for this size, so that it is crisp.</summary>
    internal static float pixelsPerUnit { get; private set; } = 1;

    /// <summary>The same for the window's present size, which text follows a little later.</summary>
    internal static float pixelsPerUnitNow => Math.Min(Screen.width / DesignWidth, Screen.height / DesignHeight);

    /// <summary>True if the size has changed; a window that is being pulled larger doesn't ask for new text with every frame.</summary>
    internal static bool Rescale()
    {
        float wanted = pixelsPerUnitNow;
        if (wanted == pixelsPerUnit || Time.frame - lastRescale < FramesBetweenScales) return false;
        lastRescale = Time.frame;
        pixelsPerUnit = wanted;
        return true;
    }

    /// <summary>The frames are counted from 0 again.</summary>
    internal static void TimeRestarted() => lastRescale = -FramesBetweenScales;
}
