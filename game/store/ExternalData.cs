/// <summary>
/// The game's model: the master tables, the player's record and the answers to what screens and battles ask about them. Its files hold
/// one concern each, with the fields that belong to it.
/// </summary>
public partial class ExternalData : SingleObject<ExternalData>
{
    [SurvivesReset] public PlayerParamInfo playerParamInfo = new();
    [SurvivesReset] public UserInfo userInfo = new();

    /// <summary>What is closed for maintenance.</summary>
    [SurvivesReset] public List<StatusCode> mainteFunctionStatusCodeList = [];

    public void UpdateMaintenance(StatusCode code, bool isAdd)
    {
        mainteFunctionStatusCodeList.Remove(code);
        if (isAdd) mainteFunctionStatusCodeList.Add(code);
    }

    /// <summary>The last day of each month; that of February in a leap year. Index 0 is no month.</summary>
    public readonly int[] lastDays = [0, 31, 29, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31];

    public static ResourceManager rm => ResourceManager.instance;
    public static NetworkManager nm => NetworkManager.instance;

    protected override void OnCreated() => userInfo = UserInfo.LoadFor(NetworkManager.isServerWithin ? "" : NetworkManager.ownServer ?? "");
}

[Offered]
public partial class ExternalData
{
    public static ABRManager abrm => ABRManager.instance;

    /// <summary>Names this installation to the server.</summary>
    public string getConsumeKey => userInfo.consumekey;

    public bool isPlayerStatusData => userInfo?.playerData?.u_status != null;
}
