namespace Engine;

/// <summary>The top object of a canvas with a fixed height. It scales everything below, so that this height fills a camera of size 1.</summary>
public class UIRoot : Component
{
    private const float DesignWidth = 750, DesignHeight = 1334;

    /// <summary>The canvas units in one unit of the world: half the canvas's height.</summary>
    internal const float UnitsOfWorld = DesignHeight / 2;

    private const int FramesBetweenScales = 10;

    private static int lastRescale = -FramesBetweenScales;

    [Kept] private int ownHeight = (int)DesignHeight;

    /// <summary>The height of the canvas in units, regardless of the window's size.</summary>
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

    /// <summary>The size of a canvas unit in the window. Glyphs are drawn for this size, which keeps text sharp.</summary>
    internal static float pixelsPerUnit { get; private set; } = 1;

    /// <summary>The same for the window's current size. Text is updated a little later.</summary>
    internal static float pixelsPerUnitNow => Math.Min(Screen.width / DesignWidth, Screen.height / DesignHeight);

    /// <summary>
    /// Updates <see cref="pixelsPerUnit"/>. Returns whether it has changed. While the window is being resized, this doesn't happen in every frame, because all
    /// text has to be drawn again.
    /// </summary>
    internal static bool Rescale()
    {
        float wanted = pixelsPerUnitNow;
        if (wanted == pixelsPerUnit || Time.frame - lastRescale < FramesBetweenScales) return false;
        lastRescale = Time.frame;
        pixelsPerUnit = wanted;
        return true;
    }

    /// <summary>Called when frames are counted from 0 again.</summary>
    internal static void TimeRestarted() => lastRescale = -FramesBetweenScales;
}
