using Net;

/// <summary>The player's account, and whether there is a server.</summary>
public partial class ExternalData
{
    public ulong getPlayerId => userInfo.authData?.player_id ?? 0;

    [Offered]
    public bool isCreatePlayerData => getPlayerId != 0;

    /// <summary>The current session. Empty if there is none.</summary>
    public string getSSId => userInfo.authData?.ssid ?? "";

    public bool IsLocalPlayMode => userInfo.IsLocalPlayMode();

    public void SetLocalPlayMode(bool isOn)
    {
        if (IsLocalPlayMode != isOn) userInfo.SetLocalPlayMode(isOn);
    }

    /// <summary>Stores what an answer has changed.</summary>
    public void SavePlayerData(ItemSaveInfoData changes) => userInfo.SetItemSaveInfoData(changes);
}
