/// <summary>A skill among a unit's details: what it is called, what it costs, what it does.</summary>
public class BattleCharaDetailSkillRow : Component
{
    public UISprite decorationSprite, tokkouIcon;
    public UILabel skillNameLabel, useChakuraLabel, chakuraPtLabel, skillInfoLabel;

    /// <param name="caption">Stands before the number, if there is one.</param>
    /// <param name="isRaised">A campaign has put it in the place of a weaker one.</param>
    public void Show(string title, string info, string caption, string number, Color colour, bool isRaised)
    {
        BattleCharaDetail.SetStatusUp(tokkouIcon, skillNameLabel, isRaised);
        (skillNameLabel.text, skillInfoLabel.text) = (title, info);
        (useChakuraLabel.text, chakuraPtLabel.text) = (caption, number);
        decorationSprite.color = colour;
    }
}
