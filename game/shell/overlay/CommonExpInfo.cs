/// <summary>Shows the experience points that the player has gained in the current rank, and how many it requires.</summary>
public sealed class CommonExpInfo : LanguageUtil
{
    public UILabel expLabel;

    public void UpdateExpInfo()
    {
        uint start = ed.GetRankTable((int)ed.getPlayerRank - 1).totalExp, end = ed.GetRankTable((int)ed.getPlayerRank).totalExp;
        expLabel.text = ed.getPlayerRank == ed.GetLastRank().rank ? "- - - / - - -" : $"{Math.Max(ed.getPlayerExp, start) - start:#,0}/{end - start:#,0}";
    }
}
