/// <summary>Shows a dot for each page, and highlights the current one.</summary>
public sealed class PageDots : Component
{
    private const string On = "slide_paging_02_on", Off = "slide_paging_02_off";

    public UISprite dotTemplate;
    public float distance = 30;
    /// <summary>The minimum number of pages for which dots are shown.</summary>
    public int fewest = 2;

    private readonly List<UISprite> dots = [];

    public void SetCount(int count)
    {
        foreach (var dot in dots) Destroy(dot.sceneObject);
        dots.Clear();
        for (int i = 0; i < count && count >= fewest; i++)
        {
            dots.Add(dotTemplate.Copy(transform));
            dots[i].transform.localPosition = new Vector3((i - (count - 1) / 2f) * distance, 0);
        }
        Light(0);
    }

    public void Light(int page)
    {
        for (int i = 0; i < dots.Count; i++) dots[i].spriteName = i == page ? On : Off;
    }
}
