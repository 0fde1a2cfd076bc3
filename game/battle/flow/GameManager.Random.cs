using Utility;

/// <summary>The battle's chance. Who shares its seed draws the same, as long as nobody draws for something that is only looked at.</summary>
public partial class GameManager
{
    private const int Certain = 10000, NoRoll = -1;

    private RandomMT rMT = new();
    /// <summary>The directions of pushes have draws of their own.</summary>
    private RandomMT pushRMT = new();
    /// <summary>What the next question about chance in a turn will get.</summary>
    private int turnRand = NoRoll;

    public void SetSeed(uint seed)
    {
        rMT = new(seed);
        pushRMT = CreateMT();
    }

    /// <summary>The maximum is excluded.</summary>
    public int RandomRange(int min, int max) => min >= max ? min : rMT.Next(min, max);

    public float RandomRange(float min, float max) => (max - min) * RandomValue + min;

    /// <summary>From 0 to 1, which is possible.</summary>
    public float RandomValue => rMT.NextFloat();

    public bool RandomBool => rMT.NextBool();

    /// <summary>Answers with the roll that was made the last time, and makes the next one: a battle that goes on later answers alike.</summary>
    public bool IsTurnRandCheck(float rate)
    {
        var result = turnRand < (int)(rate * Certain);
        turnRand = RandomRange(0, Certain);
        return result;
    }

    public RandomMT CreateMT() => new(rMT.GenrandInt32());
}
