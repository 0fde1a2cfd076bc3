/// <summary>Gives a scrolling line the additional width of a canvas that has grown.</summary>
[Offered]
public sealed class UniversalExpandScroller : UniversalExpandBase
{
    private LabelScroller m_Scroller;
    private float m_BaseWidth, m_BaseScreenWidth, baseSpace;

    public override void OnInitialize()
    {
        m_Scroller = Get<LabelScroller>();
        if (m_Scroller != null) (m_BaseWidth, m_BaseScreenWidth, baseSpace) = (m_Scroller.width, m_Scroller.screenWidth, m_Scroller.space);
    }

    public override void OnUpdate()
    {
        if (m_Scroller == null) return;
        m_Scroller.width = MathF.Round(m_BaseWidth * ExpandRateWidth);
        m_Scroller.screenWidth = MathF.Round(m_BaseScreenWidth * ExpandRateWidth);
        m_Scroller.space = baseSpace + ExpandWidth;
    }
}
