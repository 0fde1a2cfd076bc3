public partial class CharacterUnit
{
    /// <summary>A run across the field. The unit is there at once until it is built.</summary>
    public partial class MoveUnitData : IUnitData
    {
        private readonly CharacterUnit unit;
        private readonly Vector2 to;
        private readonly Action<CharacterUnit> endCall;

        public MoveUnitData(CharacterUnit unit, Vector2 from, Vector2 to, bool startDash, Action<CharacterUnit> endCall)
        {
            (this.unit, this.to, this.endCall) = (unit, to, endCall);
            unit.viewPosition = from;
        }

        public void SetEndT(float t) { }

        public bool Update()
        {
            unit.viewPosition = to;
            endCall?.Invoke(unit);
            return true;
        }
    }
}
