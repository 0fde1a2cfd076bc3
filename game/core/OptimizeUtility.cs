public static class OptimizeUtility
{
    /// <summary>Stores a value if it is different. Returns whether it was.</summary>
    public static bool TrySet<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return false;
        field = value;
        return true;
    }
}
