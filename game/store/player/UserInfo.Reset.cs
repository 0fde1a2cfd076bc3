using System.Reflection;

public partial class UserInfo
{
    private static readonly FieldInfo[] PlayersOwn = typeof(UserInfo)
        .GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
        .Where(field => !field.IsDefined(typeof(SurvivesResetAttribute))).ToArray();

    /// <summary>Makes room for another player on the same device.</summary>
    public void ParamReset()
    {
        var first = FirstStart();
        foreach (var field in PlayersOwn) field.SetValue(this, field.GetValue(first));
    }

    public void Reset()
    {
        ParamReset();
        Save();
    }

    private static UserInfo FirstStart() => new()
    {
        authData = new(), playerData = new(), dateData = new(), boxListData = new(), publishData = new(),
        hash = "", enemySets = [], dropUnitsData = [], dropGemsData = [],
        searchRoomId = "", inputRoomPassword = "", roomSetting = new(),
        pointShopFilter = new(), playActions = [], missionIds = [], towerUsedTeams = [],
        opponentPlayerData = new() { cycleId = uint.MaxValue },
        leader = new(), friendData = new(),
        isTowerFirstTime = true, isBootDownload1st = true, isDownload1st = true,
    };
}
