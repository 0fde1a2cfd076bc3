/// <summary>The badges of a unit's icon. Only one is seen at a time: those that are on take turns.</summary>
public class NoticeItemController : Component
{
    private const float Turn = 1.5f;

    public UISprite tokkouIcon, cSkillIcon, glimmaxIcon, revertIcon, luckIcon, abilityIcon;

    private readonly List<UISprite> items = [];
    private double since;

    public void SetTokkouIcon(bool isActive) => Set(tokkouIcon, isActive);
    public void SetCSkillIcon(bool isActive) => Set(cSkillIcon, isActive);
    public void SetGlimmaxIcon(bool isActive) => Set(glimmaxIcon, isActive);
    public void SetRevertIcon(bool isActive) => Set(revertIcon, isActive);
    public void SetLuck(bool isLuckUp) => Set(luckIcon, isLuckUp);
    public void SetAbility(bool isAbilityUp) => Set(abilityIcon, isAbilityUp);

    private void Set(UISprite badge, bool isActive)
    {
        if (!isActive) items.Remove(badge);
        else if (!items.Contains(badge)) items.Add(badge);
        badge.sceneObject.SetActive(isActive);
    }

    /// <summary>Begins with the one that was switched on first.</summary>
    public void Init()
    {
        since = Time.unscaledNow;
        Show();
    }

    /// <summary>Also those that are off: who is switched on later has the icon's colour.</summary>
    public void ChangeGrayOutMode(bool isGray)
    {
        foreach (var badge in (UISprite[])[tokkouIcon, cSkillIcon, glimmaxIcon, revertIcon, luckIcon, abilityIcon]) badge.color = isGray ? Color.grey : Color.white;
    }

    public void Disable()
    {
        foreach (var badge in items) badge.sceneObject.SetActive(false);
        items.Clear();
    }

    protected override void OnFrame()
    {
        if (items.Count > 1) Show();
    }

    private void Show()
    {
        int current = items.Count == 0 ? -1 : (int)((Time.unscaledNow - since) / Turn) % items.Count;
        for (int i = 0; i < items.Count; i++)
            if (items[i].sceneObject.isActiveSelf != (i == current)) items[i].sceneObject.SetActive(i == current);
    }
}
