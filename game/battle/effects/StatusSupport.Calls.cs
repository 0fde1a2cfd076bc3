using static SpriteUserSettingManager;

namespace Gimmick;

/// <summary>A field effect as the target of a motion. Doesn't react until it is built.</summary>
public abstract partial class StatusSupport
{
    public ICallObject[] getTargets => [];
    public bool show { get; set; }
    public string getVoice => "";
    public bool isRare => false;

    public bool isLastHit() => false;

    public void SetReverse(bool reverse) { }

    public bool GetReverse() => false;

    public bool HitCallBack(CharacterUnit attacker, HitType type, string endLabel, bool isLast) => false;

    public bool HitMotionCallBack(HitType type, string endLabel, bool isLast) => false;

    // ---- of no concern to the ground ----------------------------------------------------------------------------

    public void HitPlayCallBack(string endLabel, float start, float stop) { }

    public void CutInSevenCallBack() { }

    public void CutInCallBack() { }

    public void CriMovieCallBack(int index) { }

    public void UiFadeOut() { }

    public void UiFadeIn() { }

    public void BlowCallBack() { }

    public void SumiBlurOnCallback(SumiData data) { }

    public void SumiBlurOffCallback() { }

    public void SumiDamageSplashCallerCallback(SumiData data) { }

    public void BossAnimationCallback(BossData data) { }

    public void BossEnable(bool enable) { }

    // ---- after its end ------------------------------------------------------------------------------------------

    public void UpdateReset() { }

    public bool LostUpdate() => true;

    public void Trash() { }
}
