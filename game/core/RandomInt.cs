using System.Text.Json.Serialization;

public partial class GameUtility
{
    /// <summary>A whole number, or a range from which one can be drawn. A minimum below 1 counts as not set.</summary>
    public sealed partial class RandomInt(int min, int max) : CloneObject<RandomInt>, IEquatable<RandomInt>
    {
        public int min = min, max = max;

        public RandomInt() : this(-1) { }

        public RandomInt(int value) : this(value, value) { }

        [JsonIgnore]
        public bool minValid
        {
            get => min > 0;
            set
            {
                if (value != minValid) Min = min != 0 ? -min : value ? 1 : -1;
            }
        }

        [JsonIgnore]
        public bool maxValid
        {
            get => min < max;
            set
            {
                if (value != maxValid) max = value ? min + 1 : min;
            }
        }

        /// <summary>Changes the lower end. A range stays a range, and a single number stays a single number.</summary>
        public int Min { set => (min, max) = (value, maxValid ? Math.Max(value + 1, max) : value); }

        /// <summary>Changes the upper end. A range stays a range, and a higher value turns a single number into one.</summary>
        public int Max { set => max = min + Math.Max(maxValid ? 1 : 0, value - min); }

        public void Reflect(RandomInt baseData) => (min, max) = (baseData.min, baseData.max);

        public bool Equals(RandomInt other) => other is not null && (min, max) == (other.min, other.max);

        public override bool Equals(object other) => Equals(other as RandomInt);

        public override int GetHashCode() => min.GetHashCode() ^ max.GetHashCode();

        public static bool operator ==(RandomInt one, RandomInt other) => one is null ? other is null : one.Equals(other);

        public static bool operator !=(RandomInt one, RandomInt other) => !(one == other);

        public override string ToString() => ToString(0);

        public string ToString(int offset) => maxValid ? $"{min + offset}~{max + offset}" : $"{min + offset}";
    }
}
