using Content;

namespace Viewer;

/// <summary>The options of the command line.</summary>
internal sealed class Options
{
    public const string Help = """
        tools/look NAME [FILE] [options]

        Shows a layout of content/layouts by itself: a template such as common/dialog, or a scene such as scenes/SceneHome.
        Without FILE, the window stays open and follows changes in content/. Otherwise, a picture (FILE.png) or a sound recording (FILE.wav) is saved.

        Other values of NAME:
          effect:ux/ux_00003_rankup   an effect of content/art/effects, after its folder: its folder= setting, or system if it has none
          story:1011                  a story of content/stories; to continue it, add --click 375,600
          pages                       all pages that can be reached from home, and all questions and notices, as sheets in the folder FILE;
                                      pages:League has only the pages of SceneLeague, pages:Dialogs only the questions and notices

          --language en     the language: en, ja or ko
          --size 750x1334   the size of the window
          --alive           runs the game's code and a server, and shows no previews; the player's data is in .build/look
          --page NAME       for a scene: opens a page such as Mission_PlayMode, as a player who has already played
          --day 27          for the league: sets the day of the month, on which its season depends; the player has reached the final
          --league          for a battle: a league match against the computer
          --mission 100303  for --page Battle_Main: the mission, with a team of level 50
          --click NAME      clicks an object by its name, PARENT/NAME or NAME:2 (the second one), or a point X,Y. Can be repeated
          --after 1         seconds before each click, and before the picture is taken
          --strip 8         saves several pictures side by side, starting after the last click
          --every 0.1       seconds between these pictures
        """;

    public string Name { get; private set; }
    public string Picture { get; private set; }
    public bool IsForSheets => Name?.Split(':')[0] == "pages";
    public bool IsSound => Picture != null && Picture.EndsWith(".wav");
    public string Language { get; private set; } = "en";
    public (int Width, int Height) Size { get; private set; } = (750, 1334);
    public bool IsAlive { get; private set; }
    public bool IsLeague { get; private set; }
    /// <summary>0 for today.</summary>
    public int Day { get; private set; }
    /// <summary>0 for the first one.</summary>
    public uint Mission { get; private set; }
    public TransitMode? Page { get; private set; }
    /// <summary>An error in a command line that is otherwise valid. Null if there is none.</summary>
    public string Mistake { get; private set; }
    public List<string> Clicks { get; } = [];
    public float Seconds { get; private set; } = 1;

    /// <summary>The number of pictures in a strip. 0 for a single picture.</summary>
    public int StripLength { get; private set; }

    public float StripStep { get; private set; } = 0.1f;

    private static readonly Dictionary<string, TransitMode> Pages =
        Enum.GetValues<TransitMode>().Where(static page => PageBook.Of(page).scene.scene != SceneList.None).ToDictionary(static page => $"{page}");

    /// <summary>Returns null if the command line is invalid.</summary>
    public static Options Read(string[] args)
    {
        var options = new Options();
        for (int i = 0; i < args.Length; i++)
        {
            if (args[i] == "--alive") options.IsAlive = true;
            else if (args[i] == "--league") options.IsLeague = true;
            else if (args[i].StartsWith("--"))
            {
                if (i + 1 == args.Length || !options.Set(args[i], args[++i])) return null;
            }
            else if (options.Name == null) options.Name = args[i].Replace("content/layouts/", "").Replace(".layout", "");
            else if (options.Picture == null) options.Picture = args[i];
            else return null;
        }
        if (options.IsForSheets) options.IsAlive = true;
        return options.Name == null || ((options.StripLength > 0 || options.IsForSheets) && options.Picture == null) ? null : options;
    }

    /// <summary>Returns the share of letter pairs that two names have in common.</summary>
    private static float LikenessOf(string name, string other)
    {
        var (pairs, others) = (PairsOf(name), PairsOf(other));
        return (float)pairs.Intersect(others).Count() / pairs.Union(others).Count();

        static List<(char, char)> PairsOf(string text) => [.. text.ToLowerInvariant().Zip(text.ToLowerInvariant().Skip(1))];
    }

    private bool Set(string option, string value)
    {
        switch (option)
        {
            case "--language" when PictureWords.Languages.Contains(value): Language = value; return true;
            case "--page":
                if (Pages.TryGetValue(value, out var page)) (Page, IsAlive) = (page, true);
                else
                {
                    var similar = Pages.Keys.OrderByDescending(name => LikenessOf(name, value)).Take(3);
                    Mistake = $"there is no page {value}. The most similar ones are {string.Join(", ", similar)}.";
                }
                return true;
            case "--mission" when uint.TryParse(value, out uint mission): Mission = mission; return true;
            case "--day" when int.TryParse(value, out int day) && day is > 0 and <= 28: Day = day; return true;
            case "--click": Clicks.Add(value); return true;
            case "--after" when float.TryParse(value, out float seconds): Seconds = seconds; return true;
            case "--strip" when int.TryParse(value, out int count) && count is > 0 and <= 60: StripLength = count; return true;
            case "--every" when float.TryParse(value, out float step) && step > 0: StripStep = step; return true;
            case "--size" when value.Split('x') is [var width, var height] && int.TryParse(width, out int w)
                && int.TryParse(height, out int h): Size = (w, h); return true;
            default: return false;
        }
    }
}
