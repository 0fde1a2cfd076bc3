using static BattleItemLeagueData;

/// <summary>An item on the season's maps, with its icon and description.</summary>
public sealed class LeagueItemDescription : LanguageUtil
{
    public UISprite itemSymbol;
    public UILabel label;

    public void SetData(ItemDetail detail, GameUtility.ItemLevelType level)
    {
        itemSymbol.spriteName = detail.GetImageName(level);
        label.text = detail.GetString(level);
    }
}

/// <summary>A random item, with its name.</summary>
public sealed class RandomItemDescription : LanguageUtil
{
    public UISprite itemSymbol;
    public UILabel titleLabel, label;

    public void SetData(RandomExType surprise)
    {
        var items = ed.leagueParamData.itemData;
        string image = items.GetExContains((int)surprise).image;
        itemSymbol.enabled = image != "";
        if (image != "") itemSymbol.spriteName = image;
        titleLabel.text = items.GetExTitleString((int)surprise, false);
        label.text = items.GetExString((int)surprise);
    }
}
