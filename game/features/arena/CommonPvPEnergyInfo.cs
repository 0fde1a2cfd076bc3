/// <summary>The player's energy for the arena: a lamp, the number, and the time until the next point. There is none while the arena is closed.</summary>
public sealed class CommonPvPEnergyInfo : LanguageUtil
{
    private const string Count = "[{0}]{1}[-] / {2}", Hidden = "none", Number = "reaching_number_bg";

    public SceneObject energyParent;
    public UILabel energyDate, energyStamina;
    public UISprite energys, energys_aura1, energys_aura2, energys_aura3;
    public Color energyLostColor = Color.white, energyNormalColor = Color.white, energyMaxColor = Color.white;

    private (bool isOpen, uint energy, int time)? shown;
    private string labelText;

    protected override void OnFrame() => UpdateStaminaInfo(ed.userInfo.UpdatePvPEnergy());

    /// <param name="time">Seconds until the next point.</param>
    public void UpdateStaminaInfo(int time)
    {
        bool isOpen = ed.getOpenPvPId != 0;
        uint energy = isOpen ? ed.getPvPStamina : 0;
        if (!isOpen) time = 0;
        if (shown == (isOpen, energy, time)) return;
        shown = (isOpen, energy, time);
        Light(energy, isOpen);
        var color = energy == 0 ? energyLostColor : energy > GameConfig.PVP_STAMINA_MAX ? energyMaxColor : energyNormalColor;
        var (red, green, blue) = ((int)MathF.Round(color.r * 255), (int)MathF.Round(color.g * 255), (int)MathF.Round(color.b * 255));
        energyStamina.text = Count.Fill($"{red:X2}{green:X2}{blue:X2}", energy, GameConfig.PVP_STAMINA_MAX);
        bool isGrowing = isOpen && energy < GameConfig.PVP_STAMINA_MAX;
        energyParent.SetActive(isGrowing);
        if (isGrowing) energyDate.text = (labelText ??= ed.GetLanguageData("system_627")).Fill($"{time / 60 % 60:00}:{time % 60:00}");
    }

    private void Light(uint energy, bool isOpen)
    {
        energys.spriteName = energy > 0 ? "pvp_lamp_on" : "pvp_lamp_off";
        foreach (var aura in (UISprite[])[energys_aura1, energys_aura2, energys_aura3])
        {
            aura.enabled = isOpen;
            aura.spriteName = energy == 0 ? Hidden : aura == energys_aura1 ? "effect_shin" : Number;
        }
    }
}
