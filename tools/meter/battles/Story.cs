using System.Diagnostics;
using Server;

namespace Speed;

/// <summary>Lets new players walk the story, each with a seed of his own, and tells how it went.</summary>
internal static class Story
{
    private const int MostTries = 10;

    /// <summary>How a mission went, each time that somebody came to it for the first time.</summary>
    private sealed class Tally
    {
        public int won, fought;
        public readonly List<int> turns = [];
        public readonly List<double> levels = [], left = [];
        public double milliseconds;
    }

    /// <param name="missions">Only so many of the first.</param>
    public static void Tell(int players, int missions)
    {
        string folder = Directory.CreateTempSubdirectory("players").FullName;
        Folders.data = folder;
        Time.isCounted = true;
        Time.scale = 600;
        SpriteResourceManager.isBare = true;
        Log.heard += static (level, text) =>
        {
            if (level != LogLevel.Info) Console.WriteLine(text);
        };
        BareBattle.LoadTables();
        var tallies = StoryPlayer.Missions.Take(missions).ToDictionary(static mission => mission, static _ => new Tally());
        using (var store = new PlayerStore(folder))
        {
            var api = new Api(store, Tables.Of(Folders.content), new Pictures(Folders.content), hasEditors: true, hasLessons: true);
            for (uint seed = 1; seed <= players; seed++) Walk(new StoryPlayer(api, $"{seed}"), seed, tallies);
        }
        Directory.Delete(folder, recursive: true);
        Console.WriteLine($"{"mission",8} {"won",6} {"turns",12} {"HP left",8} {"levels",7} {"ms",5}");
        foreach (var (mission, tally) in tallies.Where(static pair => pair.Value.fought > 0))
        {
            tally.turns.Sort();
            Console.WriteLine($"{mission,8} {tally.won * 100 / tally.fought,5}% {tally.turns[0],3} {tally.turns[tally.turns.Count / 2],3} {tally.turns[^1],3} {tally.left.DefaultIfEmpty().Average(),8:0%} {tally.levels.Average(),7:0.0} {tally.milliseconds / tally.fought,5:0}");
        }
    }

    private static void Walk(StoryPlayer player, uint seed, Dictionary<uint, Tally> tallies)
    {
        player.Learn(seed);
        foreach (var (mission, tally) in tallies)
        {
            for (uint tries = 0; ; tries++)
            {
                if (tries == MostTries) return;
                player.SetOut(mission, seed * 1000 + tries);
                BareBattle.Enter(mission, seed * 1000 + tries);
                var watch = Stopwatch.StartNew();
                string end = BareBattle.Play()[^1];
                var battle = BareBattle.Battle;
                bool isWon = battle.GetPhase() == GameManager.Phase.GameClear;
                if (!isWon && battle.GetPhase() != GameManager.Phase.GameOver)
                    Console.WriteLine($"player {seed}, mission {mission}, {tries}: {battle.GetPhase()} in turn {battle.getTurn}, {end}");
                if (tries == 0)
                {
                    tally.fought++;
                    tally.turns.Add(battle.getMissionTurn);
                    tally.levels.Add(battle.GetAllMyUnitPlate().Average(static unit => unit.unitData.chara_level));
                    tally.milliseconds += watch.Elapsed.TotalMilliseconds;
                    if (isWon) tally.won++;
                    if (isWon) tally.left.Add((double)battle.currentHP.value / battle.currentMaxHP.value);
                }
                if (!isWon) continue;
                player.Earn();
                break;
            }
        }
    }
}
