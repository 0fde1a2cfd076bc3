using static BattleHelpMessage;

/// <summary>The sight of a victory. It waits for a touch, and the result follows. Without its effect the result follows at once.</summary>
public partial class BattleClearManager : RoutineManagerBase
{
    private enum ClearPhase { Battle, Clear, Touch, End, Exit }

    private const string Intro = "Start", Loop = "Action";

    private ClearPhase phase;
    private SpriteEffectController clearEffect;

    /// <summary>Makes the sight; the mission's own unless the mode has another.</summary>
    public Func<SpriteEffectController> clearEffectCall = static () => GameManager.instance.CreateEffect(BattleEffects.Clear);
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
                else GameExit(); // there is nothing to see
                break;
            case ClearPhase.Touch when InputManager.getInstance != null && InputManager.getInstance.isTouch_Touch:
                GameManager.instance.TouchClearConnect();
                break;
            case ClearPhase.End when !clearEffect.isPlay:
                End();
                break;
        }
    }

    /// <summary>The player has seen it.</summary>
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
