using Gimmick;

public partial class ActionManager
{
    /// <summary>Something that a unit does.</summary>
    public abstract partial class ActionInfo
    {
        public enum CurrentActionType { Wait, Update, End }

        public CharacterUnit unit { get; set; }

        protected ActionManager _manager;
        protected CurrentActionType _current;
        /// <summary>Enemies show for a moment who acts next.</summary>
        private float _selectTimer;
        protected bool _isIgnoreWait;
        /// <summary>The combo hasn't brought its bonus yet.</summary>
        private bool _isOne = true;
        protected bool _chainCutIn;
        /// <summary>Who stays bright while the field is dark.</summary>
        protected List<CharacterUnit> _noBlindTargets = [];
        protected List<IGimmick> _noBlindGimmick = [];
        /// <summary>What the unit is seen to do at the moment.</summary>
        protected CharacterUnit.IUnitData move;

        protected static GameManager gm => GameManager.instance;

        [Offered]
        public CurrentActionType current => _current;
        public bool IsEnd => _current == CurrentActionType.End;

        /// <summary>Its first step; false ends it at once.</summary>
        public abstract bool Start();

        /// <summary>A step of a frame, until <see cref="SetEnd"/>.</summary>
        public abstract void Update();

        public virtual void AddEnd() { }

        /// <summary>A step while a cut-in holds the battle up.</summary>
        public virtual void ChainUpdate() { }

        /// <summary>Called however it ended, also when its unit fell.</summary>
        public virtual void Destroy() { }

        public void AddStatus(CharacterUnit unit, ActionManager manager)
        {
            (this.unit, _manager) = (unit, manager);
            AddEnd();
            if (unit.isEnemy) _selectTimer = GameUtility.cActionSelectTime;
        }

        public void RouteUpdate()
        {
            if (unit == null || !unit.isAlive)
            {
                _current = CurrentActionType.End;
                return;
            }
            unit.SetPauseLockState(false);
            unit.ResetReactiveType();
            if (_current == CurrentActionType.Update) Update();
            else if (_current == CurrentActionType.Wait) WaitForStart();
        }

        private void WaitForStart()
        {
            if (_selectTimer > 0 && !_isIgnoreWait)
            {
                _selectTimer -= Time.delta;
                unit.SetSelectState(true);
            }
            else if (unit.IsActionWait()) unit.StartAddAction();
            else
            {
                _current = CurrentActionType.Update;
                BattleTutorialManager.instance.ViewClose();
                if (Start()) Update();
                else _current = CurrentActionType.End;
            }
        }

        protected void SetEnd()
        {
            unit.ResetSumiLine();
            if (_current == CurrentActionType.Wait) return;
            _current = CurrentActionType.End;
            unit.AnimIdle();
        }

        /// <summary>A step of what the unit is seen to do; false when that is over.</summary>
        protected bool MoveUpdate()
        {
            if (move != null && move.Update()) move = null;
            return move != null;
        }
    }
}
