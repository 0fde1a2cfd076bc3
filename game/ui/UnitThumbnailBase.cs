/// <summary>A small picture of a unit, as used in battles.</summary>
public sealed partial class UnitThumbnailBase : Component
{
    private const int ICON_DEPTH = 15;

    [Optional("the widget beside it")] public UITexture texture;

    private int imageId;

    protected override void OnCreated()
    {
        if (texture == null) texture = Get<UITexture>();
    }
}

[Offered]
public partial class UnitThumbnailBase
{
    public void Initialize(int imageId)
    {
        SetUV(imageId);
        SetColor(1, 1, 1, 1);
    }

    public void SetColor(float r, float g, float b, float a) => texture.color = new Color(r, g, b, a);

    /// <param name="imageId">0 for none.</param>
    public void SetUV(int imageId)
    {
        this.imageId = imageId;
        texture.enabled = false;
        if (imageId > 0) StartRoutine(ABRManager.instance.LoadUnitThumbnailTextureCoroutine(imageId, true, picture => Put(imageId, picture)));
    }

    private void Put(int imageId, Texture picture)
    {
        if (imageId != this.imageId) return; // another picture was requested meanwhile
        (texture.mainTexture, texture.depth, texture.enabled) = (picture, ICON_DEPTH, true);
    }
}
