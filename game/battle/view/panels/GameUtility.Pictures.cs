/// <summary>Textures that are drawn over other widgets, and helpers for textures and sizes.</summary>
public static partial class GameUtility
{
    private const string BrighteningShader = "Custom/VJ/MinusAddBlend Colored";

    /// <summary>Places a transparent texture directly over a widget.</summary>
    public static void CopyChildSprite(UIImage sample, UITexture child)
    {
        child.transform.SetParent(sample.transform);
        child.transform.localPosition = Vector3.zero;
        child.transform.localScale = Vector3.one;
        child.transform.localRotation = Quaternion.identity;
        child.sceneObject.SetActive(true);
        child.type = sample.type;
        child.SetSize(sample.width, sample.height);
        child.color = new(0, 0, 0, 0);
        child.depth = sample.depth + 1;
    }

    /// <summary>Lets the texture show the sprite's part of its atlas.</summary>
    public static void ReplaceUITexture(UISprite s, UITexture t)
    {
        t.mainTexture = s.mainTexture;
        t.uvRect = default;
        t.border = default;
        var texture = s.mainTexture;
        if (texture == null || s.atlasSprite is not { } sprite) return;
        t.uvRect = new(
            (float)sprite.x / texture.width, 1 - (float)(sprite.y + sprite.height) / texture.height,
            (float)sprite.width / texture.width, (float)sprite.height / texture.height);
        t.border = new(sprite.borderLeft, sprite.borderTop, sprite.borderRight, sprite.borderBottom);
    }

    /// <summary>Places a copy over a widget, which can brighten the widget.</summary>
    public static void SetAddTextureChild(UISprite s, UITexture t, string shader = null)
    {
        CopyChildSprite(s, t);
        ReplaceUITexture(s, t);
        t.shader = shader ?? BrighteningShader;
    }

    public static void SetAddTextureChild(UITexture s, UITexture t, string shader = null)
    {
        CopyChildSprite(s, t);
        t.shader = shader ?? BrighteningShader;
        t.mainTexture = s.mainTexture;
        t.uvRect = s.uvRect;
        t.border = s.border;
    }

    [Offered]
    public static void SetOrderUIPanel(OrderLayer layer, Transform transform)
    {
        var panel = transform == null ? null : UIPanel.Find(transform);
        if (panel != null) panel.sortingOrder = GetOrderLayerValue(layer);
    }

    /// <summary>Creates a white disc.</summary>
    public static Texture CreateCircleTexture(int range, float alpha)
    {
        int half = range / 2, size = half * 2;
        var pixels = new byte[size * size * 4];
        Array.Fill(pixels, (byte)255);
        for (var i = 0; i < size * size; i++)
        {
            int x = i % size - half, y = i / size - half;
            pixels[i * 4 + 3] = x * x + y * y <= half * half ? (byte)(Math.Clamp(alpha, 0, 1) * 255) : (byte)0;
        }
        return new(new Picture(size, size, pixels));
    }

    /// <summary>Returns the scale for something that fills the width of the screen.</summary>
    public static Vector3 FitScaleScreenWidth()
    {
        float scale = VerticalResolution.seenWidth / SystemConfig.virtualScreenWidth;
        return new(scale, scale, 1);
    }
}
