using static BattleSpeedManager;
using static GameUtility;

public partial class CharacterPvP
{
    /// <summary>Shows how the unit is pushed back on the track. Its actual position changes when all units move on.</summary>
    private sealed class LineBack(ProcessModule process, int way, float seconds) : GameManager.ITask
    {
        private readonly CLerp lerp = new(seconds) { start = 0, next = 1 };
        private BattleSpeedIcon icon;
        private float position, arrival;

        public bool isEnd => lerp.isEnd;

        public void Setup()
        {
            (icon, position) = (process.getIcon, process.getPosition);
            arrival = Math.Max(0, position - way);
        }

        public void UpdateReset() { }

        public void Update()
        {
            lerp.time = 1;
            if (icon == null) return;
            icon.SetLocalScale(EaseQuadRoundTrip(lerp));
            process.SimulateLineBack(position + (arrival - position) * EaseOutQuad(lerp));
        }

        public void Final()
        {
            if (icon != null) icon.ResetLocalScale();
        }
    }
}
