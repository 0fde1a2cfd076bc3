using static SceneLabelContentsAsset;

/// <summary>
/// What the game knows about a page. Its row stands beside its feature (ArenaPages.cs); what a row leaves out is as on most pages. What depends
/// on the player is found whenever it is asked for.
/// </summary>
public sealed record PageKind(TransitMode page)
{
    /// <summary>The scene to which the page belongs.</summary>
    public SceneKind scene { get; internal set; }

    // ---- its heading --------------------------------------------------------------------------------------------

    /// <summary>The key of its title. With an empty one it shows no heading, without any the heading before stays.</summary>
    public string title { get => findTitle?.Invoke() ?? field; init; }
    public Func<string> findTitle { private get; init; }

    /// <summary>Where its back button leads. Without it the player returns to where he came from.</summary>
    public TransitMode back { get => findBack?.Invoke() ?? field; init; }
    public Func<TransitMode> findBack { private get; init; }
    public bool hasBackButton { get; init; } = true;

    public LabelColor color { get => findColor?.Invoke() ?? field; init; } = LabelColor.Normal;
    public Func<LabelColor> findColor { private get; init; }

    /// <summary>Its heading names the unit that is shown.</summary>
    public bool isAboutUnit { get; init; }
    /// <summary>The heading stands higher than usual.</summary>
    public bool isHigh { get; init; }
    /// <summary>The heading of the page before stays, and only its way back is this page's.</summary>
    public bool keepsHeading { get; init; }
    /// <summary>Where the player comes who closes its help.</summary>
    public TransitMode? leavesHelpTo { get; init; }

    // ---- what it shows ------------------------------------------------------------------------------------------

    /// <summary>The key of the hint that runs through the line below the upper bar.</summary>
    public string tip { get => findTip?.Invoke() ?? field; init; }
    public Func<string> findTip { private get; init; }

    /// <summary>What has to be fetched before.</summary>
    public OnDemandManager.OnDemandType needs { get; init; }
    /// <summary>Tasks that were just done are told when the player has left it.</summary>
    public bool isQuiet { get; init; }
    /// <summary>The pictures from the server that it shows.</summary>
    public List<GameConfig.BannerType> banners { get; init; }
    /// <summary>Tells which page the player sees in its place.</summary>
    public Func<TransitMode> instead { get; init; }

    // ---- on the way there ---------------------------------------------------------------------------------------

    /// <summary>How links lead there. Without it they simply do.</summary>
    public Action<TransitParam> enter { get; init; }

    /// <summary>One of the main pages, between which a new day may begin.</summary>
    public bool isMain { get; init; }
    /// <summary>Nobody gets there with a team that costs too much.</summary>
    public bool isCostChecked { get; init; }
    /// <summary>Teams are made there, and may cost too much for a while.</summary>
    public bool isTeamEdit { get; init; }
    /// <summary>Though its scene brings units, this page doesn't.</summary>
    public bool isWithoutGain { get; init; }
    /// <summary>It belongs to the purchase of jewels, which ends on all others.</summary>
    public bool isPurchase { get; init; }
    /// <summary>The players of a room wait there for each other.</summary>
    public bool isStandby { get; init; }
    /// <summary>The players of a room may go there without leaving it.</summary>
    public bool isReachedFromRoom { get; init; }

    // ---- where it differs from its scene ------------------------------------------------------------------------

    public string music { get; init; }
    public Scenery? scenery { get; init; }
    public GameConfig.BattleMode? mode { get; init; }
    /// <summary>The bars lie over it, if they do over its scene.</summary>
    public bool hasBars { get; init; } = true;
    /// <summary>It is left by its own buttons: the back key only closes what lies over it.</summary>
    public bool refusesBackKey { get; init; }

    // ---- the units that it shows --------------------------------------------------------------------------------

    public UnitUse units { get; init; } = UnitUse.Nobody;
    public EmptyPlaces emptyPlaces { get; init; }
    public BonusUnits bonus { get; init; }

    // ---- windows that lie over scenes ---------------------------------------------------------------------------

    /// <summary>It waits for the player's answer.</summary>
    public bool isWindow { get; init; }
    /// <summary>The league keeps silent while it is open, also when its season changes.</summary>
    public bool isUndisturbed { get; init; }
}
