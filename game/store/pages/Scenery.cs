/// <summary>What drifts before a background. High clouds leave room for a bar below them; those in front hide the scene's feet.</summary>
[Flags]
public enum Clouds { None, Above = 1, Below = 2, High = 4, InFront = 8 }

/// <summary>A picture that is built in, or else the number of one that comes from the bundles. Without either nothing is shown.</summary>
public readonly record struct Scenery(string built, int image, Clouds clouds, Clouds cloudsOfLoaded, bool isDark = false)
{
    private const Clouds Usual = Clouds.Below | Clouds.High;

    /// <summary>Before there are bundles the notes stand where the title does.</summary>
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
