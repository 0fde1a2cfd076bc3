/// <summary>How a draw is shown follows from its rarest unit, and from chance.</summary>
public partial class GashaSpec
{
    public float All => value.Sum();

    /// <summary>One of the ways, by their weights.</summary>
    public int GetSpecType()
    {
        float chance = Random.Shared.NextSingle() * 100;
        int last = 0;
        for (int way = value.Length - 1; way >= 0; way--)
        {
            if (value[way] <= 0) continue;
            last = way;
            if ((chance -= value[way]) < 0) break;
        }
        return last;
    }
}
