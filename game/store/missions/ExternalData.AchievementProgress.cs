public partial class ExternalData
{
    /// <summary>How far the player has come in a category of achievements.</summary>
    public class AchievementProgress(int category)
    {
        public enum progressState { none, before, ongoing, complete }

        public int category = category;
        /// <summary>The achievements of the category, and those completed.</summary>
        public int max, now;
        public uint id;
        /// <summary>A <see cref="progressState"/>.</summary>
        public int state;

        public bool isGetReward { get; set; }

        /// <summary>The prize for all of them is no task.</summary>
        public (int done, int all) tasks => id == 0 ? (now, max) : (Math.Min(now, max - 1), max - 1);

        public bool isAllcomplete => max == now && state == (int)progressState.complete;

        public bool isAllcompleteAndGetRewards => isAllcomplete && isGetReward;
    }
}
