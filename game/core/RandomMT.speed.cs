using Utility;

namespace Speed;

/// <summary>A million numbers per frame in 5 ms are 200 million per second.</summary>
internal sealed class RandomDraws : SpeedCase
{
    private const int Draws = 1_000_000;

    private readonly RandomMT random = new(1);

    public uint sum { get; private set; }

    public override string name => "a million random numbers";

    public override double mostBesideDrawing => 5;

    public override void Begin(SceneObject canvas) { }

    public override void Move(int frame)
    {
        uint drawn = 0;
        for (int i = 0; i < Draws; i++) drawn += random.GenrandInt32();
        sum += drawn;
    }
}
