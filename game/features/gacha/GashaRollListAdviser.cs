/// <summary>The draws, one below the other.</summary>
public sealed class GashaRollListAdviser : RollListAdviser
{
    /// <summary>The original position of the list, which needn't be in the middle of the page.</summary>
    private float defaultHeight;

    protected override void OnCreated()
    {
        base.OnCreated();
        defaultHeight = scrollView.localPosition.y;
    }

    public override void Initialize(int _setIndex)
    {
        base.Initialize(_setIndex);
        scrollViewScript.enabled = !ed.isNowTutorialPlay; // scrolling would move another draw to the place that the lesson highlights
    }

    protected override void OnFrame()
    {
        if (initFlag && max > 0 && springPanel != null && springPanel.isActiveAndEnabled)
            target = Math.Clamp((int)MathF.Round((goal.y - defaultHeight) / itemSize, 1), 0, max - 1);
    }

    /// <summary>The list can't be scrolled during lessons.</summary>
    [Offered]
    public void ResetPosition()
    {
        scrollViewScript.enabled = !ed.isNowTutorialPlay;
        scrollViewScript.ResetPosition();
    }
}
