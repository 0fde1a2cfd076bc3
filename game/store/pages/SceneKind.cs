/// <summary>What the game knows about a scene, and the pages that belong to it.</summary>
public sealed record SceneKind(SceneList scene)
{
    internal PageKind[] pages
    {
        get;
        init
        {
            field = value;
            foreach (var page in value) page.scene = this;
        }
    } = [];

    /// <summary>Whoever goes there gets units, so there must be room for them.</summary>
    public bool bringsUnits { get; init; }

    /// <summary>What is heard there. Null leaves the music that plays.</summary>
    public string music { get => findMusic == null ? field : findMusic(); init; } = Music.Menu;
    public Func<string> findMusic { private get; init; }

    /// <summary>The picture behind it.</summary>
    public Scenery scenery { get => findScenery?.Invoke() ?? field; init; } = Scenery.Low;
    public Func<Scenery> findScenery { private get; init; }
    public bool hasBackground { get; init; } = true;
    /// <summary>It lies in the dark, and so does the way there.</summary>
    public bool isNight { get; init; }

    public Layers layers { get; init; } = Layers.All;
    public bool hasBars { get; init; } = true;

    /// <summary>For which kind of battle units are shown there; else it stays as it was.</summary>
    public GameConfig.BattleMode? mode { get; init; }

    /// <summary>None of its pages can be left with the back key.</summary>
    public bool refusesBackKey { get; init; }
    /// <summary>Nobody comes back to it.</summary>
    public bool isPassedThrough { get; init; }
    /// <summary>It changes teams itself, or saves them on its own ways out.</summary>
    public bool savesTeams { get; init; }
    /// <summary>Whoever leaves it learns that the game has new data, and begins anew.</summary>
    public bool takesUpdates { get; init; }
}

/// <summary>What lies over a scene and stays on in it. Covers and questions always do.</summary>
[Flags]
public enum Layers { Scenery = 1, Bars = 2, Stories = 4, All = Scenery | Bars | Stories }
