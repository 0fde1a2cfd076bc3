/// <summary>
/// Tips that are shown while the game loads. Pictures are side by side. For the one in the middle, a title, a text and a highlighted dot are shown.
/// </summary>
public sealed class LoadingRollListAdviser : RollListAdviser
{
    private const string DotOff = "slide_paging_off", DotOn = "slide_paging_on";

    public UILabel text, title;
    public UISprite pageSymbolPrefab;
    public UIGrid loadingParent;

    private readonly List<UISprite> images = [];
    private int shown = -1;

    protected override void OnCreated()
    {
        base.OnCreated();
        CreatePageSymbols(GameConfig.downLoadTipsTitleList.Length);
        Show(0);
    }

    private void CreatePageSymbols(int count)
    {
        for (int i = 0; i < count; i++) images.Add(pageSymbolPrefab.Copy(loadingParent.transform));
        loadingParent.maxPerLine = count;
        loadingParent.Reposition();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        Show(target);
    }

    private void Show(int tip)
    {
        if (tip == shown) return;
        shown = tip;
        SetTips(tip);
        ResetImages(tip);
    }

    private void SetTips(int tip)
    {
        title.text = Say(GameConfig.downLoadTipsTitleList, tip);
        text.text = Say(GameConfig.downLoadTipsTextList, tip);
    }

    private void ResetImages(int tip)
    {
        for (int i = 0; i < images.Count; i++) images[i].spriteName = i == tip ? DotOn : DotOff;
    }

    private static string Say(string[] keys, int tip) => tip < keys.Length ? ed.GetLanguageData(keys[tip]) : "";
}
