using Net;

/// <summary>The player's record. Until it is loaded, all values are those of a new player.</summary>
public partial class ExternalData
{
    private PlayerStatusData status => userInfo.playerData?.u_status;

    public uint getPlayerRank => status?.player_rank ?? 1;

    public uint getPlayerExp => status?.player_exp ?? 0;

    public string getPlayerName => userInfo.playerData?.player_name ?? "";

    /// <summary>The number by which other players can find this one.</summary>
    public ulong getPublicId => userInfo.authData == null ? 0 : userInfo.playerData?.public_id ?? 0;

    /// <summary>The code that transfers the account to another device.</summary>
    public string getSecretCode => userInfo.publishData?.transfer_code ?? "";

    public RegionAssetData getPlayerRegionData => rm.GetRegionAssetData(userInfo.region_code);

    public RtPvP2FrameInfoData getFrameInfoData => (status == null ? null : userInfo.playerData.rtpvp2_frame_info) ?? new();

    [Offered]
    public int getPlayerAlbumCount => userInfo.playerData?.u_chara_book?.Count ?? 0;

    public int getNewCharaCount => userInfo.newCharas.Count;

    public bool IsStoryPlay => userInfo.isStoryPlay;

    /// <summary>Whether the player has returned after a long time.</summary>
    public bool isComebackUser => userInfo.playerData is { comeback_flag: not 0 };

    // ---- the maximum cost of teams and length of lists ----------------------------------------------------------

    public int getPlayerTeamCost => userInfo.playerData == null ? 0 : (int)GetRankTable((int)getPlayerRank).cost;

    public uint getCharaListMax => status?.chara_list_max ?? 1;

    public uint getFriendListMax => status?.friend_list_max ?? 1;

    public uint getCharaListLimit => nm.startUpData?.chara_list_max_cap ?? 20;

    /// <summary>The number of places that the player can still buy.</summary>
    public uint getCharaListAddLimit => nm.startUpData == null ? 20 : Rest(nm.startUpData.chara_list_max_cap, getCharaListMax);

    public uint getFriendListAddLimit => nm.startUpData == null ? 20 : Rest(nm.startUpData.friend_list_max_cap, getFriendListMax);

    private static uint Rest(uint whole, uint taken) => whole > taken ? whole - taken : 0;
}
