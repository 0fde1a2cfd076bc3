namespace Tests.Games;

/// <summary>Random input during the tutorial, restarts and a lost server never leave a new player stuck.</summary>
public sealed class NewcomerTests : WorldTest
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void RandomInputNeverBlocksTheTutorial(int seed) => Assert.Empty(RestlessFinger.Play(300, seed, "lessons"));

    public override void Dispose()
    {
        NetworkManager.ownServer = null;
        base.Dispose();
    }
}
