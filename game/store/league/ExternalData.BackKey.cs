/// <summary>Prevents the back key from leaving a match.</summary>
public partial class ExternalData
{
    private bool hasBackKeyActed;

    /// <summary>Whether an opponent has been found and the battle is being prepared.</summary>
    public bool isMatched { get; set; }

    /// <summary>Whether the back key has already acted since all fingers left the screen. Reading this property counts as the action.</summary>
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
