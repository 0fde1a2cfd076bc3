public partial class BattleSpeedManager
{
    public enum Type { Init, Normal, Bind }

    public enum ProcessType { None, Unit, Item, Timer, Mark }

    /// <summary>A point on the track that affects units that pass it.</summary>
    public class CheckPoint(Type type, decimal length)
    {
        public readonly Type type = type;
        public decimal length = length;
        /// <summary>Which units it stops: 1 for defenders, 2 for attackers, 3 for both.</summary>
        public int target;
        /// <summary>The number of turns.</summary>
        public int param1;
    }

    /// <summary>A section of the movement, for the display.</summary>
    public sealed record Simulator(Type type, float time, float from, float to);

    /// <summary>A unit's access to its own position on the track.</summary>
    public interface ProcessModule
    {
        float getPosition { get; }
        BattleSpeedIcon getIcon { get; }
        /// <summary>Shows the icon at another position while the unit is pushed back.</summary>
        void SimulateLineBack(float position);
    }

    /// <summary>An object that moves along the track to its end. Its exact position is calculated at once, and the displayed one follows.</summary>
    public abstract class Process(BattleSpeedManager manager, float start, ProcessType processType)
    {
        protected readonly BattleSpeedManager manager = manager;
        private readonly Queue<Simulator> queue = [];
        private float timer;

        protected decimal position = (decimal)start;

        public readonly ProcessType processType = processType;
        /// <summary>The displayed position.</summary>
        public float current { get; private set; } = start;
        protected float deltaTime { get; private set; }
        protected Info info => manager.trackInfo;

        /// <summary>The distance per second.</summary>
        protected abstract float speed { get; }
        public float getPosition => (float)position;
        /// <summary>Whether it starts again after reaching the end of the track.</summary>
        public virtual bool IsContinue => false;

        [Offered]
        public void ChangePosition(decimal place) => position = place;

        /// <summary>Called before each run. Returns false if it is finished.</summary>
        public virtual bool SetReady()
        {
            queue.Clear();
            timer = 0;
            current = getPosition;
            UpdateIcon(Type.Init, true);
            return true;
        }

        public virtual bool IsHeldBy(CheckPoint point) => false;

        /// <summary>Returns the time until it reaches a point, in seconds.</summary>
        public virtual decimal TimeTest(CheckPoint point) => (point.length - position) / (decimal)speed;

        /// <summary>Moves on by the given seconds or, if it has reached a point, exactly to that point.</summary>
        public virtual void Reflect(float time, CheckPoint reached) => Go(time, reached);

        protected void Go(float time, CheckPoint reached)
        {
            decimal next = reached?.length ?? position + (decimal)(speed * time);
            Add(Type.Normal, time, next);
        }

        protected void Add(Type type, float time, decimal next)
        {
            queue.Enqueue(new(type, time, getPosition, (float)next));
            position = next;
        }

        /// <summary>Called every frame. Returns false when the displayed position has caught up.</summary>
        public bool Update(float delta)
        {
            if (!queue.TryPeek(out var way)) return false;
            (timer, deltaTime) = (timer + delta, delta);
            bool isOver = timer >= way.time;
            if (isOver)
            {
                timer -= way.time;
                queue.Dequeue();
            }
            current = isOver ? way.to : way.from + (way.to - way.from) * (timer / way.time);
            UpdateIcon(way.type, isOver && queue.Count == 0);
            return true;
        }

        /// <param name="isLast">Whether it has stopped now.</param>
        protected abstract void UpdateIcon(Type type, bool isLast);

        public abstract void GoalProcess();

        public virtual void Destroy() { }

        protected BattleSpeedIcon CreateIcon(BattleSpeedIcon.IconAccessor owner, int number)
        {
            var icon = manager.createIcon?.Invoke();
            if (icon != null) icon.SetIcon(owner, number);
            return icon;
        }

        protected void Place(BattleSpeedIcon icon, float at)
        {
            if (icon != null && manager.bsViewer != null)
                icon.SetSide(at * info.activePointInv - 0.5f, manager.bsViewer.getIconWidth, manager.bsViewer.getOffset);
        }

        protected void Remove(BattleSpeedIcon icon)
        {
            if (icon != null && manager.bsViewer != null) manager.bsViewer.RemoveSpeedIcon(icon);
        }
    }

    /// <summary>An item that is placed on the field when it arrives.</summary>
    private sealed class ItemProcess : Process
    {
        private readonly BattleSpeedIcon icon;
        private readonly Action putCall;

        public ItemProcess(BattleSpeedManager manager, BattleSpeedIcon.IconAccessor item, float speed, Action putCall) : base(manager, 0, ProcessType.Item)
        {
            (this.speed, this.putCall) = (speed, putCall);
            icon = CreateIcon(item, 0);
            Place(icon, 0);
            if (icon != null) icon.WakeUp();
        }

        protected override float speed { get; }

        protected override void UpdateIcon(Type type, bool isLast) => Place(icon, current);

        public override void GoalProcess()
        {
            if (icon != null) icon.PlayGoalSE();
            putCall?.Invoke();
        }

        public override void Destroy() => Remove(icon);
    }

    /// <summary>A timer whose remaining time is displayed.</summary>
    private sealed class TimerProcess(BattleSpeedManager manager, float seconds, Action<float> updateCall, Action putCall)
        : Process(manager, 0, ProcessType.Timer)
    {
        private float time = seconds, shown = seconds;

        protected override float speed { get; } = manager.trackInfo.activePoint / Math.Max(seconds, Soonest);

        public override bool SetReady()
        {
            shown = time;
            return base.SetReady();
        }

        public override void Reflect(float time, CheckPoint reached)
        {
            this.time = Math.Max(0, this.time - time);
            base.Reflect(time, reached);
        }

        protected override void UpdateIcon(Type type, bool isLast)
        {
            if (type == Type.Init) return;
            shown = isLast ? time : Math.Max(time, shown - deltaTime);
            updateCall?.Invoke(shown);
        }

        public override void GoalProcess() => putCall?.Invoke();
    }

    /// <summary>The end of an effect. It is valid for one run only; for the next one, the unit with the effect adds a new mark.</summary>
    private sealed class MarkProcess(BattleSpeedManager manager, float pace, Action putCall) : Process(manager, 0, ProcessType.Mark)
    {
        private bool standBy = true;

        protected override float speed => pace;

        public override bool SetReady() => standBy;

        public override void Reflect(float time, CheckPoint reached)
        {
            standBy = false;
            position = reached?.length ?? position + (decimal)(pace * time);
        }

        protected override void UpdateIcon(Type type, bool isLast) { }

        public override void GoalProcess() => putCall?.Invoke();
    }
}
