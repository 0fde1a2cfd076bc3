using Net;

/// <summary>The units and materials that the player owns.</summary>
public partial class ExternalData
{
    public OrderedDictionary<string, CharaData> userCharas => userInfo.playerData?.u_chara;

    public OrderedDictionary<string, CharaMaterialData> userMaterialCharas => userInfo.playerData?.u_chara_material;

    public uint getPlayerCharaCount => (uint)(userCharas?.Count ?? 0);

    /// <summary>Returns an owned unit by its own number. Null if the player doesn't have it.</summary>
    public CharaData GetPlayerCharaData(ulong chara_no) => chara_no == 0 ? null : userCharas?.GetValueOrDefault(IdText.Of(chara_no));

    /// <summary>Returns the first owned unit of a kind.</summary>
    public CharaData GetPlayerCharaData(uint chara_id)
    {
        if (userCharas == null) return null;
        foreach (var chara in userCharas.Values)
            if (chara.chara_id == chara_id) return chara;
        return null;
    }

    public CharaMaterialData GetPlayerMaterialCharaData(uint chara_id) => userMaterialCharas?.GetValueOrDefault(IdText.Of(chara_id));

    public bool IsExsistCharaData(ulong chara_no) => GetPlayerCharaData(chara_no) != null;

    public bool IsExsistCharaData(uint chara_id) => GetPlayerCharaData(chara_id) != null;

    public void SetPlayerCharaDataFavorite(ulong chara_no, byte favorite_flag)
    {
        if (GetPlayerCharaData(chara_no) is { } chara) chara.favorite_flag = favorite_flag;
    }

    public bool IsNewChara(ulong chara_no) => userInfo.newCharas.Contains(chara_no);

    [Offered]
    public bool IsNewFriend(ulong player_id) => userInfo.newFriends.Contains(player_id);

    // ---- units that raise abilities -----------------------------------------------------------------------------

    /// <summary>Whether the player has a unit that can raise the abilities of any other.</summary>
    public bool isExistAbilityUpCharaData => userCharas?.Values.Any(chara => abilityUpUnits.Contains(chara.chara_id)) == true;

    /// <summary>Whether the player has a unit that can raise this unit's abilities: one that can do so for all, or another form of the same unit.</summary>
    public bool CheckAbilityUpCharaData(CharaData chara, Unit master = null, List<uint> line = null)
    {
        if (userCharas == null) return false;
        master ??= GetMaster(chara.chara_id);
        if (master.abilityCount != 0 && isExistAbilityUpCharaData) return true;
        line ??= GetEvolutionAbilityTree(master);
        return userCharas.Values.Any(other => other.chara_no != chara.chara_no && line.Contains(other.chara_id));
    }
}
