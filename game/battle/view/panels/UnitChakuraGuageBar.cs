using static GameUtility;

/// <summary>
/// A unit's skill power: three quarters of a ring, with a step for each point. Points above one round are shown on a second ring over the first.
/// Units with a secret art have one more step, which lights up when both rings are full.
/// </summary>
public class UnitChakuraGuageBar : Component
{
    private const float PinRadius = 66, Arc = 1.5f * MathF.PI, StepTime = 0.5f, NextStep = 0.1f, Swelling = 2;

    public SceneObject normal, skill;
    public UISprite normalSprite, skillSprite, sskillSprite, pinSprite, skillGoal, secretGoal;

    private UISprite[] steps = [];
    private int count, lastGauge, gauge;
    /// <summary>The seconds since the last change, and the speed at which they pass.</summary>
    private float time, pace;

    public void Initialize(Unit unit, int count)
    {
        sceneObject.SetActive(unit.id != 0);
        this.count = count;
        bool hasSpecial = unit.sSkillId != 0;
        steps = [.. Lay(normalSprite), .. Lay(skillSprite), .. hasSpecial ? [sskillSprite] : Array.Empty<UISprite>()];
        if (!hasSpecial) Destroy(sskillSprite.sceneObject);
        foreach (var step in steps) step.sceneObject.SetActive(false);
        skill.SetActive(false);
        for (int i = 1; i < count; i++) Place(i == 1 ? pinSprite : Another(pinSprite), MathF.PI / 2 - Arc * i / count, PinRadius);
        if (count == 1) pinSprite.sceneObject.SetActive(false);
    }

    /// <summary>Creates one round, from the bottom over the right and the top to the left.</summary>
    private UISprite[] Lay(UISprite sample)
    {
        float radius = sample.transform.localPosition.y;
        var lap = new UISprite[count];
        for (int i = 0; i < count; i++)
        {
            lap[i] = i == 0 ? sample : Another(sample);
            Place(lap[i], Arc * (i + 0.5f) / count - MathF.PI, radius);
        }
        return lap;
    }

    private static UISprite Another(UISprite sample) => sample.Copy(sample.transform.parent);

    private static void Place(UISprite sprite, float angle, float radius)
    {
        var (sin, cos) = MathF.SinCos(angle);
        sprite.transform.localPosition = new(-radius * sin, radius * cos);
        sprite.transform.localRotation = Quaternion.AboutZ(angle * 180 / MathF.PI);
        sprite.transform.localScale = Vector3.one;
    }

    /// <summary>New steps appear one after another, lost steps disappear together. The special step needs no additional time.</summary>
    public void UpdateGauge(int value)
    {
        value = Math.Clamp(value, 0, count * 2);
        float seconds = SecondsFor(value - gauge);
        if (value == count * 2) value = steps.Length;
        if (value == gauge) return;
        pace = SecondsFor(value - gauge) / seconds;
        normal.SetActive(true);
        skill.SetActive(true);
        (lastGauge, gauge, time) = (gauge, value, 0);
        for (int i = 0; i < steps.Length; i++) Show(steps[i], i < lastGauge ? 1 : 0);
    }

    protected override void OnFrame()
    {
        if (lastGauge == gauge) return;
        time += Time.delta * pace;
        for (int i = lastGauge; i < gauge; i++) Show(steps[i], Eased(time - (i - lastGauge) * NextStep));
        for (int i = gauge; i < lastGauge; i++) Show(steps[i], 1 - Eased(time));
        if (time < SecondsFor(gauge - lastGauge)) return;
        lastGauge = gauge;
        normal.SetActive(gauge < count * 2);
        skill.SetActive(gauge >= count);
        // A full ring shows the seal of the skill. When the second ring is full, the seal of the secret art appears instead.
        secretGoal.enabled = gauge >= count;
        skillGoal.enabled = gauge >= count && gauge < count * 2;
    }

    private static float SecondsFor(int newSteps) => StepTime + Math.Max(0, newSteps) * NextStep;

    private static float Eased(float seconds) => EaseOutCubic(Math.Clamp(seconds / StepTime, 0, 1));

    /// <summary>The more transparent a step is, the larger it is.</summary>
    private static void Show(UISprite step, float t)
    {
        step.sceneObject.SetActive(t > 0);
        step.alpha = t;
        float scale = 1 + Swelling * (1 - t);
        step.transform.localScale = new(scale, scale, 1);
    }
}
