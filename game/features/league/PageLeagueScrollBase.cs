/// <summary>A league page with a list that can slide out, be refilled and slide in again.</summary>
public abstract class PageLeagueScrollBase(LeaguePageManager manager, Transform root) : PageBase(manager, root)
{
    public enum Phase { Steady, PageOut, PageIn }

    private Phase phase;
    private TransitMode shown;

    /// <summary>Fills the list.</summary>
    public virtual void SetPage() { }

    public override void Update()
    {
        base.Update();
        if (isOnChanged)
        {
            if (isOn) SetPage();
            phase = Phase.Steady; // leaving the page cancels a running change of the list
        }
        if (phase == Phase.PageOut && IsTweensClose) ChangePhase(Phase.PageIn);
        else if (phase == Phase.PageIn && IsTweensOpen) phase = Phase.Steady;
    }

    /// <summary>Shows another list. If one is still visible, it slides out first.</summary>
    protected void ShowList(TransitMode list)
    {
        if (isOn && list != shown) ReopenPage();
        shown = list;
    }

    public void ReopenPage() => ChangePhase(Phase.PageOut);

    [Offered]
    public void ResetPage() => ChangePhase(Phase.PageIn);

    private void ChangePhase(Phase next)
    {
        if (next == phase) return;
        phase = next;
        if (next == Phase.PageIn) SetPage();
        foreach (var tween in tweens ?? [])
        {
            if (tween != null) tween.isOn = next == Phase.PageIn;
        }
    }
}
