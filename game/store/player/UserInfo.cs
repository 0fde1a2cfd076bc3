using Net;

/// <summary>
/// The player's record: the last state from the server, and data that only this device stores. It is saved as a whole, after almost every change. The other
/// files of this class contain its parts.
/// </summary>
public partial class UserInfo
{
    public enum HardMissionState { NotOpen, OpenNow, IsOpen }

    public DateTime specialAttackStartTime;
    public string searchRoomId, inputRoomPassword;
    /// <summary>Things that the player hasn't looked at yet. The same is true for the lists below.</summary>
    public List<uint> newAlbums = [], newBeginners = [];
    public List<ulong> newCharas = [];
    public List<uint> newCharaMaterials = [], newMissions = [];
    public List<int> beginnerSignScrollStageIds = [];
    /// <summary>Friends whose pages were already opened. All others are marked as new.</summary>
    public List<ulong> newFriends = [];
    public List<uint> sawJewelShopItems = [], sawJewelLimitedShopItems = [], playPvPPhantomCutIn = [];
    [SurvivesReset] public List<uint> getAchievements = [];
    /// <summary>Completed tasks whose rewards haven't been received yet.</summary>
    public List<AchievementKeyData> getAchievementList = [];
    public List<uint> sawAchievements = [];
    public List<AchievementKeyData> sawDailyAchievementKeyDataList = [];
    public List<int> sawAchievementCategoryOpenRankList = [];
    /// <summary>The player's rank when each task began.</summary>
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
    /// <summary>The player's arena points and league title when last shown. They only decrease when the arena or the league has started again.</summary>
    public long? readArenaPoints;
    public uint? readLeagueTitle;
    /// <summary>The number of messages that the player has seen in the list, but not opened.</summary>
    public int unreadMails;
    [SurvivesReset] public int saveSlot;
    /// <summary>Whether the client uses its own data, without a server.</summary>
    public bool isLocalPlayMode;
}
