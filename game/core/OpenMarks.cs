/// <summary>What is open among the hours of a day, the days of a week or groups of players: the text has a 1 for each that is, and a 0 for the others.</summary>
public readonly record struct OpenMarks(string text)
{
    /// <summary>A place that the text lacks is closed.</summary>
    public bool this[int place] => text != null && place >= 0 && place < text.Length && text[place] == '1';

    public bool hasGap => text.AsSpan().ContainsAnyExcept('1');

    /// <summary>How many are open from one on, up to the end.</summary>
    public int CountOpen(int from)
    {
        int end = from;
        while (this[end]) end++;
        return end - from;
    }

    /// <summary>How many lie before the next one that is open, or closed, going round; all if there is none.</summary>
    public int CountUntil(bool isOpen, int from)
    {
        int count = 0;
        while (count < text?.Length && this[(from + count) % text.Length] != isOpen) count++;
        return count;
    }
}
