using Net;

/// <summary>The player's very first battle, which comes with the program: where it takes place, and which units fight.</summary>
public class InAppGameData
{
    public InAppGameMissionData missionData;
    public InAppGameTeamData teamData;
    public InAppGameTutorialData tutorialData;

    public int GetStageId => missionData.stageId;
    public uint GetMissionId => missionData.missionId;
    public List<int> GetEnemySetIds => missionData.enemySetIds;
    public CharaTeamMissionData GetTeamData => teamData.battleTeamData;
    public OrderedDictionary<string, CharaData> GetUnitStatus => teamData.GetUnitStatus;
    public FriendData GetFriendData => teamData.battleFriendData is { isUseFriend: true } friend ? friend.friendData : null;
}

public class InAppGameMissionData
{
    public int stageId;
    public uint missionId;
    /// <summary>One for each of the mission's maps.</summary>
    public List<int> enemySetIds = [];
}

/// <summary>The units that are lent to the player for this battle.</summary>
public class InAppGameTeamData
{
    public CharaTeamMissionData battleTeamData = new();
    public InAppGameFriendData battleFriendData = new();
    public List<UnitStates> battleUnitStatus = [];

    public int UnitStatusCount => battleUnitStatus.Count;

    /// <summary>The units by their numbers. Empty entries are left out.</summary>
    public OrderedDictionary<string, CharaData> GetUnitStatus =>
        new(battleUnitStatus.Where(static unit => unit.unitStatus.chara_id != 0).Select(static unit => KeyValuePair.Create(unit.uniqueNo, unit.unitStatus)));

    public class UnitStates
    {
        /// <summary>In decimal digits.</summary>
        public string uniqueNo;
        public CharaData unitStatus = new();

        public UnitStates() { }

        public UnitStates(ulong uniqueNo, CharaData unit) => (this.uniqueNo, unitStatus) = ($"{uniqueNo}", unit.Clone());

        public UnitStates Clone() => new() { uniqueNo = uniqueNo, unitStatus = unitStatus.Clone() };
    }
}

public class InAppGameFriendData
{
    public FriendData friendData = new();
    public bool isUseFriend;

    /// <summary>Copies the record, but shares the helper.</summary>
    public InAppGameFriendData Clone() => (InAppGameFriendData)MemberwiseClone();
}

public class InAppGameTutorialData
{
    public int tutorialId;
}

/// <summary>The paths of the packed data.</summary>
public static class InAppGameDataAsset
{
    public const string GetAssetName = "InAppGameData", GetBinExtension = ".bytes", GetAssetBinName = "inappgamedatabin/inappgamedata",
        GetAssetBundlePath = "InAppGameDataBin/" + GetAssetName + GetBinExtension, GetAssetBundleName = GetAssetName + GetBinExtension;
}
