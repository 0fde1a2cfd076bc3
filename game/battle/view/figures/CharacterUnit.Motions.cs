using static GameUtility;

/// <summary>A unit's motions. Without a figure nothing moves, and every motion counts as ended.</summary>
public partial class CharacterUnit
{
    private static readonly string[] TechniqueCues = ["SE_201_fire", "SE_203_wood", "SE_202_water", "SE_204_light", "SE_205_dark"];

    public bool isPlay => controller != null && controller.isPlay;
    public bool isPlayLoop => controller != null && controller.isPlayLoop;
    public bool isMultiAttackMotion => controller != null && controller.isMultiLabel;
    /// <summary>The width of the area that contains the technique's targets.</summary>
    public float targetAreaWidth { set => _targetAreaWidth = value; }

    public void SetMotionSpeed(float speed)
    {
        if (controller != null) controller.SetPlaySpeed(speed);
    }

    /// <summary>Plays the idle motion, or the one for a unit that waits to counter a technique.</summary>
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

    /// <summary>The sound of the technique's last hit, by attribute. Null for a normal attack.</summary>
    public string techniqueCue => atkType == UseAttackType.Attack ? null : TechniqueCues.ElementAtOrDefault(attribute - 1);

    public SpriteUnitController.AnimRef GetExAnimation() => controller == null ? null : controller.GetExAnimation();

    /// <summary>Returns what the current motion will do, or null.</summary>
    public SpriteUserSettingManager.UserDataDetail GetAnimDetail() => controller == null ? null : controller.GetCurrentAnimDetail();

    /// <summary>Prepares the motion of the technique, so that its details are available before it plays.</summary>
    /// <param name="faceReset">Whether the technique counters another technique.</param>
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

    /// <summary>Points the camera at the technique. A generated motion plays beside the targets, any other one where the unit is.</summary>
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

    // ---- hits ---------------------------------------------------------------------------------------------------

    public int GetAttackHitCount() => controller == null ? 0 : controller.GetAttackHitCount();

    public int GetChainAttackHitCount() => controller == null ? 0 : controller.GetChainAttackHitCount();

    public int GetExAttackHitCount() => controller == null ? 0 : controller.GetExAttackHitCount();

    /// <summary>Sets the targets of the hits.</summary>
    public void SetUserTargets(IEnumerable<IModuleAccessor> modules)
    {
        if (controller == null) return;
        var others = modules.Any(module => module != null && !ReferenceEquals(module, this));
        (controller.makeOffset, isCurrentTarget) = (others ? SkillMotionBack : Vector3.zero, !others);
        controller.SetTarget(ConvertCallObject(modules));
    }

    /// <summary>Adds field effects as targets.</summary>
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

    /// <summary>Whether ink follows the unit in every frame.</summary>
    public bool enableSumiBlur { get => _enableSumiBlur; set => _enableSumiBlur = value; }

    public void Stop()
    {
        if (controller != null) controller.Stop();
    }
}
