/// <summary>What keeps the back key from leading out of a match.</summary>
public partial class ExternalData
{
    private bool hasBackKeyActed;

    /// <summary>An opponent is found and the battle is being prepared.</summary>
    public bool isMatched { get; set; }

    /// <summary>The back key acts once until all fingers have left the screen: reading this counts as the one time.</summary>
    public bool isLeagueMatchingMask
    {
        get
        {
            bool hasActed = hasBackKeyActed;
            hasBackKeyActed = true;
            return hasActed;
        }
    }

    public void ResetLeagueMatchingMask() => hasBackKeyActed = false;
}
