using Server;
using static GameManager;

namespace Tests.Battle;

/// <summary>A simulated player plays the whole story, with no other units and items than those that it brings.</summary>
public sealed class StoryTests : WorldTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("players").FullName;

    public StoryTests() => SpriteResourceManager.isBare = true;

    public override void Dispose()
    {
        (SpriteResourceManager.isBare, Time.scale) = (false, 1);
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private static List<string> Fight(uint mission, uint seed, float speed)
    {
        BareBattle.Enter(mission, seed);
        Time.scale = speed;
        return BareBattle.Play();
    }

    [Fact]
    public void WholeStoryCanBeWonAndBattlesDoNotDependOnTheirSpeed()
    {
        const int Tries = 40;
        using var store = new PlayerStore(folder);
        Time.scale = 600;
        BareBattle.LoadTables();
        var player = new StoryPlayer(new Api(store, Tables.Of(Folders.content), new Pictures(Folders.content), hasEditors: true) { dice = new(1) }, "a device");
        foreach (uint mission in StoryPlayer.Missions)
        {
            uint seed = mission;
            do
            {
                Assert.True(seed < mission + Tries, $"{mission} can't be won");
                player.SetOut(mission, seed);
                var journal = Fight(mission, seed, 600);
                Assert.True(BareBattle.Battle.GetPhase() is Phase.GameClear or Phase.GameOver, $"{mission} doesn't end: {journal[^2]}");
                Assert.Equal(journal, Fight(mission, seed, 3));
                Assert.Equal(journal, Fight(mission, seed++, 1));
            }
            while (BareBattle.Battle.GetPhase() == Phase.GameOver);
            player.Earn();
        }
        Assert.Empty(errors);
    }
}
