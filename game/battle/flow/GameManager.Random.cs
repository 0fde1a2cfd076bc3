using Utility;

/// <summary>The battle's random numbers. Battles with the same seed draw the same ones, so purely visual effects must not use them.</summary>
public partial class GameManager
{
    private const int Certain = 10000, NoRoll = -1;

    private RandomMT rMT = new();
    /// <summary>Separate random numbers for the directions of pushes.</summary>
    private RandomMT pushRMT = new();
    /// <summary>The random number that the next call of IsTurnRandCheck will use.</summary>
    private int turnRand = NoRoll;

    public void SetSeed(uint seed)
    {
        rMT = new(seed);
        pushRMT = CreateMT();
    }

    /// <summary>The maximum is excluded.</summary>
    public int RandomRange(int min, int max) => min >= max ? min : rMT.Next(min, max);

    public float RandomRange(float min, float max) => (max - min) * RandomValue + min;

    /// <summary>From 0 to 1, both included.</summary>
    public float RandomValue => rMT.NextFloat();

    public bool RandomBool => rMT.NextBool();

    /// <summary>Uses the random number of the last call and draws the next one. As that is saved, a resumed battle gives the same answer.</summary>
    public bool IsTurnRandCheck(float rate)
    {
        var result = turnRand < (int)(rate * Certain);
        turnRand = RandomRange(0, Certain);
        return result;
    }

    public RandomMT CreateMT() => new(rMT.GenrandInt32());
}
