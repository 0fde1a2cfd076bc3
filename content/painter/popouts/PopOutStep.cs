using SkiaSharp;

namespace Content;

/// <summary>Paints the stamps that players of a shared battle send each other, and the characters next to the kinds of achievements and trials.</summary>
public sealed class PopOutStep : IPackStep
{
    private static readonly string[] Inputs = ["content/art/characters", Pictograms.Folder, "content/painter"];

    /// <summary>The stamps in the order of their numbers, starting from 1. They contain no words, so all languages share them.</summary>
    private static readonly PopOut.Look[] Stamps =
    [
        new("ren", Tint.Gold, null, "hand", Tint.Vermilion),                         // hello
        new("shiori", Tint.PlumLight, null, "heart", Tint.Vermilion),                // thanks
        new("kogane", Tint.VermilionLight, null, "flower", Tint.Vermilion),          // well done
        new("hibana", Tint.Vermilion, Expression.Shout, "swords", Tint.Ink),         // attack
        new("dota", Tint.MossLight, null, "hourglass", Tint.Copper),                 // wait
        new("mio", new(0x9f, 0xc4, 0xb4), null, "cross", Tint.Moss),                 // heal me
        new("tanuko", Tint.IndigoLight, Expression.Hurt, "drop", Tint.Indigo),       // sorry
        new("isamu", Tint.GoldLight, Expression.Shout, "cycle", Tint.Indigo),        // once more
        new("kuro", Tint.Ash, null, "question", Tint.Plum),                          // what now
    ];

    /// <summary>The characters for achievements, by the number of their kind.</summary>
    private static readonly (int Kind, PopOut.Look Look)[] Achievements =
    [
        (1, new("kogane", Tint.MossLight)), (2, new("ren", Tint.Moss)), (3, new("mio", Tint.IndigoLight)), (4, new("tsuru", Tint.PlumLight)),
        (5, new("isamu", Tint.VermilionLight)), (6, new("shiori", Tint.CopperLight)), (7, new("namiji", Tint.IndigoLight)),
        (8, new("kuro", Tint.PlumLight)), (9, new("akari", Tint.Gold)), (10, new("hibana", Tint.Vermilion)), (11, new("tanuko", Tint.GoldLight)),
    ];

    /// <summary>The same for trials: growth, awakening, campaign, money, boss, event.</summary>
    private static readonly PopOut.Look[] Trials =
    [
        new("drum_badger", Tint.MossLight), new("moss_mask", Tint.GoldLight), new("reed_archer", Tint.CopperLight), new("ink_crow", Tint.Gold),
        new("horned_mask", Tint.PlumLight), new("umbrella_hopper", Tint.IndigoLight),
    ];

    public IEnumerable<PackJob> Plan(SourceTree sources) =>
    [
        new("pop-outs/stamps", Inputs, output =>
            output.AddSheets("multistamp/multistamp", 512, Paint(sources, Stamps, 128))),
        new("pop-outs/achievements", Inputs, output =>
        {
            output.AddSheets("achievementscharaicons/achievementscharaicons", 1024, Paint(sources, Achievements.Select(kind => kind.Look), 256));
            output.AddNumbers("achievementscharaiconlist", Achievements.Select(kind => (kind.Kind, $"achievements_{kind.Kind}.png")));
        }),
        new("pop-outs/trials", Inputs, output =>
        {
            int kind = 1;
            foreach (var picture in Paint(sources, Trials, 160))
            {
                output.AddSprite("resources", "guides", $"trial_list_category_chara_{kind++}", picture);
                picture.Dispose();
            }
        }),
    ];

    private static List<SKBitmap> Paint(SourceTree sources, IEnumerable<PopOut.Look> looks, int size)
    {
        var popOut = new PopOut(sources, Pictograms.Read(sources));
        return looks.AsParallel().AsOrdered().Select(look => popOut.Draw(look, size)).ToList();
    }
}
