using System.Collections;

/// <summary>Shows both players of a match with "VS" between them. Stays visible while the battle loads.</summary>
public sealed class LeagueMatchingVS : Component
{
    private const float MaxWaitTime = 1;

    /// <summary>The positions of both sides while the battle loads.</summary>
    private static readonly Vector3 Own = new(40, -440), Other = new(-40, 440);

    public SceneObject bgSprite, vsAnchor;
    public LeagueMatchingVSPlayer myPlayer, otherPlayer;

    /// <summary>Whether both sides have been shown.</summary>
    public bool IsReady => myPlayer.IsFinished && otherPlayer.IsFinished;

    /// <summary>Whether the "VS" animation has ended.</summary>
    public bool IsFinished { get; private set; }

    public bool IsBattleWait { get; private set; }

    private TweenGroup vsTweens;

    protected override void OnCreated()
    {
        vsTweens = new(vsAnchor);
        vsAnchor.SetActive(false);
    }

    public void Initialize(ExternalData.LeagueTeam team) => myPlayer.Initialize(team);

    public void SetOtherPlayer(ExternalData.LeagueTeam team) => otherPlayer.Initialize(team);

    public void PlayVs()
    {
        if (IsReady) StartRoutine(Play());
    }

    private IEnumerator Play()
    {
        yield return vsTweens.Enter();
        yield return new WaitSeconds(MaxWaitTime);
        IsFinished = true;
    }

    public void ChangeBattleWait()
    {
        IsBattleWait = true;
        bgSprite.SetActive(false);
        vsAnchor.SetActive(false);
        myPlayer.transform.localPosition = Own;
        otherPlayer.transform.localPosition = Other;
    }
}
