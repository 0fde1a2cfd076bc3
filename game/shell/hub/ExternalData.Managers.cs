/// <summary>Those above the store that its questions may ask, too.</summary>
[Offered]
public partial class ExternalData
{
    public static UIManager um => UIManager.instance;
    public static AudioManager am => AudioManager.instance;
}
