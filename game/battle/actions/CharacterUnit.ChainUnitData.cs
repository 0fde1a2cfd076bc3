public partial class CharacterUnit
{
    /// <summary>Holds a pose for a second before something happens.</summary>
    public sealed class ChainUnitData(CharacterUnit unit, Action endCall) : IUnitData
    {
        private const float Duration = 1;

        private float? currentT;

        public bool Update()
        {
            if (currentT == null)
            {
                unit.AnimChainIdle();
                currentT = 0;
                return false;
            }
            currentT += Time.delta;
            if (currentT <= Duration) return false;
            endCall?.Invoke();
            return true;
        }
    }
}
