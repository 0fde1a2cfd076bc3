/// <summary>A cell of a texture atlas.</summary>
[Serializable]
public class SSCell
{
    public int mapName;

    /// <summary>The texture's index in the animation's list.</summary>
    public int mapId;

    public int cellId;
    public string name;

    /// <summary>In pixels.</summary>
    public Vector2 size;

    /// <summary>The upper left corner in the texture, in pixels; y points down.</summary>
    public Vector2 pos;

    /// <summary>Relative to the cell's centre, in units of its size.</summary>
    public Vector2 pivot;

    /// <summary>The texture's size in pixels.</summary>
    public Vector2 pixelSize;

    public float uvL, uvR, uvB, uvT;

    public void Calculate()
    {
        uvL = pos.x / pixelSize.x;
        uvR = (pos.x + size.x) / pixelSize.x;
        uvB = (pixelSize.y - pos.y - size.y) / pixelSize.y;
        uvT = (pixelSize.y - pos.y) / pixelSize.y;
    }
}
