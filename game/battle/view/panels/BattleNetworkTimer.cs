/// <summary>The time that is left to choose, or the turns that are left. Its hand runs round to a new number; the last ones blink.</summary>
public class BattleNetworkTimer : Component
{
    private const int Most = 99;
    private const float ShortestLimit = 0.1f;
    private const string Unknown = "--";
    private static readonly Vector3 BesideMark = new(22, 0);
    private static readonly Color Alert = new(1, 0, 0);

    public UILabel counter;
    public UISprite clock, hand;
    /// <summary>Lies behind the turns.</summary>
    public SceneObject turnPlate;
    /// <summary>In rounds for each second.</summary>
    public float clockSpeed = 2;
    /// <summary>From here on it warns.</summary>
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

    /// <param name="count">Below 0 nobody knows.</param>
    public void UpdateCount(int count)
    {
        count = Math.Min(count, Most);
        if (count == lastCount) return;
        lastCount = nextCount = count;
        counter.text = count < 0 ? Unknown : $"{count:D2}";
        counter.color = Color.white;
        if (count >= 0 && count <= warningCount) Play("SE_92_time_alert");
    }

    /// <param name="t">In rounds, from the top.</param>
    public void HandUpdate(float t)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * t);
        hand.transform.localPosition = new(sin * handCenterOffset, cos * handCenterOffset);
        hand.transform.localRotation = Quaternion.AboutZ(-360 * t);
    }

    /// <summary>Counts turns: a mark instead of the clock.</summary>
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
