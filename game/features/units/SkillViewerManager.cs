using System.Collections;
using BattleScript;
using static AudioManager;
using static SpriteUserSettingManager;
using static TransitMode;

/// <summary>A unit that performs one of its skills on a target, outside any battle. A tap ends it.</summary>
public sealed class SkillViewerManager : LanguageUtil
{
    private const float Shut = 0.1f, Open = 1;
    private const int CutInQueue = 50;

    /// <summary>The parent of everything that the camera shows.</summary>
    public Transform world;
    /// <summary>The parent of both figures.</summary>
    public Transform stage;
    public UITexture ground;
    public UIPanel front;
    public CutInLabel labelTemplate;
    public BattleRangeBlock rangeTemplate;
    /// <summary>Covers the screen while the figures and the background load.</summary>
    public BattleWipe wipe;

    private readonly BattleScreenManager screen = new();
    private readonly GameUtility.CLerp blow = new(0.6f) { easing = GameUtility.EaseOutQuint, start = 0 };

    private SpriteUnitController performer, target;
    /// <summary>All other animations pause while it is shown.</summary>
    private SpriteEffectController cutIn;
    private MovieCutIn film;
    private bool hadCutIn, isHurt, isBlown;
    private Vector2 blowVector;
    private float hold;
    private bool hasLeft;
    /// <summary>The part of the hit effect to play next, so that two hits in a row look different.</summary>
    private int hitC;
    private bool isHeld => hold > 0 || cutIn != null || film is { isOver: false };

    /// <summary>
    /// The distance between both figures. A skill's animation begins at this distance from the target, and is drawn at the target's position.
    /// </summary>
    private static readonly Vector3 Apart = new(-105, 0, -1);

    private static CommonManager cm => CommonManager.instance;
    private static SpriteResourceManager srm => SpriteResourceManager.instance;

    private sealed record ViewerControl(uint skillId, string voice, BattleRangeBlock.TextureType rangeType);

    /// <summary>Returns the selected skill, or the unit's first one if it doesn't have that kind.</summary>
    private static ViewerControl GetVControl(Unit unit) => ed.skillViewerMode switch
    {
        SkillViewer_PageSSkillView or Title_SkillViewer_PageSSkillView when unit.sSkillId != 0 =>
            new(unit.sSkillId, unit.sSkillVoice, BattleRangeBlock.TextureType.Enemy),
        SkillViewer_PageLSkillView or Title_SkillViewer_PageLSkillView when unit.sSkillId_2 != 0 =>
            new(unit.sSkillId_2, unit.sSkillVoice_2, BattleRangeBlock.TextureType.Limited),
        _ => new(unit.skillId, unit.skillVoice, BattleRangeBlock.TextureType.Normal),
    };

    public IEnumerator Perform(Unit unit)
    {
        if (unit is not { id: not 0 } || ed.GetSkill(GetVControl(unit).skillId) is not { id: not 0 } skill)
        {
            Exit();
            yield break;
        }
        var area = ed.GetCircleData(skill.circleId);
        wipe.WipeIn(Shut);
        cm.ConnectOpen();
        try { yield return Load(unit, skill, IsReverse(area) ? 1 : -1); }
        finally { if (CommonManager.isInstance) cm.ConnectClose(); } // also if the player has left in the meantime
        if (hasLeft) yield break;
        if (performer.GetExAnimation()?.simpleAnimation != null) yield return PlayMotion(unit, skill, area);
        Exit();
    }

    private IEnumerator PlayMotion(Unit unit, Skill skill, CircleData area)
    {
        var (_, voice, look) = GetVControl(unit);
        isHurt = new Param(skill.script)
            .Any(static effect => effect.hitType is ComHitType.Damage or ComHitType.SpecialDamage or ComHitType.Killer or ComHitType.BadAttack);
        isBlown = area.blowProbability > 0;
        blowVector = area.PointToBlowVector(performer.transform.localPosition, Vector2.zero).FlipY();
        while (!wipe.WipeOut(Open)) yield return null;
        while (!wipe.isWipeOutEnd) yield return null;
        yield return ShowRange(area, look);

        var name = labelTemplate.Copy(front.transform);
        name.SetText(ed.GetLanguageData(skill.langNameID));
        performer.SetVoice(voice ?? "");
        var rest = performer.transform.localPosition;
        performer.transform.localPosition = rest with { x = 0 };
        performer.PlayEx_Action();
        ReadyCutIns(unit, look == BattleRangeBlock.TextureType.Normal ? CutIn : () => ExCutIn(unit.criId));
        if (performer.isExMakeMotion) screen.SetFollowTo(new(75, 0));
        else screen.SetTargetFollowRoot(performer.safeCameraTransform, performer.safeCameraTransform);
        while (performer.isPlay || isHeld || !blow.isEnd) yield return null;
        screen.ZoomReset();
        performer.transform.localPosition = rest;
        performer.PlayStand();
    }

    /// <summary>Whether the performer looks to the right.</summary>
    private static bool IsReverse(CircleData area) =>
        area.type == 0 && area.circleOffsetX == 0 && area.param < 360 ? area.circleAngle is >= 0 and <= 180 : area.circleOffsetX >= 0;

    private IEnumerator Load(Unit unit, Skill skill, int side)
    {
        ListenToMotions();
        screen.Initialize(world);
        yield return ABRManager.instance.LoadMapObjTextureCoroutine(ed.playerParamInfo.skillViewBgId, found =>
        {
            if (found != Texture.white) ground.mainTexture = found;
        });
        var orders = new[] { GameUtility.OrderCreate(unit, [skill]),
            GameUtility.OrderCreate(ed.GetUnit(ed.playerParamInfo.skillViewEnemyId, GameConfig.BattleMode.Normal), []) };
        srm.ListClear();
        foreach (var order in orders) UnitSpriteCreate.instance.AddLoadList(order);
        yield return srm.LoadAll();
        yield return EffectSpriteCreate.instance.SystemLoad();
        if (hasLeft) yield break;
        (target, performer) = (ControllerSetUp(orders[1], Vector3.zero, side < 0), ControllerSetUp(orders[0], Apart with { x = Apart.x * side }, side > 0));
        target.SetActive(!skill.TargetNone);
        target.hitCallBack = (_, type, endLabel, isLast) => HitCallback(type, endLabel, isLast);
        target.hitMotionCallBack = HitCallback;
        target.hitPlayCallBack = target.PlayHit;
        performer.SetExIndex(0, false);
        performer.SetTarget([target]);
        if (performer.GetExAnimation() is not { } motion) yield break;
        motion.owner = performer;
        UnitSpriteCreate.instance.AddLoadEx(motion);
        yield return srm.Load_Effect();
        yield return OnDemandManager.LoadCriMovie(unit);
    }

    private SpriteUnitController ControllerSetUp(UnitSpriteCreate.OrderInfo order, Vector3 place, bool isReverse)
    {
        var made = UnitSpriteCreate.instance.CreateUnit(order);
        made.transform.SetParent(stage);
        (made.transform.localPosition, made.transform.localScale) = (place, Vector3.one);
        made.SetLayer(sceneObject.layer);
        made.SetRenderQueue(front.startingRenderQueue + 10);
        made.SetReverse(isReverse);
        made.SetActive(true);
        made.PlayStand();
        return made;
    }

    /// <summary>Shows the area of the skill before it begins.</summary>
    private IEnumerator ShowRange(CircleData area, BattleRangeBlock.TextureType look)
    {
        var marker = new LineMarker { blockTexType = look };
        marker.AddRangeCircle_Simple((Vector2)performer.transform.localPosition, area, 1);
        marker.StartFadeOut();
        var block = rangeTemplate.Copy(stage);
        block.renderQueue = front.startingRenderQueue + 5;
        while (marker.isFadeOutAnimation && area.IsFindCircle())
        {
            foreach (var line in marker.Advance()) marker.LoopUpdate(line, block);
            yield return null;
        }
        Destroy(block.sceneObject);
    }

    // ---- hits ---------------------------------------------------------------------------------------------------

    /// <summary>Plays a hit. Targets that are healed or strengthened don't react.</summary>
    private bool HitCallback(HitType type, string endLabel, bool isLast)
    {
        if (!isHurt) return false;
        target.PlayHit(endLabel, !isLast);
        if (isLast && performer.GetCurrentAnimDetail() is not { blowCount: > 0 }) Blow();
        var spark = EffectSpriteCreate.instance.CreateEffect(cHitEfNames[(int)type]);
        if (spark == null) return true;
        Place(spark, target.waistTransform, 20);
        spark.SetPlayEndDestroy(true);
        spark.PlayEffectLabelNext(ref hitC);
        return true;
    }

    private void Blow()
    {
        if (isBlown) blow.next = 1;
    }

    // ---- cut-ins ------------------------------------------------------------------------------------------------

    /// <summary>Shows the cut-in when the animation asks for it, otherwise at the beginning.</summary>
    private void ReadyCutIns(Unit unit, Action own)
    {
        var detail = performer.GetCurrentAnimDetail();
        target.SetBlowCallBack(Blow);
        performer.criMovieCallBack = index => ShowFilm(MovieCutIn.SplitNames(unit.criId_2).ElementAtOrDefault(index));
        performer.SetCutInSevenCallBack(CutInSeven);
        if (detail is { cutinSevenCount: > 0 }) return;
        if (detail is { cutinCount: > 0 }) performer.SetCutInCallBack(own);
        else own();
    }

    private void CutIn()
    {
        if (performer.rareCutInIcon != null) ShowCutIn("cutin_3", (1, performer.rareCutInIcon));
        if (!hadCutIn) ShowCutIn("Cutin_1", (0, performer.cutInIcon));
    }

    private void CutInSeven() => ShowCutIn("cutin_7", (2, performer.limitedCutInIcon));

    private void ExCutIn(string movie)
    {
        if (!hadCutIn && ShowFilm(movie)) hadCutIn = true;
        else ShowCutIn("cutin_4", (0, performer.cutInIcon), (1, performer.rareCutInIcon), (2, performer.chainIcon));
    }

    /// <summary>Shows at most one cut-in each time, and none if its first picture is missing.</summary>
    private void ShowCutIn(string name, params ReadOnlySpan<(int slot, Texture picture)> pictures)
    {
        if (hadCutIn || pictures[0].picture == null || EffectSpriteCreate.instance.CreateEffect(name) is var effect && effect == null) return;
        foreach (var (slot, picture) in pictures)
            if (picture != null) effect.TextureChange(slot, picture);
        (hadCutIn, cutIn) = (true, effect);
        ShowOnce(effect, front.transform, CutInQueue);
    }

    /// <summary>Returns false if there is no such movie.</summary>
    private bool ShowFilm(string name)
    {
        if (MovieCutIn.Find(name) is not { } file) return false;
        var frame = EffectSpriteCreate.instance.CreateEffect("Cutin_2");
        if (frame == null) return false;
        Place(frame, front.transform, CutInQueue);
        film = new(frame, file);
        return true;
    }

    private void ShowOnce(SpriteEffectController effect, Transform place, int queue)
    {
        Place(effect, place, queue);
        effect.SetActive(true);
        effect.PlayEffect();
        StartRoutine(Vanish());

        IEnumerator Vanish()
        {
            while (effect != null && effect.isPlay) yield return null;
            if (effect != null) Destroy(effect.sceneObject);
        }
    }

    private void Place(SpriteEffectController effect, Transform place, int queue)
    {
        effect.transform.SetParent(place);
        (effect.transform.localPosition, effect.transform.localScale) = (new Vector3(0, 0, -1), Vector3.one);
        effect.SetLayer(sceneObject.layer);
        effect.SetRenderQueue(front.startingRenderQueue + queue);
    }

    // ---- each frame ---------------------------------------------------------------------------------------------

    private void ListenToMotions() => SetUserDataCallback(new()
    {
        hit = static cue => Play(cue, pitch: Dice.Range(0.8f, 1.2f)),
        voice = static cue => PlayVoice(cue),
        se = static cue => Play(cue),
        stop = seconds => hold = Math.Max(hold, seconds),
        shake = screen.Shake, shakeVertical = screen.ShakeVertical, shakeHorizon = screen.ShakeHorizon,
    });

    protected override void OnFrame()
    {
        if (performer == null) return;
        hold -= Time.delta;
        performer.Pause(isHeld);
        film?.SecretCutInUpdate();
        if (!isHeld) blow.time = 1;
        target.transform.localPosition = blowVector * (float)blow;
        foreach (var figure in (SpriteUnitController[])[performer, target]) figure.BattleUpdate();
    }

    protected override void OnAfterFrame()
    {
        if (performer == null) return;
        foreach (var figure in (SpriteUnitController[])[performer, target]) figure.BattleLateUpdate();
        SpriteController.LastUpdateController();
        screen.Update();
    }

    // ---- leaving ------------------------------------------------------------------------------------------------

    public void OnClickLeave() => Exit();

    private void Exit()
    {
        if (hasLeft) return;
        hasLeft = true;
        ed.skillViewerMode = Transit_NONE;
        SceneManager.instance.GoBack();
    }

    protected override void OnDestroyed()
    {
        SpriteUserSettingManager.Reset();
        if (EffectSpriteCreate.isInstance) Destroy(EffectSpriteCreate.instance.sceneObject);
        if (UnitSpriteCreate.isInstance) Destroy(UnitSpriteCreate.instance.sceneObject);
        if (SpriteResourceManager.isInstance) Destroy(SpriteResourceManager.instance.sceneObject);
    }
}
