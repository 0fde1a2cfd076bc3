namespace Tests.Games;

/// <summary>
/// Two friends on a mission, each in a game of his own, from their room to their rewards, while lines break and calls are lost.
/// </summary>
public sealed class OutingTests
{
    [Theory]
    [InlineData(274)] // the host told the server that his friend had left
    [InlineData(391)] // both waited for ever
    public void AShortBreakCostsNobodyAnything(int seed)
    {
        using var outing = new Outing(seed, Weather.Short, null);
        Assert.Null(outing.Run());
    }
}
