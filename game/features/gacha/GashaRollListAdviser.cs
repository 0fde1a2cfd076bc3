/// <summary>The draws, one below the other.</summary>
public sealed class GashaRollListAdviser : RollListAdviser
{
    /// <summary>The list needn't begin in the middle of its page.</summary>
    private float top;

    protected override void OnCreated()
    {
        base.OnCreated();
        top = scrollView.localPosition.y;
    }

    public override void Initialize(int _setIndex)
    {
        base.Initialize(_setIndex);
        scrollViewScript.enabled = !ed.isNowTutorialPlay; // a pull would bring something else into the light
    }

    protected override void OnFrame()
    {
        if (initFlag && max > 0 && springPanel != null && springPanel.isActiveAndEnabled)
            target = Math.Clamp((int)MathF.Round((goal.y - top) / itemSize, 1), 0, max - 1);
    }

    /// <summary>Lessons hold the list where it is.</summary>
    [Offered]
    public void ResetPosition()
    {
        scrollViewScript.enabled = !ed.isNowTutorialPlay;
        scrollViewScript.ResetPosition();
    }
}
