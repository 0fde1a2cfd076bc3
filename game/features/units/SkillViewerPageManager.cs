using System.Collections;
using static SpriteUserSettingManager;
using static TransitMode;

/// <summary>A unit shows one of its skills on a spirit that has agreed to it. Nothing is at stake, and a touch ends it.</summary>
public partial class SkillViewerPageManager : ManagerPageBase
{
    /// <summary>Where the two stand, and all that shakes with them.</summary>
    public Transform stage;
    public UITexture ground;
    public UIPanel front;
    public CutInLabel labelTemplate;

    private SpriteUnitController performer, target;
    /// <summary>Nothing else moves while it shows.</summary>
    private SpriteEffectController cutIn;
    private MovieCutIn film;
    private float hold, shake, shakeFar;
    private bool isHeld => hold > 0 || cutIn != null || film is { isOver: false };
    private bool hasLeft;

    private const int CutInQueue = 50;

    /// <summary>How far the two stand apart. A skill's motion begins as far from whom it strikes, and is drawn at his place.</summary>
    private static readonly Vector3 Apart = new(-105, 0, -1);

    private static SpriteResourceManager srm => SpriteResourceManager.instance;

    public Transform rootPageTop;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneSkillViewer);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageTop(this, rootPageTop));
        OpenScene(SkillViewer_PageSkillView);
    }

    private sealed class PageTop(SkillViewerPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is >= SkillViewer_PageSkillView and <= SkillViewer_PageLSkillView
            or >= Title_SkillViewer_PageSkillView and <= Title_SkillViewer_PageLSkillView;

        public override void Start()
        {
            base.Start();
            manager.StartRoutine(manager.Perform(ed.skillViewerUnitData));
        }

        public override void End()
        {
            base.End();
            ed.skillViewerUnitData = null;
        }
    }

    // ---- the show -----------------------------------------------------------------------------------------------

    /// <summary>A skill that the unit doesn't have is its first one.</summary>
    private static (uint id, string voice) ChooseSkill(Unit unit) => ed.skillViewerMode switch
    {
        SkillViewer_PageSSkillView when unit.sSkillId != 0 => (unit.sSkillId, unit.sSkillVoice),
        SkillViewer_PageLSkillView when unit.sSkillId_2 != 0 => (unit.sSkillId_2, unit.sSkillVoice_2),
        _ => (unit.skillId, unit.skillVoice),
    };

    private IEnumerator Perform(Unit unit)
    {
        if (unit is not { id: not 0 } || ed.GetSkill(ChooseSkill(unit).id) is not { id: not 0 } skill)
        {
            Leave();
            yield break;
        }
        yield return Load(unit, skill);
        if (hasLeft) yield break;
        var motion = performer.GetExAnimation();
        if (motion?.simpleAnimation == null)
        {
            Leave(); // there is nothing to see
            yield break;
        }
        performer.SetVoice(ChooseSkill(unit).voice ?? "");
        labelTemplate.Copy(front.transform).Show(ed.GetLanguageData(skill.langNameID));
        yield return new WaitSeconds(0.8f);

        performer.transform.localPosition = Apart with { x = 0 };
        performer.PlayEx_Action();
        if (performer.GetCurrentAnimDetail() is not { } detail || detail.cutinCount + detail.cutinSevenCount == 0) CutIn();
        performer.SetCutInCallBack(CutIn);
        performer.SetCutInSevenCallBack(CutIn);
        performer.criMovieCallBack = index => ShowFilm(MovieCutIn.SplitNames(unit.criId_2).ElementAtOrDefault(index));
        while (performer.isPlay || isHeld) yield return null;
        performer.transform.localPosition = Apart;
        performer.PlayStand();
        yield return new WaitSeconds(0.7f);
        Leave();
    }

    private IEnumerator Load(Unit unit, Skill skill)
    {
        ListenToMotions();
        yield return ABRManager.instance.LoadMapObjTextureCoroutine(ed.playerParamInfo.skillViewBgId, found =>
        {
            if (found != Texture.white) ground.mainTexture = found;
        });
        var orders = new[] { GameUtility.OrderCreate(unit, [skill]), GameUtility.OrderCreate(ed.GetUnit(ed.playerParamInfo.skillViewEnemyId, GameConfig.BattleMode.Normal), []) };
        srm.ListClear();
        foreach (var order in orders) UnitSpriteCreate.instance.AddLoadList(order);
        yield return srm.LoadAll();
        yield return EffectSpriteCreate.instance.SystemLoad();
        if (hasLeft) yield break;
        (target, performer) = (Place(orders[1], -1), Place(orders[0], 1));
        performer.SetExIndex(0, false);
        performer.SetTarget([target]);
        if (performer.GetExAnimation() is not { } motion) yield break;
        motion.owner = performer;
        UnitSpriteCreate.instance.AddLoadEx(motion);
        yield return srm.Load_Effect();
        yield return OnDemandManager.LoadCriMovie(unit);
    }

    /// <param name="side">The performer looks to the right, and whoever stands before him back at him.</param>
    private SpriteUnitController Place(UnitSpriteCreate.OrderInfo order, int side)
    {
        var made = UnitSpriteCreate.instance.CreateUnit(order);
        made.transform.SetParent(stage);
        (made.transform.localPosition, made.transform.localScale) = (side > 0 ? Apart : Vector3.zero, Vector3.one);
        made.SetLayer(sceneObject.layer);
        made.SetRenderQueue(front.startingRenderQueue + 10);
        made.SetReverse(side > 0);
        made.SetActive(true);
        made.PlayStand();
        made.hitCallBack = (_, type, endLabel, isLast) => TakeHit(made, type, endLabel, isLast);
        made.hitMotionCallBack = (type, endLabel, isLast) => TakeHit(made, type, endLabel, isLast);
        made.hitPlayCallBack = made.PlayHit;
        return made;
    }

    private bool TakeHit(SpriteUnitController hit, HitType type, string endLabel, bool isLast)
    {
        hit.PlayHit(endLabel, !isLast);
        var spark = EffectSpriteCreate.instance.CreateEffect(BattleEffects.Hits[(int)type].name);
        if (spark != null) ShowOnce(spark, hit.waistTransform, 20);
        return true;
    }

    private void CutIn()
    {
        if (ed.skillViewerMode != SkillViewer_PageSkillView && ShowFilm(ed.skillViewerUnitData.criId)) return;
        var (name, slot, picture) = ed.skillViewerMode switch
        {
            SkillViewer_PageLSkillView when performer.limitedCutInIcon != null => ("cutin_7", 2, performer.limitedCutInIcon),
            SkillViewer_PageSSkillView => ("cutin_4", 0, performer.cutInIcon),
            _ when performer.rareCutInIcon != null => ("cutin_3", 1, performer.rareCutInIcon),
            _ => ("Cutin_1", 0, performer.cutInIcon),
        };
        var effect = picture == null ? null : EffectSpriteCreate.instance.CreateEffect(name);
        if (effect == null) return;
        effect.TextureChange(slot, picture);
        if (name == "cutin_4" && performer.rareCutInIcon != null) effect.TextureChange(1, performer.rareCutInIcon);
        cutIn = effect;
        ShowOnce(effect, front.transform, CutInQueue);
    }

    /// <summary>False when there is no such film.</summary>
    private bool ShowFilm(string name)
    {
        if (MovieCutIn.Find(name) is not { } file) return false;
        var frame = EffectSpriteCreate.instance.CreateEffect(BattleEffects.SecretCutIn.name);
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

    // ---- a frame ------------------------------------------------------------------------------------------------

    private void ListenToMotions() => SetUserDataCallback(new()
    {
        hit = static cue => am.SEPlay(cue, ed.getSEVolume, Dice.Range(0.8f, 1.2f), false),
        voice = static cue => am.VoicePlay(cue, ed.getVoiceVolume, false),
        se = static cue => am.SEPlay(cue, ed.getSEVolume, false),
        stop = seconds => hold = Math.Max(hold, seconds),
        shake = Shake, shakeVertical = Shake, shakeHorizon = Shake,
    });

    private void Shake(float far, float speed, float seconds) => (shakeFar, shake) = (far, seconds);

    protected override void OnFrame()
    {
        base.OnFrame();
        if (performer == null) return;
        hold -= Time.delta;
        performer.Pause(isHeld);
        film?.SecretCutInUpdate();
        shake -= Time.delta;
        stage.localPosition = shake > 0 ? new Vector3(Dice.Range(-shakeFar, shakeFar), Dice.Range(-shakeFar, shakeFar)) : Vector3.zero;
        foreach (var figure in (SpriteUnitController[])[performer, target]) figure.BattleUpdate();
    }

    protected override void OnAfterFrame()
    {
        if (performer == null) return;
        foreach (var figure in (SpriteUnitController[])[performer, target]) figure.BattleLateUpdate();
        SpriteController.LastUpdateController();
    }

    // ---- the end ------------------------------------------------------------------------------------------------

    public void OnClickLeave() => Leave();

    private void Leave()
    {
        if (hasLeft) return;
        hasLeft = true;
        ed.skillViewerMode = Transit_NONE;
        sm.LoadScene(null);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Reset();
        if (EffectSpriteCreate.isInstance) Destroy(EffectSpriteCreate.instance.sceneObject);
        if (UnitSpriteCreate.isInstance) Destroy(UnitSpriteCreate.instance.sceneObject);
        if (SpriteResourceManager.isInstance) Destroy(SpriteResourceManager.instance.sceneObject);
    }
}
