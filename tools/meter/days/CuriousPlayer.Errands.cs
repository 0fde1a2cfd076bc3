using Net;
using static ExternalData.CharaEvolveState;
using static GameConfig;
using static NetworkManager;
using static SelectGashaData;

namespace Speed;

/// <summary>What the player does between battles.</summary>
internal sealed partial class CuriousPlayer
{
    /// <summary>Today's exchanges. Each offer is used once a day.</summary>
    private HashSet<(ushort shop, ushort offer)> exchanged = [];

    private bool OpenGifts()
    {
        if (nm.box_count == 0) return false;
        Ask(nm.BoxList);
        var gifts = ed.userInfo.boxListData.u_box.Values.ToList();
        Ask(heard => nm.BoxGet([.. gifts.Select(static gift => gift.box_no)], heard));
        gifts.ForEach(diary.Meet);
        return nm.box_count < gifts.Count;
    }

    private bool FetchRewards()
    {
        Ask(nm.AchievementList);
        var tasks = ed.GetUnreceivedAchievements(static _ => true);
        foreach (var task in tasks) diary.Meet(ed.GetAchievementsData(task));
        return tasks.Count > 0 && Ask(heard => nm.AchievementGet(ExternalData.ConvertAchievementKeyListToDictionary(tasks), heard));
    }

    private bool MakeFriends()
    {
        if (nm.friend_accept_count == 0) return false;
        Ask(nm.AcceptList);
        foreach (string asking in nm.acceptListData.accept_list.Keys.ToList()) Ask(heard => nm.Accept(ulong.Parse(asking), heard));
        return true;
    }

    private bool ReadMail() => nm.mail_new_count > 0 && Ask(nm.MailList);

    /// <summary>Jewels are free once a day.</summary>
    private bool BuyJewels()
    {
        string id = nm.GetProductDataList().Find(static product => nm.IsOpenProductItem(product.product_id, false))?.platform_product_id;
        if (id == null || !Ask(heard => nm.AndroidCheck(id, 0, heard))) return false;
        StorePurchase bought = null;
        Services.store.Begin(DeploymentKeys.current.KEY32);
        Services.store.Buy(id, nm.androidCheckData.token, (_, purchase) => bought = purchase, null);
        Services.store.Consume(id);
        return Ask(heard => nm.AndroidVerify(bought.data, bought.signature, heard));
    }

    // ---- units ----------------------------------------------------------------------------------------------------------

    /// <summary>Trains a unit. If another one only lacks coins to evolve, they are saved, unless there is a campaign for training.</summary>
    private bool Train()
    {
        var campaigns = ed.GetGrowthCampaigns().Keys;
        if (campaigns.Count == 0 && Scouts.Any(static scout => Can(scout, EvolveType.Evolve) == NotEnoughMoney)) return false;
        var lesson = Own.u_chara_material.Keys.Select(static spirits => StoryPlayer.FindLesson(Own, uint.Parse(spirits), kept: 1))
            .FirstOrDefault(static lesson => lesson != null) ?? FindDouble();
        if (lesson == null) return false;
        foreach (var campaign in campaigns) diary.Meet(campaign);
        return Ask(heard => nm.CharaGrowth(lesson.base_chara_no, lesson.material_chara_no_list ?? [], lesson.material_chara_id_list ?? new(), uint.MaxValue, [], heard));
    }

    /// <summary>Finds a unit that can learn its next ability from another unit of the same kind.</summary>
    private static GrowthRequestBodyData FindDouble()
    {
        foreach (var same in Scouts.GroupBy(LineOf))
        {
            var pupil = same.MaxBy(static scout => scout.chara_level);
            if (pupil.ability_count < ed.units[pupil.chara_id].abilityCount && Own.u_status.coin >= pupil.chara_level * MIX_COST
                && same.FirstOrDefault(scout => scout != pupil && IsFree(scout)) is { } teacher)
                return new() { base_chara_no = pupil.chara_no, material_chara_no_list = [teacher.chara_no] };
        }
        return null;
    }

    private static uint LineOf(CharaData scout) => ed.GetEvolutionAbilityTree(ed.units[scout.chara_id])[0];

    private static bool IsFree(CharaData scout) => Own.support_chara_no != scout.chara_no && !Own.u_chara_team_mission.Values
        .Concat<CharaTeam>(Own.u_chara_team_pvp.Values).Concat(Own.u_chara_team_rtpvp2.Values).Any(team => team.members.Contains(scout.chara_no));

    /// <summary>Sells the least rare units before the list is full. One of each kind is kept.</summary>
    private bool SayGoodbye()
    {
        const int Room = 20;
        if (Own.u_chara.Count <= Own.u_status.chara_list_max - Room) return false;
        ulong[] leaving = [.. Scouts.Where(IsFree).GroupBy(static scout => scout.chara_id).SelectMany(static same => same.Skip(1))
            .OrderBy(static scout => ed.units[scout.chara_id].rare).Take(Room).Select(static scout => scout.chara_no)];
        return leaving.Length > 0 && Ask(heard => nm.Sale(leaving, new(), ed.GetSellCoin([.. leaving]), heard));
    }

    private bool Change(EvolveType change) => Scouts.FirstOrDefault(scout => Can(scout, change) == Ready) is { } ready && Ask(heard =>
    {
        if (change == EvolveType.Exlimit) nm.CharaExLimit(ready.chara_no, new(), 0, heard);
        else nm.CharaAwake((uint)change, ready.chara_no, new(), 0, heard);
    }, $"{change} of {ready.chara_id}");

    /// <summary>Whether there are many spirits of a kind that can evolve. Some are kept for training.</summary>
    private static bool CanChange(CharaMaterialData spirits) => spirits.num > 9 && Can(new CharaData(ed.units[spirits.chara_id]), EvolveType.Evolve) == Ready;

    private bool ChangeSpirits() => Own.u_chara_material.Values.FirstOrDefault(CanChange) is { } ready
        && Ask(heard => nm.CharaAwakeMaterial(ready.chara_id, new(), 0, heard), $"the change of {ready.chara_id}");

    /// <summary>Null if the unit doesn't have this kind of change.</summary>
    private static ExternalData.CharaEvolveState? Can(CharaData scout, EvolveType change)
    {
        var unit = ed.units[scout.chara_id];
        bool isHis = change switch { EvolveType.Evolve => unit.IsEvoEnabled(), EvolveType.Glimmax => unit.IsEvo2Enabled(), _ => unit.IsExLimitEnabled(scout) };
        ed.SetSelectCharaData(scout);
        return isHis ? ed.GetCharaEvolveMaterialState(change) : null;
    }

    // ---- draws and exchanges --------------------------------------------------------------------------------------------

    /// <summary>Makes a draw. Kinds that the player hasn't seen yet come first. If one is too expensive, jewels are saved for it.</summary>
    private bool OpenLetter()
    {
        bool isSaving = false;
        return GashaOffer.FindOpen().OrderBy(offer => diary.Knows(offer.gashaRareType)).ThenBy(static _ => Random.Shared.Next()).ToList().Exists(offer =>
        {
            var (draw, ticket) = (offer.rare, offer.ticket);
            uint count = draw is { continuity_flag: not 0, once_consume_num: 0 } ? draw.continuity_count : 1u;
            bool isFree = offer.gashaRareType is GashaType.Tutorial or GashaType.DailyFree || draw is { first_free_flag: not 0, first_free_count: > 0 };
            uint jewels = isFree || draw == null ? 0u : count > 1 ? draw.continuity_consume_num : draw.once_consume_num;
            isSaving |= jewels > ed.getPlayerJewel && !diary.Knows(offer.gashaRareType);
            if (jewels > 0 && isSaving || jewels > ed.getPlayerJewel || offer.friend?.once_consume_num > Own.u_status.friend_point
                || ticket != null && ed.GetGashaTicketPossess(ticket.type1_g_ticket_id) < ticket.type1_once_consume_num) return false;
            diary.Meet(offer.gashaRareType);
            bool isOpened = Ask(heard =>
            {
                switch (offer.gashaRareType)
                {
                    case GashaType.Ticket: nm.TicketGasha((ushort)offer.id, ticket.type1_g_ticket_id, ticket.type1_once_consume_num, heard); break;
                    case GashaType.Friend: nm.FriendGasha(offer.id, 1, 0, heard); break;
                    case GashaType.DailyFree: nm.FreeGasha(offer.free.gasha_free_id, offer.id, heard); break;
                    case GashaType.Stepup: nm.StepUpGasha(offer.step.gasha_stepup_id, offer.id, count, jewels, heard); break;
                    case GashaType.Tutorial: nm.TutorialGasha(offer.id, 1, 0, heard); break;
                    case GashaType.Rare: nm.RareGasha(offer.id, count, jewels, heard); break;
                    default: nm.EventGasha(offer.id, count, jewels, heard); break;
                }
            }, $"letter {offer.id} of kind {offer.gashaRareType}");
            if (isFree) ed.deletefirstFreeGashaCount(offer.id);
            return isOpened;
        });
    }

    private bool Exchange()
    {
        var offers = Enum.GetValues<JewelShopType>().SelectMany(nm.GetTavolenProductList).Concat(nm.GetTavolenProductLimitedList(0));
        if (offers.FirstOrDefault(offer => IsLeft(offer) && ItemPackageData.ReadAll(offer.consume_item_package)
            .TrueForAll(static price => ed.getPlayerConsumePointUnlimit(price.ItemType, price.SeqId) >= price.num)
            && exchanged.Add((offer.shop_type, offer.jewel_shop_id))) is not { } chosen) return false;
        diary.Meet((JewelShopType)chosen.shop_type);
        return Ask(heard =>
        {
            if (IsLimited(chosen)) nm.JewelShopLimited(chosen.jewel_shop_id, 1, heard);
            else nm.JewelShop(chosen.jewel_shop_id, 1, heard);
        }, $"the exchange for {chosen.get_item_package}");

        static bool IsLimited(JewelShopListData offer) => offer.shop_type == (ushort)JewelShopType.Limited;
        static bool IsLeft(JewelShopListData offer) => offer.get_count == 0 || offer.get_count > (IsLimited(offer)
            ? Own.u_jewel_shop_limited.GetValueOrDefault($"{offer.jewel_shop_id}")?.get_count ?? 0
            : Own.u_jewel_shop.GetValueOrDefault($"{offer.jewel_shop_id}")?.get_count ?? 0);
    }
}
