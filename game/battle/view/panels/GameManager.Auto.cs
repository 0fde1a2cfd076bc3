using static BattleTimeManager.TimeCase;
using static CharacterBase;

/// <summary>Automatic play and speed. Both are off when a battle begins; the techniques that may be used are remembered.</summary>
public partial class GameManager
{
    private BattleAutoPlayPlate autoPlayPlate => container.AutoPlayPlate;

    public bool IsAuto => updateAuto;
    public bool IsTimeDouble => timeMng.IsTime(BattleTimeManager.TimeCase.Double);
    public bool IsTimeTriple => timeMng.IsTime(Triple);
    public bool IsTimeSpeed => IsTimeDouble || IsTimeTriple;

    /// <summary>The units' plates are small then, and take no touches.</summary>
    public bool isOpenAutoPlayPlate => container.AutoPlayPlateObject.isActive;

    /// <summary>Not in battles with others, and not while somebody tells a story.</summary>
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

    // ---- how it shows -------------------------------------------------------------------------------------------

    /// <param name="isFixed">The plate shows at any time, not only while the fight goes on.</param>
    public void UpdateAutoIcon(bool isFixed = false)
    {
        if (container.autoIcon != null) container.autoIcon.SetTexture(updateAuto ? "06_Auto_on" : "06_Auto_off");
        bool isOpen = updateAuto && (isFixed || process.isBattleStateChange);
        container.AutoPlayPlateObject.SetActive(isOpen);
        // The plate has both buttons.
        foreach (var button in (Component[])[container.autoIcon, container.speedIcon])
            if (button != null) button.transform.parent.sceneObject.SetActive(!isOpen);
        Services.device.allowsSleep = !updateAuto;
    }

    public void SetupAutoPlayPlate()
    {
        bool isFirstTeam = maxjutu == AutoType.None;
        CalcMaxJutu();
        autoPlayPlate.SetUp(maxjutu);
        // Nobody asks for a technique that nobody has; but a later team may have what the first one lacks.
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
