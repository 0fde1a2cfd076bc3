/// <summary>The player's album. All forms of a unit share a page.</summary>
public partial class ExternalData
{
    /// <summary>Whether the player has met the unit in any form.</summary>
    public bool IsAlbumChara(uint charaId) => IsInAlbum(charaId, false);

    /// <summary>Whether the player has ever owned the unit in any form.</summary>
    public bool IsGetAlbumChara(uint charaId) => IsInAlbum(charaId, true);

    private bool IsInAlbum(uint charaId, bool isOwned)
    {
        if (userInfo.playerData?.u_chara_book is not { } book) return false;
        if (Has(charaId)) return true;
        if (!units.TryGetValue(charaId, out var unit)) return false;
        foreach (var entry in book.Values)
            if (units.TryGetValue(entry.chara_id, out var form) && form.albumId == unit.albumId && Has(entry.chara_id)) return true;
        return false;

        bool Has(uint id) => book.TryGetValue($"{id}", out var entry) && (!isOwned || entry.get_flag != 0);
    }
}
