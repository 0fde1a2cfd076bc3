/// <summary>One of the tower's teams on a single line, shown before the battle.</summary>
public sealed class ConfirmListItem : LanguageUtil
{
    public UILabel teamNo, teamTotalHp;
    public List<UnitIconBase> itemUnits = [];

    /// <param name="teamIndex">From 0.</param>
    public void SetItem(int teamIndex)
    {
        uint number = (uint)teamIndex + 1;
        var members = ed.GetTowerTeamCharaDatas(number);
        teamNo.text = ed.GetTowerTeamName(number);
        teamTotalHp.text = $"{ed.GetTowerTeamHP(number):#,0}";
        for (int place = 0; place < itemUnits.Count; place++) SetUnitIcon(itemUnits[place], members.ElementAtOrDefault(place));
    }

    private static void SetUnitIcon(UnitIconBase icon, Net.CharaData member)
    {
        if (member is { chara_id: not 0 }) icon.EditUnitData(member, isCollider: true);
        else icon.SetEject(false);
    }
}
