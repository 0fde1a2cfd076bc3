using Net;

/// <summary>Values that the pages of a draw pass to each other. Reading a value removes it.</summary>
public partial class ExternalData
{
    private List<int> gashaTartgetIdList = [];
    private int friendGashaTargetId, ticketGashaTargetId;

    public SelectGashaData selectGashaData = new();

    /// <summary>The draws that the page offers again when the player returns.</summary>
    public int AddGashaTartgetId { set => SetGashaTartgetIdList = [value]; }

    public List<int> SetGashaTartgetIdList { set =>
        gashaTartgetIdList.AddRange((value ?? []).Distinct().Where(id => id != 0).Except(gashaTartgetIdList).ToList()); }

    public List<int> GetGashaTartgetIdList
    {
        get
        {
            List<int> ids = [.. gashaTartgetIdList];
            gashaTartgetIdList.Clear();
            return ids;
        }
    }

    public int FriendGashaTartgetId
    {
        get => Take(ref friendGashaTargetId);
        set
        {
            if (value != 0) friendGashaTargetId = value;
        }
    }

    /// <summary>Draws for tickets have ids of their own.</summary>
    public int TicketGashaTartgetId
    {
        get => Take(ref ticketGashaTargetId);
        set
        {
            if (value != 0) ticketGashaTargetId = value;
        }
    }

    /// <summary>Called before a link selects a draw. The player may have left the page of another one without returning to the list.</summary>
    public void ForgetGashaTargets()
    {
        gashaTartgetIdList.Clear();
        friendGashaTargetId = ticketGashaTargetId = 0;
    }

    /// <summary>The bonus items of the last draw.</summary>
    public OrderedDictionary<string, EventInfoData> GachaAddtionEventInfoData
    {
        get => Take(ref gacha_addtion_event_info) ?? new();
        set => gacha_addtion_event_info = value;
    }

    public bool isGachaAddtionEventInfoData => gacha_addtion_event_info is { Count: > 0 };

    public void SetTokkouTermDialogFlag(bool isOpen) => isViewTokkouTermDialog = isOpen;

    public void SetGashaTokkouDialogFlag(bool isOpen) => isViewGashaTokkouDialog = isOpen;

    public void SetConfirmPageFlag(bool isOpen) => isViewConfirmPage = isOpen;

    public void SetGashaOtherDialogFlag(bool isOpen) => isViewGashaOtherDialog = isOpen;

    private static T Take<T>(ref T field)
    {
        var value = field;
        field = default;
        return value;
    }
}
