public static class VersionUtility
{
    public const int Parts = 3;

    /// <summary>
    /// Whether a program's version has reached the one that some data asks for. Of both as many parts count as told, missing ones as
    /// 0; a text that is no version never matches.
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
