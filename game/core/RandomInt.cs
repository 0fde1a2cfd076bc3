public partial class GameUtility
{
    /// <summary>A whole number, or a range to draw one from. A minimum below 1 counts as not set.</summary>
    public partial class RandomInt(int min, int max) : CloneObject<RandomInt>
    {
        public int min = min, max = max;

        public RandomInt() : this(-1) { }

        public RandomInt(int value) : this(value, value) { }

        public bool minValid => min > 0;

        public bool maxValid => min < max;

        public void Reflect(RandomInt baseData) => (min, max) = (baseData.min, baseData.max);

        public override string ToString() => ToString(0);

        public string ToString(int offset) => maxValid ? $"{min + offset}~{max + offset}" : $"{min + offset}";
    }
}
