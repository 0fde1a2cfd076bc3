/// <summary>The colours of a card's picture, one for each cell from which particles can rise.</summary>
public class TtPCard
{
    /// <summary>The size of the whole picture.</summary>
    public int CardWidth, CardHeight;
    /// <summary>A cell is 2 to the power of this value pixels wide and high.</summary>
    public uint CardCompression;
    /// <summary>Row by row, from the top.</summary>
    public TtPColor[] CardPixels = [];

    public static TtPCard Default => new();

    public int columns => CardWidth >> (int)CardCompression;
    public int rows => CardHeight >> (int)CardCompression;

    public Color[] GetPixels() => [.. CardPixels.Take(columns * rows).Select(static pixel => pixel.color)];

    public bool CheckCardPixels() => CardPixels != null && columns > 0 && rows > 0 && CardPixels.Length >= (long)columns * rows;
}

public class TtPColor
{
    public byte r, g, b, a;

    public TtPColor() { }

    public TtPColor(float r, float g, float b, float a) => (this.r, this.g, this.b, this.a) = ((byte)(r * 255), (byte)(g * 255), (byte)(b * 255), (byte)(a * 255));

    public Color color => new(r / 255f, g / 255f, b / 255f, a / 255f);
}
