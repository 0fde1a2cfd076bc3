using static BattleTimeManager;
using static GameUtility;
using static SpriteUserSettingManager;

/// <summary>Effects with logic of their own.</summary>
public partial class GameManager
{
    /// <summary>For each hit type, the part of the effect that comes next, so that two hits in a row look different.</summary>
    private readonly int[] hitEfCount = new int[(int)HitType.Max];

    /// <summary>Creates the effect of a hit and starts it.</summary>
    public SpriteEffectController CreateHitTypeEffect(HitType type, Transform parent)
    {
        var spark = CreateEffect(cHitEfNames[(int)type]);
        if (spark == null) return null;
        spark.transform.position = parent.position;
        spark.transform.localPosition += new Vector3(0, 0, -1);
        spark.PlayEffectLabelNext(ref hitEfCount[(int)type]);
        return spark;
    }

    public void PlayHealCharaEffect(CharacterUnit unit, ItemLevelType level, bool isChakra)
    {
        var effect = CreatePotionEffect(level, isChakra);
        if (effect == null) return;
        unit.AttachHealEffectFakeTrans(effect);
        effect.SetPlayEndDestroy(true);
        effect.PlayEffect();
    }

    private SpriteEffectController CreatePotionEffect(ItemLevelType level, bool isChakra) => CreateEffect(level switch
    {
        ItemLevelType.Rare => isChakra ? "sys_0014_recovery_chakra" : "sys_0010_recovery_chara",
        ItemLevelType.SRare => isChakra ? "sys_0116_recovery_chakra" : "sys_0112_recovery_chara",
        _ => isChakra ? "sys_0115_recovery_chakra" : "sys_0111_recovery_chara",
    });

    public SpriteEffectController TurnStartEffect(Transform place)
    {
        const float Before = -10;
        var effect = CreateEffectAt("sys_0093_chakra_recovery", place);
        if (effect != null) effect.transform.localPosition += new Vector3(0, 0, Before);
        return effect;
    }

    // ---- buffs --------------------------------------------------------------------------------------------------

    /// <summary>Plays the effects of a unit's active buffs, one after another, in an endless loop.</summary>
    public IEnumerator<SceneObject> UpdateBuffEffect(CharacterUnit unit, SpriteUnitController figure)
    {
        yield return null;
        while (this != null && unit != null)
        {
            foreach (var kind in unit.buff)
            {
                if (kind.isActive) yield return CreateBuffEffect(figure, kind.effect);
            }
            yield return null;
        }
    }

    private SceneObject CreateBuffEffect(SpriteUnitController figure, string name)
    {
        var effect = EffectSpriteCreate.instance.IsEffect(name) ? CreateEffect(name) : null;
        if (effect == null) return null;
        effect.parentLink = figure;
        effect.SetPlayEndDestroy(true);
        effect.PlayEffect();
        return effect.sceneObject;
    }

    // ---- start and end of a battle ------------------------------------------------------------------------------

    /// <summary>Called when the first enemies of a map have appeared.</summary>
    public void PlayWaveStartEffect()
    {
        if (ExternalData.instance.IsInAppFirstBattle) return;
        var (isFirst, isBonus) = (mapManager.mapIndex == 0, mapManager.IsBonusMap());
        floorEffect = !isFirst && isBonus ? CreateBonusEffect() : process.CreateStartEffect();
        PlayBanner(floorEffect, !isFirst ? null : isBonus ? PlayBonusBanner : StartUpStatus);
    }

    private void PlayBonusBanner() => PlayBanner(floorEffect = CreateBonusEffect(), StartUpStatus);

    private static void PlayBanner(SpriteEffectController banner, Action ended)
    {
        if (banner == null)
        {
            ended?.Invoke();
            return;
        }
        banner.SetDestroyEndCallback(ended);
        banner.SetPlayEndDestroy(true);
        banner.SetActive(true);
        banner.PlayEffect();
    }

    /// <summary>Shows a final blow. If other bosses are still alive, there is only slow motion.</summary>
    public void PlayFinishEffect(CharacterUnit unit)
    {
        if (mapManager.GetActiveBossCount() > 1)
        {
            timeMng.SetTime(TimeCase.Slow, true);
            return;
        }
        if (finishEffect != null) return;
        finishEffect = CreateEffect("sys_0074_last_hit_back", container.panelHudUnderRoot, renderQueue_bgPanel, new(0, 0, 100), cue: "SE_215_drum");
        if (finishEffect == null) return;
        finishEffect.SetPlayEndDestroy(true);
        finishEffect.PlayEffect();
        finishEffect.SetOrderLayer(OrderLayer.Finish);
        finishEffect.SetDestroyEndCallback(() =>
        {
            timeMng.SetTime(TimeCase.Finish, false);
            FinishEndBlind();
        });
        timeMng.SetTime(TimeCase.Finish, true);
        FinishBeginBlind();
    }
}
