/// <summary>Lets a single piece use the room that a grown canvas gives. It always starts from the size in its layout.</summary>
public abstract class UniversalExpandBase : Component
{
    [NotKept] public VirtualResolution m_VR;

    public float ExpandRateWidth => Math.Max(1, m_VR.GetUniversalWidthRate);
    public float ExpandRateHeight => Math.Max(1, m_VR.GetUniversalHeightRate);
    public float ExpandWidth => Math.Max(0, m_VR.virtualWidth - SystemConfig.BASE_SCREEN_WIDTH);
    public bool IsUpdate => ExpandRateWidth > 1 || ExpandRateHeight > 1;

    public virtual void OnInitialize() { }
    public virtual void OnUpdate() { }

    [Offered]
    public void SetEnable(bool isEnable) => enabled = isEnable;

    protected override void OnCreated()
    {
        m_VR = sceneObject.GetAbove<VirtualResolution>();
        if (m_VR == null && Camera.Seeing(sceneObject.layer) is var camera && camera != null) m_VR = camera.Get<VirtualResolution>();
        if (m_VR == null) enabled = false;
        else OnInitialize();
    }

    protected override void OnEnabled()
    {
        if (m_VR != null && IsUpdate) OnUpdate();
    }
}
