/// <summary>Opens letters for a price. The red card belongs to several at once.</summary>
public sealed class GashaButton : LanguageUtil
{
    public UILabel one, several, useJewel, limitGashaCount;
    public SceneObject ten, limitGashaBg;
    public UISprite icon;

    private SelectGashaData way;
    private GashaPageManager manager;

    public void Initialize(SelectGashaData way, GashaPageManager manager)
    {
        (this.way, this.manager) = (way, manager);
        bool isSeveral = way.play_count > 1;
        ten.SetActive(isSeveral);
        one.sceneObject.SetActive(!isSeveral);
        one.text = several.text = string.Format(ed.GetLanguageData("letters_open"), way.play_count);
        icon.spriteName = IconOf(way);
        useJewel.text = PriceText();
        var left = ed.GetGashaLimit(way);
        limitGashaBg.SetActive(left != null);
        if (left != null) limitGashaCount.text = string.Format(ed.GetLanguageData("system_629"), left);
    }

    /// <summary>Of tickets one sees how many there are: they are few.</summary>
    private string PriceText()
    {
        if (way.used == 0 || ed.IsFirstFree(way)) return ed.GetLanguageData("letters_free");
        if (way.currency != GameConfig.PresentItemType.GashaTicket) return $"{way.used:#,0}";
        uint held = ed.GetGashaTicketPossess(way.g_ticket_id);
        return (held < way.used ? $"[FF0000]{held}[-]" : $"{held}") + $"/{way.used}";
    }

    public static string IconOf(SelectGashaData way) => way.currency switch
    {
        GameConfig.PresentItemType.FriendPoint => "sb_item_friendpoint_icon",
        GameConfig.PresentItemType.GashaTicket => ed.GetGashaTicketSmallIconName(way.g_ticket_id),
        _ => "sb_item_jewel_icon",
    };

    public void OnClick() => manager.OpenConfirm(way);
}
