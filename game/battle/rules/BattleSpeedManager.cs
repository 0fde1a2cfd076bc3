/// <summary>
/// Decides who acts next in modes where faster units act more often. All units move along a track at their own speed. The first to reach its end has the turn,
/// and starts again. Items and timed effects move along the track, too, so that everything happens in the right order.
/// </summary>
public partial class BattleSpeedManager(BattleSpeedManager.Info info)
{
    private const float Soonest = 0.1f;

    /// <summary>The length of the track, and where the places of a team start on it.</summary>
    public class Info
    {
        /// <summary>The seconds for each turn of a timed effect.</summary>
        public float waitTurn = 1;
        public int activePoint = 15000;
        public int[] startActivePoint = [10000, 5000, 0];

        public float waitTurnInv => 1 / waitTurn;
        public float activePointInv => 1f / activePoint;
    }

    private readonly Info trackInfo = info;
    private readonly List<Process> processList = [];
    private readonly List<CheckPoint> checkPointList = [];
    private readonly CheckPoint goal = new(Type.Normal, info.activePoint);
    /// <summary>The process that has reached the end of the track but hasn't been reported yet.</summary>
    private Process arrived;

    /// <summary>The track on the screen. The order doesn't depend on it.</summary>
    public BattleSpeedViewer bsViewer;
    /// <summary>Creates the icon of a new process. Each side has its own icons.</summary>
    public Func<BattleSpeedIcon> createIcon;

    // ---- units, items and timers --------------------------------------------------------------------------------

    /// <param name="nextCall">Called when the place has the turn.</param>
    public void AddUnitProcess(GameManager.BuddyUnit buddy, float offset, Action<GameManager.BuddyUnit> nextCall)
    {
        if (buddy.isFront || buddy.isBack) processList.Add(new UnitProcess(this, buddy, offset, nextCall));
    }

    /// <param name="time">The time until it arrives, in seconds.</param>
    public void AddItemProcess(BattleSpeedIcon.IconAccessor item, float time, Action putCall) =>
        processList.Add(new ItemProcess(this, item, trackInfo.activePoint / Math.Max(time, Soonest), putCall));

    /// <param name="updateCall">Called with the remaining seconds while they pass on the screen.</param>
    public void AddTimerProcess(float time, Action<float> updateCall, Action putCall) => processList.Add(new TimerProcess(this, time, updateCall, putCall));

    /// <summary>Adds an event after the given seconds. It only happens if nothing else reaches the end of the track before.</summary>
    public void AddMark(float time, Action putCall)
    {
        if (time > 0) processList.Add(new MarkProcess(this, trackInfo.activePoint / time, putCall));
    }

    /// <summary>Adds a point that binds the first unit of a side to pass it.</summary>
    /// <param name="target">1 for defenders, 2 for attackers, 3 for both.</param>
    public void AddBindPoint(float position, int target, int turns) =>
        AddPoint(new(Type.Bind, (decimal)position) { target = target, param1 = turns });

    public void AddPoint(CheckPoint point)
    {
        point.length = Math.Clamp(point.length, 0, trackInfo.activePoint);
        int place = checkPointList.FindIndex(other => other.length >= point.length);
        checkPointList.Insert(place < 0 ? checkPointList.Count : place, point);
    }

    // ---- the next arrival ---------------------------------------------------------------------------------------

    /// <summary>Calculates all movements until the first process reaches the end of the track. The display follows in <see cref="Update"/>.</summary>
    public void Next()
    {
        for (int i = 0; i < processList.Count; i++) // the list grows by the ends of effects that change a speed
        {
            if (processList[i].SetReady()) continue;
            processList[i].Destroy();
            processList.RemoveAt(i--);
        }
        arrived = null;
        while (processList.Count > 0 && arrived == null)
        {
            var (first, time, point) = FindFirst();
            foreach (var process in processList) process.Reflect(time, process == first ? point : null);
            if (point == goal) arrived = first;
            else checkPointList.Remove(point);
        }
    }

    /// <summary>
    /// Returns the process that is the first to reach the end of the track or a point that stops it. If several need the same time, the one that was added
    /// first.
    /// </summary>
    private (Process process, float time, CheckPoint point) FindFirst()
    {
        (Process process, decimal time, CheckPoint point) first = default;
        foreach (var process in processList)
        {
            var point = checkPointList.Find(process.IsHeldBy) ?? goal;
            decimal time = Math.Max(0, process.TimeTest(point));
            if (first.process == null || time < first.time) first = (process, time, point);
        }
        return (first.process, (float)first.time, first.point);
    }

    /// <summary>Called every frame after <see cref="Next"/>. Returns true when the display has caught up and the arrival has been reported.</summary>
    public bool Update()
    {
        bool isMoving = false;
        for (int i = processList.Count - 1; i >= 0; i--) isMoving |= processList[i].Update(Time.delta);
        if (isMoving || arrived == null) return false;
        var first = arrived;
        arrived = null;
        first.GoalProcess();
        if (first.IsContinue) return true;
        first.Destroy();
        processList.Remove(first);
        return true;
    }
}

[Offered]
public partial class BattleSpeedManager
{
    /// <summary>Shuffles the units' positions on the track.</summary>
    public void ExchangePosition()
    {
        var units = processList.OfType<UnitProcess>().ToList();
        float[] places = [.. units.Select(static unit => unit.getPosition)];
        Shuffle(places);
        for (int i = 0; i < places.Length; i++) units[i].ChangePosition((decimal)places[i]);
    }

    public static void Shuffle<T>(T[] list)
    {
        for (int i = list.Length; i > 1; i--)
        {
            int other = GameManager.instance.RandomRange(0, i);
            (list[i - 1], list[other]) = (list[other], list[i - 1]);
        }
    }
}
