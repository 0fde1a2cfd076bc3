/// <summary>Particles that rise from a card's picture in its own colours.</summary>
public class TtPData
{
    public bool Enabled = true;
    public int TtPId;
    public int CardImageId;
    /// <summary>The units that it is for; none stands for everybody on the card.</summary>
    public uint[] UnitIds = [];
    public TtPParameter TtPParameter = new();
}

/// <summary>The form in which the table is packed.</summary>
public class TtPDataList
{
    public List<TtPData> TtPDatas = [];
}

public enum TtPType { Add, Blur, Alpha }

/// <summary>How one emitter looks.</summary>
public class TtPParameter
{
    public string ParticleName = "";
    /// <summary>Particles a second.</summary>
    public float EmissionRate = 1000;
    public bool UsePixelSourceColor;
    /// <summary>Only pixels of about that colour emit.</summary>
    public bool UseEmissionFromColor;
    public Color EmitFromColor = Color.white;
    public float RedTolerance = 0.05f, GreenTolerance = 0.05f, BlueTolerance = 0.05f;
    public TtPType TtPType;
    /// <summary>First the texture, or for a blur its strength; then the trail's texture.</summary>
    public string[] TypeParameters = [];
}
