using Net;

/// <summary>Shows the player's stamina. It recovers over time, and the bar sinks gradually when stamina is spent.</summary>
public partial class CommonStaminaInfo : Component
{
    private const string TooMuch = "[FF4500FF]{0}[-]/{1}";

    public UISprite stamina;
    public UILabel staminaLabel;

    /// <summary>Shows the time until the next point, together with everything that belongs to it.</summary>
    public SceneObject staminaParent;
    public UILabel staminaDate;

    private int staminaWidth, previousTime;

    /// <summary>The last data from the server.</summary>
    private PlayerStatusData known;
    private uint currentStamina;
    private string labelText;

    private static ExternalData ed => ExternalData.instance;
    /// <summary>
    /// The time since when points have been recovering. It is part of the player's record, because they also recover while there is no header.
    /// </summary>
    private static ref int lastUpdataTime => ref ed.userInfo.staminaLastUpdate;
    private static PlayerStatusData status => ed.userInfo.playerData?.u_status;

    protected override void OnCreated()
    {
        staminaWidth = stamina.width;
        staminaParent.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (status is not { } now) return;
        bool isNew = !ReferenceEquals(now, known) || now.stamina != currentStamina;
        (known, currentStamina) = (now, now.stamina);
        int time = ed.userInfo.UpdateStamina(lastUpdataTime);
        if (ed.getStamina >= ed.getMaxStamina) time = 0; // the time isn't shown then
        if (!isNew && time == previousTime && now.stamina == currentStamina) return;
        lastUpdataTime += (int)((now.stamina - currentStamina) * now.stamina_recovery_time);
        (currentStamina, previousTime) = (now.stamina, time);
        UpdateStaminaInfo(time);
    }

    /// <summary>Shows the stamina. If it isn't full, also shows the time until the next point, in seconds.</summary>
    public void UpdateStaminaInfo(int time)
    {
        uint current = ed.getStamina, most = ed.getMaxStamina;
        staminaLabel.text = current > most ? TooMuch.Fill(current, most) : $"{current:#,0}/{most:#,0}";
        UpdateStaminaBar(most);
        if (current < most) staminaDate.text = (labelText ??= ed.GetLanguageData("system_627")).Fill($"{time / 60 % 60}:{time % 60:00}");
        staminaParent.SetActive(current < most);
    }

    public void UpdateStaminaBar(uint maxStamina)
    {
        if (!animationFlag) ShowBar(ed.getStamina, maxStamina);
    }

    private void ShowBar(float value, uint most)
    {
        stamina.sceneObject.SetActive(value > 0);
        if (value > 0) stamina.width = (int)((most == 0 ? 1 : Math.Min(1, value / most)) * staminaWidth);
    }
}
