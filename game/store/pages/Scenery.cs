/// <summary>The clouds in front of a background. High ones leave room for a bar below them. Those in front cover the lower edge of the scene.</summary>
[Flags]
public enum Clouds { None, Above = 1, Below = 2, High = 4, InFront = 8 }

/// <summary>A background: a built-in picture, or else the number of a picture from the bundles. Without either, nothing is shown.</summary>
public readonly record struct Scenery(string built, int image, Clouds clouds, Clouds cloudsOfLoaded, bool isDark = false)
{
    private const Clouds Usual = Clouds.Below | Clouds.High;

    /// <summary>Also used for the notes before the bundles have been loaded.</summary>
    public static readonly Scenery Title = new("backgroundTitle", 2000, Clouds.None, Clouds.None);

    public static readonly Scenery
        Nothing = default,
        Common = new("backgroundCommon", 101, Usual, Usual),
        Home = Common with { clouds = Usual | Clouds.InFront, cloudsOfLoaded = Usual | Clouds.InFront },
        Low = Common with { clouds = Clouds.Below, cloudsOfLoaded = Clouds.Below },
        Missions = Common with { clouds = Usual | Clouds.Above, cloudsOfLoaded = Usual | Clouds.Above },
        Stories = Common with { clouds = Clouds.None, cloudsOfLoaded = Clouds.None },
        White = new("backgroundWhite", 0, Clouds.None, Clouds.None),
        Summoning = White with { isDark = true },
        Draws = Summoning with { clouds = Usual, cloudsOfLoaded = Usual },
        Unit = new("backgroundUnitDetail", 1001, Clouds.None, Usual),
        Arena = new("backgroundArena", 1000, Usual, Usual),
        Tower = new("backgroundTower", 1003, Usual, Usual),
        League = new("backgroundLeague", 1004, Usual, Usual),
        Result = new("backgroundBattleResult", 1002, Usual, Clouds.None);
}
