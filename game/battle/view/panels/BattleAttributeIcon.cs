/// <summary>The attribute icon on a place's frame. A new icon fades in over the old one.</summary>
public class BattleAttributeIcon : Component
{
    /// <summary>The icon, and its frame, which is only visible if there is an attribute.</summary>
    public UISprite icon, frame;
    /// <summary>How far the icon jumps while it changes.</summary>
    public Vector3 toVec;

    private UISprite incoming;
    private UITexture effect;
    private Vector3 rest;
    private int lastAttribute = -1;
    private CharacterUnit lastUnit;
    private bool isChanging;
    /// <summary>The alpha of the frame between two changes.</summary>
    private float frameAlpha;

    private float edge => lastAttribute is >= 1 and <= 5 ? 1 : 0;

    /// <param name="attribute">From 1 to 5. Others have no icon.</param>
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

    /// <summary>Does nothing if both the unit and the attribute are the same as before.</summary>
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

    /// <summary>Makes the icon blink.</summary>
    public void SetEffect(bool enable, float t)
    {
        if (effect == null) return;
        effect.sceneObject.SetActive(enable);
        effect.color = Color.white.WithAlpha(t);
    }
}
