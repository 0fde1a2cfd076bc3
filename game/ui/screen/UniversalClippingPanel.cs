/// <summary>Widens a panel with soft edges. The additional width belongs to the soft edges.</summary>
public sealed partial class UniversalClippingPanel : UniversalExpandBase
{
    public enum Mode { None, Base, Extend }

    public Mode m_Mode;

    private UIPanel m_Panel;
    private Vector2 baseCenter, baseSize, baseSoftness;

    public override void OnInitialize()
    {
        var panel = Get<UIPanel>();
        if (panel == null || !panel.clips || panel.clipSoftness == Vector2.zero)
        {
            enabled = false;
            return;
        }
        m_Panel = panel;
        (baseCenter, baseSize, baseSoftness) = (panel.clipCenter, panel.clipSize, panel.clipSoftness);
    }

    public override void OnUpdate()
    {
        if (m_Panel == null) return;
        if (m_Mode == Mode.Base)
        {
            (m_Panel.clipCenter, m_Panel.clipSize, m_Panel.clipSoftness) = (baseCenter, baseSize, baseSoftness);
            return;
        }
        float width = ExpandRateWidth * baseSize.x;
        m_Panel.clipSize = new Vector2(width, m_Panel.clipSize.y);
        m_Panel.clipSoftness = new Vector2(baseSoftness.x + (width - baseSize.x) / 2, baseSoftness.y);
    }
}

[Offered]
public partial class UniversalClippingPanel
{
    /// <summary>The size of the clipping area in the layout.</summary>
    public Vector2 Size => baseSize;

    public void ChangeMode(Mode mode)
    {
        m_Mode = mode;
        if (m_Panel != null) OnUpdate();
    }
}
