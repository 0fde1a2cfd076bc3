using static AudioManager;

/// <summary>The stamps that the player can send in a shared battle, page by page.</summary>
public sealed class BattleMultiStamp : Component
{
    /// <summary>Seconds until the next one can be sent.</summary>
    private const float multiStampInterval = 1.5f;

    public List<MultiStampItemButton> buttons = [];
    public UILabel pageLabel;
    public UIButton LeftButton, RightButton;

    private List<MultiStampData> stamps = [];
    private int page;
    private float wait;
    private bool isActive = true;

    private static ExternalData ed => ExternalData.instance;
    private int pages => Math.Max(1, (stamps.Count + buttons.Count - 1) / buttons.Count);

    /// <summary>Begins at the first page, with what the player's rank allows.</summary>
    public void Initialize()
    {
        stamps = ed.GetMultiStampDataList(ed.getPlayerRank);
        ShowPage(0);
    }

    /// <summary>Not while a window of the battle is open.</summary>
    public void SetActive(bool isActive)
    {
        this.isActive = isActive;
        Allow();
    }

    public void Send(uint stampId)
    {
        if (wait > 0) return;
        wait = multiStampInterval;
        Allow();
        CommonManager.instance.multiStampCallback?.Invoke(stampId);
    }

    protected override void OnFrame()
    {
        if (wait <= 0) return;
        wait -= Time.unscaledDelta;
        if (wait <= 0) Allow();
    }

    public void OnClickLeftArrow() => Turn(-1);
    public void OnClickRightArrow() => Turn(1);

    private void Turn(int step)
    {
        AudioManager.instance.SE_UI_play(SE_Type.SE_SELECT, ed.getSEVolume, false);
        ShowPage((page + step + pages) % pages);
    }

    private void ShowPage(int next)
    {
        page = next;
        for (int i = 0; i < buttons.Count; i++) buttons[i].SetState(stamps.ElementAtOrDefault(page * buttons.Count + i));
        pageLabel.text = $"{page + 1}/{pages}";
        foreach (var part in (Component[])[pageLabel, LeftButton, RightButton]) part.sceneObject.SetActive(pages > 1);
        Allow();
    }

    private void Allow()
    {
        foreach (var button in buttons) button.button.isEnabled = isActive && wait <= 0;
        LeftButton.isEnabled = RightButton.isEnabled = isActive;
    }
}
