using static GameUtility;

/// <summary>A unit's motions. Each is over at once until it is built.</summary>
public partial class CharacterUnit
{
    public void SetSpriteController(SpriteUnitController controller)
    {
        if (this.controller != null) return;
        this.controller = controller;
        controller.SetOwner(this);
        _viewPosition = mapPosition;
    }

    public void SetMotionSpeed(float speed) { }

    public bool AnimIdle() => false;

    public void AnimChainIdle() { }

    public void AnimAttack() { }

    public void AnimAttackChain() { }

    public void AnimEx_Idle() { }

    /// <summary>Makes the technique's motion ready, so that it can be asked about.</summary>
    public void PresetAnimEx_Action(bool faceReset) { }

    public void AnimEx_Action(bool faceReset) { }

    public bool isPlay => controller != null && controller.isPlay;
    public bool isPlayLoop => controller != null && controller.isPlayLoop;
    public bool isMultiAttackMotion => controller != null && controller.isMultiLabel;

    public SpriteUnitController.AnimRef GetExAnimation() => null;

    /// <summary>What the present motion's commands are, or null.</summary>
    public SpriteUserSettingManager.UserDataDetail GetAnimDetail() => null;

    /// <summary>Lets an effect go with the unit.</summary>
    public void ParentLinkController(SpriteController effect)
    {
        if (effect != null) effect.parentLink = controller;
    }

    /// <summary>How far the targets of its technique stand apart.</summary>
    public float targetAreaWidth { set => _targetAreaWidth = value; }

    public int GetAttackHitCount() => 0;

    public int GetChainAttackHitCount() => 0;

    public int GetExAttackHitCount() => 0;

    /// <summary>Whom the motion's hits reach.</summary>
    public void SetUserTargets(IEnumerable<IModuleAccessor> modules) { }

    public void SetUserOtherTargets(IEnumerable<IModuleAccessor> modules) { }

    public void SetChainHitEffect(bool isOn) => chainHit = isOn;

    public void DestroyStandEffectWait() { }

    public void AtkStandEffectDestroy() { }

    public bool IsAtkStandEffectWait() => false;
}
