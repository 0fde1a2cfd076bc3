using Net;

/// <summary>The player as his record has him. Before he has signed in every answer is that of a new one.</summary>
public partial class ExternalData
{
    private PlayerStatusData status => userInfo.playerData?.u_status;

    public uint getPlayerRank => status?.player_rank ?? 1;

    public uint getPlayerExp => status?.player_exp ?? 0;

    public string getPlayerName => userInfo.playerData?.player_name ?? "";

    /// <summary>The number that players tell each other.</summary>
    public ulong getPublicId => userInfo.authData == null ? 0 : userInfo.playerData?.public_id ?? 0;

    /// <summary>Moves the account to another device.</summary>
    public string getSecretCode => userInfo.publishData?.transfer_code ?? "";

    public RegionAssetData getPlayerRegionData => rm.GetRegionAssetData(userInfo.region_code);

    public RtPvP2FrameInfoData getFrameInfoData => (status == null ? null : userInfo.playerData.rtpvp2_frame_info) ?? new();

    [Offered]
    public int getPlayerAlbumCount => userInfo.playerData?.u_chara_book?.Count ?? 0;

    public int getNewCharaCount => userInfo.newCharas.Count;

    public bool IsStoryPlay => userInfo.isStoryPlay;

    /// <summary>He came back after a long time.</summary>
    public bool isComebackUser => userInfo.playerData is { comeback_flag: not 0 };

    // ---- what a team may cost, and how long lists may be --------------------------------------------------------

    public int getPlayerTeamCost => userInfo.playerData == null ? 0 : (int)GetRankTable((int)getPlayerRank).cost;

    public uint getCharaListMax => status?.chara_list_max ?? 1;

    public uint getFriendListMax => status?.friend_list_max ?? 1;

    public uint getCharaListLimit => nm.startUpData?.chara_list_max_cap ?? 20;

    /// <summary>How many places the player can still buy.</summary>
    public uint getCharaListAddLimit => nm.startUpData == null ? 20 : Rest(nm.startUpData.chara_list_max_cap, getCharaListMax);

    public uint getFriendListAddLimit => nm.startUpData == null ? 20 : Rest(nm.startUpData.friend_list_max_cap, getFriendListMax);

    private static uint Rest(uint whole, uint taken) => whole > taken ? whole - taken : 0;
}
