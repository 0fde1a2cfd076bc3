/// <summary>A number that several hold: a team's units share their HP.</summary>
public sealed class Counter(int value = 0)
{
    public int value = value;
}
