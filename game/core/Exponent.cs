/// <summary>
/// A value that grows from level 1 to the highest level. It is calculated in whole numbers with 30 binary places, so that all machines get the same values.
/// </summary>
public class Exponent
{
    private const int Places = 30;
    private const long One = 1L << Places;

    public int startValue = 1;
    public int endValue = 9999;
    public uint maxLevel = 99;

    /// <summary>0 gives a straight line. Higher values start slowly, and values below 0 end slowly. Each 128 adds 1 to the curve's exponent.</summary>
    public int power;

    /// <summary>The number of levels after which the value changes.</summary>
    public int step = 1;

    /// <summary>Values are multiples of this.</summary>
    public int round = 1;

    /// <summary>Whether each level adds at least one.</summary>
    public bool plusOne;

    public Exponent() { }

    public Exponent(int startValue, int endValue, uint maxLevel, int power, int step, int round, bool plusOne)
    {
        this.startValue = startValue;
        this.endValue = endValue;
        this.maxLevel = maxLevel;
        this.power = power;
        this.step = step;
        this.round = round;
        this.plusOne = plusOne;
    }

    public Exponent Clone() => (Exponent)MemberwiseClone();

    public int GetValue(uint level)
    {
        if (maxLevel < 2) return startValue;
        long stepped = Math.Clamp(level - level % (long)step, 1, maxLevel);
        long levelsUp = stepped - 1;
        long position = levelsUp * One / (maxLevel - 1);
        long exponent = One + Math.Abs((long)power) * (One / 128);
        long ratio = power >= 0 ? powi(position, exponent) : One - powi(One - position, exponent);

        long from = startValue, span = endValue - from;
        if (plusOne)
        {
            from += levelsUp;
            span += 1 - (long)maxLevel;
        }
        int value = (int)(from + (ratio * span >> Places));
        value -= value % round;
        return Math.Clamp(value, Math.Min(startValue, endValue), Math.Max(startValue, endValue));
    }

    /// <summary>Calculates a power. If the exponent isn't a whole number, the result is interpolated between the two nearest powers.</summary>
    public static long powi(long f, long p)
    {
        long lower = f, upper = f * f >> Places;
        for (long i = p >> Places; i > 1; i--)
        {
            lower = upper;
            upper = lower * f >> Places;
        }
        long between = p & 0x3F800000;
        return lower * (One - between) + upper * between >> Places;
    }
}
