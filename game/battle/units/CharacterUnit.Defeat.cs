/// <summary>The defeat of a unit, and its consequences for others.</summary>
public partial class CharacterUnit
{
    /// <summary>Called once for each defeat. Returns whether the defeat is shown.</summary>
    protected Predicate<CharacterUnit> deadCall;

    public override void UpdateAlive()
    {
        var wasAlive = alive;
        base.UpdateAlive();
        if (wasAlive && !alive) deadCall = deadReceiveCall;
    }

    public void CheckAlive()
    {
        UpdateAlive();
        if (alive || deadCall == null) return;
        var call = deadCall;
        deadCall = null;
        if (call(this)) DeadAction();
    }

    public void DeadAction() => Dead(!isBossParts);

    /// <summary>Used while the screen is white.</summary>
    public void HideDeadAction() => Dead(false);

    public void Dead(bool smoke)
    {
        if (deadAction) return;
        deadAction = true;
        if (buff.GetSharedId() is >= 0 and var shared && sharedRemoveCall != null)
        {
            sharedRemoveCall(shared);
            buff.SetSharedId(-1);
        }
        UpdateAlive();
        if (gm == null) DeadMotion(smoke);
        else gm.SetSyncAction(() => DeadMotion(smoke));
    }

    private void DeadMotion(bool smoke)
    {
        if (alive) return;
        if (isEnemy) Play(SE_Type.SE_BOSS_AVOID_AUDIO);
        var effect = smoke && controller != null ? smokeEffectCreate?.Invoke() : null;
        if (effect != null)
        {
            effect.transform.position = controller.transform.position;
            effect.parentLink = controller;
            effect.SetPlayEndDestroy(true);
            effect.PlayEffect();
        }
        DestroyResource();
    }

    public void DestroyResource()
    {
        foreach (var look in new SpriteController[] { controller, shadow, rareEf })
        {
            if (look != null) look.SetActive(false);
        }
        if (hudSprite != null) hudSprite.sceneObject.SetActive(false);
        Remove(standEf);
        Remove(chakraEf);
        Remove(healEf);
        RemoveBuffEffect();
    }

    protected static void Remove(Component part)
    {
        if (part != null) Destroy(part.sceneObject);
    }

    /// <summary>Leaves the battle. The unit is counted as gone here, so it must not be counted as defeated, too.</summary>
    public void EscapeSet()
    {
        hp = 0;
        escapeReceiveCall?.Invoke(this);
        DeadAction();
        deadCall = null;
    }

    // ---- consequences of defeats in the league ------------------------------------------------------------------

    public void DefeatAction(IEnumerable<GameManager.BuddyUnit> own, IEnumerable<GameManager.BuddyUnit> others)
    {
        var gains = ability.info;
        var isHit = false;
        foreach (var place in others)
        {
            if (place.isFront) isHit |= place.front.DefeatedEnemyReceive(gains.defeatedDamage);
            if (place.isBack) isHit |= place.back.DefeatedEnemyReceive(0);
        }
        if (isHit) Play(AUDIO_HIT);
        foreach (var place in own)
        {
            if (place.isFront && place.front != this) place.front.status.defeat.SetReceive(gains.defeatedFrontHeal + gains.defeatedHeal);
            if (place.isBack && place.back != this) place.back.status.defeat.SetReceive(gains.defeatedHeal);
        }
    }

    private bool DefeatedEnemyReceive(int damage)
    {
        if (!alive) return false;
        KillUp();
        if (damage <= 0) return false;
        CalcDamage(damage);
        CheckAlive();
        damageEmit?.Invoke(new(damage));
        HitMotion(SpriteUserSettingManager.HitType.Hit, "", true);
        if (controller == null) return true;
        var effect = hitTypeCall?.Invoke(SpriteUserSettingManager.HitType.Hit, controller.waistTransform);
        if (effect == null) return true;
        effect.parentLink = controller;
        effect.SetPlayEndDestroy(true);
        effect.PlayEffect();
        return true;
    }

    /// <summary>Called when an enemy was defeated.</summary>
    public void KillUp()
    {
        var before = status.hide.kill++;
        foreach (var (rate, cap) in ability.info.buildUp) isKillUpEffect |= rate * before < cap;
    }

    /// <summary>Applies what the defeats of friends have brought.</summary>
    /// <param name="mount">The number is shown once the unit is in front (true) or behind (false).</param>
    public void DefeatFriendResultReflect(bool mount)
    {
        var received = status.defeat;
        if (!received.IsReceive) return;
        var heal = received.Heal;
        if (alive)
        {
            status.hide.defeated += received.DefeatCount;
            isKillUpEffect |= ability.info.defeatedBuildUp.Count > 0;
            if (heal > 0)
            {
                CalcHeal(heal);
                CheckAlive();
                gm.AddTask(new LiteTask(() =>
                {
                    if (_isFieldMount != mount) return false;
                    healEmit?.Invoke(heal);
                    return true;
                }));
            }
        }
        received.Reset();
    }

    public void PlayRiseUpEffect() => riseUpEffect = true;
}
