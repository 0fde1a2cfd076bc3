/// <summary>A unit's large picture.</summary>
public class UnitCardBase : Component
{
    /// <summary>The size of the square on which cards are drawn.</summary>
    private const int Size = 1331;

    public UITexture cardTexture;

    private List<UITexture> effects = [];

    /// <summary>Shows a card with all its animated effects.</summary>
    public void Initialize(Texture picture, Unit unit)
    {
        Initialize(picture);
        effects = EffectResourceManager.instance.SetCardEffect((uint)unit.cardImageId, cardTexture);
        sceneObject.GetOrAdd<UnitParticle>().Initialize(unit.id, unit.cardImageId, cardTexture);
    }

    public void Initialize(Texture picture)
    {
        cardTexture.mainTexture = picture;
        // Pictures that are narrower than a card keep their proportions.
        cardTexture.SetSize(picture.height == 0 ? Size : Size * picture.width / picture.height, Size);
    }

    [Offered]
    public void MakePixelPerfect()
    {
        if (cardTexture != null) cardTexture.MakePixelPerfect();
    }

    /// <summary>Shows or hides the animated effects of the card, except its sparks.</summary>
    public void EnabledEffect(bool isEnabled)
    {
        foreach (var effect in effects)
            if (effect != null) effect.enabled = isEnabled;
    }

    /// <summary>Puts the card into a new, empty object in its place, so that this object can be moved while the card is trimmed.</summary>
    [Offered]
    public SceneObject CreateTrimmingStructure()
    {
        var place = new SceneObject("card") { layer = sceneObject.layer };
        place.transform.parent = transform.parent;
        (place.transform.localPosition, place.transform.localScale) = (Vector3.zero, Vector3.one);
        transform.parent = place.transform;
        return place;
    }

    /// <summary>Applies the position and the scale of the trimming data.</summary>
    public void ReflectTrimming(DataCardTrimming trimming)
    {
        if (trimming == null) return;
        transform.localPosition = trimming.GetPosition();
        transform.localScale = trimming.GetScalef();
    }

    public void ClearTextrue()
    {
        if (cardTexture != null) cardTexture.mainTexture = null;
        EnabledEffect(false);
    }
}
