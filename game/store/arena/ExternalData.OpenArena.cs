using Net;
using static QF.Utility;

/// <summary>The arena that is open now, and the player's standing in it. If there is none, all values are empty, 0 or the first floor.</summary>
public partial class ExternalData
{
    public PvPData getOpenPvPData
    {
        get
        {
            if (nm.startUpData?.m_pvp is not { } arenas) return null;
            foreach (var arena in arenas.Values)
                if (TimeUtility.IsOpenDateTime(arena.op_date, arena.ed_date)) return arena;
            return null;
        }
    }

    public uint getOpenPvPId => getOpenPvPData?.pvp_id ?? 0;

    public bool isExsistOpenPvP => getOpenPvPData != null;

    public ArenaList GetPvPListData(uint arenaId) => PvPListDatas.GetValueOrDefault(arenaId);

    public ArenaData GetPvPData(uint arenaId) => GetPvPListData(arenaId)?.arenaData;

    public string GetPvPRoundName(PvPLogListData round) => GetLanguageData(GetPvPData(round.pvp_id).langId, round.times);

    /// <summary>The points at which the player leaves each floor.</summary>
    public OrderedDictionary<int, int> getPvPPointDatas => PvPPointDatas.GetValueOrDefault(getOpenPvPId) ?? new();

    public OrderedDictionary<int, ArenaFloorReward> getPvPFloorRewards => PvPFloorRewards.GetValueOrDefault(getOpenPvPId) ?? new();

    public OrderedDictionary<int, ArenaRankingReward> getPvPRankingRewards => PvPRankingRewards.GetValueOrDefault(getOpenPvPId) ?? new();

    public uint GetFloorMaxPoint(uint floor) => (uint)getPvPPointDatas.GetValueOrDefault((int)floor);

    public uint getPvPFloorMaxCount => (uint)(GetPvPData(getOpenPvPId)?.floorMax ?? 1);

    public uint getPlayerPvPPoint => PlayerPvP?.pvp_point ?? 0;

    public uint getPvPWinCount => PlayerPvP?.win_count ?? 0;

    public uint getPvPLoseCount => PlayerPvP?.lose_count ?? 0;

    /// <summary>The player's current floor.</summary>
    public uint getPlayerPvPFloorCount
    {
        get
        {
            if (PlayerPvP is not { } player) return 1;
            foreach (var (floor, points) in getPvPPointDatas)
            {
                if (points > player.pvp_point) return (uint)floor;
            }
            return getPvPFloorMaxCount;
        }
    }

    public int getPvPRanking => isExsistOpenPvP ? userInfo.pvpRanking : 0;

    /// <summary>Stores the player's standing after a battle.</summary>
    public void UpdatePvPPlayerData(OrderedDictionary<string, PlayerPvPData> u_pvp, int ranking)
    {
        if (!isExsistOpenPvP || userInfo.playerData == null) return;
        userInfo.playerData.u_pvp = u_pvp;
        userInfo.SavePvPRanking(ranking);
        userInfo.Save();
    }

    /// <summary>Whether the player has ever fought in the arena, and so knows about arena points.</summary>
    public bool hasFoughtInArena => userInfo.playerData?.u_pvp is { Count: > 0 };

    private PlayerPvPData PlayerPvP => userInfo.playerData?.u_pvp?.GetValueOrDefault($"{getOpenPvPId}");

    // ---- its mission --------------------------------------------------------------------------------------------

    /// <summary>The id of the mission that stands for all arena battles.</summary>
    public const uint ArenaMission = 1;

    // ---- the guide ----------------------------------------------------------------------------------------------

    /// <summary>Returns false if the asset isn't a picture.</summary>
    public bool SetPvPNaviCharaTexture(LiveObject asset)
    {
        if (asset is not Texture portrait) return false;
        rm.pvpNabiCharas.Add(portrait);
        return true;
    }

    public Texture GetPvPNaviCharaTexture() => isExsistOpenPvP && rm.pvpNabiCharas.Count > 0 ? GetRandom(rm.pvpNabiCharas) : null;

    /// <summary>
    /// Returns one of the guide's messages, with the end of the arena. If the message has a place for it, the featured unit is named, too.
    /// </summary>
    public string GetPvPNaviCharaMessage()
    {
        if (getOpenPvPData is not { } open || GetPvPData(open.pvp_id) is not { } arena) return GetLanguageData("system_550");
        var message = GetLanguageData(GetRandom(arena.splittedMessageLangId));
        var end = TimeUtility.CalcTimeDifference(open.ed_date).ToString(" yyyy/MM/dd\nHH:mm");
        var unit = GetMaster(arena.getCharaId);
        return unit.id != 0 && message.Contains("{1}") && message.Contains("{2}")
            ? message.Fill(end, GetLanguageData(unit.langId2), GetLanguageData(unit.langId))
            : message.Fill(end);
    }

    /// <summary>A random message as a short tip in one line. If there are several, the last one is reserved for the guide.</summary>
    public string getPvPTips
    {
        get
        {
            if (getOpenPvPData is not { } open || GetPvPData(open.pvp_id) is not { } arena) return "";
            var (end, tips) = (TimeUtility.CalcTimeDifference(open.ed_date).ToString("yyyy/M/d H:mm"), arena.splittedMessageLangId);
            try
            {
                return GetLanguageData(tips[Dice.Range(0, Math.Max(1, tips.Length - 1))], end);
            }
            catch (FormatException)
            {
                return ""; // this message also names a unit, which only the guide can fill in
            }
        }
    }
}

[Offered]
public partial class ExternalData
{
    private TimeSpan PvPTimeLeft => GetPvPEdDate() - TimeUtility.GetNow() is { Ticks: > 0 } left ? left : TimeSpan.Zero;

    public DateTime GetPvPEdDate() => getOpenPvPData?.ed_date ?? TimeUtility.GetNow();

    /// <summary>Returns the index of the reward range for a rank. If there is none, returns the first one.</summary>
    public int GetRankingTableIndex(uint ranking) => PvPRankingTable.GetValueOrDefault(getOpenPvPId)
        ?.FirstOrDefault(band => band.Value.start <= ranking && ranking <= band.Value.end).Key ?? 0;

    /// <summary>Stores the energy that the server has sent, and the time since which the next point recovers.</summary>
    public void SetPvPStaminaData(PlayerStatusData status, bool isAutoSave)
    {
        if (userInfo.playerData?.u_status is not { } own) return;
        userInfo._pvpLastUpdate = UserInfo.GrowingSince(status.pvp_energy_next_recovery_time, status.pvp_energy_recovery_time);
        own.pvp_energy = status.pvp_energy;
        own.pvp_energy_next_recovery_time = status.pvp_energy_next_recovery_time;
        own.pvp_energy_over = status.pvp_energy_over;
        own.pvp_energy_recovery_time = status.pvp_energy_recovery_time;
        if (isAutoSave) userInfo.Save();
    }

    public ArenaFloorReward GetPvPFloorReward(int floor) => getPvPFloorRewards.GetValueOrDefault(floor);
    public ArenaRankingReward GetPvPRankingReward(int band) => getPvPRankingRewards.GetValueOrDefault(band);
    public bool isPvPClosed => !isExsistOpenPvP;
    public long getPvPCloseDay => (long)PvPTimeLeft.TotalDays;
    public long getPvPCloseHour => (long)PvPTimeLeft.TotalHours;
    public long getPvPCloseSecond => (long)PvPTimeLeft.TotalSeconds;
    public string GetPvPRemainTime(DateTime end) => GetRemainTime(end);
}
