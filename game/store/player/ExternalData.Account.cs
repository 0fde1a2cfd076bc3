using Net;

/// <summary>Who plays, and whether a server is there for him.</summary>
public partial class ExternalData
{
    public ulong getPlayerId => userInfo.authData?.player_id ?? 0;

    [Offered]
    public bool isCreatePlayerData => getPlayerId != 0;

    /// <summary>The current session; empty without one.</summary>
    public string getSSId => userInfo.authData?.ssid ?? "";

    public bool IsLocalPlayMode => userInfo.IsLocalPlayMode();

    public void SetLocalPlayMode(bool isOn)
    {
        if (IsLocalPlayMode != isOn) userInfo.SetLocalPlayMode(isOn);
    }

    /// <summary>Takes over what an answer has changed.</summary>
    public void SavePlayerData(ItemSaveInfoData changes) => userInfo.SetItemSaveInfoData(changes);
}
