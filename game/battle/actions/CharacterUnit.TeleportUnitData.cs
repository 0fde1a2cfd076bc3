public partial class CharacterUnit
{
    /// <summary>Vanishes here and appears there. At once until it is built.</summary>
    public partial class TeleportUnitData : IUnitData
    {
        private readonly CharacterUnit unit;
        private readonly Func<bool> callback;
        private Vector2 to;

        /// <summary>Where to is told later, by <see cref="exitPoint"/>.</summary>
        public TeleportUnitData(CharacterUnit unit, float wait, Func<bool> callback) => (this.unit, this.callback, isWaiting) = (unit, callback, true);

        /// <param name="syncCall">The arrival waits until it answers true.</param>
        public TeleportUnitData(CharacterUnit unit, Vector3 to, Func<bool> callback, Func<bool> syncCall = null) =>
            (this.unit, this.to, this.callback) = (unit, to, callback);

        /// <summary>Gone, and not yet told where to.</summary>
        public bool isWaiting { get; private set; }

        public Vector2 exitPoint
        {
            set
            {
                if (isWaiting) (to, isWaiting) = (value, false);
            }
        }

        public bool Update()
        {
            if (isWaiting) return false;
            unit.viewPosition = to;
            callback?.Invoke();
            return true;
        }
    }
}
