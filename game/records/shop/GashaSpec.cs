/// <summary>The weights, in percent, of the eight ways to present a draw.</summary>
public partial class GashaSpec(float a, float b = 0, float c = 0, float d = 0, float e = 0, float f = 0, float g = 0, float h = 0)
{
    public enum GashaSpecType { A, B, C, D, E, F, G, H, LAST }

    public float[] value = [a, b, c, d, e, f, g, h];

    public GashaSpec() : this(100) { }

    public float All => value.Sum();

    public GashaSpec Clone() => new() { value = [.. value] };

    /// <summary>Chooses one of them at random. If the weights don't add up to 100, the rest belongs to the plainest one that has a weight.</summary>
    public GashaSpecType GetSpecType() => Choose(Random.Shared.NextSingle());

    /// <param name="chance">From 0 to 1.</param>
    public GashaSpecType Choose(float chance)
    {
        var chosen = GashaSpecType.A;
        float rest = chance * 100;
        for (int i = value.Length - 1; i >= 0; i--)
        {
            if (value[i] <= 0) continue;
            chosen = (GashaSpecType)i;
            if ((rest -= value[i]) < 0) break;
        }
        return chosen;
    }
}
