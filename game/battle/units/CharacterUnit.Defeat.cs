/// <summary>A unit's end, and what it means to others.</summary>
public partial class CharacterUnit
{
    /// <summary>Asked once for each death, whether it shall be seen.</summary>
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

    /// <summary>While the screen is white.</summary>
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

    /// <summary>Leaves the battle. It is counted as gone here, so nobody may count it as beaten too.</summary>
    public void EscapeSet()
    {
        hp = 0;
        escapeReceiveCall?.Invoke(this);
        DeadAction();
        deadCall = null;
    }

    // ---- what defeats bring to others, in the league ------------------------------------------------------------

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

    /// <summary>It has beaten an enemy.</summary>
    public void KillUp()
    {
        var before = status.hide.kill++;
        foreach (var (rate, cap) in ability.info.buildUp) isKillUpEffect |= rate * before < cap;
    }

    /// <summary>Takes what defeats of friends have brought.</summary>
    /// <param name="mount">The number waits until the unit is in front, or behind.</param>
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
