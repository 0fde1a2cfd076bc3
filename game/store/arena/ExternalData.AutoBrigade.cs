using static GameConfig;

/// <summary>The strongest who are still free fill a tower team.</summary>
public partial class ExternalData
{
    /// <summary>First those in front, then their partners.</summary>
    private static readonly int[] TowerAutoBrigadeIndices = [0, 2, 4, 1, 3, 5];

    /// <summary>The text that says why nobody can join the present team; null if somebody can.</summary>
    public string whyNoAutoBrigade => !GetTowerTeamCharaDatas(currentTowerTeamNo).Contains(null) ? "tower_full"
        : !GetAutoBrigadeCharaNo().Any() ? "tower_nobody_free" : null;

    /// <summary>Fills the empty places of the present team; nobody loses his. False when nothing has changed.</summary>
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

    /// <summary>All who can fight and stand in no tower team, the strongest first.</summary>
    private IEnumerable<ulong> GetAutoBrigadeCharaNo() =>
        from chara in userCharas.Values
        let unit = GetUnit(chara.chara_id, BattleMode.Normal)
        where unit is { CanBattle: true } && GetTowerTeamContainsCharacter(chara.chara_no) == 0
        orderby unit.GetHp(chara.chara_level) + unit.GetAtk(chara.chara_level) descending
        select chara.chara_no;
}
