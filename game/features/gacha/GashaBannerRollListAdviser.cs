/// <summary>Small banners, one for each draw. The current one has a frame. They can scroll by themselves, but only the player selects one.</summary>
public sealed class GashaBannerRollListAdviser : RollListAdviser
{
    public PageDots pageSymbol;
    public SceneObject BannerRightButton, BannerLeftButton;

    [NotKept] public List<BannerGashaBase> banners = [];

    private float moveTimeLimit, moveTime;

    public void SetBannerGashaData(BannerGashaBase template, List<GashaOffer> offers, Action<int> chosen)
    {
        foreach (var old in banners) DestroyImmediate(old.sceneObject);
        banners.Clear();
        for (int i = 0; i < offers.Count; i++)
        {
            banners.Add(template.Copy(contents));
            banners[i].transform.localPosition = new Vector3(i * itemSize, 0); // a link may open any of them at once
            banners[i].Initialize(offers[i], i, chosen);
        }
        moveTimeLimit = ed.playerParamInfo.gashaBannerTime;
        wrapContent.Arrange();
        Initialize(0);
        scrollViewScript.enabled = max > 1;
        BannerLeftButton.SetActive(max > 1);
        BannerRightButton.SetActive(max > 1);
        pageSymbol.CreatePageSymbol(max);
    }

    public void OnBannerLeftButton() => Turn(-1);
    public void OnBannerRightButton() => Turn(1);

    private void Turn(int direction)
    {
        Play(SE_Type.SE_SELECT);
        moveTime = 0;
        banners[(target + direction + max) % max].OnClickGashaBanner();
    }

    [Offered]
    public bool isCenterItem(int index) => max > 0 && target == index;

    public void SelectGashaBanner(int index)
    {
        for (int i = 0; i < banners.Count; i++) banners[i].SetGashaBannerFrame(i == index);
    }

    protected override void OnFrame()
    {
        int before = target;
        base.OnFrame();
        if (target != before) pageSymbol.SetIndexSymbolSprite(target);
        if (target != before || scrollViewScript.isDragging) moveTime = 0;
        if (max < 2 || moveTimeLimit <= 0 || (moveTime += Time.unscaledDelta) < moveTimeLimit) return;
        moveTime = 0;
        ImageMove(1);
    }
}

/// <summary>A small banner, with the kind of its draw.</summary>
public sealed class BannerGashaBase : LanguageUtil
{
    public UITexture uiTexture;
    public UISprite frame;
    public SceneObject titleBG, freeSign;
    public UILabel title;

    private Action<int> callback;
    private int index;

    public void Initialize(GashaOffer offer, int index, Action<int> callback)
    {
        (this.index, this.callback) = (index, callback);
        if (ed.banners.IsCache(offer.topBannerId)) uiTexture.mainTexture = ed.banners[offer.topBannerId];
        freeSign.SetActive(offer.isFree);
        string kind = ed.playerParamInfo.GashaCategoryNameLangId.ElementAtOrDefault((int)offer.category);
        title.text = offer.name is { Length: > 0 } own ? own : ed.GetLanguageData(kind ?? ""); // several draws can be of the same kind
        titleBG.SetActive(title.text != "");
    }

    public void SetGashaBannerFrame(bool isChosen) => frame.sceneObject.SetActive(isChosen);

    public void OnClickGashaBanner() => callback(index);
}
