/// <summary>The properties of a scene, and its pages.</summary>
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

    /// <summary>Whether the player gets units in this scene, and so must have room for them.</summary>
    public bool bringsUnits { get; init; }

    /// <summary>The music of the scene. If null, the current music continues.</summary>
    public string music { get => findMusic == null ? field : findMusic(); init; } = Music.Menu;
    public Func<string> findMusic { private get; init; }

    /// <summary>The background of the scene.</summary>
    public Scenery scenery { get => findScenery?.Invoke() ?? field; init; } = Scenery.Low;
    public Func<Scenery> findScenery { private get; init; }
    public bool hasBackground { get; init; } = true;
    /// <summary>Whether the scene and the transition to it are dark.</summary>
    public bool isNight { get; init; }

    public Layers layers { get; init; } = Layers.All;
    public bool hasBars { get; init; } = true;

    /// <summary>The kind of battle for which units are shown. If null, it stays unchanged.</summary>
    public GameConfig.BattleMode? mode { get; init; }

    /// <summary>Whether the back key leaves none of its pages.</summary>
    public bool refusesBackKey { get; init; }
    /// <summary>Whether the back button skips this scene.</summary>
    public bool isPassedThrough { get; init; }
    /// <summary>Whether the scene changes teams itself, or saves them when the player leaves it.</summary>
    public bool savesTeams { get; init; }
    /// <summary>Whether the game checks for new data when the player leaves the scene. If there is any, the game restarts.</summary>
    public bool takesUpdates { get; init; }
}

/// <summary>The layers that are shown together with a scene. Covers and questions are always shown.</summary>
[Flags]
public enum Layers { Scenery = 1, Bars = 2, Stories = 4, All = Scenery | Bars | Stories }
