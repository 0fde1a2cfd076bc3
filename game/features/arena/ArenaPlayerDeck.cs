using Net;

/// <summary>One of the player's teams before a battle, with the player's results.</summary>
public sealed class ArenaPlayerDeck : ArenaTeamRow
{
    public List<UnitIconBase> unitIconBases = [];
    public UILabel rankingLabel, pointLabel, winLabel, loseLabel;

    public override void SetDeckMembers(int number)
    {
        base.SetDeckMembers(number);
        LeftButton.SetActive(ed.getCurrentPvPTeamNo > 1);
        RightButton.SetActive(ed.getCurrentPvPTeamNo < ed.getPvPTeamCount);
        var members = ed.GetPvPTeamCharaDatas((uint)number);
        for (int i = 0; i < unitIconBases.Count; i++)
        {
            if (members.ElementAtOrDefault(i) is { chara_id: not 0 } member) unitIconBases[i].EditUnitData(member, isCollider: true, isLongPress: true);
            else unitIconBases[i].SetEject(false);
        }
        rankingLabel.text = ed.getPvPRanking > 0 ? $"{ed.getPvPRanking:N0}" : "-";
        (pointLabel.text, winLabel.text, loseLabel.text) = ($"{ed.getPlayerPvPPoint:N0}", $"{ed.getPvPWinCount:#,0}", $"{ed.getPvPLoseCount:#,0}");
    }

    public void OnClickTeam()
    {
        Play(SE_Type.SE_SELECT);
        ArenaPageManager.OpenTeams();
    }
}
