namespace Content;

/// <summary>What other jobs can find out about a sprite: its atlas, its original size, and whether it has borders for stretching.</summary>
public sealed record SpriteFact(string Atlas, int Width, int Height, bool IsSliced)
{
    public override string ToString() => $"{Width} {Height} {(IsSliced ? "sliced" : "whole")} {Atlas}";

    public static SpriteFact Read(string fact)
    {
        string[] parts = fact.Split(' ', 4);
        return new SpriteFact(parts[3], int.Parse(parts[0]), int.Parse(parts[1]), parts[2] == "sliced");
    }
}
