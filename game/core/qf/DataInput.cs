namespace QF;

/// <summary>The touches of one frame.</summary>
public class DataInput
{
    private const int MaxTouches = 5;

    public TouchPhase[] m_TouchPhase = new TouchPhase[MaxTouches];
    public Vector2[] m_TouchPos = new Vector2[MaxTouches], m_DeltaPos = new Vector2[MaxTouches];
    public int TouchCount, TapCount;
    public bool IsTouch, IsPinch;
    public float Zoom;
}
