using Net;

/// <summary>
/// Merges the server's answers into the player's record. Most answers contain only changes. They replace the old values, and things that the player didn't have
/// before are marked as new.
/// </summary>
public partial class UserInfo
{
    public void SetItemSaveInfoData(ItemSaveInfoData changes)
    {
        playerData.u_status = changes.u_status ?? playerData.u_status;
        AddCharaData(changes.u_chara);
        AddCharaMaterialData(changes.u_chara_material);
        DeleteCharaData(changes.delete_chara_no_list);
        AddCharaBookData(changes.u_chara_book, changes.u_chara);
        AddGashaTicket(changes.u_g_ticket);
        AddJewelLimited(changes.u_jewel_limited);
        foreach (var ticket in Values(changes.u_lottery)) (playerData.u_lottery ??= new())[$"{ticket.lottery_id}"] = ticket;
        Save();
    }

    public void AddCharaData(OrderedDictionary<string, CharaData> charas)
    {
        var own = playerData.u_chara ??= new();
        foreach (var chara in Values(charas))
        {
            if (!own.ContainsKey($"{chara.chara_no}")) AddNewChara(chara);
            own[$"{chara.chara_no}"] = chara;
        }
    }

    public void AddCharaMaterialData(OrderedDictionary<string, CharaMaterialData> materials)
    {
        var own = playerData.u_chara_material ??= new();
        foreach (var material in Values(materials))
        {
            if (!own.ContainsKey($"{material.chara_id}")) AddNewCharaMaterial(material);
            own[$"{material.chara_id}"] = material;
        }
    }

    public void DeleteCharaData(ulong[] charaNos)
    {
        foreach (var no in charaNos ?? [])
            if (playerData.u_chara.Remove($"{no}", out var chara)) DeleteNewChara(chara);
    }

    /// <summary>Adds entries to the album, and the units that the player owns. Units that were only met before are marked as new again.</summary>
    public void AddCharaBookData(OrderedDictionary<string, CharaBookData> entries, OrderedDictionary<string, CharaData> charas)
    {
        var book = playerData.u_chara_book ??= new();
        foreach (var entry in Values(entries).Concat(Values(charas).Select(chara => new CharaBookData(chara.chara_id, 1))))
        {
            if (book.GetValueOrDefault($"{entry.chara_id}") is { } known && known.get_flag >= entry.get_flag) continue;
            book[$"{entry.chara_id}"] = entry;
            AddNewAlbum(entry.chara_id);
        }
    }

    public void AddGashaTicket(OrderedDictionary<string, GashaTicketPossessData> tickets)
    {
        foreach (var ticket in Values(tickets)) (playerData.u_g_ticket ??= new())[$"{ticket.g_ticket_id}"] = ticket;
    }

    public void AddJewelLimited(OrderedDictionary<string, JewelLimitedData> gems)
    {
        foreach (var gem in Values(gems)) (playerData.u_jewel_limited ??= new())[$"{gem.jewel_limited_id}"] = gem;
    }

    public void AddMissionSoloClearData(OrderedDictionary<string, MissionSoloClearData> missions)
    {
        foreach (var (key, mission) in missions ?? new()) (playerData.u_mission_solo_clear ??= new()).TryAdd(key, mission);
    }

    [Offered]
    public void SetPlayerPurchaseBonusData(OrderedDictionary<string, ProductBonusData> bonuses)
    {
        if (playerData == null) return;
        foreach (var (key, bonus) in bonuses ?? new()) (playerData.u_product_bonus ??= new())[key] = bonus;
        Save();
    }

    /// <summary>Returns how often the player can still get a bonus. -1 means without limit.</summary>
    public int GetPlayerPurchaseBonusData(uint bonusId, ProductBonusMasterData bonus)
    {
        if (playerData?.u_product_bonus == null) return 0;
        if (bonus.get_count == 0) return -1;
        return Math.Max(0, bonus.get_count - (int)(playerData.u_product_bonus.GetValueOrDefault($"{(ushort)bonusId}")?.get_count ?? 0));
    }

    /// <summary>Stores the player's final result in each cycle of the league, and the title in the open cycle.</summary>
    public void UpdateLeagueInfo(OrderedDictionary<string, RtPvP2Data> cycles)
    {
        var own = playerData.u_rtpvp2 ??= new();
        foreach (var (key, cycle) in cycles ?? new())
        {
            if (!own.TryGetValue(key, out var kept)) own[key] = kept = new() { rtpvp2_id = cycle.rtpvp2_id };
            (kept.final_count, kept.final_status) = (cycle.final_count, cycle.final_status);
        }
        var store = ExternalData.instance;
        if (store.u_rtpvp?.GetValueOrDefault($"{store.getOpenLeagueCycleId}") is { } open) playerData.rtpvp2_title_id = open.title_id;
    }

    public void SetPlayerStatusData(PlayerStatusData status)
    {
        if (playerData == null) return;
        playerData.u_status = status;
        Save();
    }

    private static IEnumerable<T> Values<T>(OrderedDictionary<string, T> map) => map?.Values.AsEnumerable() ?? [];
}
