/// <summary>A page of the league with a list, which can leave, be filled anew and come back.</summary>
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
            phase = Phase.Steady; // whoever leaves while the list changes doesn't call it back
        }
        if (phase == Phase.PageOut && IsTweensClose) ChangePhase(Phase.PageIn);
        else if (phase == Phase.PageIn && IsTweensOpen) phase = Phase.Steady;
    }

    /// <summary>The next list; where another one is still seen, it leaves first.</summary>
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
