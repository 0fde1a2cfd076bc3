/// <summary>A dot for each page of what can be leafed through; the present one is lit.</summary>
public sealed class PageDots : Component
{
    private const string On = "slide_paging_02_on", Off = "slide_paging_02_off";

    public UISprite dotTemplate;
    public float distance = 30;
    /// <summary>A single page needs none, unless a layout wants it.</summary>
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
