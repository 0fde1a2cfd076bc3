using static GameConfig;

/// <summary>The player's coins for a shop in the exchange, and the buttons that filter the units on offer by their attributes.</summary>
public sealed class PointShopInfo : LanguageUtil
{
    public UILabel pointValue, timeLimit;
    public UISprite pointIcon, pointBg;
    public SceneObject attributes, timeStrip;
    public List<UISprite> attributeButtons, attributeLights;

    /// <param name="gemLimitedId">The id of a limited coin, or 0. Only limited coins have an end.</param>
    public void SetConsumePoint(PresentItemType consumeItem, uint gemLimitedId)
    {
        pointIcon.spriteName = GetPointItemIconName(consumeItem, gemLimitedId);
        pointBg.color = consumeItem switch
        {
            PresentItemType.Gem => Color.Rgb(190, 35, 9),
            PresentItemType.Gem_Special => Color.Rgb(241, 112, 34),
            _ => Color.Rgb(227, 175, 64),
        };
        pointValue.text = $"{ed.getPlayerConsumePointMaxCap(consumeItem, gemLimitedId):#,0}";
        var end = ed.getReleaseGemLimitedOpenData(gemLimitedId)?.expire_date;
        bool isEnding = end != null && !TimeUtility.IsStandingEvent(end.Value);
        timeStrip.SetActive(isEnding);
        timeLimit.text = isEnding ? ed.GetLanguageData("system_425", $"{TimeUtility.CalcTimeDifference(end.Value):yyyy/MM/dd HH:mm}") : "";
    }

    public void InitAttributeButtons(List<bool> isEnableAttributes)
    {
        for (int i = 0; i < attributeButtons.Count; i++)
        {
            attributeButtons[i].color = isEnableAttributes[i] ? Color.white : Color.grey;
            attributeLights[i].enabled = isEnableAttributes[i];
        }
    }
}
