namespace Tests.Games;

/// <summary>
/// Two friends on a mission or in a match, each in a separate game, from the room to the end, while connections break and requests are lost.
/// </summary>
public sealed class OutingTests
{
    [Theory]
    [InlineData(274)] // here, the host once reported that the friend had left
    [InlineData(391)] // here, both players once waited forever
    [InlineData(3)] // a match
    public void ShortConnectionLossHasNoConsequences(int seed)
    {
        using var outing = new Outing(seed, Weather.Short, null);
        Assert.Null(outing.Run());
    }
}
