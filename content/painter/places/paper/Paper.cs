using SkiaSharp;

namespace Content;

/// <summary>How a drawing is cut out and placed on the picture.</summary>
public sealed record Paper
{
    /// <summary>The width of the torn white edge around the colour.</summary>
    public float Rim { get; init; } = 5;

    /// <summary>The width of the line around everything. Distant things have none.</summary>
    public float Ink { get; init; } = 1.6f;

    /// <summary>The height above the sheet below: 4 to 6 for distant things, 12 for near ones.</summary>
    public float Lift { get; init; } = 8;

    public float Shade { get; init; } = .8f;

    /// <summary>How much darker the edge is that faces away from the light.</summary>
    public float Bevel { get; init; } = .12f;

    public SKColor Core { get; init; } = Palette.White;

    public SKColor Line { get; init; } = Palette.Ink;

    /// <summary>Each seed tears the rim differently.</summary>
    public int Seed { get; init; } = 1;

    /// <summary>Distant things: no ink, hardly a shadow.</summary>
    public static readonly Paper Far = new() { Rim = 2, Ink = 0, Lift = 5, Shade = .4f, Bevel = 0 };

    /// <summary>Something small that has its own outline.</summary>
    public static readonly Paper Thing = new() { Rim = 0, Ink = 0, Lift = 4 };

    /// <summary>Something upright that has its own outline.</summary>
    public static readonly Paper Flat = new() { Rim = 2, Ink = 0, Lift = 4 };

    /// <summary>A sheet of the ground.</summary>
    public static readonly Paper Ground = new() { Rim = 4, Ink = 1, Lift = 6 };

    /// <summary>Something without any thickness, such as the sun or the moon.</summary>
    public static readonly Paper Disc = new() { Rim = 4, Ink = 0, Lift = 0, Bevel = 0 };

    /// <summary>The foreground.</summary>
    public static readonly Paper Near = new() { Rim = 2, Ink = 1, Lift = 12 };
}

/// <summary>The light at an hour: the colour of shadows, and how far upright things cast them to the right and towards the viewer.</summary>
public sealed record Hour(SKColor Shadow, float Slide, float Squash)
{
    public static readonly Hour Dawn = new(Palette.Rgb(0x7a74ac), .5f, .2f), Morning = new(Palette.Rgb(0x8c92b8), .5f, .2f),
        LateDay = new(Palette.Rgb(0x8a74a8), .62f, .36f), Dusk = new(Palette.Rgb(0x80649c), .5f, .34f), Night = new(Palette.Rgb(0x5a4c98), .1f, .3f);
}
