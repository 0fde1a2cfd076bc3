/// <summary>A scout's large picture.</summary>
public class UnitCardBase : Component
{
    /// <summary>Cards are drawn on squares of this size.</summary>
    private const int Size = 1331;

    public UITexture cardTexture;

    private List<UITexture> effects = [];

    /// <summary>A card with all that moves on it.</summary>
    public void Initialize(Texture picture, Unit unit)
    {
        Initialize(picture);
        effects = EffectResourceManager.instance.SetCardEffect((uint)unit.cardImageId, cardTexture);
        sceneObject.GetOrAdd<UnitParticle>().Initialize(unit.id, unit.cardImageId, cardTexture);
    }

    public void Initialize(Texture picture)
    {
        cardTexture.mainTexture = picture;
        // Pictures that are narrower than a card keep their shape.
        cardTexture.SetSize(picture.height == 0 ? Size : Size * picture.width / picture.height, Size);
    }

    [Offered]
    public void MakePixelPerfect()
    {
        if (cardTexture != null) cardTexture.MakePixelPerfect();
    }

    /// <summary>What moves on the card, apart from its sparks.</summary>
    public void EnabledEffect(bool isEnabled)
    {
        foreach (var effect in effects)
            if (effect != null) effect.enabled = isEnabled;
    }

    /// <summary>Puts an empty object into the card's place and the card into it, so that the place can move while the card is trimmed.</summary>
    [Offered]
    public SceneObject CreateTrimmingStructure()
    {
        var place = new SceneObject("card") { layer = sceneObject.layer };
        place.transform.parent = transform.parent;
        (place.transform.localPosition, place.transform.localScale) = (Vector3.zero, Vector3.one);
        transform.parent = place.transform;
        return place;
    }

    /// <summary>Places the card as its trimming says.</summary>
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
