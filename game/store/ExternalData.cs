/// <summary>
/// The game's data: the master tables, the player's record, and methods with which screens and battles read them. Each file of this class contains one subject,
/// with its own fields.
/// </summary>
public partial class ExternalData : SingleObject<ExternalData>
{
    [SurvivesReset] public PlayerParamInfo playerParamInfo = new();
    [SurvivesReset] public UserInfo userInfo = new();

    /// <summary>The functions that are closed for maintenance.</summary>
    [SurvivesReset] public List<StatusCode> mainteFunctionStatusCodeList = [];

    public void UpdateMaintenance(StatusCode code, bool isAdd)
    {
        mainteFunctionStatusCodeList.Remove(code);
        if (isAdd) mainteFunctionStatusCodeList.Add(code);
    }

    /// <summary>The last day of each month, in a leap year. Index 0 is unused.</summary>
    public readonly int[] lastDays = [0, 31, 29, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31];

    public static ResourceManager rm => ResourceManager.instance;
    public static NetworkManager nm => NetworkManager.instance;

    protected override void OnCreated() => userInfo = UserInfo.LoadFor(NetworkManager.isServerWithin ? "" : NetworkManager.ownServer ?? "");
}

[Offered]
public partial class ExternalData
{
    public static ABRManager abrm => ABRManager.instance;

    /// <summary>Identifies this installation to the server.</summary>
    public string getConsumeKey => userInfo.consumekey;

    public bool isPlayerStatusData => userInfo?.playerData?.u_status != null;
}
