/// <summary>Adjusts a single object to a canvas that has grown. It always starts from the size in the layout.</summary>
public abstract partial class UniversalExpandBase : Component
{
    [NotKept] public VirtualResolution m_VR;

    private (float width, float height) canvas;

    public float ExpandRateWidth => Math.Max(1, m_VR.GetUniversalWidthRate);

    public virtual void OnInitialize() { }
    public virtual void OnUpdate() { }

    /// <summary>The cameras of the scene exist at this point.</summary>
    protected override void OnStart()
    {
        m_VR = sceneObject.GetAbove<VirtualResolution>();
        if (m_VR == null && Camera.Seeing(sceneObject.layer) is var camera && camera != null) m_VR = camera.Get<VirtualResolution>();
        if (m_VR == null) enabled = false;
        else OnInitialize();
    }

    protected override void OnEnabled() => canvas = default;

    /// <summary>The canvas grows with the window, which players can resize freely.</summary>
    protected override void OnFrame()
    {
        if (canvas == (m_VR.virtualWidth, m_VR.virtualHeight)) return;
        canvas = (m_VR.virtualWidth, m_VR.virtualHeight);
        OnUpdate();
    }
}

[Offered]
public abstract partial class UniversalExpandBase
{
    public float ExpandRateHeight => Math.Max(1, m_VR.GetUniversalHeightRate);

    public float ExpandWidth => Math.Max(0, m_VR.virtualWidth - SystemConfig.BASE_SCREEN_WIDTH);

    public bool IsUpdate => ExpandRateWidth > 1 || ExpandRateHeight > 1;

    public void SetEnable(bool isEnable) => enabled = isEnable;
}
