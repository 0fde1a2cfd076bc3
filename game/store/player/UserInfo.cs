using Net;

/// <summary>
/// The player's record: the last state that the server told, and what only this device knows. It is saved whole, after almost every
/// change. Its other files hold its parts by concern.
/// </summary>
public partial class UserInfo
{
    public enum HardMissionState { NotOpen, OpenNow, IsOpen }

    public DateTime specialAttackStartTime;
    public string searchRoomId, inputRoomPassword;
    /// <summary>Not yet looked at, like the lists below.</summary>
    public List<uint> newAlbums = [], newBeginners = [];
    public List<ulong> newCharas = [];
    public List<uint> newCharaMaterials = [], newMissions = [];
    public List<int> beginnerSignScrollStageIds = [];
    /// <summary>Friends that were opened already: whoever is missing here is new.</summary>
    public List<ulong> newFriends = [];
    public List<uint> sawJewelShopItems = [], sawJewelLimitedShopItems = [], playPvPPhantomCutIn = [];
    [SurvivesReset] public List<uint> getAchievements = [];
    /// <summary>Achieved and not yet received.</summary>
    public List<AchievementKeyData> getAchievementList = [];
    public List<uint> sawAchievements = [];
    public List<AchievementKeyData> sawDailyAchievementKeyDataList = [];
    public List<int> sawAchievementCategoryOpenRankList = [];
    /// <summary>The player's rank when each achievement began.</summary>
    public OrderedDictionary<string, uint> startAchievementRankList = new();
    public OrderedDictionary<string, List<uint>> sawPvPPhantomDialog = new();
    public DateTime lastTavolenVisit;
    public OrderedDictionary<string, List<bool>> pointShopFilter;

    public RoomSettingData roomSetting;
    public List<string> playActions;
    public int staminaForDisplay;
    public byte product_limit_lift_flag;
    public bool isStaminaReserved;
    public int reservedStamina, reservedLastStaminaTime;
    public OrderedDictionary<string, InfiniteScrollItemBase.SFState.Data> sfStates = new();
    public uint recoverUnitTypeVersion;
    public int unitSortNo, friendSortNo;
    public bool unitSortOrderReverse, friendSortOrderReverse;
    public int requestCount;
    public HashSet<ulong> readedMails = [];
    /// <summary>What the player read last about himself. It only falls when the arena or the league has begun anew.</summary>
    public long? readArenaPoints;
    public uint? readLeagueTitle;
    /// <summary>Seen in the list, but not opened.</summary>
    public int unreadMails;
    [SurvivesReset] public int saveSlot;
    /// <summary>The client plays from its own data, without the server.</summary>
    public bool isLocalPlayMode;
}
