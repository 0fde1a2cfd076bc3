using BattleCompute;

public partial class BattleSpeedManager
{
    /// <summary>A place of a team. The front unit determines the speed, and the place stops while that unit is bound.</summary>
    private sealed class UnitProcess : Process, ProcessModule
    {
        private readonly GameManager.BuddyUnit buddy;
        private readonly Action<GameManager.BuddyUnit> nextCall;
        private readonly BattleSpeedIcon icon;
        private List<Timer> timers = [];
        private Timer bind;
        private float agility = 1;

        /// <summary>An effect that lasts for a time: the turns that are left, and those that are displayed.</summary>
        private sealed class Timer(IBuff buff, float turnsForSecond)
        {
            public readonly IBuff buff = buff;
            public float end = buff.Timer, shown = buff.Timer;

            /// <summary>The time that is left, in seconds.</summary>
            public float seconds => end / turnsForSecond;

            public void Pass(float time) => end = Math.Max(0, end - turnsForSecond * time);

            public void Show(float delta, bool isLast) => buff.Timer = shown = isLast ? end : Math.Max(end, shown - turnsForSecond * delta);
        }

        public UnitProcess(BattleSpeedManager manager, GameManager.BuddyUnit buddy, float offset, Action<GameManager.BuddyUnit> nextCall)
            : base(manager, offset, ProcessType.Unit)
        {
            (this.buddy, this.nextCall) = (buddy, nextCall);
            icon = CreateIcon(buddy.front, buddy.front.playerNumber);
            buddy.SetSpeedProcess(this);
            Place(icon, current);
        }

        protected override float speed => agility;
        public override bool IsContinue => true;
        public BattleSpeedIcon getIcon => icon;

        // ---- movement -------------------------------------------------------------------------------------------

        public override bool SetReady()
        {
            var front = buddy.front;
            if (!front.isAlive) return false;
            position = Math.Max(0, position - buddy.GetLineBack());
            agility = front.agility * front.getOtherSpeedRate;
            Change(front.buff.GetBuff(BuffType.SpeedUp));
            Change(front.buff.GetBuff(BuffType.SpeedDown));
            agility = Math.Max(1, agility);
            timers = [.. front.buff.Where(static buff => buff.isTimer).Select(buff => new Timer(buff, info.waitTurnInv))];
            bind = timers.Find(static timer => timer.buff.buffType == BuffType.Bind);
            if (icon != null) icon.SetIcon(front, front.playerNumber); // the partners may have swapped
            return base.SetReady();
        }

        /// <summary>Applies an effect to the unit's speed. When the effect ends, the speed is calculated again.</summary>
        private void Change(IBuff buff)
        {
            if (!buff.isActive) return;
            agility *= buff.getFloat;
            manager.AddMark(buff.Timer * info.waitTurn, () => buff.Reset());
        }

        /// <summary>Whether the point is still ahead and, if it binds units, meant for this side.</summary>
        public override bool IsHeldBy(CheckPoint point) =>
            point.length > position && (point.type != Type.Bind || (point.target & (buddy.front.isDefender ? 1 : 2)) != 0);

        public override decimal TimeTest(CheckPoint point) => base.TimeTest(point) + (decimal)(bind?.seconds ?? 0);

        public override void Reflect(float time, CheckPoint reached)
        {
            float held = Math.Min(time, bind?.seconds ?? 0);
            foreach (var timer in timers) timer.Pass(time);
            if (held > 0) Add(Type.Bind, held, position);
            if (reached != null || time > held) Go(time - held, reached);
            if (reached is { type: Type.Bind } && bind != null) bind.end += reached.param1;
        }

        // ---- display --------------------------------------------------------------------------------------------

        protected override void UpdateIcon(Type type, bool isLast)
        {
            if (type != Type.Init)
            {
                if (icon != null) icon.SetEffect(type == Type.Bind ? BattleSpeedIcon.EffectType.Bind : BattleSpeedIcon.EffectType.None);
                foreach (var timer in timers) timer.Show(deltaTime, isLast);
                buddy.front.buff.SimulateTimerResult();
            }
            Place(icon, current);
        }

        public void SimulateLineBack(float position) => Place(icon, position);

        public override void GoalProcess()
        {
            position = 0;
            if (bind != null) bind.buff.Timer = 0;
            buddy.front.buff.SimulateTimerResult();
            if (icon != null)
            {
                icon.SetEffect(BattleSpeedIcon.EffectType.Finish);
                icon.PlayGoalSE();
            }
            nextCall?.Invoke(buddy);
        }

        public override void Destroy() => Remove(icon);
    }
}
