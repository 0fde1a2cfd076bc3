namespace Viewer;

/// <summary>What the command line asks for.</summary>
internal sealed class Options
{
    public const string Help = """
        tools/look NAME [PICTURE.png] [options]

        Shows one layout of content/layouts by itself: a template such as common/dialog, or a scene such as scenes/home.
        With a picture's name it writes what the layout looks like and ends; without one it stays open and follows changes.

          --language en     what it says: en, ja or ko
          --size 750x1334   the window's size
          --after 1         how many seconds pass before the picture is taken
        """;

    public string Name { get; private set; }
    public string Picture { get; private set; }
    public string Language { get; private set; } = "en";
    public (int Width, int Height) Size { get; private set; } = (750, 1334);
    public float Seconds { get; private set; } = 1;

    /// <summary>Null when the command line makes no sense.</summary>
    public static Options Read(string[] args)
    {
        var options = new Options();
        for (int i = 0; i < args.Length; i++)
        {
            if (args[i].StartsWith("--"))
            {
                if (i + 1 == args.Length || !options.Set(args[i], args[++i])) return null;
            }
            else if (options.Name == null) options.Name = args[i].Replace("content/layouts/", "").Replace(".layout", "");
            else if (options.Picture == null) options.Picture = args[i];
            else return null;
        }
        return options.Name == null ? null : options;
    }

    private bool Set(string option, string value)
    {
        switch (option)
        {
            case "--language": Language = value; return true;
            case "--after" when float.TryParse(value, out float seconds): Seconds = seconds; return true;
            case "--size" when value.Split('x') is [var width, var height] && int.TryParse(width, out int w) && int.TryParse(height, out int h): Size = (w, h); return true;
            default: return false;
        }
    }
}
