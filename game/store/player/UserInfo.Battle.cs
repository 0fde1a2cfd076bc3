using Net;
using System.Text.Json.Serialization;

public partial class UserInfo
{
    /// <summary>The id of the battle in progress. While it is set, the battle can be rejoined.</summary>
    public string hash;
    public List<uint> enemySets;
    public List<DropUnitData> dropUnitsData;
    public List<DropGemData> dropGemsData;
    public uint rejoinCount;
    /// <summary>Whether the hash belongs to a league match whose result has to be reported.</summary>
    public bool isMatchingHash;
    public List<uint> supportCharas = [];
    /// <summary>The luck of the team's leaders, by their owners.</summary>
    public OrderedDictionary<string, uint> playerLucks = new();
    public CharaData leader;
    /// <summary>The helper that was chosen for the next battle.</summary>
    public FriendData friendData;

    /// <summary>The Unix times from which stamina and arena energy recover.</summary>
    public int staminaLastUpdate, _pvpLastUpdate;

    [JsonIgnore] public int _pvpRanking;

    public bool isTowerFirstTime;
    public List<TowerTeamData> towerTeams;
    public List<uint> towerUsedTeams;
    public uint towerDefeat;
    /// <summary>All teams that were sent into the battle, in this order.</summary>
    public List<uint> towerSentTeams;
    /// <summary>The maps whose point was received, for each tower mission. They are separated by commas.</summary>
    public OrderedDictionary<string, string> isGetTowerTavolenPoint;

    public int pvpRanking => _pvpRanking;

    public bool isFriendData => friendData != null && friendData.chara_id != 0;

    public void SavePvPRanking(int ranking) => _pvpRanking = ranking;
}
