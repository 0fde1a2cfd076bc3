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
        protected bool _chainCutIn;
        /// <summary>Who stays bright while the field is dark.</summary>
        protected List<CharacterUnit> _noBlindTargets;
        protected List<IGimmick> _noBlindGimmick;
        protected bool _isIgnoreWait;

        public CurrentActionType current => _current;
        public bool IsEnd => _current == CurrentActionType.End;

        /// <summary>Its first step; false ends it at once.</summary>
        public abstract bool Start();

        /// <summary>A step of a frame, until <see cref="SetEnd"/>.</summary>
        public abstract void Update();

        public virtual void AddEnd() { }

        /// <summary>A step while a cut-in holds the battle up.</summary>
        public virtual void ChainUpdate() { }

        public virtual void Destroy() { }

        protected void SetEnd() => _current = CurrentActionType.End;
    }
}
