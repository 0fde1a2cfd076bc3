using System.Collections;

/// <summary>Both players of a match, and the word between them. It stays while the battle loads.</summary>
public sealed class LeagueMatchingVS : Component
{
    private const float Rest = 1;

    /// <summary>Where the sides wait for the battle.</summary>
    private static readonly Vector3 Own = new(40, -440), Other = new(-40, 440);

    public SceneObject bgSprite, vsAnchor;
    public LeagueMatchingVSPlayer myPlayer, otherPlayer;

    /// <summary>Both have come.</summary>
    public bool IsReady => myPlayer.IsFinished && otherPlayer.IsFinished;

    /// <summary>The word has been seen.</summary>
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
        yield return new WaitSeconds(Rest);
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
