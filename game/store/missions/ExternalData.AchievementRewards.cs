using Net;
using static GameConfig;
using AchievementsCategory = DadododAchievementsAsset.AchievementsCategory;
using AchievementsReward = InfiniteScrollAchievementsRewardListItem.AchievementsReward;
using Keys = System.Collections.Generic.OrderedDictionary<string, System.Collections.Generic.OrderedDictionary<string, Net.AchievementKeyData>>;

/// <summary>Receives the rewards of tasks, and finds those that can still be won.</summary>
public partial class ExternalData
{
    private static readonly int[] PanelCategories =
        Enum.GetValues<AchievementsCategory>().Select(category => (int)category).Where(IsPanelMissionCategory).Order().ToArray();

    // ---- receiving ----------------------------------------------------------------------------------------------

    /// <summary>Converts the keys to the form that the server expects: by ids, then by days.</summary>
    public static Keys ConvertAchievementKeyListToDictionary(List<AchievementKeyData> keys)
    {
        var byId = new Keys();
        foreach (var key in keys ?? [])
        {
            string id = IdText.Of(key.achievement_id);
            if (!byId.TryGetValue(id, out var days)) byId[id] = days = new();
            days.TryAdd(key.daily_date, key);
        }
        return byId;
    }

    /// <summary>Returns the first day of a task that is completed, but not received. Null if there is none.</summary>
    public AchievementKeyData IsCompleteAchievementNoSendReward(uint id) =>
        achievementData?.u_achievement?.GetValueOrDefault(IdText.Of(id))?.Values
            .FirstOrDefault(known => known is { achieved_flag: not 0, send_flag: 0 }) is { } known
            ? KeyOf(known) : null;

    /// <summary>Receives the reward of a task. Fails if there is none to receive.</summary>
    public void GetClearAchievementReward(uint id, Action complete, Action fail)
    {
        if (FindReceivable(id) is { } key) Receive([key], complete);
        else fail?.Invoke();
    }

    /// <summary>For the tutorial's tasks, the server decides whether they are completed.</summary>
    private AchievementKeyData FindReceivable(uint id) => GetAchievementCategory(id) switch
    {
        null => null,
        AchievementsCategory.Tutorial => new(id, false),
        _ => IsCompleteAchievementNoSendReward(id),
    };

    private static void Receive(List<AchievementKeyData> keys, Action complete) => nm.AchievementGet(ConvertAchievementKeyListToDictionary(keys), answer =>
    {
        if (NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) complete?.Invoke();
    });

    /// <summary>Returns the completed tasks of some categories whose rewards haven't been received.</summary>
    public List<AchievementKeyData> GetUnreceivedAchievements(Predicate<AchievementsCategory> isMeant) => u_achievementList
        .Where(known => known is { achieved_flag: not 0, send_flag: 0 } && GetAchievementCategory(known.achievement_id) is { } category && isMeant(category))
        .Select(KeyOf).ToList();

    /// <summary>Called after rewards were received, so that pages can update their lists.</summary>
    public Action achievementListInitEvents;

    /// <summary>Receives several rewards at once and passes their sum to the callback. Without any keys, nothing is requested.</summary>
    public void ReceiveAchievements(List<AchievementKeyData> keys, Action<List<BoxData>> received)
    {
        var rewards = keys.Select(GetAchievementsData).Where(static master => master?.rewardData != null)
            .SelectMany(static master => BoxData.GetConvertRewardDataToBoxData(master.rewardData))
            .GroupBy(static reward => (reward.type, reward.SeqId)).Select(static same =>
            {
                same.First().num = (uint)same.Sum(static reward => reward.num);
                return same.First();
            }).ToList();
        if (keys.Count > 0) Receive(keys, () =>
        {
            received(rewards);
            achievementListInitEvents?.Invoke();
        });
    }

    // ---- the end of tasks ---------------------------------------------------------------------------------------

    /// <summary>Returns null if the task isn't completed or has already been received.</summary>
    public DateTime? GetReceivingExpiryDate(AchievementKeyData key) =>
        FindAchievement(key.achievement_id, key.daily_date) is { achieved_flag: not 0, send_flag: 0 } known ? EndOf(known) : null;

    /// <summary>Returns tasks that are no longer shown, but may still have a reward. Only the server can decide whether they do.</summary>
    public List<AchievementData> getExpiredReceivableAchevementList(int? only = null)
    {
        var visible = getAchievementOpenDataList.Select(achievement => (uint)achievement.id).ToHashSet();
        string today = TimeUtility.GetNow().ToString(AchievementData.daily_date_format);
        return u_achievementList.FindAll(known => GetAchievementCategory(known.achievement_id) is { } category && (only ?? (int)category) == (int)category &&
            known.send_flag == 0 && (category == AchievementsCategory.Daily ? known.daily_date != today : !visible.Contains(known.achievement_id)));
    }

    // ---- panels -------------------------------------------------------------------------------------------------

    /// <summary>Whether a task is completed, and its reward is received or not, as requested.</summary>
    public bool IsClearAchievement(uint id, bool isReceive) => FindFirstDay(id) is { achieved_flag: not 0 } known && known.send_flag != 0 == isReceive;

    public bool IsChallengeAchievement(uint id) => FindFirstDay(id) is not { achieved_flag: not 0 };

    public bool IsOpenPanelMission(uint id, bool isReceive) => IsChallengeAchievement(id) || IsClearAchievement(id, isReceive);

    /// <summary>Returns the reward for completing a whole panel.</summary>
    public AchievementMasterOpenData getAllClearRewardData(List<AchievementMasterOpenData> panel) =>
        panel.Find(achievement => IsExsistAllClearRewardData(achievement.id));

    public bool IsExsistAllClearRewardData(int id) => playerParamInfo.panelMission.allClearBonusAchievementIdList.Contains(id);

    /// <summary>Opens the window that was postponed until the panel has shown its rewards.</summary>
    public void OpenAllGetRewardDialog()
    {
        var open = SetAllGetRewardDialogCallback;
        SetAllGetRewardDialogCallback = null;
        open?.Invoke();
    }

    private AchievementData FindFirstDay(uint id) => achievementData?.u_achievement?.GetValueOrDefault(IdText.Of(id))?.Values.FirstOrDefault();

    // ---- rewards that can still be won --------------------------------------------------------------------------

    public bool IsExistTargetLimitedReward(PresentItemType presentItemType, uint value) =>
        IsStillToWin((int)AchievementsCategory.Limited, presentItemType, value);

    public bool IsExistTargetPanelMissionReward(PresentItemType presentItemType, uint value) =>
        PanelCategories.Any(category => IsStillToWin(category, presentItemType, value));

    /// <summary>Only searches for units, regardless of the given type.</summary>
    public bool IsExistExpiredReceivableLimitedReward(PresentItemType presentItemType, uint value) =>
        getExpiredReceivableAchevementList((int)AchievementsCategory.Limited)
            .Exists(known => Gives(FindMaster(known.achievement_id).rewardData, PresentItemType.Charactor, value));

    private bool IsStillToWin(int category, PresentItemType kind, uint value) => GetAchievementCategoryMasterOpenDataList(category).Exists(achievement =>
        FindAchievement((uint)achievement.id, AchievementData.daily_date_default) is not { send_flag: not 0 }
            && Gives(achievement.getSettingData.rewardData, kind, value));

    /// <summary>Whether a reward contains a certain unit, or any amount of another item.</summary>
    private static bool Gives(RewardCommon reward, PresentItemType kind, uint value) => reward?.GetRewardItemTypes().Exists(item =>
        item.itemType == (uint)kind && (kind == PresentItemType.Charactor ? item.value == value : item.value != 0)) == true;
}

[Offered]
public partial class ExternalData
{
    /// <summary>Returns the rows of a list of tasks.</summary>
    public List<AchievementsReward> GetTrialDataList(List<AchievementMasterOpenData> visible) =>
        visible?.ConvertAll(static achievement => new AchievementsReward(achievement, new((uint)achievement.id, false)));

    public bool IsGetClearAchievementReward(uint id) => FindReceivable(id) != null;

    /// <summary>Receives the completed tasks of a panel, except the reward for completing all of them.</summary>
    public void AllGetClearAchievementReward(List<uint> ids, uint allClearId, Action callback)
    {
        var keys = ids.Where(id => id != allClearId).Select(IsCompleteAchievementNoSendReward).Where(key => key != null).ToList();
        if (keys.Count > 0) Receive(keys, () =>
        {
            foreach (var key in keys.Where(key => GetAchievementCategory(key.achievement_id) != null))
                userInfo.AddSawDailyAchievementList(key.daily_date, key.achievement_id);
            callback?.Invoke();
        });
    }

    /// <summary>Returns the keys without those of the given categories.</summary>
    public List<AchievementKeyData> GetUnreceivedRewardList(List<AchievementKeyData> keys, List<int> categories) =>
        keys.FindAll(key => GetAchievementCategory(key.achievement_id) is { } category && !categories.Contains((int)category));

    public Keys GetExpiredReceivableAchevementRequestData(int? only = null) =>
        ConvertAchievementKeyListToDictionary(getExpiredReceivableAchevementList(only).ConvertAll(KeyOf));

    /// <summary>Also selects the category.</summary>
    public bool IsOpenPanelMission(int category)
    {
        achieveCategory = category;
        return GetTrialDataList(getAchievementOpenDataCategoryList).Exists(static row => row.edDate >= TimeUtility.GetNow());
    }

    /// <summary>Whether all rewards of a panel have been received, except the one for completing all of it.</summary>
    public bool CheckAllClearPanelMission(List<AchievementMasterOpenData> panel, Action callback)
    {
        if (panel.Exists(achievement => !IsExsistAllClearRewardData(achievement.id) && !IsClearAchievement((uint)achievement.id, true))) return false;
        callback?.Invoke();
        return true;
    }
}
