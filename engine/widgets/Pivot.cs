namespace Engine;

/// <summary>The point of a widget that is placed at its object's position.</summary>
public enum Pivot { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

internal static class Pivots
{
    /// <summary>From 0 to 1, from the left.</summary>
    public static float X(this Pivot pivot) => (int)pivot % 3 * 0.5f;

    /// <summary>From 0 to 1, from the bottom.</summary>
    public static float Y(this Pivot pivot) => 1 - (int)pivot / 3 * 0.5f;
}
