/// <summary>What the player has gained in his rank, and what it takes.</summary>
public sealed class CommonExpInfo : LanguageUtil
{
    public UILabel expLabel;

    public void UpdateExpInfo()
    {
        uint start = ed.GetRankTable((int)ed.getPlayerRank - 1).totalExp, end = ed.GetRankTable((int)ed.getPlayerRank).totalExp;
        expLabel.text = ed.getPlayerRank == ed.GetLastRank().rank ? "- - - / - - -" : $"{Math.Max(ed.getPlayerExp, start) - start:#,0}/{end - start:#,0}";
    }
}
