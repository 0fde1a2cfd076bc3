/// <summary>A textured panel that decorates a map. Scale, scroll and sway are fixed-point numbers in 65536ths.</summary>
public partial class EnvEff
{
    public enum Layer { Back, Floor, Front, Count }

    public enum Blend { Mix, Add, Sub }

    public int x, y;
    public int mapObjId;
    /// <summary>A <see cref="Layer"/>.</summary>
    public int layer;
    public int w, h;
    public int scale;
    public int vu, vv;
    /// <summary>The fading border.</summary>
    public int left, right, top, bottom;
    public Color32 color;
    /// <summary>A <see cref="Blend"/>.</summary>
    public int blend;
    public bool isMove;
    public int mx, my, mtx, mty;

    public EnvEff Clone() => (EnvEff)MemberwiseClone();
}
