/// <summary>
/// Says which hours of a day, days of a week or groups of players are open. The text has a 1 for each one that is open, and a 0 for the others.
/// </summary>
public readonly record struct OpenMarks(string text)
{
    /// <summary>Places beyond the text's end are closed.</summary>
    public bool this[int place] => text != null && place >= 0 && place < text.Length && text[place] == '1';

    public bool hasGap => text.AsSpan().ContainsAnyExcept('1');

    /// <summary>Returns how many places are open without a gap, starting at the given one.</summary>
    public int CountOpen(int from)
    {
        int end = from;
        while (this[end]) end++;
        return end - from;
    }

    /// <summary>
    /// Returns the number of places before the next one that is open, or closed. The search continues at the start, and returns the number of all places if
    /// there is none.
    /// </summary>
    public int CountUntil(bool isOpen, int from)
    {
        int count = 0;
        while (count < text?.Length && this[(from + count) % text.Length] != isOpen) count++;
        return count;
    }
}
