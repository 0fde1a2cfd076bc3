public partial class GameManager
{
    /// <summary>A place on the track that tells who acts next.</summary>
    public partial class BuddyUnit
    {
        public void SetSpeedProcess(BattleSpeedManager.ProcessModule process)
        {
            if (isFront) front.SetSpeedProcess(process);
            if (isBack) back.SetSpeedProcess(process);
        }

        /// <summary>How far the two were pushed back since somebody asked last.</summary>
        public int GetLineBack() => (isFront ? Take(front) : 0) + (isBack ? Take(back) : 0);

        private static int Take(CharacterUnit unit)
        {
            int back = unit.lineBack;
            unit.lineBack = 0;
            return back;
        }
    }
}
