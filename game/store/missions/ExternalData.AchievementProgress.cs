public partial class ExternalData
{
    /// <summary>The player's progress in a category of tasks.</summary>
    public class AchievementProgress(int category)
    {
        public enum progressState { none, before, ongoing, complete }

        public int category = category;
        /// <summary>The number of tasks in the category, and of the completed ones.</summary>
        public int max, now;
        public uint id;
        /// <summary>A <see cref="progressState"/>.</summary>
        public int state;

        public bool isGetReward { get; set; }

        /// <summary>The numbers of completed and of all tasks, without the reward for completing all of them.</summary>
        public (int done, int all) tasks => id == 0 ? (now, max) : (Math.Min(now, max - 1), max - 1);

        public bool isAllcomplete => max == now && state == (int)progressState.complete;

        public bool isAllcompleteAndGetRewards => isAllcomplete && isGetReward;
    }
}
