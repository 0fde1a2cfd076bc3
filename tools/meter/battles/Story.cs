using System.Diagnostics;
using Server;

namespace Speed;

/// <summary>Lets simulated new players play the story, each with a separate seed, and lent teams play all other missions. Prints the results.</summary>
internal static class Story
{
    private const int MostTries = 10;
    private const string Result = "chronicle.json";

    /// <summary>Several processes share the work, because a process can only have one battle at a time.</summary>
    /// <param name="wanted">The first digits of the missions' numbers.</param>
    public static void Tell(int players, string wanted)
    {
        string folder = Directory.CreateTempSubdirectory("walks").FullName;
        int walkers = Math.Clamp(Environment.ProcessorCount / 2, 1, players);
        var walks = Enumerable.Range(1, walkers).Select(first => Process.Start(Environment.ProcessPath,
            ["--walk", $"{first}", $"{walkers}", $"{players}", Path.Combine(folder, $"{first}"), wanted])).ToList();
        foreach (var walk in walks) walk.WaitForExit();
        BareBattle.LoadTables();
        var whole = new Chronicle();
        foreach (string walk in Directory.GetDirectories(folder)) whole.Add(Json.Read<Chronicle>(File.ReadAllText(Path.Combine(walk, Result))));
        Directory.Delete(folder, recursive: true);
        whole.TellMissions(StoryPlayer.Missions.Concat(LentTeam.Missions));
        if (wanted == "") whole.TellKinds();
    }

    /// <summary>Simulates every n-th player, with a separate folder for the data.</summary>
    public static void Walk(uint first, uint step, uint players, string folder, string wanted)
    {
        Folders.data = Directory.CreateDirectory(folder).FullName;
        Time.isCounted = true;
        Time.scale = 600;
        SpriteResourceManager.isBare = true;
        Log.heard += static (level, text) =>
        {
            if (level != LogLevel.Info) Console.WriteLine(text);
        };
        BareBattle.LoadTables();
        var chronicle = new Chronicle();
        uint[] story = [.. StoryPlayer.Missions], others = [.. LentTeam.Missions.Where(IsWanted)];
        story = story[..(Array.FindLastIndex(story, IsWanted) + 1)];
        var (tables, pictures) = (Tables.Of(Folders.content), new Pictures(Folders.content));
        for (uint seed = first; seed <= players; seed += step)
        {
            // Each player has a separate server, so that there are no experienced helpers.
            using (var store = new PlayerStore(Path.Combine(folder, $"{seed}")))
                if (story.Length > 0) WalkStory(new(new(store, tables, pictures, hasEditors: true, hasLessons: true), "walker"), seed, story, chronicle);
            foreach (uint mission in others)
            {
                LentTeam.SetOut(mission, seed);
                Fight(mission, seed, 0, chronicle);
            }
        }
        foreach (uint mission in story.Where(mission => !IsWanted(mission))) chronicle.missions.Remove(mission);
        File.WriteAllText(Path.Combine(folder, Result), Json.Write(chronicle));

        bool IsWanted(uint mission) => $"{mission}".StartsWith(wanted);
    }

    private static void WalkStory(StoryPlayer player, uint seed, uint[] missions, Chronicle chronicle)
    {
        player.Learn(seed);
        foreach (uint mission in missions)
        {
            for (uint tries = 0; ; tries++)
            {
                if (tries == MostTries) return;
                player.SetOut(mission, seed * 1000 + tries);
                if (Fight(mission, seed, tries, chronicle)) break;
            }
            player.Earn();
        }
    }

    private static bool Fight(uint mission, uint seed, uint tries, Chronicle chronicle)
    {
        chronicle.Begin();
        BareBattle.Enter(mission, seed * 1000 + tries);
        var watch = Stopwatch.StartNew();
        string end = BareBattle.Play()[^1];
        var battle = BareBattle.Battle;
        if (battle.GetPhase() is not (GameManager.Phase.GameClear or GameManager.Phase.GameOver))
            Console.WriteLine($"player {seed}, mission {mission}, {tries}: {battle.GetPhase()} in turn {battle.getTurn}, {end}");
        ExternalData.instance.battleMode = GameConfig.BattleMode.Normal; // the tower may have changed it
        return chronicle.End(mission, tries == 0, watch.Elapsed.TotalMilliseconds);
    }
}
