/// <summary>The line below the header that explains what the player can do on the current page. The text runs from right to left in a loop.</summary>
public sealed class CommonTips : LanguageUtil
{
    public enum TipsChange { Friend_List_Detail, Frind_Approval_Detail, Friend_Application, Friend_Application_Detail, Friend_Other_Detail,
        Friend_Tarnwold_Detail }

    /// <summary>The speed in units per second, and the distance beyond the edge at which the text starts again.</summary>
    private const float Speed = 96, Margin = 50;

    public UISprite bg;
    public UILabel tips;

    /// <summary>How the page about another player was opened. Its hint depends on it.</summary>
    public static TipsChange TipsStringType;

    /// <summary>Hides the line if the page has no hint. If the hint is the same as before, the text keeps running.</summary>
    public void SetTipsValue(TransitMode page)
    {
        string key = PageBook.Of(page).tip;
        sceneObject.SetActive(key != null);
        if (key == null) return;
        string text = ed.GetLanguageData(key, 1, 5); // some hints say what a jewel brings
        if (tips.text == text) return;
        tips.text = text;
        Place(Margin); // starts in the middle, so that half of the line can be read immediately
    }

    protected override void OnFrame()
    {
        float x = tips.transform.localPosition.x - Speed * Time.delta;
        Place(x < -bg.width / 2f - tips.printedSize.x ? bg.width / 2f + Margin : x);
    }

    private void Place(float x) => tips.transform.localPosition = tips.transform.localPosition with { x = x };
}
