public static class VersionUtility
{
    public const int Parts = 3;

    /// <summary>
    /// Whether the program's version is at least the one that the data need. Compares the given number of parts, with 0 for missing ones. False if either text
    /// isn't a version.
    /// </summary>
    public static bool CompareTo(string dataVersion, string romVersion, int versionCount)
    {
        if (!TryParse(dataVersion, versionCount, out var data) || !TryParse(romVersion, versionCount, out var rom)) return false;
        return rom.AsSpan().SequenceCompareTo(data) >= 0;
    }

    private static bool TryParse(string version, int versionCount, out int[] parts)
    {
        parts = new int[versionCount];
        string[] texts = (version ?? "").Split('.');
        for (int i = 0; i < Math.Min(texts.Length, versionCount); i++)
            if (!int.TryParse(texts[i], out parts[i])) return false;
        return true;
    }
}
