/// <summary>The sign of an attribute on a place's frame. A new one fades in over the old one.</summary>
public class BattleAttributeIcon : Component
{
    /// <summary>The sign, and the edge around it, which goes with the last attribute and comes with the first.</summary>
    public UISprite icon, frame;
    /// <summary>The way that it hops while it changes.</summary>
    public Vector3 toVec;

    private UISprite incoming;
    private UITexture effect;
    private Vector3 rest;
    private int lastAttribute = -1;
    private CharacterUnit lastUnit;
    private bool isChanging;
    /// <summary>How much of the edge is there between two changes.</summary>
    private float frameAlpha;

    private float edge => lastAttribute is >= 1 and <= 5 ? 1 : 0;

    /// <param name="attribute">From 1 to 5; others show nothing.</param>
    public void Init(int attribute, CharacterUnit unit)
    {
        (lastAttribute, lastUnit) = (attribute, unit);
        if (incoming == null)
        {
            rest = transform.localPosition;
            incoming = icon.Copy(icon.transform.parent);
            incoming.depth = icon.depth + 1;
            incoming.transform.localPosition = icon.transform.localPosition;
            effect = new SceneObject("add") { layer = sceneObject.layer }.Add<UITexture>();
        }
        incoming.sceneObject.SetActive(false);
        Show(icon, attribute, 1);
        frame.alpha = frameAlpha = edge;
    }

    private void Show(UISprite sign, int attribute, float alpha)
    {
        sign.spriteName = NameOf(attribute);
        sign.alpha = alpha;
        if (sign == icon && edge > 0) GameUtility.SetAddTextureChild(icon, effect);
        effect.sceneObject.SetActive(false);
    }

    private static string NameOf(int attribute) => attribute is >= 1 and <= 5 ? GameConfig.mainAttrIconLargeNameList[attribute] : "";

    /// <summary>Nothing changes for the same unit with the same attribute.</summary>
    public void IconChange(CharacterUnit unit, int attribute)
    {
        isChanging = unit != lastUnit || attribute != lastAttribute;
        if (!isChanging) return;
        (lastUnit, lastAttribute) = (unit, attribute);
        incoming.sceneObject.SetActive(true);
        Show(incoming, attribute, 0);
    }

    public void IconUpdate(float t)
    {
        if (!isChanging) return;
        icon.alpha = 1 - t;
        incoming.alpha = t;
        frame.alpha = frameAlpha + (edge - frameAlpha) * t;
        transform.localPosition = rest + toVec * GameUtility.EaseQuadRoundTrip(t);
    }

    public void IconEnd()
    {
        if (!isChanging) return;
        isChanging = false;
        transform.localPosition = rest;
        incoming.sceneObject.SetActive(false);
        Show(icon, lastAttribute, 1);
        frame.alpha = frameAlpha = edge;
    }

    /// <summary>Blinks.</summary>
    public void SetEffect(bool enable, float t)
    {
        if (effect == null) return;
        effect.sceneObject.SetActive(enable);
        effect.color = Color.white.WithAlpha(t);
    }
}
