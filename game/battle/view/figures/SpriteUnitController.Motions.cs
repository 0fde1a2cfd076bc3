using static UnitSpriteCreate;

public partial class SpriteUnitController
{
    private const int Forever = 0;

    private AnimRef mount, stand, moveS, moveU, moveE, attack, attackC, hit, chain;
    /// <summary>The idle motions for each technique, and the one for the selected technique.</summary>
    private AnimRef exStand, exSStand, exSStand2, exStd;
    /// <summary>The motions of the techniques, the one that waits to counter a technique, and the selected one.</summary>
    private AnimRef[] ex = [];
    private AnimRef exFake, useEx;
    private AnimRef lastAnimation;

    /// <summary>Whether to return to the idle motion when the current one ends.</summary>
    private bool lastStand;

    private SpriteEffectController _effect, _mdEf, _bgEf;

    private void SetMotions(MadeInfo made)
    {
        stand = new(made.stand, "", "", Forever);
        attack = new(made.attack, "", "", 1);
        attackC = new(made.attack, "", "", 1);
        attackC.SetEndLabelStart();
        hit = new(made.hit, "", "", 1) { endSelect = true };
        chain = new(made.chain, "", "", Forever);
        mount = made.mount == null ? null : new(made.mount, "", "", 1);
        (moveS, moveU, moveE) = (new(made.move, "", "Start", 1), new(made.move, "Start", "Move", 1), new(made.move, "Move", "", Forever));
        (exStand, exSStand, exSStand2) = (new(made.sStand, "", "", Forever), new(made.ssStand, "", "", Forever), new(made.ssStand2, "", "", Forever));
        exFake = made.ex_fake == null ? null : new(made.ex_fake, "Start", "", 1);
        ex = Array.ConvertAll(made.exs, set => new AnimRef(set, "Start", "", 1));
        SetExIndex(0, false);
    }

    // ---- playing ------------------------------------------------------------------------------------------------

    public void PlayStand()
    {
        if (root != null) root.transform.localPosition = Vector3.zero;
        if (!lastStand) Play(stand);
    }

    public void PlayChain() => Play(chain);

    public void PlayMove() => Play(moveE);

    public void PlayEx_Wait() => Play(exStd);

    public void PlayMoveStart() => Play(moveS, restart: true);

    public void PlayMoveUnique() => Play(moveU, restart: true);

    public void PlayAttack() => Play(attack, restart: true, countsHits: true);

    public void PlayAttackChain() => Play(attackC, restart: true, countsHits: true);

    public void PlayEx_Action() => Play(useEx, restart: true, countsHits: true);

    /// <summary>Plays the part of the hit motion that ends with the label.</summary>
    public void PlayHit(string endLabel, bool lastStand)
    {
        if (hit != null) (hit.endLabel, hit.playSetting) = (endLabel, false);
        PlayHit(lastStand);
    }

    /// <summary>Plays only a share of that part.</summary>
    public void PlayHit(string endLabel, float start, float stop)
    {
        if (hit != null) (hit.endLabel, hit.playSetting, hit.startT, hit.endT) = (endLabel, true, start, stop);
        PlayHit(false);
    }

    /// <summary>Plays the same part again.</summary>
    public void PlayHit(bool lastStand)
    {
        Play(hit, restart: true);
        this.lastStand = lastStand;
    }

    private void Play(AnimRef motion, bool restart = false, bool countsHits = false)
    {
        lastStand = false;
        PlayAnimation(motion, restart, countsHits);
    }

    private void PlayAnimation(AnimRef motion, bool restart, bool countsHits)
    {
        if (motion == null || player == null) return;
        motion.owner = this;
        if (motion == lastAnimation && !restart) return;
        if (motion.endSelect) motion.ChangeEndLabel();
        (player.startLabel, player.endLabel) = (motion.start, motion.end);
        player.SetPlayType(SSYWPlayer.PlayType.Normal);
        if (motion.animation == null) player.Stop(); // otherwise the last motion would play again
        else player.Play(motion.animation, motion.playCount, motion.playSetting, motion.startT, motion.endT);
        root.transform.localPosition = Vector3.zero;
        root.setOffset = motion.makeMotion ? makeOffset : Vector3.zero;
        ShowLayers(motion);
        hitCount = countsHits ? motion.GetHitCount(motion.animation) : 0;
        lastAnimation = motion;
    }

    /// <summary>Shows the effects that some techniques have, in front of the figure, around it and far behind it.</summary>
    private void ShowLayers(AnimRef motion)
    {
        foreach (var layer in new[] { _effect, _mdEf, _bgEf })
        {
            if (layer != null) Destroy(layer.sceneObject);
        }
        _effect = _mdEf = _bgEf = null;
        centerMode = false;
        if (!motion.useEf) return;
        var side = motion.efLR;
        _effect = CreateEffect(motion.ef, side, -100, GameUtility.OrderLayer.Normal);
        _mdEf = CreateEffect(motion.ef + "M", side + "M", 0, GameUtility.OrderLayer.Middle);
        _bgEf = CreateEffect(motion.ef + "B", side + "B", 100, GameUtility.OrderLayer.BackUnder);
        AddCenterController(this);
    }

    private SpriteEffectController CreateEffect(string name, string sideName, float depth, GameUtility.OrderLayer order)
    {
        var made = EffectSpriteCreate.instance.CreateUnitEffect(name, sideName);
        if (made == null) return null;
        made.transform.SetParent(transform);
        made.transform.localPosition = new(0, 0, depth);
        made.transform.localScale = Vector3.one;
        made.transform.localRotation = Quaternion.identity;
        made.SetRenderQueue(renderQueue);
        made.SetOrderLayer(order);
        made.SetLayer(sceneObject.layer);
        made.SetSyncPlayer(this);
        made.PlayEffect();
        AddCenterController(made);
        return made;
    }

    // ---- techniques ---------------------------------------------------------------------------------------------

    /// <summary>Selects the technique whose motion comes next. A technique without a motion doesn't change the selection.</summary>
    public void SetExIndex(int index, bool fake)
    {
        exId = index;
        exStd = index switch
        {
            1 when exSStand?.animation != null => exSStand,
            2 when exSStand2?.animation != null => exSStand2,
            _ => exStand,
        };
        if (index >= 0 && index < ex.Length && ex[index].animation != null) useEx = fake && exFake != null ? exFake : ex[index];
    }

    public int exId { get; private set; }
    public bool isExMakeMotion => useEx is { makeMotion: true };

    public AnimRef GetExAnimation() => useEx;

    // ---- state --------------------------------------------------------------------------------------------------

    public override bool isPlayLoop => lastAnimation is { playCount: < 1 };
    /// <summary>Whether the attack has a part for each target.</summary>
    public bool isMultiLabel => attack is { multiLabel: true };

    public int GetAttackHitCount() => GetHitCount(attack);

    public int GetChainAttackHitCount() => GetHitCount(attackC);

    public int GetExAttackHitCount() => GetHitCount(useEx);

    private static int GetHitCount(AnimRef motion) => motion?.GetHitCount(motion.simpleAnimation) ?? 0;

    /// <summary>Null before the first motion.</summary>
    public SpriteUserSettingManager.UserDataDetail GetCurrentAnimDetail() => SpriteUserSettingManager.GetUserDataDetail(lastAnimation?.animation);

    public void GetUniqueMoveTime(out float start, out float end) => GetTime(moveU, out start, out end);

    public void GetMoveTime(out float start, out float end) => GetTime(moveE, out start, out end);

    private static void GetTime(AnimRef motion, out float start, out float end)
    {
        (start, end) = (0, 0.01f);
        motion?.GetTime(out start, out end);
    }
}

[Offered]
public partial class SpriteUnitController
{
    /// <summary>Plays the part of the hit motion that follows the last one.</summary>
    public void PlayHit()
    {
        hit?.EndLabelSetToNext();
        PlayHit(false);
    }

    public void PlayMount() => Play(mount);
    public bool isMountMotion => mount != null;
}
