using static SpriteUserSettingManager;

/// <summary>The callbacks for the commands in a motion. They are set by the class that plays the motion.</summary>
public abstract partial class SpriteController : ICallObject
{
    private const float FarthestSide = 0.3f;

    protected int hitCount;
    protected bool rare;

    private string[] voices = [];
    private Action cutinCallBack, cutinSevenCallBack, blowCallBack;

    public Func<CharacterUnit, HitType, string, bool, bool> hitCallBack;
    public Func<HitType, string, bool, bool> hitMotionCallBack;
    public Action<string, float, float> hitPlayCallBack;
    public Action<int> criMovieCallBack;
    public Action<SumiData> sumiBlurOnCallback, sumiDamageSplashCallerCallback;
    public Action sumiBlurOffCallback;
    /// <summary>The second argument is true for a splash to the other side.</summary>
    public Action<SumiData, bool> sumiDamageSplashTargetCallback;
    public Action<BossData> bossAnimationCallback;
    public Action bossDamageCallback;
    public Action<bool> bossEnableCallback;

    public ICallObject[] getTargets { get; private set; }

    public void SetTarget(ICallObject[] targets) => getTargets = targets;

    public void SetOtherTarget(ICallObject[] others)
    {
        if (others != null) getTargets = getTargets == null ? others : [.. getTargets, .. others];
    }

    public string getVoice => voices.Length == 0 ? "" : voices[Dice.Range(0, voices.Length)].Replace(" ", "");

    public void SetVoice(params string[] voices) => this.voices = voices;

    public bool isRare => rare;

    public bool isLastHit() => hitCount-- == 1;

    public abstract void SetReverse(bool reverse);

    public abstract bool GetReverse();

    protected virtual void FunctionUserData(string text)
    {
        if (string.IsNullOrEmpty(text)) return;
        CriAudioManager.instance.side = Math.Clamp(transform.position.x, -FarthestSide, FarthestSide); // the sound comes from the figure's position
        SetUserTextCall(text, this);
        CriAudioManager.instance.side = 0;
    }

    // ---- called once --------------------------------------------------------------------------------------------

    public void SetCutInCallBack(Action callback) => cutinCallBack = callback;

    public void SetCutInSevenCallBack(Action callback) => cutinSevenCallBack = callback;

    public void SetBlowCallBack(Action callback) => blowCallBack = callback;

    public void CutInCallBack() => CallOnce(ref cutinCallBack);

    public void CutInSevenCallBack() => CallOnce(ref cutinSevenCallBack);

    public void BlowCallBack() => CallOnce(ref blowCallBack);

    private static void CallOnce(ref Action callback)
    {
        var once = callback;
        callback = null;
        once?.Invoke();
    }

    // ---- called every time --------------------------------------------------------------------------------------

    public bool HitCallBack(CharacterUnit attacker, HitType type, string endLabel, bool isLast) =>
        hitCallBack != null && hitCallBack(attacker, type, endLabel, isLast);

    public bool HitMotionCallBack(HitType type, string endLabel, bool isLast) =>
        hitMotionCallBack != null && hitMotionCallBack(type, endLabel, isLast);

    public void HitPlayCallBack(string endLabel, float start, float stop) => hitPlayCallBack?.Invoke(endLabel, start, stop);

    public void CriMovieCallBack(int index) => criMovieCallBack?.Invoke(index);

    public void SumiBlurOnCallback(SumiData data) => sumiBlurOnCallback?.Invoke(data);

    public void SumiBlurOffCallback() => sumiBlurOffCallback?.Invoke();

    public void SumiDamageSplashCallerCallback(SumiData data) => sumiDamageSplashCallerCallback?.Invoke(data);

    public void SumiDamageSplashTargetCallback(SumiData data, bool isFlipX) => sumiDamageSplashTargetCallback?.Invoke(data, isFlipX);

    public void BossAnimationCallback(BossData data) => bossAnimationCallback?.Invoke(data);

    public void BossDamageCallback() => bossDamageCallback?.Invoke();

    public void BossEnable(bool enable) => bossEnableCallback?.Invoke(enable);
}
