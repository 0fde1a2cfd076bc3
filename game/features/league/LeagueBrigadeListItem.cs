/// <summary>A league team of six: three units in front, each with one behind it.</summary>
public sealed class LeagueBrigadeListItem : TeamOfSix
{
    public UILabel teamNoLabel, teamTotalHpLabel;

    private int number;

    /// <param name="team">The team's number, from 0.</param>
    public void SetItem(int team)
    {
        number = team + 1;
        int count = ed.leagueTeamCount;
        teamNoLabel.text = $"{ed.GetLeagueTeamName(number)}{ed.GetLanguageData("comnon_name_464")}{count:#,0}";
        teamTotalHpLabel.text = $"{ed.GetLeagueTeamHP(number):#,0}";
        ShowArrows(count > 1 && !LeaguePageManager.isChangingPlaces);
        var members = ed.GetLeagueTeamCharaDatas(number);
        for (int i = 0; i < itemUnits.Count; i++)
        {
            itemUnits[i].SetUnitIconData(i + 1, members.ElementAtOrDefault(i), true);
            itemUnits[i].SetTabItem(ExternalData.TabItemTypeLocation.Parameter);
        }
        SetBadges(number == ed.currentLeagueTeamNo);
    }

    /// <summary>In the current team, marks the units that break a rule of the season.</summary>
    public void PlayViolateSprite()
    {
        if (number != ed.currentLeagueTeamNo) return;
        foreach (var cell in itemUnits.Cast<LeagueBrigadeListItemUnit>()) cell.StartViolateSprite();
    }

    public void StopViolateSprite()
    {
        foreach (var cell in itemUnits.Cast<LeagueBrigadeListItemUnit>()) cell.EndViolateSprite();
    }

    public void OnClickTeamLeftButton() => TurnInPlace(-1);
    public void OnClickTeamRightButton() => TurnInPlace(1);

    private void TurnInPlace(int direction)
    {
        if (GetAbove<LeagueBrigadeRollListAdviser>().isInPlace) Turn(direction);
    }
}
