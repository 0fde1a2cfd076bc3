/// <summary>The updates of a unit in each frame: its figure, and everything that belongs to it.</summary>
public partial class CharacterUnit
{
    public override void BattleUpdate()
    {
        if (controller == null) return;
        controller.Pause(false);
        UpdateCtrlPos();
        controller.transform.localPosition = ctrlPos;
        controller.BattleUpdate();
        controller.BattleLateUpdate();
        standEndEfTime = Math.Max(0, standEndEfTime - Time.delta);
        if (clone_unit != null && clone_unit.isActive) clone_unit.BattleUpdate();
        comboSphere?.Update();
        attrCtrl.Update(oneAddLoop);
        UpdateBuffEffect();
        if (pushDispT > 0) pushDispT = Math.Clamp(pushDispT - Time.delta, 0, 1);
        if (lastRiseUp && battleGaugeFrame != null) ShowAddition(true);
        PinEffects();
        TellPendingRises();
        if (_enableSumiBlur) AddSumiBlur();
        if (changeAtkType) RenewStandEffect();
        PinAuras();
        UpdateChakraEffect();
        statusLabelController.Update();
        UpdateBar();
        UpdateSign();
    }

    private void UpdateBuffEffect()
    {
        if (_buffEffect == null && _isFieldMount && _buffEnumerator?.MoveNext() == true) _buffEffect = _buffEnumerator.Current;
        bool isSeen = buffVisible && controller != null && controller.isActive;
        if (_buffEffect != null && _buffEffect.isActive != isSeen) _buffEffect.SetActive(isSeen);
    }

    private void RemoveBuffEffect() => Destroy(_buffEffect);

    private void TellPendingRises()
    {
        if (isKillUpEffect) TellRise(GameUtility.AtkUpLabel);
        if (riseUpEffect) SetStatusUpEffect();
        isKillUpEffect = riseUpEffect = false;
    }

    private void RenewStandEffect()
    {
        changeAtkType = false;
        if (isBossParts) return;
        Remove(standEf);
        standEf = standEffect?.Invoke(atkType);
        if (standEf == null) return;
        standEf.parentLink = controller;
        standEf.PlayEffect(true);
    }

    // ---- effects at its waist -----------------------------------------------------------------------------------

    private void PinEffects()
    {
        const float Behind = 100, Before = -0.1f;
        if (shadow != null) SetFakeWaistUnder(controller, shadow.transform, Behind);
        if (_buffEffect != null) SetFakeWaistUnder(controller, _buffEffect.transform, Before);
        if (healEf != null) SetFakeWaistUnder(controller, healEf.transform, Before);
        if (clone_unit != null && clone_shadow != null && clone_unit.isActive) SetFakeWaistUnder(clone_unit, clone_shadow.transform, Behind);
        if (hudSprite == null) return;
        hudSprite.transform.position = HeadPosition;
        hudSprite.transform.localPosition += cHudSpriteOffset + (Vector3)headSign.offset;
    }

    /// <summary>Keeps an effect with its unit, including the depth.</summary>
    protected void SetFakeWaistUnder(SpriteUnitController figure, Transform effect, float depth)
    {
        effect.position = figure.waistPosition;
        var y = figure.transform.localPosition.y;
        effect.localPosition = new(effect.localPosition.x, y, y * gm.invHeight * 100 + depth);
    }

    private void PinAuras()
    {
        if (standEf == null && rareEf == null) return;
        var waist = gm.screenMng.FollowConvertToPoint(ToCanvas(WaistPosition)); // they are attached to the field, which the camera moves
        var point = new Vector3(waist.x, ctrlPos.y, ctrlPos.z);
        if (standEf != null) standEf.transform.localPosition = point + cStandEfOffset;
        if (rareEf != null) rareEf.transform.localPosition = point + cRareEfOffset;
    }

    // ---- reduced updates ----------------------------------------------------------------------------------------

    /// <summary>Called every frame for defeated units.</summary>
    public virtual void DeadUpdate()
    {
        attrCtrl.Update(0);
        UpdateBar();
    }

    public void BackUpdate()
    {
        comboSphere?.Update();
        attrCtrl.Update(oneAddLoop);
    }

    public void BackDeadUpdate() => attrCtrl.Update(0);

    /// <summary>The minimal update while the battle is stopped.</summary>
    public void InvalidUpdate()
    {
        if (controller != null) controller.BattleLateUpdate();
    }

    /// <summary>Called before each frame. Pauses its figure and removes its marks.</summary>
    public virtual void UpdateReset()
    {
        isPassedOver = isInspected = false;
        if (controller == null) return;
        controller.Pause(true);
        controller.RemoveStateMask(GameBattle.StateColor.Target | GameBattle.StateColor.Select | GameBattle.StateColor.Translucent);
        if (clone_unit != null) clone_unit.RemoveStateMask(GameBattle.StateColor.Target);
    }
}
