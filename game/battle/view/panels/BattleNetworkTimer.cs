/// <summary>The remaining time to choose, or the remaining turns. The hand turns once for each new number, and the last numbers blink.</summary>
public class BattleNetworkTimer : Component
{
    private const int Most = 99;
    private const float ShortestLimit = 0.1f;
    private const string Unknown = "--";
    private static readonly Vector3 BesideMark = new(22, 0);
    private static readonly Color Alert = new(1, 0, 0);

    public UILabel counter;
    public UISprite clock, hand;
    /// <summary>The background for the number of turns.</summary>
    public SceneObject turnPlate;
    /// <summary>In rounds per second.</summary>
    public float clockSpeed = 2;
    /// <summary>The number from which on the counter blinks.</summary>
    [NotKept] public int warningCount;

    private int lastCount = Most, nextCount = Most;
    private float nextT, warningT, limitInv = 1, handCenterOffset;

    protected override void OnCreated() => handCenterOffset = hand.transform.localPosition.y;

    public void SetLimit(float limit) => limitInv = 1 / Math.Max(ShortestLimit, limit);

    public void SetTime(float seconds)
    {
        UpdateCount((int)MathF.Floor(seconds));
        HandUpdate(limitInv * seconds);
    }

    public void SetCount(int count) => (nextCount, nextT) = (count, 0);

    /// <param name="count">Below 0 if unknown.</param>
    public void UpdateCount(int count)
    {
        count = Math.Min(count, Most);
        if (count == lastCount) return;
        lastCount = nextCount = count;
        counter.text = count < 0 ? Unknown : $"{count:D2}";
        counter.color = Color.white;
        if (count >= 0 && count <= warningCount) Play("SE_92_time_alert");
    }

    /// <param name="t">In rounds, starting at the top.</param>
    public void HandUpdate(float t)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * t);
        hand.transform.localPosition = new(sin * handCenterOffset, cos * handCenterOffset);
        hand.transform.localRotation = Quaternion.AboutZ(-360 * t);
    }

    /// <summary>Shows turns instead of the time, with a mark instead of the clock.</summary>
    public void ChangeClockLayout()
    {
        clock.sceneObject.SetActive(false);
        turnPlate.SetActive(true);
        hand.spriteName = "06_TurnLimitGageIcon";
        hand.MakePixelPerfect();
        handCenterOffset = 0;
        HandUpdate(0);
        counter.transform.localPosition += BesideMark;
        hand.transform.localPosition -= BesideMark;
    }

    protected override void OnFrame()
    {
        if (lastCount > 0 && lastCount <= warningCount)
        {
            warningT = (warningT + Time.delta) % 1;
            counter.color = Color.Lerp(Color.white, Alert, 0.5f - 0.5f * MathF.Cos(MathF.Tau * warningT));
        }
        if (lastCount == nextCount) return;
        nextT = Math.Min(1, nextT + Time.delta * clockSpeed);
        if (handCenterOffset != 0) HandUpdate(nextT);
        if (nextT >= 1) UpdateCount(nextCount);
    }
}
