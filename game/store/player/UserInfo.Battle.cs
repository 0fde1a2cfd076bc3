using Net;
using System.Text.Json.Serialization;

public partial class UserInfo
{
    /// <summary>The battle in progress; while it is set the battle can be rejoined.</summary>
    public string hash;
    public List<uint> enemySets;
    public List<DropUnitData> dropUnitsData;
    public List<DropGemData> dropGemsData;
    public uint rejoinCount;
    /// <summary>The hash belongs to a league match.</summary>
    public bool isMatchingHash;
    public List<uint> supportCharas = [];
    /// <summary>By team owner.</summary>
    public OrderedDictionary<string, uint> playerLucks = new();
    public CharaData leader;
    /// <summary>The support chosen for the next battle.</summary>
    public FriendData friendData;

    /// <summary>Unix seconds from which stamina and arena energy recover.</summary>
    public int staminaLastUpdate, _pvpLastUpdate;

    [JsonIgnore] public int _pvpRanking;

    public bool isTowerFirstTime;
    public List<TowerTeamData> towerTeams;
    public List<uint> towerUsedTeams;
    public uint towerDefeat;
    /// <summary>All that were sent into the battle, the last one at the end.</summary>
    public List<uint> towerSentTeams;
    /// <summary>For each tower mission the maps whose point was taken, separated by commas.</summary>
    public OrderedDictionary<string, string> isGetTowerTavolenPoint;

    public int pvpRanking => _pvpRanking;

    public bool isFriendData => friendData != null && friendData.chara_id != 0;

    public void SavePvPRanking(int ranking) => _pvpRanking = ranking;
}
