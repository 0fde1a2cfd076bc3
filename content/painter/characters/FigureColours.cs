using SkiaSharp;

namespace Content;

/// <summary>
/// A figure's own colours by name, which are preferred to those of the palette. ".dark" and ".deep" after a name give darker shades, ".light" and ".pale"
/// lighter ones.
/// </summary>
public sealed class FigureColours
{
    private readonly Dictionary<string, SKColor> own = [];

    public FigureColours(Node line)
    {
        foreach (var (name, setting) in line?.Settings ?? [])
            own[name] = TryFind(setting.Value, out var colour) ? colour : throw line.Error(name, $"{setting.Value} isn't a colour");
    }

    public SKColor this[string name] => TryFind(name, out var colour) ? colour : throw new KeyNotFoundException(name);

    public bool TryFind(string name, out SKColor colour)
    {
        var parts = name.Split('.');
        if (!own.TryGetValue(parts[0], out colour) && !Palette.TryFind(parts[0], out colour)) return false;
        foreach (string tone in parts[1..])
        {
            switch (tone)
            {
                case "dark": colour = Palette.Dark(colour); break;
                case "deep": colour = Palette.Dark(Palette.Dark(colour)); break;
                case "light": colour = Palette.Mix(colour, Palette.White, .3f); break;
                case "pale": colour = Palette.Mix(colour, Palette.White, .6f); break;
                default: return false;
            }
        }
        return true;
    }
}
