using System.Reflection;

public partial class UserInfo
{
    private static readonly FieldInfo[] Everything = typeof(UserInfo).GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
    private static readonly FieldInfo[] PlayersOwn = Everything.Where(field => !field.IsDefined(typeof(SurvivesResetAttribute))).ToArray();

    /// <summary>Resets everything that belongs to the player, so that another player can use the device.</summary>
    public void ParamReset() => BeginAnew(PlayersOwn);

    public void Reset()
    {
        ParamReset();
        Save();
    }

    /// <summary>Deletes the account from the device, with all settings and consents.</summary>
    public void ResetAccountData()
    {
        Preferences.DeleteAll();
        BeginAnew(Everything);
        Save();
    }

    private void BeginAnew(FieldInfo[] fields)
    {
        var first = FirstStart();
        foreach (var field in fields) field.SetValue(this, field.GetValue(first));
    }

    private static UserInfo FirstStart() => new()
    {
        authData = new(), playerData = new(), dateData = new(), boxListData = new(), publishData = new(),
        hash = "", enemySets = [], dropUnitsData = [], dropGemsData = [],
        searchRoomId = "", inputRoomPassword = "", roomSetting = new(),
        pointShopFilter = new(), playActions = [], missionIds = [], towerUsedTeams = [], towerSentTeams = [],
        opponentPlayerData = new() { cycleId = uint.MaxValue },
        leader = new(), friendData = new(),
        isTowerFirstTime = true, isBootDownload1st = true, isDownload1st = true,
    };
}
