using System.Text;
using Net;
using static GameConfig;

/// <summary>Texts with pictures that say where a unit can be found. A source that doesn't offer the unit now returns an empty text.</summary>
public partial class ExternalData
{
    private const int TitlePiece = 40;

    // ---- rewards ------------------------------------------------------------------------------------------------

    public string GetMaterialLeagueRankingText(uint unitId) =>
        IsExistTargetLeagueRankingReward(PresentItemType.Charactor, unitId) ? UnitOf(unitId, "common_name_633", "common_name_652") : "";

    public string GetMaterialLeagueTitleText(uint unitId) =>
        IsExistTargetLeagueTitleReward(PresentItemType.Charactor, unitId) ? UnitOf(unitId, "common_name_633", "system_1023") : "";

    public string GetMaterialArenaFloorText(uint unitId) =>
        IsExistTargetPvPFloorReward(PresentItemType.Charactor, unitId) ? UnitOf(unitId, "common_name_55", "ui_arena_0134") : "";

    public string GetMaterialArenaRankingText(uint unitId) =>
        IsExistTargetPvPRankingReward(PresentItemType.Charactor, unitId) ? UnitOf(unitId, "common_name_55", "ui_arena_0132") : "";

    public string GetMaterialAchievementsLimitedText(uint unitId)
    {
        if (IsExistTargetLimitedReward(PresentItemType.Charactor, unitId)) return UnitOf(unitId, "common_name_620");
        if (IsExistTargetPanelMissionReward(PresentItemType.Charactor, unitId)) return UnitOf(unitId, "PanelMission_Top");
        return IsExistExpiredReceivableLimitedReward(PresentItemType.Charactor, unitId) ? UnitOf(unitId, "common_name_620") : "";
    }

    public bool IsExistTargetLeagueRankingReward(PresentItemType presentItemType, uint value) => getOpenLeagueCycleId is not 0 and var cycle &&
        GetLeagueRankingDatas(cycle)?.Exists(ranks => ranks.rewards.Exists(reward => Gives(reward, presentItemType, value))) == true;

    public bool IsExistTargetLeagueTitleReward(PresentItemType presentItemType, uint value) => getOpenLeagueCycleId is not 0 and var cycle &&
        GetLeagueLeagueIds().Exists(league => GetLeagueTitleRewards(cycle, league).Values.Any(title => Gives(title.reward, presentItemType, value)));

    /// <summary>Only the rewards of floors above the player's can still be won.</summary>
    public bool IsExistTargetPvPFloorReward(PresentItemType presentItemType, uint value) =>
        getPvPFloorRewards.Values.Any(reward => reward.floor > getPlayerPvPFloorCount && Gives(reward, presentItemType, value));

    public bool IsExistTargetPvPRankingReward(PresentItemType presentItemType, uint value) =>
        getPvPRankingRewards.Values.Any(reward => Gives(reward, presentItemType, value));

    private string UnitOf(uint unitId, params string[] heading) => $"■{string.Join(' ', heading.Select(GetLanguageData))}\n$(OBJECT)unit_{unitId}$";

    // ---- missions -----------------------------------------------------------------------------------------------

    /// <summary>Lists the unit that evolves into this one, and the missions that drop it, by category.</summary>
    public string GetMaterialMissionText(uint unitId)
    {
        var text = new StringBuilder();
        if (units.Values.FirstOrDefault(unit => unit.evoId == unitId) is { } before) text.Append(UnitOf((uint)before.id, "common_name_13"));
        var lines = new SortedDictionary<StageCategory, StringBuilder>();
        int last = 0;
        foreach (var drop in (unitDropMissionData[(int)unitId] ?? []).OrderBy(drop => drop.missionId))
        {
            if (GetCacheStageData(drop.missionId) is not { } stage || GetMissionInfo(drop.missionId) is not { } mission) continue;
            if (!IsOpenStage((uint)stage.id) && !stage.isUnitDropAdress || mission.onlyOnce && IsMissionClear(drop.missionId)) continue;
            var category = (StageCategory)GetStageCategoryId(stage.id);
            bool hasBanner = stage.id != last && StageKind.Of(category).isEvent;
            if (hasBanner && IsBannerAwaited(stage.id)) continue;
            last = stage.id;
            if (!lines.TryGetValue(category, out var own)) lines[category] = own = new();
            if (hasBanner) own.Append($"$(OBJECT){stage.id}$\n");
            string title = GetLanguageData(mission.langMissionTitleId);
            int level = title.IndexOf("\u00A0[sub]", StringComparison.Ordinal) is >= 0 and var place ? place : title.Length; // a split markup tag would be visible
            own.Append($"\u3000\u3000・{string.Join("\n\u3000\u3000\u3000", title[..level].Separate(TitlePiece))}{title[level..]}\n");
        }
        foreach (var (category, own) in lines) text.Append($"■{GetCategoryText(category)}\n").Append(own);
        return text.ToString();
    }

    /// <summary>Whether the server has a banner for the stage that isn't downloaded yet. Other banners are in the bundles.</summary>
    private bool IsBannerAwaited(int stageId)
    {
        string name = string.Format(playerParamInfo.useDownLoadBannerFormat, stageId);
        return !eventMissionBanners.IsCache(name) && GetDivisionBannsers(BannerType.EventMission).Exists(banner => banner.popup == name);
    }

    public static string GetCategoryText(StageCategory category) => instance.GetLanguageData(StageKind.Of(category).name);

    [Offered]
    public static string GetLimitedCoinDropMessage(string subtitle, uint itemId) => itemId == 0 ? "" : $"{subtitle}\n$(OBJECT)item_{itemId}$";

    // ---- exchange shops -----------------------------------------------------------------------------------------

    public string GetMaterialJewelShopText(uint unitId)
    {
        var text = new StringBuilder();
        foreach (var shop in Enum.GetValues<JewelShopType>().Where(shop => IsExistJewelShopItem(unitId, nm.GetTavolenProductList(shop))))
            text.Append(UnitOf(unitId, shop switch { JewelShopType.Trial => "common_name_617", JewelShopType.League => "common_name_751",
                _ => "common_name_540" }));
        foreach (var gem in nm.startUpData?.m_jewel_limited_open?.Values ?? Enumerable.Empty<JewelLimitedMasterData>())
            if (IsExistJewelShopItem(unitId, nm.GetTavolenProductLimitedList(gem.jewel_limited_id)))
                text.Append($"■{GetLanguageData("common_name_624")}\n\u3000{GetGemLimitedName(gem.jewel_limited_id)}\n$(OBJECT)unit_{unitId}$");
        return text.ToString();
    }

    public static bool IsExistJewelShopItem(uint unitId, List<JewelShopListData> products) =>
        products.Exists(product => ItemPackageData.ReadAll(product.get_item_package).Exists(item => item.chara_id.Contains(unitId)));
}
