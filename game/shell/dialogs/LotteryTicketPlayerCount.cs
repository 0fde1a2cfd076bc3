/// <summary>Shows a type of lottery ticket, and how many the player has.</summary>
public class LotteryTicketPlayerCount : LanguageUtil
{
    public UILabel nameLabel, countLabel;
    public UISprite iconSprite;

    public void SetLotteryTicketData(string name, uint count, string icon)
    {
        nameLabel.text = name;
        countLabel.text = ed.GetLanguageData("ui_other_0073", count);
        iconSprite.spriteName = icon;
    }
}
