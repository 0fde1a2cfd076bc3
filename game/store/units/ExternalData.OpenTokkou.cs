using Net;
using static GameConfig;

/// <summary>The current bonus units, and the stages where they count. If there are several campaigns, the first one in the server's list counts.</summary>
public partial class ExternalData
{
    // ---- campaigns ----------------------------------------------------------------------------------------------

    /// <summary>Returns the campaigns by their ids.</summary>
    /// <param name="isBattle">Whether to use the time when the battle began, so that no bonus ends in the middle of a battle.</param>
    public OrderedDictionary<int, TokkouCharaData> GetOpenTokkouInfo(bool isBattle)
    {
        var open = new OrderedDictionary<int, TokkouCharaData>();
        var time = isBattle ? userInfo.specialAttackStartTime : TimeUtility.GetNow();
        foreach (var campaign in nm.startUpData?.m_special_attack_open?.Values ?? Enumerable.Empty<TokkouCharaData>())
            if (campaign.op_date <= time && time <= campaign.ed_date) open.TryAdd((int)campaign.special_attack_id, campaign);
        return open;
    }

    /// <summary>Returns the campaigns whose stages are open now.</summary>
    public List<TokkouStageWithDate> GetValidTokkouInfo() => OpenSets(false).Where(set => IsTokkouStageOpen(set.sad)).ToList();

    public bool IsTokkouStageOpen(StageCategory category, int id) => category switch
    {
        StageCategory.League => false,
        StageCategory.RTPvPChamp => id == getOpenLeagueSeasonId && isCompleteBeginnerAchievement,
        StageCategory.Arena => id == getOpenPvPId,
        _ => StageKind.Of(category).isStory || IsOpenDateStage(category, (uint)id),
    };

    private bool IsTokkouStageOpen(SpecialAttackData campaign) => IsTokkouStageOpen((StageCategory)campaign.category, campaign.targetId);

    private IEnumerable<TokkouStageWithDate> OpenSets(bool isBattle) => GetOpenTokkouInfo(isBattle)
        .Select(open => new TokkouStageWithDate(specialAttackDataList.Find(campaign => campaign.specialId == open.Key), open.Value.ed_date))
        .Where(set => set.sad != null);

    /// <summary>Whether a campaign counts in a stage. Campaigns of a story without a target count in all its stages.</summary>
    private bool IsTokkouOf(SpecialAttackData campaign, StageCategory category, int stageId)
    {
        if (category == StageCategory.League) category = StageCategory.RTPvPChamp;
        if (campaign.category != (int)category) return false;
        var kind = StageKind.Of(category);
        return kind.isStory && campaign.targetId == 0 || campaign.targetId == (kind.openNow?.Invoke(this) ?? (uint)stageId);
    }

    // ---- a single unit ------------------------------------------------------------------------------------------

    /// <summary>Returns the unit's bonuses from the first campaign that contains it, or null.</summary>
    public SpecialAttackInputParam SearchTokkouData(Predicate<SpecialAttackData> isWanted, uint charaId, bool isBattle)
    {
        foreach (var set in OpenSets(isBattle))
        {
            if (!isBattle && !IsTokkouStageOpen(set.sad) || !isWanted(set.sad)) continue;
            if (RowOf(set.sad, charaId) is { } row) return row;
        }
        return null;
    }

    public SpecialAttackInputParam GetTokkouChara(uint charaId) => SearchTokkouData(static _ => true, charaId, false);

    public SpecialAttackInputParam GetTokkouChara(StageCategory category, uint charaId, int stageId, bool isBattle) =>
        SearchTokkouData(campaign => IsTokkouOf(campaign, category, stageId), charaId, isBattle);

    /// <summary>Returns the unit's bonuses in the current battle.</summary>
    public SpecialAttackInputParam GetBattleTokkouChara(uint charaId) =>
        GetTokkouChara((StageCategory)userInfo.selectMissionData.category, charaId, userInfo.stageId, true);

    /// <summary>Returns the bonuses of a unit in the battle that the page prepares. Null if no battle is selected.</summary>
    public SpecialAttackInputParam GetComingTokkou(uint charaId)
    {
        var chosen = userInfo.selectMissionData;
        bool isChosen = PageBook.Of((TransitMode)transitParamTo).bonus switch
        {
            BonusUnits.Here => true,
            BonusUnits.OfGuest => MultiplayManager.isInstance && MultiplayManager.instance.connectCaller == MultiplayManager.CallerType.Mail,
            _ => false,
        };
        return isChosen ? GetTokkouChara((StageCategory)chosen.category, charaId, chosen.stage_id, false) : null;
    }

    /// <param name="isCheckCategory">Whether only the selected stage counts, not any stage.</param>
    public bool IsTokkouChara(uint charaId, bool isCheckCategory)
    {
        var chosen = userInfo.selectMissionData;
        return isCheckCategory ? IsTokkouChara(charaId, (StageCategory)chosen.category, chosen.stage_id) : GetTokkouChara(charaId) != null;
    }

    public bool IsTokkouChara(uint charaId, BonusUnits where) => where switch
    {
        BonusUnits.Anywhere => IsTokkouChara(charaId, false),
        BonusUnits.Here => IsTokkouChara(charaId, true),
        BonusUnits.OfGuest => MultiplayManager.isInstance
            && MultiplayManager.instance.connectCaller is not MultiplayManager.CallerType.Default and var caller &&
            IsTokkouChara(charaId, caller == MultiplayManager.CallerType.Mail),
        _ => false,
    };

    public bool IsTokkouChara(uint charaId, StageCategory category, int stageId) => GetTokkouChara(category, charaId, stageId, false) != null;

    /// <summary>Whether it is a bonus unit in any season of the league.</summary>
    public bool IsExistTokkouInLeague(uint charaId) =>
        OpenSets(false).Any(set => set.sad.category == (int)StageCategory.RTPvPChamp && RowOf(set.sad, charaId) != null);

    private static SpecialAttackInputParam RowOf(SpecialAttackData campaign, uint charaId) =>
        campaign.specialAttackInputParamList.Find(row => row.charaId == charaId);

    // ---- all units ----------------------------------------------------------------------------------------------

    public bool IsExistTokkou() => OpenSets(false).Any(set => IsTokkouStageOpen(set.sad));

    /// <summary>
    /// Whether there are bonus units for the selected stage. If so, the result is kept for the whole category until the list of stages opens again.
    /// </summary>
    public bool IsExistTokkou(StageCategory category)
    {
        if (category is < StageCategory.Story or > StageCategory.RTPvPChamp or StageCategory.League) return false;
        if (cacheIsExistTokkou?.sad.category == (int)category) return true;
        cacheIsExistTokkou = GetValidTokkouInfo().Find(set => IsTokkouOf(set.sad, category, userInfo.stageId));
        return cacheIsExistTokkou != null;
    }

    public void DeleteCacheExistTokkou() => cacheIsExistTokkou = null;

    public string GetLimitTokkouTime(int year, int month, int day, int hour, int minute, int second) =>
        GetLanguageData("system_978", year, month, day, hour, minute);

    /// <summary>Returns the end in the player's time zone. Empty if there is no end.</summary>
    public string GetTokkouEnd(DateTime end)
    {
        if (IsForeverTime(end)) return "";
        var own = TimeUtility.CalcTimeDifference(end);
        return GetLimitTokkouTime(own.Year, own.Month, own.Day, own.Hour, own.Minute, own.Second);
    }
}
