using static GameManager;

/// <summary>
/// The end of a league battle. The lives of both sides move with the result effect, and so do their names and scores after a judged battle.
/// A victory or a defeat waits for a touch.
/// </summary>
public partial class BattleVSResultManager : RoutineManagerBase
{
    private enum ResultPhase { StandBy, Update, End, Touch, Exit }

    private ResultPhase phase;
    private bool isJudged;
    private string loopLabel = "";
    private SpriteEffectController effect;
    /// <summary>The lives of the opponent and of the player.</summary>
    private BattleRemain aRemain, bRemain;
    private IAttach aTeam, bTeam;

    public Func<SpriteEffectController> victoryEffect, defeatEffect, drawEffect;
    /// <summary>Create the labels for a side's name and score. The argument is true for the player's side.</summary>
    public Func<bool, UILabel> unitNameLabel, scoreLabel;
    public Action endCall;

    /// <summary>Whether the player can continue with a touch.</summary>
    public bool awaitsTouch => phase == ResultPhase.Touch;

    public bool IsUpdate => phase != ResultPhase.StandBy;

    public void Initialize() { }

    public void Destroy()
    {
        foreach (var shown in new Component[] { aRemain, bRemain, effect })
        {
            if (shown != null) LiveObject.Destroy(shown.sceneObject);
        }
        (aRemain, bRemain, effect) = (null, null, null);
    }

    public void SetTeamA(BattleRemain remain) => SetTeam(out aRemain, remain);

    public void SetTeamB(BattleRemain remain) => SetTeam(out bRemain, remain);

    private static void SetTeam(out BattleRemain team, BattleRemain remain)
    {
        team = remain;
        remain.plateEnabled = false;
    }

    /// <summary>Shows the result. If the effect doesn't exist yet, the next call tries again.</summary>
    public void Start(ResultCode resultCode)
    {
        if (phase != ResultPhase.StandBy) return;
        bool isWon = resultCode.HasFlag(ResultCode.Victory), isLost = resultCode.HasFlag(ResultCode.Defeat);
        isJudged = (resultCode & (ResultCode.Draw | ResultCode.TurnLimit)) != 0;
        effect = (isJudged ? drawEffect : isWon ? victoryEffect : defeatEffect)?.Invoke();
        if (effect == null) return;
        if (isJudged) effect.PlayEffect(isWon ? "win" : isLost ? "lose" : "", isWon ? "lose" : isLost ? "" : "win");
        else effect.PlayEffect("", loopLabel = isWon ? "start" : "end");
        effect.SetActive(true);
        aTeam = Attach(aRemain, "A", false);
        bTeam = Attach(bRemain, "B", true);
        phase = ResultPhase.Update;
        AudioManager.instance.SetPause(CriAudioManager.AudioCategory.BGM, true);
    }

    private IAttach Attach(BattleRemain remain, string side, bool isMine) => isJudged
        ? new DrawAttach(effect, side, remain, unitNameLabel?.Invoke(isMine), scoreLabel?.Invoke(isMine), isMine)
        : new ResultAttach(effect, side, remain);

    public void Update()
    {
        switch (phase)
        {
            case ResultPhase.Update:
                aTeam.Update();
                bTeam.Update();
                if (effect.isPlay) break;
                if (!isJudged) effect.PlayEffect(loopLabel, "", true, false);
                phase = isJudged ? ResultPhase.End : ResultPhase.Touch;
                break;
            case ResultPhase.Touch when InputManager.getInstance == null || InputManager.getInstance.isTouch_End:
                phase = ResultPhase.End;
                break;
            case ResultPhase.End when endCall != null:
                phase = ResultPhase.Exit;
                endCall();
                break;
        }
    }
}
