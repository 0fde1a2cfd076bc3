/// <summary>A textured panel that decorates a map. Scale, scroll and sway are fixed-point numbers in 65536ths.</summary>
public partial class EnvEff
{
    public enum Layer { Back, Floor, Front, Count }

    public enum Blend { Mix, Add, Sub }

    private static readonly string[] layerNames = ["背面", "床面", "前面"], blendNames = ["混合", "加算", "減算"],
        blendShaderNames = ["UnlitPMA/Transparent Colored", "Unlit/Additive Vertex Colored", "Unlit/Subtraction Vertex Colored"];

    public int x, y;
    public int mapObjId;
    /// <summary>A <see cref="Layer"/>.</summary>
    public int layer;
    public int w, h;
    public int scale;
    public int vu, vv;
    /// <summary>The size of the fading border on each side.</summary>
    public int left, right, top, bottom;
    public Color32 color;
    /// <summary>A <see cref="Blend"/>.</summary>
    public int blend;
    public bool isMove;
    public int mx, my, mtx, mty;

    /// <summary>The names of the layers, for developers.</summary>
    public static string[] GetLayerNames() => layerNames;

    /// <summary>The names of the blend modes, for developers.</summary>
    public static string[] GetBlendNames() => blendNames;

    public static string[] GetBlendShaderNames() => blendShaderNames;

    public EnvEff Clone() => (EnvEff)MemberwiseClone();
}
