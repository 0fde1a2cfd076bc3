/// <summary>Shows a dot for each page, and highlights the current one.</summary>
public sealed class PageDots : Component
{
    private const string On = "slide_paging_02_on", Off = "slide_paging_02_off";

    public UISprite dotTemplate;
    public float distance = 30;
    /// <summary>The minimum number of pages for which dots are shown.</summary>
    public int fewest = 2;

    private readonly List<UISprite> symbolSpriteList = [];

    public void CreatePageSymbol(int count)
    {
        foreach (var dot in symbolSpriteList) Destroy(dot.sceneObject);
        symbolSpriteList.Clear();
        for (int i = 0; i < count && count >= fewest; i++)
        {
            symbolSpriteList.Add(dotTemplate.Copy(transform));
            symbolSpriteList[i].transform.localPosition = new Vector3((i - (count - 1) / 2f) * distance, 0);
        }
        SetIndexSymbolSprite(0);
    }

    public void SetIndexSymbolSprite(int page)
    {
        for (int i = 0; i < symbolSpriteList.Count; i++) symbolSpriteList[i].spriteName = i == page ? On : Off;
    }
}
