namespace Tests.Games;

/// <summary>
/// Two friends on a mission or in a match, each in a game of his own, from the room to the end, while connections break and calls are lost.
/// </summary>
public sealed class OutingTests
{
    [Theory]
    [InlineData(274)] // once, the host told the server that his friend had left
    [InlineData(391)] // once, both waited for ever
    [InlineData(3)] // a match
    public void ShortConnectionLossHasNoConsequences(int seed)
    {
        using var outing = new Outing(seed, Weather.Short, null);
        Assert.Null(outing.Run());
    }
}
