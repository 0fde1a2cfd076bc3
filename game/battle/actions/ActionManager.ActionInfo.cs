using Gimmick;

public partial class ActionManager
{
    /// <summary>An action of a unit.</summary>
    public abstract partial class ActionInfo
    {
        public enum CurrentActionType { Wait, Update, End }

        public CharacterUnit unit { get; set; }

        protected ActionManager _manager;
        protected CurrentActionType _current;
        /// <summary>How long an enemy is still marked before it acts, in seconds.</summary>
        private float _selectTimer;
        protected bool _isIgnoreWait;
        /// <summary>Whether the combo hasn't earned its bonus yet.</summary>
        private bool _isOne = true;
        protected bool _chainCutIn;
        /// <summary>The targets that stay bright while the field is dark.</summary>
        protected List<CharacterUnit> _noBlindTargets = [];
        protected List<IGimmick> _noBlindGimmick = [];
        /// <summary>The unit's current movement on the screen, or null.</summary>
        protected CharacterUnit.IUnitData move;

        protected static GameManager gm => GameManager.instance;

        [Offered]
        public CurrentActionType current => _current;
        public bool IsEnd => _current == CurrentActionType.End;

        /// <summary>Called once at the beginning. Returns false to end the action at once.</summary>
        public abstract bool Start();

        /// <summary>Called every frame until <see cref="SetEnd"/>.</summary>
        public abstract void Update();

        public virtual void AddEnd() { }

        /// <summary>Called every frame while a cut-in stops the battle.</summary>
        public virtual void ChainUpdate() { }

        /// <summary>Always called at the end, even if the unit was defeated.</summary>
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

        /// <summary>Updates the movement on the screen. Returns false when it is over.</summary>
        protected bool MoveUpdate()
        {
            if (move != null && move.Update()) move = null;
            return move != null;
        }
    }
}
