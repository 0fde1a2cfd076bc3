using static GameUtility;

/// <summary>
/// The HP gauge of a team or a boss. Lost and gained HP stay visible on a second bar for a moment, and so do changes that are only expected.
/// A boss with several lives has a light for each life except the last.
/// </summary>
public partial class LifeGaugeAnimator : Component
{
    private const float WARNING_LIFE = 0.2f, RunTime = 0.5f, BlinksPerSecond = 1.5f;
    private const string MAP_ON = "06_BossGageIconMultiplex_on", MAP_OFF = "06_BossGageIconMultiplex_off";

    /// <summary>Shows the lengths of both bars, as shares of the whole.</summary>
    public interface IGauge
    {
        Color backColor { set; }
        void UpdateGauge(float main, float sub);
        /// <summary>Shows another life. Returns false if all lives look the same.</summary>
        bool SetGaugeSelect(int id);
    }

    [Optional] public UISprite hpBar, hpBarBack;
    /// <summary>Replaces the two bars.</summary>
    [Optional] public BattleVSGauge vsBar;
    [Optional] public UISprite hpFrame;
    [Optional] public UILabel nowLabel, maxLabel;
    [Optional] public UISprite[] maps = [];
    public Color damageColor = new(1, 0, 0), healColor = cClearGreen, warningColor = new(1, 0, 0), normalColor = Color.white;

    private readonly CLerp hpT = new(RunTime) { start = 0 };
    private Counter hp, maxHp;
    private IGauge gauge;
    private int seenHp = -1, seenMaxHp = -1, simulateValue, minLife;
    /// <summary>The number of lives behind the current one: the real number, and the one that is shown.</summary>
    private int map, lastMap;
    private bool isFilling;
    private float circleT;

    protected override void OnCreated() => gauge = vsBar != null ? vsBar : new Gauge(hpBar, hpBarBack);

    /// <summary>Sets the values that the gauge shows from now on.</summary>
    /// <param name="mapIdx">The number of lives behind the current one, out of <paramref name="maxMap"/> lives.</param>
    public void SetLife(Counter hp, Counter maxHp, int mapIdx = 0, int maxMap = 0)
    {
        (this.hp, this.maxHp, map) = (hp, maxHp, mapIdx);
        for (int i = 0; i < maps.Length; i++) maps[i].sceneObject.SetActive(i < maxMap - 1);
        isFilling = mapIdx >= lastMap;
        if (isFilling) return;
        for (; lastMap > mapIdx; lastMap--) MapIconAction(lastMap, false);
        gauge.SetGaugeSelect(mapIdx);
        seenHp = hp.value;
        hpT.start = seenHp;
    }

    /// <summary>Shows a change before it is applied.</summary>
    public void Simulate(int change)
    {
        if (hpT.isEnd) simulateValue += change;
    }

    /// <summary>Called when all expected changes have been applied. The HP may be the same as before.</summary>
    public void EndSimulation() => simulateValue = 0;

    /// <summary>Shows the current values at once, without animation.</summary>
    public void Skip()
    {
        if (hp == null) return;
        (seenHp, simulateValue, lastMap, isFilling) = (hp.value, 0, map, false);
        hpT.start = seenHp;
        gauge.SetGaugeSelect(map);
        for (int i = 0; i < maps.Length; i++) maps[i].spriteName = i < map ? MAP_ON : MAP_OFF;
    }

    /// <summary>Sets how many HP remain at least after an expected change.</summary>
    public void SetMinLife(int life) => minLife = life;

    public Vector3 GetGlobalBarCenterPoint()
    {
        var frame = (hpFrame == null ? transform : hpFrame.transform).position;
        return new(0, frame.y, frame.z);
    }

    // ---- frame update -------------------------------------------------------------------------------------------

    protected override void OnFrame()
    {
        if (hp == null || maxHp == null) return;
        Look();
        if (!hpT.isEnd) hpT.time = 1;
        else if (isFilling) FillNext();
        Draw();
    }

    private void Look()
    {
        if (maxHp.value != seenMaxHp && maxLabel != null) maxLabel.text = $"{maxHp.value:#,0}";
        seenMaxHp = maxHp.value;
        if (hp.value == seenHp) return;
        (seenHp, simulateValue) = (hp.value, 0);
        hpT.next = seenHp;
    }

    /// <summary>Turns on one light after another, each with a full bar, until the current life is filled.</summary>
    private void FillNext()
    {
        isFilling = lastMap < map;
        if (!isFilling) return;
        MapIconAction(++lastMap, true);
        gauge.SetGaugeSelect(lastMap);
        hpT.start = 0;
        hpT.next = lastMap == map ? seenHp : seenMaxHp;
    }

    private void MapIconAction(int number, bool isOn)
    {
        if (number < 1 || number > maps.Length) return;
        var light = maps[number - 1];
        light.spriteName = isOn ? MAP_ON : MAP_OFF;
        var gm = GameManager.instance;
        var effect = gm == null ? null : isOn ? gm.CreateMemInEffect() : gm.CreateMemOutEffect();
        if (effect == null) return;
        effect.transform.position = light.transform.position;
        effect.SetPlayEndDestroy(true);
        effect.PlayEffect();
    }

    private void Draw()
    {
        int target = simulateValue == 0 ? seenHp : Math.Clamp(seenHp + simulateValue, Math.Min(minLife, seenMaxHp), Math.Max(0, seenMaxHp));
        float shown = hpT, goal = isFilling ? shown : target;
        gauge.backColor = goal > shown ? healColor : damageColor;
        gauge.UpdateGauge(Share(Math.Min(shown, goal)), Share(Math.Max(shown, goal)));
        if (nowLabel != null) nowLabel.text = $"{target:#,0}";
        Warn();
    }

    private float Share(float life) => Math.Clamp(life / Math.Max(1, seenMaxHp), 0, 1);

    private class Gauge(UISprite mainBar, UISprite subBar) : IGauge
    {
        private readonly int width = mainBar.width;

        public Color backColor { set => subBar.color = value; }

        public bool SetGaugeSelect(int id) => false;

        public void UpdateGauge(float main, float sub)
        {
            Size(mainBar, main);
            Size(subBar, sub);
            subBar.sceneObject.SetActive(main != sub);
        }

        private void Size(UISprite bar, float share)
        {
            int length = (int)(width * share);
            bar.SetSize(length, bar.height);
            bar.transform.localScale = new(Math.Min(1, (float)length / Math.Max(1, bar.minWidth)), 1, 1);
        }
    }

    private void Warn()
    {
        bool isLow = seenHp <= seenMaxHp * WARNING_LIFE;
        circleT = isLow ? (circleT + Time.delta * BlinksPerSecond) % 1 : 0;
        var gray = new Color(0.5f, 0.5f, 0.5f);
        if (hpFrame != null) hpFrame.color = seenHp <= 0 ? gray : Color.Lerp(normalColor, warningColor, EaseCircle(circleT));
        if (nowLabel != null) nowLabel.color = seenHp <= 0 ? gray : isLow ? warningColor : normalColor;
    }
}
