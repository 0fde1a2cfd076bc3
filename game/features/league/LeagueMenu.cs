/// <summary>The menu of the league's top page, which unfolds below its button: first the strip, then the buttons on it.</summary>
public sealed class LeagueMenu : Component
{
    private const float StripSpeed = 9, ButtonSpeed = 6;

    public UIProgressBar bg;
    public LeagueMenuButton newsButton, rewardButton, rankingButton, recordButton;

    private float strip, buttons;
    private bool isUnfolding;

    /// <summary>Whether its buttons can be tapped.</summary>
    public bool IsOpendAccordion => isUnfolding && buttons >= 1;

    public bool IsMovingAccordion => isUnfolding ? buttons < 1 : strip > 0;

    protected override void OnCreated() => ResetAccordion();

    /// <summary>Buttons for what isn't available to the player are grey.</summary>
    /// <param name="wayToContest">Shown when the player taps a grey button.</param>
    public void InitializeAccordion(bool hasNews, bool hasContest, string wayToContest)
    {
        newsButton.button.SetOpen(hasNews, hasContest ? ExternalData.instance.GetLanguageData("league_no_news") : wayToContest);
        rewardButton.button.SetOpen(hasContest, wayToContest);
        rankingButton.button.SetOpen(hasContest, wayToContest);
    }

    /// <summary>Opens or closes the menu.</summary>
    public void StartAccordion()
    {
        Play(SE_Type.SE_TAB_CHOICE);
        isUnfolding = !isUnfolding;
    }

    /// <summary>Closes the menu without animation.</summary>
    public void ResetAccordion()
    {
        (isUnfolding, strip, buttons) = (false, 0, 0);
        Show();
    }

    protected override void OnFrame()
    {
        if (!IsMovingAccordion) return;
        if (isUnfolding)
        {
            strip += Time.delta * StripSpeed;
            if (strip >= 1) buttons += Time.delta * ButtonSpeed;
        }
        else
        {
            buttons -= Time.delta * ButtonSpeed;
            if (buttons <= 0) strip -= Time.delta * StripSpeed;
        }
        (strip, buttons) = (Math.Clamp(strip, 0, 1), Math.Clamp(buttons, 0, 1));
        Show();
    }

    private void Show()
    {
        bg.value = strip;
        foreach (var button in (LeagueMenuButton[])[newsButton, rewardButton, rankingButton, recordButton]) button.UpdateAlpha(buttons);
    }
}
