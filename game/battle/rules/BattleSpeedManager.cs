/// <summary>
/// Who acts next where the quicker ones act more often: all run along a track, each at its own pace, and whoever reaches the goal has the
/// turn and begins anew. Items and timed effects run along too, so that they come in their right order.
/// </summary>
public partial class BattleSpeedManager(BattleSpeedManager.Info info)
{
    private const float Soonest = 0.1f;

    /// <summary>How long the track is, and where the places of a team begin on it.</summary>
    public class Info
    {
        /// <summary>Seconds for each turn of a timed effect.</summary>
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
    /// <summary>Who has reached the goal and hasn't been told yet.</summary>
    private Process arrived;

    /// <summary>The track on the screen. The order doesn't need it.</summary>
    public BattleSpeedViewer bsViewer;
    /// <summary>Makes the icon of who joins; each side has its own.</summary>
    public Func<BattleSpeedIcon> createIcon;

    // ---- who runs -----------------------------------------------------------------------------------------------

    /// <param name="next">Called when the place has its turn.</param>
    public void AddUnitProcess(GameManager.BuddyUnit buddy, float offset, Action<GameManager.BuddyUnit> next)
    {
        if (buddy.isFront || buddy.isBack) processList.Add(new UnitProcess(this, buddy, offset, next));
    }

    /// <param name="time">The seconds until it is there.</param>
    public void AddItemProcess(BattleSpeedIcon.IconAccessor item, float time, Action put) =>
        processList.Add(new ItemProcess(this, item, trackInfo.activePoint / Math.Max(time, Soonest), put));

    /// <param name="update">Hears the seconds that are left, as they pass on the screen.</param>
    public void AddTimerProcess(float time, Action<float> update, Action put) => processList.Add(new TimerProcess(this, time, update, put));

    /// <summary>Something that ends after so many seconds, if nobody arrives before.</summary>
    public void AddMark(float time, Action put)
    {
        if (time > 0) processList.Add(new MarkProcess(this, trackInfo.activePoint / time, put));
    }

    /// <summary>Holds up whoever of a side comes past first.</summary>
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

    /// <summary>Lets all run until the first is at the goal. What is seen of it follows in <see cref="Update"/>.</summary>
    public void Next()
    {
        for (int i = 0; i < processList.Count; i++) // grows by the ends of effects that change a pace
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

    /// <summary>Who is next at the goal, or at a point that holds him. Among those who need equally long, the one who joined first.</summary>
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

    /// <summary>A step of a frame after <see cref="Next"/>; true when all are where they belong and the first has been told.</summary>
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
    /// <summary>The units change their places on the track at random.</summary>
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
