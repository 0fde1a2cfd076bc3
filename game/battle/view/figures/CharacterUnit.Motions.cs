using static GameUtility;

/// <summary>A unit's motions. Without a figure nothing moves, and every motion is at its end.</summary>
public partial class CharacterUnit
{
    private static readonly string[] TechniqueCues = ["SE_201_fire", "SE_203_wood", "SE_202_water", "SE_204_light", "SE_205_dark"];

    public bool isPlay => controller != null && controller.isPlay;
    public bool isPlayLoop => controller != null && controller.isPlayLoop;
    public bool isMultiAttackMotion => controller != null && controller.isMultiLabel;
    /// <summary>How far the targets of its technique stand apart.</summary>
    public float targetAreaWidth { set => _targetAreaWidth = value; }

    public void SetMotionSpeed(float speed)
    {
        if (controller != null) controller.SetPlaySpeed(speed);
    }

    /// <summary>Stands, or waits for a technique that it can answer.</summary>
    public bool AnimIdle()
    {
        isSkillMotion = false;
        if (controller == null) return false;
        controller.SetPlaySpeed(1);
        if (buff.isCounterWait) controller.PlayChain();
        else controller.PlayStand();
        return false;
    }

    public void AnimChainIdle()
    {
        if (controller != null) controller.PlayChain();
    }

    public void AnimEx_Idle()
    {
        if (controller != null) controller.PlayEx_Wait();
    }

    public void AnimAttack()
    {
        if (controller == null) return;
        isSkillMotion = true;
        controller.SetVoice(unitInfo.attackVoice1, unitInfo.attackVoice2);
        controller.PlayAttack();
    }

    public void AnimAttackChain()
    {
        if (controller == null) return;
        isSkillMotion = true;
        controller.SetVoice(unitInfo.attackVoice1, unitInfo.attackVoice2);
        controller.PlayAttackChain();
    }

    // ---- techniques ---------------------------------------------------------------------------------------------

    /// <summary>What is heard with the last hit of its technique, by its attribute; null at a plain blow.</summary>
    public string techniqueCue => atkType == UseAttackType.Attack ? null : TechniqueCues.ElementAtOrDefault(attribute - 1);

    public SpriteUnitController.AnimRef GetExAnimation() => controller == null ? null : controller.GetExAnimation();

    /// <summary>What the present motion will do, or null.</summary>
    public SpriteUserSettingManager.UserDataDetail GetAnimDetail() => controller == null ? null : controller.GetCurrentAnimDetail();

    /// <summary>Makes the technique's motion ready, so that it can be asked about.</summary>
    /// <param name="faceReset">It is the one that answers another technique.</param>
    public void PresetAnimEx_Action(bool faceReset)
    {
        if (controller == null) return;
        if (faceReset) controller.SetExIndex(buff.ExCounterId, false);
        if (controller.GetExAnimation() is { } motion) motion.owner = controller;
    }

    public void AnimEx_Action(bool faceReset)
    {
        if (controller == null) return;
        if (faceReset) controller.SetExIndex(buff.ExCounterId, false);
        isSkillMotion = true;
        SetVoice();
        if (gm != null && !isBossParts) LookAtTechnique();
        controller.PlayEx_Action();
    }

    /// <summary>A motion that was made for it plays beside the targets, any other one where the unit is.</summary>
    private void LookAtTechnique()
    {
        if (!controller.isExMakeMotion)
        {
            gm.SafeTargetFollowRoot(controller.safeCameraTransform, controller.safeCameraTransform);
            return;
        }
        const float Margin = 150;
        controller.makeOffset.x += _targetAreaWidth / 2;
        var back = isCurrentTarget ? 0 : -SkillMotionBack.x / 2;
        gm.SafeFollowTo(viewCenterPosition.FlipY() + new Vector2(isReverse ? back : -back, 0));
        gm.SafeZoom((_targetAreaWidth + SkillMotionBack.x + Margin) * gm.invWidth);
    }

    private void SetVoice()
    {
        var voice = atkType switch
        {
            UseAttackType.Skill => unitInfo.skillVoice,
            UseAttackType.Secret => unitInfo.sSkillVoice,
            UseAttackType.Limited => unitInfo.sSkillVoice_2,
            _ => "",
        };
        if (!string.IsNullOrEmpty(voice)) controller.SetVoice(voice);
    }

    // ---- its hits -----------------------------------------------------------------------------------------------

    public int GetAttackHitCount() => controller == null ? 0 : controller.GetAttackHitCount();

    public int GetChainAttackHitCount() => controller == null ? 0 : controller.GetChainAttackHitCount();

    public int GetExAttackHitCount() => controller == null ? 0 : controller.GetExAttackHitCount();

    /// <summary>Whom they reach.</summary>
    public void SetUserTargets(IEnumerable<IModuleAccessor> modules)
    {
        if (controller == null) return;
        var others = modules.Any(module => module != null && !ReferenceEquals(module, this));
        (controller.makeOffset, isCurrentTarget) = (others ? SkillMotionBack : Vector3.zero, !others);
        controller.SetTarget(ConvertCallObject(modules));
    }

    /// <summary>Field effects are struck as well.</summary>
    public void SetUserOtherTargets(IEnumerable<IModuleAccessor> modules)
    {
        if (controller != null) controller.SetOtherTarget(ConvertCallObject(modules));
    }

    private static SpriteUserSettingManager.ICallObject[] ConvertCallObject(IEnumerable<IModuleAccessor> modules) =>
        [.. modules.Where(module => module != null).Select(module => module.callObject).Where(target => target != null)];

    public void SetChainHitEffect(bool isOn) => chainHit = isOn;
}

[Offered]
public partial class CharacterUnit
{
    public bool isChainHitEffect => chainHit;

    /// <summary>Ink follows it in every frame.</summary>
    public bool enableSumiBlur { get => _enableSumiBlur; set => _enableSumiBlur = value; }

    public void Stop()
    {
        if (controller != null) controller.Stop();
    }
}
