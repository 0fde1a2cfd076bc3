namespace Engine;

public static class Floats
{
    /// <summary>Whether two numbers are equal except for rounding errors: up to a millionth of the larger one.</summary>
    public static bool IsCloseTo(this float a, float b) =>
        Math.Abs(b - a) < Math.Max(1e-6f * Math.Max(Math.Abs(a), Math.Abs(b)), float.Epsilon * 8);
}
