using Net;

/// <summary>The draws that the server offers, and the results of the last draw.</summary>
public partial class ExternalData
{
    public const uint GashaTicektMaxCap = 999;

    public bool isOneTimeGasha, isMultiGasha;
    public bool isViewGashaOtherDialog;
    public bool isViewTokkouTermDialog { get; set; }
    public bool isViewGashaTokkouDialog { get; set; }
    public bool isViewConfirmPage { get; set; }
    /// <summary>The results of the last draw, and its bonus items.</summary>
    public List<DropResultData> dropResultDataList = [];
    public OrderedDictionary<string, EventInfoData> gacha_addtion_event_info = new();
    public DateTime alert_g_ticket_date;

    public bool IsFriendGashaData(uint id) => nm.startUpData?.m_gasha_friend?.ContainsKey($"{id}") == true;

    public bool IsTicketGashaData(uint id) => nm.startUpData?.m_gasha_g_ticket?.ContainsKey($"{id}") == true;

    public bool IsRareGashaData(uint id) => nm.startUpData?.m_gasha_rare?.ContainsKey($"{id}") == true;

    /// <summary>Returns an empty draw if the id is unknown.</summary>
    [Offered]
    public GashaFriendData GetFriendGashaData(uint id) => nm.startUpData?.m_gasha_friend?.GetValueOrDefault($"{id}") ?? new();

    [Offered]
    public GashaTicketOpenData GetTicketGashaData(uint id) => nm.startUpData?.m_gasha_g_ticket?.GetValueOrDefault($"{id}") ?? new();

    public GashaRareData GetRareGashaData(uint id) => nm.startUpData?.m_gasha_rare?.GetValueOrDefault($"{id}") ?? new();

    /// <summary>Uses up one of the free first draws.</summary>
    public void deletefirstFreeGashaCount(uint gashaId)
    {
        var gasha = GetRareGashaData(gashaId);
        if (gasha.isFirstFree) gasha.first_free_count--;
    }

    /// <summary>Whether neither of its draws was used today.</summary>
    public bool isPlayFreeGasha(GashaFreeData gasha)
    {
        return !IsDrawnToday(gasha.base_gasha_rare_id) && !IsDrawnToday(gasha.change_gasha_rare_id);

        bool IsDrawnToday(uint id) =>
            userInfo.playerData?.u_gasha_rare_counter_each?.GetValueOrDefault($"{id}")?.up_date == TimeUtility.GetNow().Date;
    }

    /// <summary>Returns how often the player has drawn for free.</summary>
    public ushort GetFreeGashaUserRotationNum(ushort freeGashaId) => userInfo.playerData?.u_gasha_free?.GetValueOrDefault($"{freeGashaId}")?.counter ?? 0;
}
