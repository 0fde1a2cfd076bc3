using System.Collections;

/// <summary>A player's name, league and title.</summary>
public sealed class LeagueMatchingVSPlayer : LanguageUtil
{
    public SceneObject anchor;
    public LeagueLeagueIcon leagueIcon;
    public UILabel playerNameLabel, leagueLabel, titleLabel;
    /// <summary>Shown if the computer plays this side.</summary>
    public SceneObject cpuTexture;

    public bool IsFinished { get; private set; }

    private TweenGroup tweens;

    protected override void OnCreated()
    {
        tweens = new(anchor);
        anchor.SetActive(false);
    }

    public void Initialize(ExternalData.LeagueTeam team)
    {
        IsFinished = false;
        playerNameLabel.text = team.playerName;
        leagueIcon.SetLeagueIcon(ed.GetLeagueId(Math.Max(team.titleId, 1)));
        leagueLabel.text = ed.GetLeagueLeagueText(Math.Max(team.titleId, 1));
        titleLabel.text = ed.GetLeagueTitleText(Math.Max(team.titleId, 1));
        cpuTexture.SetActive(ed.IsCPUDataStatus(team.playerID, false));
        StartRoutine(Enter());
    }

    private IEnumerator Enter()
    {
        yield return tweens.Enter();
        IsFinished = true;
    }
}
