/// <summary>Rounds the parts of a sum so that they add up to the sum, rounded up. The parts with the largest fractions are rounded up.</summary>
public sealed class DistributeFraction<T>
{
    private readonly OrderedDictionary<T, Value> values = [];
    private float sum;

    public sealed class Value(float value)
    {
        public int value = (int)MathF.Floor(value);
        public float frac = value - MathF.Floor(value);

        public void Increment()
        {
            value++;
            frac = 0;
        }

        /// <summary>Sorts larger fractions first, and missing parts last.</summary>
        public static int Comparison(Value b, Value a)
        {
            if (a == null || b == null) return (b == null ? 1 : 0) - (a == null ? 1 : 0);
            return a.frac.CompareTo(b.frac);
        }
    }

    public int this[T key] => values.TryGetValue(key, out var part) ? part.value : 0;

    /// <summary>Only the first value of each key counts.</summary>
    public void Set(T key, float value)
    {
        if (values.TryAdd(key, new Value(value))) sum += value;
    }

    /// <summary>Adds the part that changes the sum so far to the given number of thousandths of itself.</summary>
    public void Mul(T key, uint value)
    {
        if (value != 0) Set(key, sum * value / 1000 - sum);
    }

    public void Distribute()
    {
        IEnumerable<Value> parts = values.Values;
        int missing = (int)MathF.Ceiling(sum) - parts.Sum(part => part.value);
        for (int i = 0; i < missing && values.Count > 0; i++)
        {
            parts = parts.Order(Comparer<Value>.Create(Value.Comparison)).ToList();
            parts.First().Increment();
        }
    }

    /// <summary>Returns the sum of the given keys, or of all keys if none is given.</summary>
    public int Sum(params T[] keys) => keys.Length == 0 ? values.Values.Sum(part => part.value) : keys.Distinct().Sum(key => this[key]);

    public void Clear()
    {
        values.Clear();
        sum = 0;
    }
}
