public partial class LeagueParamData
{
    /// <summary>The limit of turns, and how the time for a turn shrinks on the way to it. The warnings are sorted by turn.</summary>
    public class Limit
    {
        private const float NoTimer = -1;

        public int countDown = 5;
        public Warning[] warningList = [];

        /// <summary>Returns the seconds for a turn, or -1 if there are no warnings.</summary>
        public float GetTimer(int turn)
        {
            if (warningList.Length == 0) return NoTimer;
            var remaining = GetLastTurn(turn);
            return warningList.Reverse().TakeWhile(warning => warning.turn >= remaining).LastOrDefault()?.clock ?? NoTimer;
        }

        public bool isTurnLimit(int turn) => warningList.Length > 0 && warningList[^1].turn < turn;

        public int GetWarningClock() => warningList.Length == 0 ? 0 : (int)Math.Ceiling(warningList[0].clock);

        public int GetLastTurn(int turn) => warningList.Length == 0 ? 0 : warningList[^1].turn - turn;

        public int GetWarningTurn() => warningList.Length == 0 ? 0 : warningList[0].turn;

        public Limit Clone() => new() { countDown = countDown, warningList = warningList.Select(warning => warning.Clone()).ToArray() };

        public class Warning
        {
            public int turn;
            public float clock;

            public Warning Clone() => (Warning)MemberwiseClone();
        }
    }
}
