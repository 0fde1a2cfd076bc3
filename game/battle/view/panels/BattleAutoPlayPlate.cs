using static CharacterBase;

/// <summary>The buttons for automatic play: its speed, the techniques that it may use, and stop.</summary>
public partial class BattleAutoPlayPlate : Component
{
    public UISprite speedIcon;
    public TextureString skillIcon, secretIcon, limitedIcon;
    public UISprite skillWaku, secretWaku, limtedWaku;

    private const float SmallUnits = 0.6f, Closer = 0.68f, Raise = 40, Seconds = 0.15f;

    /// <summary>The normal positions of the units' plates.</summary>
    private Vector3[] places;

    private static GameManager gm => GameManager.instance;

    /// <summary>Moves the units' plates above this one and shrinks them, so that all of them stay visible.</summary>
    private void MakeRoom(float scale, float closer, float raise)
    {
        if (gm == null) return;
        var parents = gm.container.unitFrameParents;
        places ??= [.. parents.Select(static place => place.localPosition)];
        foreach (var team in gm.container.unitFrameRoots) TweenPosition.Begin(team.sceneObject, Seconds, new(0, raise));
        for (int i = 0; i < parents.Length; i++)
        {
            TweenScale.Begin(parents[i].sceneObject, Seconds, Vector3.one * scale);
            TweenPosition.Begin(parents[i].sceneObject, Seconds, places[i] with { x = places[i].x * closer });
        }
    }

    protected override void OnEnabled() => MakeRoom(SmallUnits, Closer, Raise);

    protected override void OnDisabled() => MakeRoom(1, 1, 0);

    private (AutoType type, UISprite ground, TextureString icon, string name)[] Buttons =>
    [
        (AutoType.Skill, skillWaku, skillIcon, "console_auto_ninjutsu"),
        (AutoType.Secret, secretWaku, secretIcon, "console_auto_secret_techniques"),
        (AutoType.Limited, limtedWaku, limitedIcon, "console_auto_latent_skill"),
    ];

    /// <summary>The techniques that at least one unit of the team has.</summary>
    private AutoType known;

    public void SetUp(AutoType known)
    {
        this.known = known;
        foreach (var (type, ground, _, _) in Buttons) ground.Get<UIPressScale>().enabled = known.HasFlag(type);
    }

    /// <summary>Buttons that are on are golden, and those for techniques that no unit has are grey.</summary>
    /// <param name="type">The techniques that may be used.</param>
    public void UpdatePlate(bool isSpeed, AutoType type)
    {
        speedIcon.spriteName = Name("console_auto_double_speed", isSpeed);
        foreach (var (button, ground, icon, name) in Buttons)
        {
            icon.SetTexture(Name(name, type.HasFlag(button)));
            ground.spriteName = !known.HasFlag(button) ? "console_btn_bg_gray" : type.HasFlag(button) ? "console_btn_bg_on" : "console_btn_bg";
        }
    }

    private static string Name(string name, bool isOn) => name + (isOn ? "_on" : "_off");

    // ---- buttons ------------------------------------------------------------------------------------------------

    public void OnStop()
    {
        if (gm != null) gm.ChangeAuto();
    }

    public void OnSpeed()
    {
        if (gm != null) gm.ChangeSpeed();
    }

    public void OnSkill() => Toggle(AutoType.Skill);

    public void OnSecret() => Toggle(AutoType.Secret);

    public void OnLimited() => Toggle(AutoType.Limited);

    private static void Toggle(AutoType type)
    {
        if (gm == null) return;
        if (gm.GetMaxJutu().HasFlag(type)) gm.ChangeAutoAttack(type);
        else gm.container.helpMessage.ViewMessage(BattleHelpMessage.MessageType.NobodyCan);
    }
}
