namespace Tests.Games;

/// <summary>Nothing that a newcomer touches, pulls or presses in his lessons leaves him with a dead game, nor does the program's end or a lost server.</summary>
public sealed class NewcomerTests : WorldTest
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void ThereIsAlwaysAWayOn(int seed) => Assert.Empty(RestlessFinger.Play(300, seed, "lessons"));

    public override void Dispose()
    {
        NetworkManager.ownServer = null;
        base.Dispose();
    }
}
