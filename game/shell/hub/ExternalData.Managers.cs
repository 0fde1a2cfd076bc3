/// <summary>Managers outside of the store that this class may use, too.</summary>
[Offered]
public partial class ExternalData
{
    public static UIManager um => UIManager.instance;
    public static AudioManager am => AudioManager.instance;
}
