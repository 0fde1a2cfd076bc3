/// <summary>Choosing the units of the tower's teams by their icons.</summary>
public partial class ExternalData
{
    /// <summary>Whoever was tapped takes the place that was chosen before. False when that place was only emptied.</summary>
    public bool SelectTowerTeamCharacterData(UnitIconBase icon, int location)
    {
        if (icon.isDelete) RemoveTowerTeamSelectCharaData();
        else
        {
            AddSelectCharaData(icon, location);
            ChangeTowerTeamLocation();
        }
        ClearAllSelectCharaData();
        MembersHaveChanged();
        return !icon.isDelete;
    }

    /// <summary>Collects a unit for a whole team, at the first free place, or lets it go again.</summary>
    public bool SelectTowerTeamCharacterData(UnitIconBase icon, ref int location)
    {
        bool isNew = !IsExistSelectChara(icon);
        if (isNew)
        {
            int kept = location;
            location = Enumerable.Range(1, TeamPlaces).FirstOrDefault(place => !selectCharaList.Exists(entry => entry.location_id == place), kept);
            AddSelectCharaData(icon, location);
        }
        else RemoveSelectChara(icon);
        UIManager.instance.RefreshUnitTowerList(SceneList.SceneUnit);
        return isNew;
    }
}
