using Server;
using static GameManager;

namespace Tests.Battle;

public sealed class StoryTests : WorldTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("players").FullName;

    public override void Dispose()
    {
        Time.scale = 1;
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Probe()
    {
        using var store = new PlayerStore(folder);
        var api = new Api(store, new Tables(Folders.content), new Pictures(Folders.content), hasEditors: true);
        Time.scale = 600;
        BareBattle.LoadTables();
        var player = new StoryPlayer(api, "a");
        var log = new StreamWriter("/tmp/x/log") { AutoFlush = true };
        foreach (uint mission in StoryPlayer.Missions)
        for (uint tries = 0; tries < 5; tries++)
        {
        var watch = System.Diagnostics.Stopwatch.StartNew();
        player.Enter(mission, mission + tries);
        var battle = BareBattle.Battle;
        var last = Phase.Start;
        int steps = 0;
        while (last is not (Phase.GameClear or Phase.GameOver) && watch.ElapsedMilliseconds < 10000)
        {
            World.Step();
            steps++;
            if (battle.GetPhase() == last) continue;
            last = battle.GetPhase();
            if (last == Phase.Touch && !battle.IsAuto) battle.ChangeAuto();
            if (last == Phase.Touch) log.WriteLine($"{watch.ElapsedMilliseconds} {steps} {last} turn {battle.getTurn} hp {battle.currentHP.value} em {string.Join(",", battle.GetEmUnits().Select(e => e._HpRatio))}");
        }
        log.WriteLine($"{mission} {watch.ElapsedMilliseconds} {steps} {last} {string.Join("\n", errors)}");
        if (last != Phase.GameClear) continue;
        player.Earn();
        break;
        }
    }
}
