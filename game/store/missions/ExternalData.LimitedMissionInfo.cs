public partial class ExternalData
{
    /// <summary>How often a limited mission can still be tried, and when its count is reset.</summary>
    public class LimitedMissionInfo
    {
        public enum ResetType { Non, Day, Period }

        private static readonly TimeSpan ResetSpan = TimeSpan.FromHours(24);

        /// <summary>The number of tries in a period, and of those left.</summary>
        public int limitedCount, count;
        public ResetType resetType;
        /// <summary>When the count last changed. The time until the reset starts then.</summary>
        public DateTime resetTime;
        /// <summary>The time until the reset, as calculated by <see cref="CalculateTimeLimit"/>.</summary>
        public TimeSpan timeLimit;
        public DateTime EndTime;

        public DateTime GetResetTime() => resetTime + ResetSpan;

        public void CalculateTimeLimit()
        {
            var left = GetResetTime() - TimeUtility.GetNow();
            timeLimit = left > TimeSpan.Zero ? left : TimeSpan.Zero;
        }

        public bool isOverResetTime => timeLimit <= TimeSpan.Zero;

        /// <summary>Whether the count is reset again before the mission closes.</summary>
        public bool CanResetUntilED() => EndTime > GetResetTime();

        public bool CanChallenge() => count > 0;
    }
}
