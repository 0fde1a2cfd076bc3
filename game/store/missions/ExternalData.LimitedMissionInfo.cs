public partial class ExternalData
{
    /// <summary>How often a limited mission may still be tried, and when its count starts anew.</summary>
    public class LimitedMissionInfo
    {
        public enum ResetType { Non, Day, Period }

        private static readonly TimeSpan ResetSpan = TimeSpan.FromHours(24);

        /// <summary>The tries allowed in a period, and those left.</summary>
        public int limitedCount, count;
        public ResetType resetType;
        /// <summary>When the count last changed: the reset is counted from there.</summary>
        public DateTime resetTime;
        /// <summary>What is left until the reset, as <see cref="CalculateTimeLimit"/> found it.</summary>
        public TimeSpan timeLimit;
        public DateTime EndTime;

        public DateTime GetResetTime() => resetTime + ResetSpan;

        public void CalculateTimeLimit()
        {
            var left = GetResetTime() - TimeUtility.GetNow();
            timeLimit = left > TimeSpan.Zero ? left : TimeSpan.Zero;
        }

        public bool isOverResetTime => timeLimit <= TimeSpan.Zero;

        /// <summary>Whether the count starts anew once more before the mission closes.</summary>
        public bool CanResetUntilED() => EndTime > GetResetTime();

        public bool CanChallenge() => count > 0;
    }
}
