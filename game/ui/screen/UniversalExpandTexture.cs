/// <summary>Enlarges a widget together with its canvas.</summary>
[Offered]
public sealed class UniversalExpandTexture : UniversalExpandBase
{
    private UIWidget m_Widget;
    private Vector2 m_BaseSize;

    public override void OnInitialize()
    {
        m_Widget = Get<UIWidget>();
        if (m_Widget != null) m_BaseSize = new Vector2(m_Widget.width, m_Widget.height);
    }

    public override void OnUpdate()
    {
        if (m_Widget == null) return;
        m_Widget.width = (int)MathF.Round(m_BaseSize.x * ExpandRateWidth);
        m_Widget.height = (int)MathF.Round(m_BaseSize.y * ExpandRateHeight);
    }
}
