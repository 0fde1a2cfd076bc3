/// <summary>The line below the upper bar that says what one can do on a page. It runs from right to left, again and again.</summary>
public sealed class CommonTips : LanguageUtil
{
    public enum TipsChange { Friend_List_Detail, Frind_Approval_Detail, Friend_Application, Friend_Application_Detail, Friend_Other_Detail,
        Friend_Tarnwold_Detail }

    /// <summary>In units a second, and how far beyond the edge it begins again.</summary>
    private const float Speed = 96, Margin = 50;

    public UISprite bg;
    public UILabel tips;

    /// <summary>How the page of a player was reached.</summary>
    public static TipsChange TipsStringType;

    /// <summary>A page without a hint has no line. On one with the same hint it runs on.</summary>
    public void SetTipsValue(TransitMode page)
    {
        string key = PageBook.Of(page).tip;
        sceneObject.SetActive(key != null);
        if (key == null) return;
        string text = ed.GetLanguageData(key, 1, 5); // some tell what a jewel brings
        if (tips.text == text) return;
        tips.text = text;
        Place(Margin); // half of it can be read at once
    }

    protected override void OnFrame()
    {
        float x = tips.transform.localPosition.x - Speed * Time.delta;
        Place(x < -bg.width / 2f - tips.printedSize.x ? bg.width / 2f + Margin : x);
    }

    private void Place(float x) => tips.transform.localPosition = tips.transform.localPosition with { x = x };
}
