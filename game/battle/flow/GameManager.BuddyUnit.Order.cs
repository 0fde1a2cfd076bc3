public partial class GameManager
{
    /// <summary>The part of a place that the track of turns uses.</summary>
    public partial class BuddyUnit
    {
        public void SetSpeedProcess(BattleSpeedManager.ProcessModule process)
        {
            if (isFront) front.SetSpeedProcess(process);
            if (isBack) back.SetSpeedProcess(process);
        }

        /// <summary>Returns how far the two units were pushed back since the last call.</summary>
        public int GetLineBack() => (isFront ? Take(front) : 0) + (isBack ? Take(back) : 0);

        private static int Take(CharacterUnit unit)
        {
            int back = unit.lineBack;
            unit.lineBack = 0;
            return back;
        }
    }
}
