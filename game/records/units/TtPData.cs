/// <summary>Particles that rise from a card's picture and have its colours.</summary>
public class TtPData
{
    public bool Enabled = true;
    public int TtPId;
    public int CardImageId;
    /// <summary>The units for which it is used. If empty, it is used for all units with this card.</summary>
    public uint[] UnitIds = [];
    public TtPParameter TtPParameter = new();
}

/// <summary>The format of the packed table.</summary>
public class TtPDataList
{
    public List<TtPData> TtPDatas = [];
}

public enum TtPType { Add, Blur, Alpha }

/// <summary>The look of one emitter.</summary>
public class TtPParameter
{
    public string ParticleName = "";
    /// <summary>The number of particles per second.</summary>
    public float EmissionRate = 1000;
    public bool UsePixelSourceColor;
    /// <summary>Whether only pixels with about this colour emit particles.</summary>
    public bool UseEmissionFromColor;
    public Color EmitFromColor = Color.white;
    public float RedTolerance = 0.05f, GreenTolerance = 0.05f, BlueTolerance = 0.05f;
    public TtPType TtPType;
    /// <summary>The first value is the texture, or the strength of a blur. The second one is the texture of the trail.</summary>
    public string[] TypeParameters = [];
}
