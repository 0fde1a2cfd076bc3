using static BattleTimeManager.TimeCase;
using static CharacterBase;

/// <summary>Automatic play and speed. Both are off when a battle begins, but the techniques that may be used are remembered.</summary>
public partial class GameManager
{
    private BattleAutoPlayPlate autoPlayPlate => container.AutoPlayPlate;

    public bool IsAuto => updateAuto;
    public bool IsTimeDouble => timeMng.IsTime(BattleTimeManager.TimeCase.Double);
    public bool IsTimeTriple => timeMng.IsTime(Triple);
    public bool IsTimeSpeed => IsTimeDouble || IsTimeTriple;

    /// <summary>While the plate is open, the units' plates are small and ignore touches.</summary>
    public bool isOpenAutoPlayPlate => container.AutoPlayPlateObject.isActive;

    /// <summary>Does nothing in battles with other players and during a story.</summary>
    public void ChangeAuto()
    {
        if (eventPause || process == null) return;
        updateAuto ^= process.isAutoMode;
        UpdateAutoIcon();
        UpdateAuto();
    }

    public void ChangeSpeed() => ToggleSpeed(BattleTimeManager.TimeCase.Double);

    [Offered]
    public void ChangeSpeed3() => ToggleSpeed(Triple);

    private void ToggleSpeed(BattleTimeManager.TimeCase speed)
    {
        timeMng.SetTime(speed, !timeMng.IsTime(speed));
        UpdateAuto();
    }

    public void ChangeAutoAttack(AutoType types) => SetAutoAttack((AutoType)Net.BattleInterruptedData.gAutoType ^ types);

    [Offered]
    public void DisableAutoAttack(AutoType types) => SetAutoAttack((AutoType)Net.BattleInterruptedData.gAutoType & ~types);

    private void SetAutoAttack(AutoType types)
    {
        Net.BattleInterruptedData.gAutoType = (int)types;
        UpdateAuto();
    }

    // ---- display ------------------------------------------------------------------------------------------------

    /// <param name="isFixed">Whether to show the plate at any time, not only while the battle continues.</param>
    public void UpdateAutoIcon(bool isFixed = false)
    {
        if (container.autoIcon != null) container.autoIcon.SetTexture(updateAuto ? "06_Auto_on" : "06_Auto_off");
        bool isOpen = updateAuto && (isFixed || process.isBattleStateChange);
        container.AutoPlayPlateObject.SetActive(isOpen);
        // The plate already has both buttons.
        foreach (var button in (Component[])[container.autoIcon, container.speedIcon])
            if (button != null) button.transform.parent.sceneObject.SetActive(!isOpen);
        Services.device.allowsSleep = !updateAuto;
    }

    public void SetupAutoPlayPlate()
    {
        bool isFirstTeam = maxjutu == AutoType.None;
        if (isFirstTeam || !waveMng.waveSkip) CalcMaxJutu(); // in a resumed battle, other units may be in front than at its start
        autoPlayPlate.SetUp(maxjutu);
        // The first team turns off the techniques that it doesn't have. Later teams don't, because they may have techniques that the first one lacks.
        if (isFirstTeam) SetAutoAttack((AutoType)Net.BattleInterruptedData.gAutoType & maxjutu);
        else UpdateAuto();
    }

    public void UpdateAuto()
    {
        var types = (AutoType)Net.BattleInterruptedData.gAutoType;
        process.autoType = types;
        autoPlayPlate.UpdatePlate(IsTimeSpeed, types);
        if (container.speedIcon == null) return;
        container.speedIcon.spriteName = IsTimeSpeed ? "double_speed_btn_on" : "double_speed_btn_off";
        container.speedIcon.MakePixelPerfect();
    }
}
