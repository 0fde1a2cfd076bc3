/// <summary>Shows the defeat effect when all units are down or the player has given up. Without an effect it ends at once.</summary>
public partial class BattleFailedManager : RoutineManagerBase
{
    private enum FailedPhase { Battle, Failed, GiveUp, Defeat, End }

    private const float FadeSeconds = 2;

    private FailedPhase phase;
    private SpriteEffectController FailedEffect;
    private float defeatBlend = 1;

    /// <summary>Creates the defeat effect: that of missions, unless the mode sets another one.</summary>
    public Func<SpriteEffectController> FailedEffectCall = static () => GameManager.instance.CreateFailedEffect();
    public Action failedCall, giveupCall;

    public bool IsFailed => phase != FailedPhase.Battle;

    public void Initialize() => phase = FailedPhase.Battle;

    public void Destroy()
    {
        if (FailedEffect != null) Component.Destroy(FailedEffect.sceneObject);
        FailedEffect = null;
    }

    public void GameFailed() => Begin(FailedPhase.Failed);

    public void GameGiveUp() => Begin(FailedPhase.GiveUp);

    /// <summary>Called when one of the tower's teams is defeated. The effect fades out, and the next team follows.</summary>
    public void GameDefeat() => Begin(FailedPhase.Defeat);

    private void Begin(FailedPhase kind)
    {
        if (phase != FailedPhase.Battle) return;
        phase = kind;
        FailedEffect = FailedEffectCall();
        if (FailedEffect == null)
        {
            End();
            return;
        }
        FailedEffect.SetActive(true);
        FailedEffect.PlayEffect();
        AudioManager.instance.SetPause(CriAudioManager.AudioCategory.BGM, true);
    }

    public void Update()
    {
        if (phase is FailedPhase.Battle or FailedPhase.End || FailedEffect.isPlay) return;
        if (phase == FailedPhase.Defeat)
        {
            defeatBlend = Math.Max(0, defeatBlend - Time.delta / FadeSeconds);
            FailedEffect.mulColor = Color.white.WithAlpha(GameUtility.EaseInCubic(defeatBlend));
            if (defeatBlend > 0) return;
        }
        End();
    }

    private void End()
    {
        var told = phase == FailedPhase.GiveUp ? giveupCall : failedCall;
        phase = FailedPhase.End;
        told?.Invoke();
    }

    /// <summary>Called when the battle continues after a defeat.</summary>
    public void Continue()
    {
        (phase, defeatBlend) = (FailedPhase.Battle, 1);
        AudioManager.instance.SetPause(CriAudioManager.AudioCategory.BGM, false);
        Destroy();
    }
}
