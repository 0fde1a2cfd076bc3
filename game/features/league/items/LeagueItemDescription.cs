using static BattleItemLeagueData;

/// <summary>An item of the season's fields, or a surprise: how it looks and what it does.</summary>
public sealed class LeagueItemDescription : LanguageUtil
{
    private const float BelowTitle = -16;

    public UISprite itemSymbol;
    public UILabel titleLabel, label;

    public void SetData(ItemDetail detail, GameUtility.ItemLevelType level) => Show(detail.GetImageName(level), "", detail.GetString(level));

    public void SetData(RandomExType surprise)
    {
        var items = ed.leagueParamData.itemData;
        Show(items.GetExContains((int)surprise).image, items.GetExTitleString((int)surprise, false), items.GetExString((int)surprise));
    }

    private void Show(string image, string title, string text)
    {
        itemSymbol.enabled = image != "";
        if (image != "") itemSymbol.spriteName = image;
        titleLabel.sceneObject.SetActive(title != "");
        titleLabel.text = title;
        label.text = text;
        label.transform.localPosition = label.transform.localPosition with { y = title == "" ? 0 : BelowTitle };
    }
}
