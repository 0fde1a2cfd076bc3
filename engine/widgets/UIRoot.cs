namespace Engine;

/// <summary>The top of a canvas of a fixed height: scales what is below it so that this height fills a camera of size 1.</summary>
public class UIRoot : Component
{
    [Kept] private int ownHeight = 1334;

    /// <summary>How many units high the canvas is, whatever the window's size.</summary>
    public int fixedHeight
    {
        get => ownHeight;
        set
        {
            ownHeight = value;
            if (isOn) Fit();
        }
    }

    internal override void SwitchedOn() => Fit();

    private void Fit() => transform.localScale = Vector3.one * (2f / Math.Max(2, ownHeight));
}
