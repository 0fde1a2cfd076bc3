using static GameConfig;

/// <summary>Fills a tower team with the strongest units that are still free.</summary>
public partial class ExternalData
{
    /// <summary>The order of the places: first the front row, then the partners.</summary>
    private static readonly int[] TowerAutoBrigadeIndices = [0, 2, 4, 1, 3, 5];

    /// <summary>The key of the text that explains why no unit can be added to the current team. Null if there is one.</summary>
    public string whyNoAutoBrigade => !GetTowerTeamCharaDatas(currentTowerTeamNo).Contains(null) ? "tower_full"
        : !GetAutoBrigadeCharaNo().Any() ? "tower_nobody_free" : null;

    /// <summary>Fills the empty places of the current team. Returns whether it has changed.</summary>
    public bool AutoBrigadeTeam()
    {
        var free = new Queue<ulong>(GetAutoBrigadeCharaNo());
        var team = GetTowerTeamCharaDatas(currentTowerTeamNo);
        bool isChanged = false;
        foreach (int place in TowerAutoBrigadeIndices)
        {
            if (team[place] != null || !free.TryDequeue(out ulong next)) continue;
            SetTowerTeamCharaData(next, place + 1, currentTowerTeamNo);
            isChanged = true;
        }
        return isChanged;
    }

    /// <summary>Returns all units that can fight and aren't in a tower team, the strongest first.</summary>
    private IEnumerable<ulong> GetAutoBrigadeCharaNo() =>
        from chara in userCharas.Values
        let unit = GetUnit(chara.chara_id, BattleMode.Normal)
        where unit is { CanBattle: true } && GetTowerTeamContainsCharacter(chara.chara_no) == 0
        orderby unit.GetHp(chara.chara_level) + unit.GetAtk(chara.chara_level) descending
        select chara.chara_no;
}
