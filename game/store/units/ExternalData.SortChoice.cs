using static InfiniteScrollItemBase;

/// <summary>The player's last settings for sorting and filtering each list.</summary>
public partial class ExternalData
{
    public enum SortFilterType { None, SortCharacter, SortMaterial, SortFriend, FilterCharacter, FilterMaterial, FilterFriend }

    /// <summary>The number of unit types that all filters have.</summary>
    private const int FilteredTypes = 22;

    public void LoadPrevSortState(FriendListType list) => LoadPrevSortState(transitParamTo, list);

    /// <summary>Uses the settings of a list as the current ones. Changes are stored in the player's record.</summary>
    public void LoadPrevSortState(uint page, FriendListType list)
    {
        bool isUnits = transitParamScene == nameof(SceneList.SceneUnit);
        if (isUnits && unitListCategory == UnitListCategory.Material) page = (uint)TransitMode.Unit_Material;
        string key = isUnits ? $"Unit_{page}" : $"Friend_{list}";
        bool isKnown = userInfo.sfStates.TryGetValue(key, out var choice);
        sortFilterState.data = choice ??= First();
        sortFilterState.Keep();
        if (isKnown) return;
        userInfo.sfStates[key] = choice;
        userInfo.Save();

        SFState.Data First()
        {
            if (list == FriendListType.List && transitParamScene == nameof(SceneList.SceneFriend))
                return new() { sortType = (int)SortType.LastPlay, sortOrder = (int)SortOrder.down };
            return new() { sortType = (int)PageBook.Of((TransitMode)page).units.firstOrder };
        }
    }

    // ---- unit types that new tables add -------------------------------------------------------------------------

    public void UpdateUnitTypeFilters()
    {
        foreach (var choice in userInfo.sfStates.Values)
            if (choice.filterTypes.Length < FilteredTypes)
                choice.filterTypes = [.. choice.filterTypes, .. Enumerable.Repeat(true, FilteredTypes - choice.filterTypes.Length)];
    }

    /// <summary>Enables some types again, once for each version of the tables.</summary>
    public void ResetUnitTypeFilters()
    {
        uint version = playerParamInfo.filterMask.unitTypeFilterVersion;
        if (unitTypeDataList.Count == 0 || version == userInfo.recoverUnitTypeVersion) return;
        userInfo.recoverUnitTypeVersion = version;
        var again = unitTypeDataList.FindAll(type => type.isRevcover);
        foreach (var choice in userInfo.sfStates.Values)
            foreach (var type in again)
                if (type.id < choice.filterTypes.Length) choice.filterTypes[type.id] = true;
        if (again.Count > 0) userInfo.Save();
    }
}

[Offered]
public partial class ExternalData
{
    public static bool isTypeSort(SortFilterType type) => type is SortFilterType.SortCharacter or SortFilterType.SortMaterial or SortFilterType.SortFriend;
    public static bool isTypeFilter(SortFilterType type) => type > SortFilterType.SortFriend;
}
