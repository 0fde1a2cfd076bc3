/// <summary>Requests the parts of a unit's figure, and assembles them.</summary>
public partial class UnitSpriteCreate : SingleObject<UnitSpriteCreate>
{
    public const string MockFormat = "D4", UnderFormat = "D5", IdFormat = "D10";

    private const string CommonTexture = "common";

    /// <summary>The name endings of effects in front of, around and behind a figure. Each may exist only for one direction.</summary>
    private static readonly string[] LayerEndings = ["", "R", "L", "M", "RM", "LM", "B", "RB", "LB"];

    private readonly List<SceneObject> makeDatas = [];

    private static SpriteResourceManager _srm => SpriteResourceManager.instance;

    protected override void OnCreated()
    {
        SetInstance(this);
        if (GameManager.instance != null) transform.SetParent(GameManager.instance.transform);
    }

    protected override void OnStart() => sceneObject.SetActive(false);

    // ---- loading ------------------------------------------------------------------------------------------------

    /// <summary>Requests everything that a unit needs. Parts that don't exist in the content are left out.</summary>
    public void AddLoadList(OrderInfo order)
    {
        var (body, texture, cutIn) = (order.mock_id.ToString(MockFormat), order.sprite_id.ToString(UnderFormat), order.cutin_id.ToString(UnderFormat));
        _srm.Add_Unit(body);
        _srm.Add_UnitTexture(CommonTexture);
        if (!_srm.IsUniqueUnitList(body)) _srm.Add_UnitTexture(texture);
        _srm.Add_CutIn(cutIn);
        _srm.Add_RareCutIn(cutIn);
        _srm.Add_Chain(cutIn);
        _srm.Add_LimitedCutIn(cutIn);
        foreach (var motion in (long[])[order.mount_id, order.stand_id, order.move_id, order.attack_id, order.hit_id, order.chain_id, order.stand_exId,
            order.stand_sExId, order.stand_ssExId, order.stand_ssExId_2, .. order.ex_ids])
        {
            foreach (var side in (string[])["", "R", "L"]) _srm.Add_UnitAnimation(motion.ToString(IdFormat) + side);
        }
        CacheLoadEx(order);
        AddLoadGimmickList(order);
    }

    public void AddLoadGimmickList(OrderInfo order)
    {
        foreach (var effect in order.gimmickIds) EffectSpriteCreate.instance.AddLoadGimmick(effect);
    }

    /// <summary>Requests the effects of a technique's motion.</summary>
    public void AddLoadEx(SpriteUnitController.AnimRef motion)
    {
        if (motion is not { useEf: true }) return;
        foreach (var name in new[] { motion.ef, motion.efLR })
        {
            foreach (var layer in (string[])["", "M", "B"]) _srm.Add_Effect(name + layer);
        }
    }

    /// <summary>Keeps effects that are already loaded during the next load.</summary>
    public void CacheLoadEx(OrderInfo order)
    {
        foreach (var effect in order.ex_efs)
        {
            foreach (var ending in LayerEndings) CacheLoadEx(effect.ToString(UnderFormat) + ending);
        }
    }

    public void CacheLoadEx(string effect)
    {
        if (_srm.IsEffect(effect)) _srm.Add_Effect(effect);
    }

    // ---- figures ------------------------------------------------------------------------------------------------

    public SpriteUnitController CreateUnit(OrderInfo order)
    {
        var template = _srm.GetUnitSprite(order.mock_id.ToString(MockFormat));
        var made = SpriteResourceManager.CreateControllerObject<SpriteUnitController>(template == null ? MakeBareFigure()
            : EffectSpriteCreate.CloneController(template));
        var cutIn = order.cutin_id.ToString(UnderFormat);
        var waiting = ConvertExAnime(order.stand_sExId, GetUnitAnime(order.stand_id));
        made.Making(new()
        {
            isRare = order.rare,
            tex0 = _srm.GetUnitTexture(CommonTexture), tex1 = _srm.GetUnitTexture(order.sprite_id.ToString(UnderFormat)),
            cutinIcon = _srm.GetCutIn(cutIn), rareCutinIcon = _srm.GetRareCutIn(cutIn), limitedCutinIcon = _srm.GetLimitedCutIn(cutIn),
            chainIcon = _srm.GetChain(cutIn),
            stand = ConvertExAnime(order.stand_exId, GetUnitAnime(order.stand_id)),
            sStand = waiting,
            ssStand = ConvertExAnime(order.stand_ssExId, GetUnitAnime(order.stand_id)),
            ssStand2 = ConvertExAnime(order.stand_ssExId_2, GetUnitAnime(order.stand_id)),
            move = ConvertExAnime(order.move_id), attack = ConvertExAnime(order.attack_id), hit = ConvertExAnime(order.hit_id),
            chain = ConvertExAnime(order.chain_id),
            mount = ConvertExAnime(order.mount_id) is { isThere: true } mount ? mount : null,
            ex_fake = order.useFake ? MakeSkill(waiting) : null,
            exs = [.. order.ex_ids.Zip(order.ex_efs, (motion, effect) => ConvertExAnimeSkill(motion, effect.ToString(UnderFormat), waiting))],
        });
        return made;
    }

    /// <summary>Creates a figure without parts, which only keeps the timing of its motions.</summary>
    private static SSController MakeBareFigure()
    {
        var root = new SceneObject("figure").Add<SSController>();
        var player = new SceneObject("player").Add<SSYWPlayer>();
        player.transform.SetParent(root.transform);
        player.ctrl = root;
        return root;
    }

    // ---- motions ------------------------------------------------------------------------------------------------

    public SSYWData GetUnitAnime(long motion) => GetUnitAnime(motion.ToString(IdFormat));

    public SSYWData GetUnitAnime(string name) => _srm.GetUnitAnimation(name);

    /// <param name="otherwise">Replaces a missing motion.</param>
    private ExAnimSet ConvertExAnime(long motion, SSYWData otherwise = null)
    {
        var set = Fill(new ExAnimSet(), motion);
        if (!set.isThere) set.anim = otherwise;
        return set;
    }

    private ExAnimSetSkill ConvertExAnimeSkill(long motion, string effect, ExAnimSet waiting)
    {
        var set = Fill(new ExAnimSetSkill { ef = effect }, motion);
        return set.isThere ? set : MakeSkill(waiting);
    }

    private T Fill<T>(T set, long motion) where T : ExAnimSet
    {
        var name = motion.ToString(IdFormat);
        (set.anim, set.animR, set.animL) = (GetUnitAnime(name), GetUnitAnime(name + "R"), GetUnitAnime(name + "L"));
        return set;
    }

    /// <summary>Creates a motion for a technique that has none: the unit continues to wait, and lands one hit near the end.</summary>
    private ExAnimSetSkill MakeSkill(ExAnimSet waiting)
    {
        const float Moment = 0.8f;
        var set = new ExAnimSetSkill { make_motion = true, anim = CloneAnimation(waiting.anim), animL = CloneAnimation(waiting.animL),
            animR = CloneAnimation(waiting.animR) };
        set.SetUserData([.. waiting.GetUserDataList(), new() { data = "hit", time = Moment * waiting.GetLength() }]);
        return set;
    }

    private SSYWData CloneAnimation(SSYWData data)
    {
        if (data == null) return null;
        var copy = data.Copy(transform);
        makeDatas.Add(copy.sceneObject);
        return copy;
    }

    /// <summary>Destroys the generated motions before another map.</summary>
    public void Refresh()
    {
        foreach (var made in makeDatas) Destroy(made);
        makeDatas.Clear();
    }
}
