/// <summary>The weights in percent of the eight ways in which a draw is presented.</summary>
public partial class GashaSpec(float a, float b = 0, float c = 0, float d = 0, float e = 0, float f = 0, float g = 0, float h = 0)
{
    public float[] value = [a, b, c, d, e, f, g, h];

    public GashaSpec() : this(100) { }

    public GashaSpec Clone() => new() { value = [.. value] };
}
