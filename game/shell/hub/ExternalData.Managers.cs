/// <summary>Those above the store that its questions may ask, too.</summary>
[Awaiting("questions that lead to a page or are heard")]
public partial class ExternalData
{
    public static UIManager um => UIManager.instance;
    public static AudioManager am => AudioManager.instance;
}
