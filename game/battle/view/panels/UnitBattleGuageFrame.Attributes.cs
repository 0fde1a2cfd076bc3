using static GameUtility;

/// <summary>The attributes of both units of a place, and their changes.</summary>
public partial class UnitBattleGuageFrame
{
    private GameManager.BuddyUnit buddy;
    private int changerId;
    private Changer lastChanger;

    private IEnumerable<BattleAttributeIcon> Icons => new[] { mainAttr1, mainAttr2, subAttr1, subAttr2 }.Where(icon => icon != null);

    public void AttrInit(GameManager.BuddyUnit buddy)
    {
        this.buddy = buddy;
        ForEachUnit((icon, unit, attribute) => icon.Init(attribute, unit));
    }

    /// <summary>Shows the attributes of a unit outside of battles.</summary>
    public void AttrInit(Unit unit)
    {
        foreach (var icon in Icons) icon.Init(icon == mainAttr1 ? unit.attr : icon == mainAttr2 ? unit.attr2 : 0, null);
    }

    private void ForEachUnit(Action<BattleAttributeIcon, CharacterUnit, int> show)
    {
        foreach (var icon in Icons)
        {
            var unit = icon == mainAttr1 || icon == mainAttr2 ? buddy.front : buddy.back;
            bool isFirst = icon == mainAttr1 || icon == subAttr1;
            show(icon, unit, unit == null || unit.IsPlateCover ? 0 : isFirst ? unit.attribute : unit.attribute2);
        }
    }

    /// <summary>Makes the icon of the front unit or of its partner blink while the attribute is changed.</summary>
    public void SetFrontEffect(bool enable, float t) => mainAttr1.SetEffect(enable, t);

    public void SetBackEffect(bool enable, float t) => subAttr1.SetEffect(enable, t);

    // ---- changes ------------------------------------------------------------------------------------------------

    /// <summary>Fades to changed attributes in this number of seconds. Returns the number of the change, or -1 outside of battles.</summary>
    public int AttrChange(float time)
    {
        if (GameManager.instance == null || buddy == null) return -1;
        ForEachUnit((icon, unit, attribute) => icon.IconChange(unit, attribute));
        lastChanger?.End();
        lastChanger = new(this, time, ++changerId);
        GameManager.instance.AddTask(lastChanger);
        return changerId;
    }

    /// <summary>From now on, the caller controls the progress of the change.</summary>
    public void AttrChangerLerpTSetup(int id)
    {
        if (lastChanger?.id == id) lastChanger.StopUpdate();
    }

    public void AttrChangerLerpT(int id, CLerp t)
    {
        if (lastChanger?.id == id) lastChanger.Apply(t);
    }

    private class Changer(UnitBattleGuageFrame owner, float seconds, int id) : GameManager.ITask
    {
        private CLerp time = new(seconds) { start = 0, next = 1, lerp = seconds <= 0 ? 1 : 0 };

        public int id { get; } = id;
        public bool isEnd { get; private set; }

        public void Setup() { }

        public void UpdateReset() { }

        public void Update()
        {
            if (time == null) return;
            time.time = 1;
            Apply(time);
        }

        public void StopUpdate() => time = null;

        public void End() => isEnd = true;

        public void Apply(CLerp t)
        {
            foreach (var icon in owner.Icons) icon.IconUpdate(t);
            isEnd |= t.isEnd;
        }

        /// <summary>If a later change has started, it continues from the current state, so nothing is reset.</summary>
        public void Final()
        {
            if (owner == null || owner.lastChanger != this) return;
            owner.lastChanger = null;
            foreach (var icon in owner.Icons) icon.IconEnd();
        }
    }
}
