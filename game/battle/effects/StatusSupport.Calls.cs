using static BattleLabelManager;
using static SpriteUserSettingManager;

namespace Gimmick;

/// <summary>A field effect as the target of a motion: it shows hits, flashes and shakes.</summary>
public abstract partial class StatusSupport
{
    private const int FlashFrames = 15, ShakeFrames = 20;

    private static readonly Color HitColor = new(0.5f, 0, 0, 0.8f);
    private static readonly Vector2 ShakeWidth = new(10, 0), ShakeSpeed = new(3, 0);

    public ICallObject[] getTargets => [];
    public string getVoice => "";
    public bool isRare => false;

    public bool show
    {
        get => mos != null && mos.show;
        set
        {
            if (mos != null) mos.show = value;
        }
    }

    public bool isLastHit() => false;

    public void SetReverse(bool reverse) { }

    public bool GetReverse() => false;

    public bool HitCallBack(CharacterUnit attacker, HitType type, string endLabel, bool isLast)
    {
        var (result, isMoved) = (computeResult, false);
        if (result.GetDamageResult(attacker) is { calculate: true } hit)
        {
            isMoved = true;
            gm.EmitHitLabel(attacker, this);
            if (!hit.isView && (hit.isLink || isLast))
            {
                gm.EmitDamageLabel(new DamageParams(hit), this);
                hit.isView = true;
            }
        }
        if (isLast && !result.viewUnit.Contains(attacker))
        {
            attacker.SimulateCounter(this);
            if (result.absDmg.TryGetValue(attacker, out var absorbed))
            {
                gm.EmitHealLabel(absorbed, WaistTopPosition);
                isMoved = true;
            }
            if (result.heal != 0) gm.EmitHealLabel(result.heal, WaistTopPosition);
            result.viewUnit.Add(attacker);
            attacker.SimulateAbsoption(this);
        }
        return isMoved && HitMotionCallBack(type, endLabel, isLast);
    }

    public bool HitMotionCallBack(HitType type, string endLabel, bool isLast)
    {
        if (mos == null) return true;
        var figure = mos.spriteController != null ? mos.spriteController : mos.effect;
        var spark = gm.CreateHitTypeEffect(type, figure == null ? mos.transform : figure.transform);
        flash.Set(HitColor, FlashFrames);
        shake.Set(ShakeWidth, ShakeSpeed, ShakeFrames);
        if (spark == null) return true;
        spark.parentLink = figure;
        spark.SetPlayEndDestroy(true);
        return true;
    }

    // ---- not used by field effects ------------------------------------------------------------------------------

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
}
