using static GameUtility;

/// <summary>The effects of an icon on the track of turns: for bound units, at the end of the track, for new icons, and for those that are removed.</summary>
public partial class BattleSpeedIcon
{
    public enum EffectType { None, Bind, Finish }

    private const float AtGoal = 10, Grow = 0.5f;

    private readonly CLerp lostT = new(0.5f) { easing = EaseOutQuad, start = 1 }, wakeUpT = new(0.5f) { start = 0 };
    private readonly CLerp optionT = new(0.5f) { start = 0, next = 1, easing = EaseCircle }, frameT = new(0.5f) { start = 0, easing = EaseOutCubic };
    private EffectType effect;
    private SpriteEffectController arrival, exEf;
    private float timer;
    private bool isLost;

    /// <summary>Create the effects for an icon at the end of the track, and for a new icon.</summary>
    [NotKept] public Func<BattleSpeedIcon, SpriteEffectController> arrivalCall, exCall;
    [NotKept] public string goalSE = "";

    public void SetEffect(EffectType type)
    {
        if (effect == type) return;
        addIcon.alpha = 0;
        if (arrival != null) arrival.SetActive(false);
        effect = type;
        option.enabled = type == EffectType.Bind;
        frameT.next = type == EffectType.Finish ? 1 : 0;
        if (type == EffectType.Finish) Arrive();
        else SetUpper(upperT);
    }

    private void Arrive()
    {
        SetPriority(AtGoal);
        timer = 0;
        if (arrival == null) arrival = arrivalCall?.Invoke(this);
        if (arrival == null || goalRoot == null) return;
        arrival.transform.position = goalRoot.position;
        arrival.SetActive(true);
        arrival.PlayEffect();
    }

    public void PlayGoalSE()
    {
        if (goalSE != "") Play(goalSE);
    }

    /// <summary>Shows that the icon is new.</summary>
    public void WakeUp()
    {
        wakeUpT.next = 1;
        exEf = exCall?.Invoke(this);
        if (exEf != null) exEf.PlayEffect();
    }

    protected override void OnAfterFrame()
    {
        UpdateQueue();
        if (effect == EffectType.Bind)
        {
            optionT.repeat = 1;
            option.alpha = optionT;
        }
        else if (effect == EffectType.Finish)
        {
            timer = (timer + Time.delta) % 1;
            addIcon.color = Color.white.WithAlpha(EaseCircle(timer) * Glow);
            StayAtGoal();
        }
        if (!frameT.isEnd)
        {
            frameT.time = 1;
            frame.alpha = effect == EffectType.Finish ? 1 - frameT : 0;
            frame.transform.localScale = Vector3.one * (1 + frameT);
        }
        if (wakeUpT.isEnd || isLost) return;
        wakeUpT.time = 1;
        symbol.transform.localScale = RankUpLerpToVec3(wakeUpT);
    }

    private void StayAtGoal()
    {
        if (goalRoot != null) symbol.transform.position = goalRoot.position;
    }

    // ---- removal ------------------------------------------------------------------------------------------------

    public void UpdateReset() { }

    public bool LostUpdate()
    {
        if (!isLost) lostT.next = 0;
        isLost = true;
        lostT.time = 1;
        if (effect == EffectType.Finish) StayAtGoal();
        panel.alpha = lostT;
        transform.localScale = Vector3.one * (1 + (1 - lostT) * Grow);
        return lostT.isEnd;
    }

    public void Trash()
    {
        if (exEf != null) Destroy(exEf.sceneObject);
        Destroy(sceneObject);
    }
}
