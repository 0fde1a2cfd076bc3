/// <summary>The badges on a unit's icon. A single badge pulsates now and then. Several badges are shown in turn, with a fade between them.</summary>
public class NoticeItemController : Component
{
    private const float Turn = 1.5f, Fade = 0.2f, Beat = 2.4f, BeatSeconds = 0.4f, Growth = 0.18f;
    private const int BesideLuck = 36;

    public UIWidget tokkouIcon, cSkillIcon, glimmaxIcon, revertIcon, luckAblityIcon;
    /// <summary>The two parts of one badge.</summary>
    public UISprite luckIcon, abilityIcon;

    private readonly List<UIWidget> items = [];
    private double since;

    public void SetTokkouIcon(bool isActive) => Set(tokkouIcon, isActive);
    public void SetCSkillIcon(bool isActive) => Set(cSkillIcon, isActive);
    public void SetGlimmaxIcon(bool isActive) => Set(glimmaxIcon, isActive);
    public void SetRevertIcon(bool isActive) => Set(revertIcon, isActive);

    /// <summary>If the unit raises both, both parts are shown together.</summary>
    public void SetLuckAblityIcon(bool isLuckUp, bool isAbilityUp)
    {
        Set(luckAblityIcon, isLuckUp || isAbilityUp);
        luckIcon.sceneObject.SetActive(isLuckUp);
        abilityIcon.sceneObject.SetActive(isAbilityUp);
        abilityIcon.transform.localPosition = new Vector3(isLuckUp ? BesideLuck : 0, 0);
    }

    private void Set(UIWidget badge, bool isActive)
    {
        if (!isActive) items.Remove(badge);
        else if (!items.Contains(badge)) items.Add(badge);
        badge.sceneObject.SetActive(isActive);
    }

    /// <summary>Starts with the badge that was shown first.</summary>
    public void Init()
    {
        since = Time.unscaledNow - Fade; // the first badge appears without a fade
        enabled = items.Count > 0;
        Show();
    }

    /// <summary>Also changes hidden badges, so that they have the icon's colour when they are shown later.</summary>
    public bool isEnabled
    {
        set
        {
            foreach (var badge in (UIWidget[])[tokkouIcon, cSkillIcon, glimmaxIcon, revertIcon, luckIcon, abilityIcon])
                badge.color = (value ? Color.white : Color.grey) with { a = badge.alpha };
        }
    }

    [Offered]
    public void ChangeGrayOutMode(bool isGray) => isEnabled = !isGray;

    public void Disable()
    {
        foreach (var badge in items) badge.sceneObject.SetActive(false);
        items.Clear();
    }

    protected override void OnFrame() => Show();

    private void Show()
    {
        if (items.Count == 0) return;
        float time = (float)(Time.unscaledNow - since), part = time % Turn;
        bool isAlone = items.Count == 1;
        int current = isAlone ? 0 : (int)(time / Turn) % items.Count;
        for (int i = 0; i < items.Count; i++)
            if (items[i].sceneObject.isActiveSelf != (i == current)) items[i].sceneObject.SetActive(i == current);
        items[current].alpha = isAlone ? 1 : Math.Min(1, Math.Min(part, Turn - part) / Fade);
        float beat = isAlone ? Math.Max(0, time % Beat - (Beat - BeatSeconds)) / BeatSeconds : 0;
        items[current].transform.localScale = Vector3.one * (1 + Growth * MathF.Sin(beat * MathF.PI));
    }
}
