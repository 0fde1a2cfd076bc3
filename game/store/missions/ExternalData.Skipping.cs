using Net;
using static GameConfig;

/// <summary>Battles that the player skips with bills, and the results of each of them.</summary>
public partial class ExternalData
{
    public List<BattleSkipDropInfoListItem.BattleSkipReward> battleSkipRewards = [];

    /// <summary>Whether the player has cleared the selected mission alone.</summary>
    public bool IsClearMissionSolo() => userInfo.selectMissionData is { } chosen &&
        userInfo.playerData?.u_mission_solo_clear?.Values.Any(mission => mission.mission_id == chosen.mission_id) == true;

    public bool IsValidBattleSkip() => hasBattleSkipBill && IsClearMissionSolo();

    /// <summary>
    /// Calculates the rewards from the player's state after each battle, since the server sends nothing else. This has to happen before the new state is
    /// stored.
    /// </summary>
    public void CreateBattleSkipRewards(OrderedDictionary<string, MissionSkipData> _battle_skip_list)
    {
        battleSkipRewards.Clear();
        battleSkipDropCompleteRewards.Clear();
        var ratios = GetStageCampaignData((uint)stageId,
            [MissionCampaignType.CoinCampaign, MissionCampaignType.ExpCampaign, MissionCampaignType.CharaExpCampaign]);
        int teamExp = GetMissionInfo((uint)userInfo.selectMissionData.mission_id)?.charaExp ?? 0;
        var team = getCurrentTeamCharaDatas.Select(chara => chara?.Clone()).ToList();
        var gems = new Dictionary<uint, uint>();
        uint coin = getPlayerCoin_Unlimit, exp = getPlayerExp;
        foreach (var battle in _battle_skip_list.Values)
        {
            var changes = battle.item_save_info;
            var after = changes.u_status;
            battleSkipRewards.Add(new()
            {
                listNo = battleSkipRewards.Count,
                coin = (int)Rest(after.coin, coin + SumOf(battle.drop_luck_event_info, PresentItemType.Coin)),
                coinBonusRatio = ratios[MissionCampaignType.CoinCampaign],
                beforeExp = exp, exp = (int)(after.player_exp - exp), expBonusRatio = ratios[MissionCampaignType.ExpCampaign],
                beforeRank = getPlayerRank, afterRank = after.player_rank,
                trialCoin = TrialCoins(battle), trialCoinCorrection = battle.sa_correction_jewel_rare,
                teamExp = teamExp, teamExpBonusRatio = ratios[MissionCampaignType.CharaExpCampaign],
                beforeTeamInfo = [.. team], afterTeamInfo = Lines(changes.u_chara).Where(chara => IsExistUnit(chara.chara_id)).ToList(),
                dropResultDataList = GetDropResults(Lines(battle.drop_event_info).Select(CreateNetCharaData).Where(chara => chara != null)),
                limitedCoins = Gained(changes.u_jewel_limited),
                luckDropCharaList = Lines(battle.drop_luck_event_info).Where(line => line.type == (uint)PresentItemType.Charactor).ToList(),
                luckDropItemList = Lines(battle.drop_luck_event_info).Where(line => line.type != (uint)PresentItemType.Charactor).ToList(),
            });
            battleSkipDropCompleteRewards.AddRange(Lines(battle.drop_complete_event_info));
            (coin, exp) = (after.coin, after.player_exp);
        }

        OrderedDictionary<uint, JewelLimitedData> Gained(OrderedDictionary<string, JewelLimitedData> held) => ResourceManager.Index(Lines(held), gem => gem.jewel_limited_id, gem =>
        {
            uint before = gems.TryGetValue(gem.jewel_limited_id, out uint known) ? known : getPlayerGemLimited(gem.jewel_limited_id);
            gems[gem.jewel_limited_id] = gem.num;
            return new JewelLimitedData { jewel_limited_id = gem.jewel_limited_id, num = gem.num - before, total_num = gem.total_num };
        });
    }

    /// <summary>Returns the dropped units, whether they are new, and whether they can raise another unit's abilities.</summary>
    /// <param name="isDraw">Whether the units were drawn. They can then also raise each other's abilities.</param>
    private List<DropResultData> GetDropResults(IEnumerable<CharaData> charas, bool isDraw = false)
    {
        HashSet<uint> seen = [], lines = [];
        return charas.Select(chara =>
        {
            var unit = GetMaster(chara.chara_id);
            var line = GetEvolutionAbilityTree(unit);
            bool isNew = !IsGetAlbumChara(chara.chara_id);
            var drop = new DropResultData
            {
                charaData = chara, unit = unit, isNew = isNew, isFirst = isNew && seen.Add(chara.chara_id),
                isExpress = lines.Contains(chara.chara_id) ? isDraw : CheckAbilityUpCharaData(chara, unit, line),
            };
            lines.UnionWith(line);
            return drop;
        }).ToList();
    }

    /// <summary>The bonus of the team's units also raises the tokens from the lucky box, which are shown separately.</summary>
    private uint TrialCoins(MissionSkipData battle)
    {
        uint lucky = SumOf(battle.drop_luck_event_info, PresentItemType.Gem_Rare), won = SumOf(battle.mission_bonus_event_info, PresentItemType.Gem_Rare)
            + (uint)Lines(battle.rare_map_event_info).Sum(map => SumOf(map.info, PresentItemType.Gem_Rare));
        GetTokkouValue((uint)battle.sa_correction_jewel_rare, won + lucky, out uint paid, out _);
        return paid - lucky;
    }

    private static IEnumerable<T> Lines<T>(OrderedDictionary<string, T> map) => map?.Values ?? Enumerable.Empty<T>();
}

public partial class BattleSkipDropInfoListItem
{
    /// <summary>The results of a skipped battle.</summary>
    public class BattleSkipReward
    {
        public int listNo;
        public int coin;
        public float coinBonusRatio;
        public uint beforeExp;
        public int exp;
        public float expBonusRatio;
        public uint jewel, beforeRank, afterRank, trialCoin;
        public int trialCoinCorrection, teamExp;
        public float teamExpBonusRatio;
        public List<CharaData> beforeTeamInfo = [], afterTeamInfo = [];
        public List<ExternalData.DropResultData> dropResultDataList = [];
        public OrderedDictionary<uint, JewelLimitedData> limitedCoins = new();
        public OrderedDictionary<uint, uint> gashaTickets = new();
        public List<EventInfoData> luckDropCharaList = [], luckDropItemList = [];
    }
}
