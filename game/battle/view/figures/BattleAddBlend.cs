/// <summary>Makes sprites glow: each one turns white, and an additive copy is drawn over it.</summary>
[Offered]
public class BattleAddBlend : Component
{
    public string shader = "Custom/VJ/MinusAddBlend Colored";
    public UISprite[] sprites = [];
    /// <summary>The alpha of each copy. Copies without a value use <see cref="blendAlpha"/>.</summary>
    public float[] addAlphas = [];
    public float blendAlpha = 0.5f;
    /// <summary>Whether the sprites glow.</summary>
    public bool blend;

    private UITexture[] blends;
    private Color[] baseColors;
    private bool isGlowing;

    protected override void OnStart()
    {
        if (sprites.Length == 0)
        {
            Destroy(this);
            return;
        }
        baseColors = Array.ConvertAll(sprites, sprite => sprite == null ? default : sprite.color);
        blends = Array.ConvertAll(sprites, Overlay);
    }

    private UITexture Overlay(UISprite sprite)
    {
        if (sprite == null) return null;
        var copy = new SceneObject("add") { layer = sceneObject.layer }.Add<UITexture>();
        GameUtility.SetAddTextureChild(sprite, copy, shader);
        return copy;
    }

    protected override void OnFrame()
    {
        if (blend == isGlowing || blends == null) return;
        isGlowing = blend;
        for (int i = 0; i < sprites.Length; i++)
        {
            if (sprites[i] == null) continue;
            sprites[i].color = blend ? Color.white : baseColors[i];
            blends[i].alpha = !blend ? 0 : i < addAlphas.Length ? addAlphas[i] : blendAlpha;
        }
    }
}
