using Net;
using static GameConfig;

/// <summary>The rewards of a battle. The server decides about them, and the client only reports what was gained and from which enemies.</summary>
public partial class ExternalData
{
    /// <summary>In tenths of a percent.</summary>
    private const int SureDrop = 1000;

    /// <summary>Drops of a higher rarity are listed under this one.</summary>
    private const int HighestDropRarity = 4;

    /// <param name="lucky">The contents of the lucky box. They aren't counted here, because the result shows them separately.</param>
    public uint GetMissionCoins(PlayerStatusData result_status, OrderedDictionary<string, EventInfoData> lucky = null) =>
        Rest(result_status.coin, getPlayerCoin_Unlimit + SumOf(lucky, PresentItemType.Coin));

    public uint GetMissionFriendPoints(PlayerStatusData result_status, OrderedDictionary<string, EventInfoData> lucky) =>
        Rest(result_status.friend_point, getFriendPoint + SumOf(lucky, PresentItemType.FriendPoint));

    public static uint SumOf(OrderedDictionary<string, EventInfoData> lines, PresentItemType type) =>
        (uint)Lines(lines).Where(line => line.type == (uint)type).Sum(line => line.num);

    public uint GetMissionExp(PlayerStatusData result_status) => Rest(result_status.player_exp, getPlayerExp);

    public int GetTotalLuckDropRate(int missionRate, int leaderRate) => Math.Clamp(missionRate + leaderRate, 0, SureDrop);

    /// <summary>Returns the factors of a stage's campaigns, or 1 for those that aren't open.</summary>
    public Dictionary<MissionCampaignType, float> GetStageCampaignData(uint targetStageId, MissionCampaignType[] checkCampaigns)
    {
        var running = GetMissionCampaigns(targetStageId);
        return checkCampaigns.ToDictionary(campaign => campaign, campaign => running.GetValueOrDefault(campaign, 1));
    }

    /// <summary>Only the first line of the reward counts.</summary>
    public static int getRewardValue(OrderedDictionary<string, EventInfoData> eventInfoData, PresentItemType rewardType) =>
        eventInfoData is { Count: > 0 } && eventInfoData.GetAt(0).Value is var line && line.type == (uint)rewardType ? (int)line.num : 0;

    /// <summary>Returns the unit of a line, or null for other items.</summary>
    public static CharaData CreateNetCharaData(EventInfoData eventInfo) =>
        eventInfo.type != (uint)PresentItemType.Charactor || eventInfo.chara_id == 0 ? null : new CharaData((CharaUnitData)eventInfo) { plus_sp = 0 };

    /// <summary>The units that can drop in the current battle, by rarity.</summary>
    [Offered]
    public OrderedDictionary<int, List<Unit>> getBattleDropUnitDatas
    {
        get
        {
            var drops = ResourceManager.Index(Enumerable.Range(1, HighestDropRarity), rarity => rarity, _ => new List<Unit>());
            foreach (var unit in missionDrops.SelectMany(map => map.enemy).Select(GetMaster).Where(unit => unit.id != 0))
            {
                int rarity = Math.Min(unit.rare, HighestDropRarity);
                if (!drops.TryGetValue(rarity, out var list)) drops[rarity] = list = [];
                list.Add(unit);
            }
            return drops;
        }
    }

    // ---- players in the same battle -----------------------------------------------------------------------------

    /// <summary>The other players of the room. For a guest, the host comes first.</summary>
    public List<FriendData> getMultiPlayerList
    {
        get
        {
            var guests = Lines(multi_player_list.multi_guest);
            return GetMissionPlayMode() switch
            {
                MissionPlayMode.MultiHost => guests.Select(guest => new FriendData(guest)).ToList(),
                MissionPlayMode.MultiGuest => guests.Where(guest => guest.player_id != getPlayerId).Prepend(multi_player_list.multi_host)
                    .Where(player => player != null).Select(player => new FriendData(player)).ToList(),
                _ => [],
            };
        }
    }

    /// <summary>The players who can be asked to become friends.</summary>
    public List<FriendData> getFirstMeetingPlayerList => GetMissionPlayMode() == MissionPlayMode.Solo ? [userInfo.friendData] : getMultiPlayerList;

    // ---- jewels for groups of missions --------------------------------------------------------------------------

    /// <summary>The numbers of a stage's groups and of the cleared ones, and their jewels.</summary>
    public class RewardJewelInfo
    {
        public int groupCount, clearCount, jewelNow, jewelTotal;
    }

    public RewardJewelInfo GetRewardJewelInfo(List<uint> stageMissionList)
    {
        var info = new RewardJewelInfo();
        foreach (var group in rewardJewelDataList.rewardJewelList)
        {
            var missions = Ids(group);
            int own = missions.TakeWhile(stageMissionList.Contains).Count();
            if (own > 0) info.groupCount++;
            if (own < missions.Count) continue;
            info.jewelTotal += group.reward;
            if (own == 0 || group.missionIdList.Count != missions.Count(mission => IsClearMission(playerMissions, mission))) continue;
            info.clearCount++;
            info.jewelNow += group.reward;
        }
        return info;
    }

    /// <summary>Returns the text about the jewels for the mission that will bring them: the last one of a story, otherwise the only one that is left.</summary>
    [Offered]
    public string GetRewardJewelText(uint _mission_id)
    {
        if (rewardJewelDataList.rewardJewelList.Find(group => group.missionIdList.Contains($"{_mission_id}")) is not { } group) return "";
        var open = Ids(group).FindAll(mission => !IsMissionClear(mission));
        bool isNext = StageKind.Of(GetMissionCategoryId(_mission_id)).isStory ? group.missionIdList[^1] == $"{_mission_id}"
            && !IsMissionClear(_mission_id) : open is [var last] && last == _mission_id;
        return isNext ? GetLanguageData("system_725", group.reward) : "";
    }

    private static List<uint> Ids(RewardJewelData group) =>
        group.missionIdList.Select(text => uint.TryParse(text, out uint id) ? id : 0).Where(id => id != 0).ToList();

    // ---- display ------------------------------------------------------------------------------------------------

    /// <summary>The reasons why the player receives something.</summary>
    public enum PaymentItemType
    {
        None, SubMissionClear, MissionFirstClear, PvP_FloorUp, Purchase_Bonus, DropComplete, GashaAdditionEvent, SpecialLoginBonus, ComebackLoginBonus,
        TowerComepleteClear, PanelMissionClear, PanelMissionAllClear, PvP_PhantomReward, AchievementReward, AchievementWindowReward,
    }

    /// <summary>Combines all units of a kind in one line, at the place of the last one.</summary>
    public static List<BoxData> BatchingPresent(IEnumerable<BoxData> presents)
    {
        var all = presents.ToList();
        return all.Where((present, i) => !IsUnit(present) || !all.Skip(i + 1).Any(later => IsSame(later, present)))
            .Select(present => IsUnit(present)
                ? new BoxData((CharaUnitData)present) { type = present.type, num = (uint)all.Where(other => IsSame(other, present))
                    .Sum(static other => other.num) } : present).ToList();

        static bool IsUnit(BoxData present) => present.ItemType == PresentItemType.Charactor;
        static bool IsSame(BoxData one, BoxData other) => IsUnit(one) && one.chara_id == other.chara_id;
    }
}
