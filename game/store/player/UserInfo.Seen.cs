using Net;

/// <summary>What the player hasn't looked at yet, and what has already been shown. The server doesn't store this.</summary>
public partial class UserInfo
{
    /// <summary>Tasks for beginners have lower ids.</summary>
    private const uint FirstAdvancedAchievement = 2000;

    // ---- units and materials ------------------------------------------------------------------------------------

    public void AddNewChara(CharaData chara) => Add(newCharas, chara.chara_no);

    public void DeleteNewChara(CharaData chara)
    {
        if (chara != null && newCharas.Remove(chara.chara_no)) Save();
    }

    public bool IsNewCharaMaterial(uint charaId) => charaId != 0 && newCharaMaterials.Contains(charaId);

    public void AddNewCharaMaterial(CharaMaterialData material) => Add(newCharaMaterials, material.chara_id);

    public void DeleteNewCharaMaterial(uint charaId)
    {
        if (newCharaMaterials.Remove(charaId)) Save();
    }

    public void DeleteNewCharaMaterial(CharaData chara) => DeleteNewCharaMaterial(chara.chara_id);

    public void DeleteNewCharaMaterial(CharaMaterialData material) => DeleteNewCharaMaterial(material.chara_id);

    // ---- the album ----------------------------------------------------------------------------------------------

    public void AddNewAlbum(uint charaId) => Add(newAlbums, charaId);

    public void AddNewAlbum(List<CharaData> charas) => AddNewAlbums(charas.Select(chara => chara.chara_id));

    public void AddNewAlbums(IEnumerable<uint> charaIds)
    {
        foreach (var id in charaIds) AddNewAlbum(id);
    }

    public void DeleteNewAlbum(uint charaId)
    {
        if (newAlbums.Remove(charaId)) Save();
    }

    /// <summary>Adds missing units to the album, as met (0) or owned (1).</summary>
    public void AddCharaBookData(List<uint> charaIds, byte getFlag)
    {
        if (charaIds == null || playerData == null) return;
        var book = playerData.u_chara_book ??= new();
        foreach (var id in charaIds)
        {
            if (book.TryAdd($"{id}", new(id, getFlag))) AddNewAlbum(id);
        }
    }

    /// <summary>The helpers of a battle. They are added to the album when it is over.</summary>
    public void SetSupportCharas(uint charaId) => supportCharas = [charaId];

    public void SetSupportCharas(List<CharaData> charas) =>
        supportCharas = charas.Where(chara => chara != null).Select(chara => chara.chara_id).Distinct().ToList();

    public void AddSupportCharasToAlbum()
    {
        AddNewAlbums(supportCharas);
        AddCharaBookData(supportCharas, 0);
    }

    // ---- friends, missions and tasks ----------------------------------------------------------------------------

    /// <summary>Whether the player has already opened the friend's page. The list marks the other friends as new.</summary>
    public bool IsNewFriend(ulong playerId) => newFriends.Contains(playerId);

    public bool AddNewFriend(ulong playerId) => Add(newFriends, playerId);

    public void DeleteNewFriend(ulong playerId) => newFriends.Remove(playerId);

    public bool IsNewMission(uint missionId) =>
        newMissions.Contains(missionId) && playerData != null && playerData.u_mission?.ContainsKey($"{missionId}") != true;

    public void AddNewMission(uint missionId) => Add(newMissions, missionId);

    public void DeleteNewMission(uint missionId) => newMissions.Remove(missionId);

    public void AddNewBeginner(List<uint> achievementIds)
    {
        var added = achievementIds.Where(id => id < FirstAdvancedAchievement).Except(newBeginners).ToList();
        if (added.Count == 0) return;
        newBeginners.AddRange(added);
        Save();
    }

    public void RemoveNewBeginner(uint achievementId)
    {
        if (newBeginners.Remove(achievementId)) Save();
    }

    // ---- what was shown -----------------------------------------------------------------------------------------

    public bool IsSawJewelShopItems(uint productId) => sawJewelShopItems.Contains(productId);

    public bool AddSawJewelShopItems(uint productId) => Add(sawJewelShopItems, productId);

    public bool IsSawJewelLimitedShopItems(uint productId) => sawJewelLimitedShopItems.Contains(productId);

    public bool AddSawJewelLimitedShopItems(uint productId) => Add(sawJewelLimitedShopItems, productId);

    /// <summary>Whether the list of the selected stage has already scrolled to its beginner sign.</summary>
    public bool IsBeginnerSignScrollStageId() => stageId >= 1 && beginnerSignScrollStageIds.Contains(stageId);

    public void AddBeginnerSignScrollStageId()
    {
        if (Add(beginnerSignScrollStageIds, stageId)) Save();
    }

    public void DeleteBeginnerSignScrollStageId()
    {
        beginnerSignScrollStageIds.Clear();
        Save();
    }

    public bool isPlayedEventDemo(uint stageId, uint demoId) =>
        playedEventDemoData.Exists(demo => demo.stageId == stageId && demo.demoId == demoId);

    public void AddPlayedEventDemo(uint stageId, uint demoId)
    {
        if (!isPlayedEventDemo(stageId, demoId)) playedEventDemoData.Add(new() { stageId = stageId, demoId = demoId });
    }

    public void ClearPlayedEventDemo()
    {
        playedEventDemoData.Clear();
        Save();
    }

    /// <summary>Returns false the first time and true afterwards, so that the player is asked for a review only once.</summary>
    public bool OpenApplicationReview()
    {
        if (isApplicationReview) return true;
        isApplicationReview = true;
        Save();
        return false;
    }

    public void OpenedTowerFirstTimeWarning()
    {
        if (!isTowerFirstTime) return;
        isTowerFirstTime = false;
        Save();
    }

    public void DebugResetPhantomInfoDialogData()
    {
        if (sawPvPPhantomDialog.Count == 0) return;
        sawPvPPhantomDialog.Clear();
        Save();
    }

    /// <summary>Adds a value that isn't in the list yet. Returns whether it was added.</summary>
    private static bool Add<T>(List<T> list, T value)
    {
        if (list.Contains(value)) return false;
        list.Add(value);
        return true;
    }
}

[Offered]
public partial class UserInfo
{
    public bool IsNewChara(CharaData chara) => chara != null && newCharas.Contains(chara.chara_no);
    public bool IsNewAlbum(uint charaId) => newAlbums.Contains(charaId);
    public bool IsNewBeginner() => newBeginners.Count > 0;
    public void ClearNewBeginner() => newBeginners.Clear();
}
