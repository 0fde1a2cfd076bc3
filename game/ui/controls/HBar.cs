/// <summary>A bar whose length shows a value from 0 to 1.</summary>
public sealed class HBar : Component
{
    private const float Least = 0.01f;

    public UISprite bar;

    private Vector3? orgScale;
    private float shown = 1;

    public float value
    {
        get => shown;
        set
        {
            if (value == shown) return;
            shown = value;
            var full = orgScale ??= bar.transform.localScale;
            float length = float.IsNaN(value) ? 0 : value * full.x;
            bar.alpha = length < Least ? 0 : 1;
            bar.transform.localScale = full with { x = Math.Clamp(length, Least, full.x) };
        }
    }
}
