/// <summary>A small picture to choose letters with.</summary>
public sealed class GashaBanner : Component
{
    public UITexture picture;
    public SceneObject rim;

    private int number;
    private GashaPageManager manager;

    public void Initialize(GashaOffer offer, int number, GashaPageManager manager)
    {
        (this.number, this.manager) = (number, manager);
        picture.mainTexture = ExternalData.instance.banners[offer.bannerId];
    }

    /// <summary>It is the one that the page shows.</summary>
    public void SetGashaBannerFrame(bool isChosen) => rim.SetActive(isChosen);

    public void OnClick() => manager.OnClickBanner(number);
}
