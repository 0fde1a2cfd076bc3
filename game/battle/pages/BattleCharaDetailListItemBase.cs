/// <summary>A skill in a unit's details: its name, its cost and its description.</summary>
public class BattleCharaDetailListItemBase : Component
{
    public UISprite decorationSprite, tokkouIcon;
    public UILabel skillNameLabel, useChakuraLabel, chakuraPtLabel, skillInfoLabel;

    /// <param name="caption">Shown before the number, if there is one.</param>
    /// <param name="isRaised">Whether a campaign has replaced a weaker skill with it.</param>
    public void Show(string title, string info, string caption, string number, Color colour, bool isRaised)
    {
        BattleCharaDetail.SetStatusUp(tokkouIcon, skillNameLabel, isRaised);
        (skillNameLabel.text, skillInfoLabel.text) = (title, info);
        (useChakuraLabel.text, chakuraPtLabel.text) = (caption, number);
        decorationSprite.color = colour;
    }
}
