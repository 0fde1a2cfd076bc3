using System.Collections;
using static GameUtility;
using static SpriteUserSettingManager;

namespace Gimmick;

/// <summary>The appearance of a field effect: its object on the map, its graphics on the ground, its HP bar and its counter.</summary>
public abstract partial class StatusSupport
{
    private const float PulseSpeed = 0.3f, CounterSpeed = 2;
    private const int BarDepth = 3;

    /// <summary>The pulse that all field effects share: for texts, and for the areas on the ground.</summary>
    private static float globalUpdateT, globalTextT;
    public static float globalPolygonT { get; private set; }

    public MapObjSort mos { get; private set; }
    /// <summary>The part that marks the base line of its picture.</summary>
    private SceneObject mosPs;
    private SpriteEffectController[] floorEf = [];
    private HpBar hpBar;
    private UILabel turnLabel;
    private UISprite mark;
    /// <summary>From 1 down to 0 after each change of the counter.</summary>
    private float updateTurnLabel;
    /// <summary>From 0 (waiting) to 1 (active).</summary>
    private readonly CLerp blend = 0.5f;
    private readonly FlashEffect flash = new();
    private readonly ShakeEffect shake = new();
    private bool view, _target, _blind;

    private static GameManager gm => GameManager.instance;

    // ---- components ---------------------------------------------------------------------------------------------

    public void AddLoadList()
    {
        if (!isMapGimmick) EffectSpriteCreate.instance.AddLoadGimmick(status.data.mapGimmickId);
    }

    public void LoadEndAttachObject(List<MapObjSort> objects, Func<int, Vector2, MapObjSort> create)
    {
        Destroy(mos);
        (mos, mosPs) = (null, null);
        var id = status.data.mapGimmickId;
        if (!isMapGimmick)
        {
            mos = create(id, _mapPosition);
            if (mos != null && mos.effect != null) mosPs = mos.effect.sceneObject.FindBelow("baseline");
        }
        else if (id != 0) mos = objects?.Find(standing => standing.mapGimmickId == id);
        if (mos != null) _mapPosition = mos.mapPosition;
    }

    public IEnumerator SetFloorEffect(Func<Status, Action<SpriteEffectController[]>, IEnumerator> create)
    {
        foreach (var effect in floorEf) Destroy(effect);
        floorEf = [];
        return create(status, made => floorEf = made);
    }

    public void SetUseImageData()
    {
        if (mos != null)
        {
            if (mos.gimmickLink != null) return;
            if (isMainTarget) mos.gimmickLink = this;
        }
        Vector3 point = _mapPosition.FlipY();
        if (mirrorWorld) point.x = -point.x;
        if (isDestructible) MakeBar(point);
        if (!status.isInfiniteTurn) MakeCounter(point);
    }

    /// <summary>Whether it shows its HP or its remaining time.</summary>
    private bool isMainTarget => isDestructible || !status.isInfiniteTurn;

    private void MakeBar(Vector3 point)
    {
        if (hpBar == null) hpBar = gm.CreateHpBar(gm.container.hpBarTemplate);
        if (hpBar == null) return;
        hpBar.sceneObject.SetActive(true);
        hpBar.SetProgress(_life, _maxLife);
        hpBar.SetAttributeName(0);
        hpBar.SetActiveGauge(true);
        hpBar.SetProgressColor(color);
        hpBar.depth = BarDepth;
        hpBar.transform.localPosition = point + cHpBarViewOffset;
    }

    private void MakeCounter(Vector3 point)
    {
        if (turnLabel == null) turnLabel = gm.CreateUILabel(gm.container.panelRoot);
        if (turnLabel == null) return;
        turnLabel.text = GetTurnText();
        turnLabel.overflow = LabelOverflow.ResizeFreely;
        turnLabel.color = color;
        turnLabel.sceneObject.SetActive(true);
        if (_ctrl == null)
        {
            turnLabel.transform.localPosition = point + cTurnLabelViewOffset;
            return;
        }
        _ctrl.AdjustmentPoint(ref point);
        turnLabel.transform.localPosition = point;
        mark = _ctrl.CreateSprite(Utility.GetExpandName(_exType), turnLabel.transform);
    }

    private void ShowTurn()
    {
        if (turnLabel == null || _currentTurn < 0) return;
        turnLabel.text = GetTurnText();
        updateTurnLabel = 1;
    }

    // ---- active or waiting --------------------------------------------------------------------------------------

    private void ChangeView(bool isShown)
    {
        if (isShown == view) return;
        view = isShown;
        blend.next = isShown ? 1 : 0;
        ICallObject[] targets = isShown ? [] : GetHitUnits(isForced: true).Select(unit => unit.callObject).Where(target => target != null).ToArray();
        if (mos != null) PlaySection(mos.effect, targets);
        foreach (var effect in floorEf) PlaySection(effect, targets);
    }

    /// <summary>The first section of an effect shows it while it is active, the second one its end. The battle waits for the end.</summary>
    private void PlaySection(SpriteEffectController effect, ICallObject[] targets)
    {
        if (effect == null || !effect.IsLabelData()) return;
        var section = view ? 0 : 1;
        effect.PlayEffectLabelNext(ref section, loop: view);
        effect.SetTarget(targets);
        effect.SetHit();
        gm.SetSyncStopper(() => !view && effect != null && effect.isPlay);
    }

    /// <summary>Called when a wave becomes active or has just ended.</summary>
    public void CheckViewUpdateController()
    {
        if (_ctrl == null) return;
        if (_blind) Show(objects: true, labels: false);
        _blind = false;
        ChangeView(_ctrl.CheckCurrentGimmick(this));
    }

    // ---- updates ------------------------------------------------------------------------------------------------

    public static void GlobalUpdate()
    {
        globalUpdateT = (globalUpdateT + Time.delta * PulseSpeed) % 1;
        globalPolygonT = EaseCircle(globalUpdateT) * 0.2f + 0.1f;
        globalTextT = EaseCircle(globalUpdateT * 2);
    }

    public void Update()
    {
        if (hpBar != null) hpBar.SetAlpha(globalTextT * 0.5f + 0.5f);
        blend.time = 1;
        if (turnLabel != null) UpdateCounter();
        foreach (var effect in floorEf)
        {
            if (effect == null) continue;
            effect.Pause(false);
            effect.mulColor = FadeOf(effect, blend);
        }
        if (mos != null) UpdateMapObject();
    }

    private void UpdateCounter()
    {
        turnLabel.color = Color.Lerp(Color.white, color, globalTextT).WithAlpha(blend);
        if (updateTurnLabel <= 0) return;
        updateTurnLabel = Math.Max(0, updateTurnLabel - Time.delta * CounterSpeed);
        var landed = EaseOutCubic(1 - updateTurnLabel);
        turnLabel.alpha = landed;
        turnLabel.transform.localScale = Vector3.one * (4 - 3 * landed);
    }

    private void UpdateMapObject()
    {
        mos.Pause(false);
        if (shake.isTime)
        {
            shake.Update();
            mos.localPosition = shake.result;
        }
        if (flash.isTime)
        {
            flash.Update();
            mos.addColor = flash.result;
        }
        else if (blend < 1) mos.mulColor = FadeOf(mos.effect, blend);
        else mos.addColor = _target ? updateTargetColor : Color.clear;
        if (mosPs == null || mos.effect == null) return;
        var point = mos.effect.transform.localPosition;
        point.z = (point.y + mosPs.transform.localPosition.y) * gm.invHeight * cFieldYDepth;
        mos.effect.transform.localPosition = point;
    }

    /// <summary>Effects with an animation for their end don't fade.</summary>
    private Color FadeOf(SpriteEffectController effect, float alpha) =>
        Color.white.WithAlpha(_currentTurn > 0 && effect != null && effect.IsLabelData() ? 1 : alpha);

    // ---- as a target --------------------------------------------------------------------------------------------

    public bool CurrentTarget() => mos != null && isMainTarget && isDestructible;

    public void CurrentMark() => _target = true;

    public void UpdateReset()
    {
        _target = false;
        if (mos != null) mos.Pause(true);
        foreach (var effect in floorEf)
        {
            if (effect != null) effect.Pause(true);
        }
    }

    // ---- while a technique darkens the field --------------------------------------------------------------------

    public void BlindBegin()
    {
        _blind = true;
        Show(objects: false, labels: false);
    }

    public void BlindRestart()
    {
        if (_blind) Show(objects: false, labels: false);
    }

    public void BlindEnd()
    {
        _blind = false;
        Show(objects: true, labels: true);
    }

    public void BlindClear()
    {
        if (_blind) Show(objects: true, labels: false);
    }

    private void Show(bool objects, bool labels)
    {
        if (mos != null)
        {
            if (mos.effect != null) mos.effect.SetActive(objects);
            if (mos.spriteController != null)
            {
                mos.spriteController.SetActive(objects);
                mos.spriteController.mulColor = null;
            }
        }
        foreach (var effect in floorEf)
        {
            if (effect != null) effect.SetActive(objects);
        }
        foreach (var label in (Component[])[hpBar, turnLabel, mark])
        {
            if (label != null) label.sceneObject.SetActive(labels);
        }
    }

    // ---- after its removal --------------------------------------------------------------------------------------

    private float lostUpdateTime = 1;

    public bool LostUpdate()
    {
        lostUpdateTime = Math.Max(0, lostUpdateTime - Time.delta * CounterSpeed);
        var alpha = lostUpdateTime * EaseCircle(globalUpdateT);
        var isAny = hpBar != null || turnLabel != null || mos != null;
        if (hpBar != null) hpBar.SetAlpha(alpha);
        if (turnLabel != null) turnLabel.alpha = alpha;
        if (mos != null) Fade(mos.effect, color => mos.mulColor = color, mos.Pause);
        foreach (var effect in floorEf)
        {
            if (effect == null) continue;
            isAny = true;
            Fade(effect, color => effect.mulColor = color, effect.Pause);
        }
        return !isAny || lostUpdateTime <= 0;

        void Fade(SpriteEffectController effect, Action<Color> paint, Action<bool> pause)
        {
            pause(false);
            paint(Color.white.WithAlpha(effect != null && effect.IsLabelData() ? 1 : alpha));
        }
    }

    public void Trash()
    {
        Destroy(turnLabel);
        Destroy(hpBar);
        foreach (var effect in floorEf) Destroy(effect);
        (turnLabel, hpBar, mark, mos, mosPs, floorEf) = (null, null, null, null, null, []);
    }

    private static void Destroy(Component part)
    {
        if (part != null) LiveObject.Destroy(part.sceneObject);
    }
}
