/// <summary>A number that several objects share, as the units of a team share their HP.</summary>
public sealed class Counter(int value = 0)
{
    public int value = value;
}
