/// <summary>The arena's teams. The one in the middle is the current one.</summary>
public abstract class ArenaRollListAdviser<TRow> : TeamRollListAdviser<TRow> where TRow : ArenaTeamRow
{
    protected override int teamCount => ed.getPvPTeamCount;

    protected override int currentTeam { get => ed.getCurrentPvPTeamNo; set => ed.SetCurrentPvPTeam(value); }

    protected override bool isLocked => ArenaPageManager.isChangingPlaces;

    protected override void OnCreated()
    {
        base.OnCreated();
        CreateRows();
    }

    protected override void ShowTeam(TRow row, int team) => row.SetDeckMembers(team + 1);

    protected override void SettingTeamNoFinished() => ArenaPageManager.TellJoinedAttacks();
}

/// <summary>The teams in the editor.</summary>
public sealed class ArenaLocationRollListAdviser : ArenaRollListAdviser<ArenaListItem>;

/// <summary>The teams before a battle.</summary>
public sealed class ArenaPlayerDeckRollListAdviser : ArenaRollListAdviser<ArenaPlayerDeck>
{
    protected override bool isRound => false;
}

/// <summary>An arena team, used by both lists.</summary>
public abstract class ArenaTeamRow : LanguageUtil
{
    public UILabel deckNo;
    public SceneObject LeftButton, RightButton;

    /// <param name="number">From 1.</param>
    public virtual void SetDeckMembers(int number)
    {
        int count = ed.getPvPTeamCount;
        deckNo.text = $"{ed.GetPvPTeamName(number)}/{count:#,0}";
        LeftButton.SetActive(count > 1 && !ArenaPageManager.isChangingPlaces);
        RightButton.SetActive(count > 1 && !ArenaPageManager.isChangingPlaces);
    }

    public void OnClickDeckLeftButton() => Turn(-1);
    public void OnClickDeckRightButton() => Turn(1);

    private void Turn(int direction)
    {
        Play(SE_Type.SE_SELECT);
        GetAbove<RollListAdviser>().ImageMove(direction);
    }
}
