using Content;

namespace Viewer;

/// <summary>The options of the command line.</summary>
internal sealed class Options
{
    public const string Help = """
        tools/look NAME [PICTURE.png] [options]

        Shows one layout of content/layouts by itself: a template such as common/dialog, or a scene such as scenes/SceneHome.
        With a picture's name it writes what the layout looks like and ends; without one it stays open and follows changes.
        With the name of a WAV file it writes what is heard, from the first click on.

        effect:FOLDER/NAME shows an effect of content/art/effects instead, such as effect:ux/ux_00003_rankup.
        pages puts all pages that home leads to and all questions onto sheets, and PICTURE.png is the folder for them; pages:League, pages:Dialogs only those.
        story:1011 tells a story of content/stories; a click leads on: --click 375,600.

          --language en     what it says: en, ja or ko
          --size 750x1334   the window's size
          --alive           leaves the game's behaviour on, with a server, and shows no previews; its files lie in .build/look
          --page NAME       for a scene: goes there as a player who has begun, and opens that page, such as Mission_PlayMode
          --day 27          on that day of the month: the league's seasons go by it, and the player has reached its final
          --league          for a battle: one of the league, against the computer
          --mission 100303  for a battle: that mission, with a team of level 50
          --click NAME      touches an object, like a finger; PARENT/NAME, NAME:2 (the second of that name) and X,Y work too.
                            May be given several times
          --after 1         how many seconds pass before each click, and before the picture is taken
          --strip 8         writes as many pictures side by side, from the last click or the first frame on
          --every 0.1       how many seconds lie between them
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
                else Mistake = $"there is no page {value}; nearest are {string.Join(", ", Pages.Keys.OrderByDescending(name => LikenessOf(name, value)).Take(3))}";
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
