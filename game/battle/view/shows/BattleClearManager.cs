using static BattleHelpMessage;

/// <summary>Shows the victory effect, waits for a touch and then continues to the results. Without an effect it continues at once.</summary>
public partial class BattleClearManager : RoutineManagerBase
{
    private enum ClearPhase { Battle, Clear, Touch, End, Exit }

    private const string Intro = "Start", Loop = "Action";

    private ClearPhase phase;
    private SpriteEffectController clearEffect;

    /// <summary>Creates the victory effect: that of missions, unless the mode sets another one.</summary>
    public Func<SpriteEffectController> clearEffectCall = static () => GameManager.instance.CreateClearEffect();
    public Action exitCall;

    public bool IsClear => phase != ClearPhase.Battle;

    public void Initialize() => phase = ClearPhase.Battle;

    public void Destroy()
    {
        if (clearEffect != null) Component.Destroy(clearEffect.sceneObject);
        clearEffect = null;
    }

    public void GameClear()
    {
        if (phase != ClearPhase.Battle) return;
        clearEffect = clearEffectCall();
        if (clearEffect == null)
        {
            End();
            return;
        }
        phase = ClearPhase.Clear;
        GameManager.instance.LineUp();
        clearEffect.SetActive(true);
        clearEffect.PlayEffect("", Intro);
        AudioManager.instance.SetPause(CriAudioManager.AudioCategory.BGM, true);
    }

    public void Update()
    {
        switch (phase)
        {
            case ClearPhase.Clear when !clearEffect.isPlay:
                clearEffect.PlayEffect(Intro, Loop, true, false);
                phase = ClearPhase.Touch;
                if (clearEffect.isPlay) GameManager.instance.container.nextTap.ViewMessage(MessageType.NextTap);
                else GameExit(); // the effect has nothing to show
                break;
            case ClearPhase.Touch when InputManager.getInstance != null && InputManager.getInstance.isTouch_Touch:
                GameManager.instance.TouchClearConnect();
                break;
            case ClearPhase.End when !clearEffect.isPlay:
                End();
                break;
        }
    }

    /// <summary>Ends the victory effect after the player's touch.</summary>
    public void GameExit()
    {
        if (phase != ClearPhase.Touch) return;
        phase = ClearPhase.End;
        clearEffect.PlayEffect(Loop, "");
    }

    private void End()
    {
        Destroy();
        phase = ClearPhase.Exit;
        exitCall?.Invoke();
    }
}
