public partial class GameUtility
{
    /// <summary>A whole number, or a range to draw one from. A minimum below 1 counts as not set.</summary>
    public partial class RandomInt(int min, int max) : CloneObject<RandomInt>
    {
        public int min = min, max = max;

        public RandomInt() : this(-1) { }

        public RandomInt(int value) : this(value, value) { }
    }
}
