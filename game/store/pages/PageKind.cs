using static SceneLabelContentsAsset;

/// <summary>
/// The properties of a page. They are defined beside its feature, as in ArenaPages.cs. The defaults fit most pages. Values that depend on the player are
/// determined at each access.
/// </summary>
public sealed record PageKind(TransitMode page)
{
    /// <summary>The scene to which the page belongs.</summary>
    public SceneKind scene { get; internal set; }

    // ---- heading ------------------------------------------------------------------------------------------------

    /// <summary>The key of the title. If it is empty, the page has no heading. If it is null, the heading of the previous page stays.</summary>
    public string title { get => findTitle?.Invoke() ?? field; init; }
    public Func<string> findTitle { private get; init; }

    /// <summary>The target of the back button. If there is none, the player returns to the previous page.</summary>
    public TransitMode back { get => findBack?.Invoke() ?? field; init; }
    public Func<TransitMode> findBack { private get; init; }
    public bool hasBackButton { get; init; } = true;

    public LabelColor color { get => findColor?.Invoke() ?? field; init; } = LabelColor.Normal;
    public Func<LabelColor> findColor { private get; init; }

    /// <summary>Whether the heading names the displayed unit.</summary>
    public bool isAboutUnit { get; init; }
    /// <summary>Whether the heading is placed higher than usual.</summary>
    public bool isHigh { get; init; }
    /// <summary>Whether the heading of the previous page stays. Only the back button then belongs to this page.</summary>
    public bool keepsHeading { get; init; }
    /// <summary>The page that opens when the player closes the help.</summary>
    public TransitMode? leavesHelpTo { get; init; }

    // ---- content ------------------------------------------------------------------------------------------------

    /// <summary>The key of the hint that scrolls through the line below the header.</summary>
    public string tip { get => findTip?.Invoke() ?? field; init; }
    public Func<string> findTip { private get; init; }

    /// <summary>The content that has to be downloaded before the page opens.</summary>
    public OnDemandManager.OnDemandType needs { get; init; }
    /// <summary>Whether notices about completed tasks wait until the player has left the page.</summary>
    public bool isQuiet { get; init; }
    /// <summary>The banners from the server that the page shows.</summary>
    public List<GameConfig.BannerType> banners { get; init; }
    /// <summary>Returns the page that the player sees instead.</summary>
    public Func<TransitMode> instead { get; init; }

    // ---- how players get there ----------------------------------------------------------------------------------

    /// <summary>Called when a link leads to the page. If null, the page is simply opened.</summary>
    public Action<TransitParam> enter { get; init; }

    /// <summary>Whether this is one of the main pages. A new day can only begin on these.</summary>
    public bool isMain { get; init; }
    /// <summary>Whether the page can't be entered with a team that costs too much.</summary>
    public bool isCostChecked { get; init; }
    /// <summary>Whether the player edits teams here, which may cost too much for a while.</summary>
    public bool isTeamEdit { get; init; }
    /// <summary>Whether the player gets no units on this page, although its scene gives units.</summary>
    public bool isWithoutGain { get; init; }
    /// <summary>Whether the page belongs to the purchase of jewels, which ends on all other pages.</summary>
    public bool isPurchase { get; init; }
    /// <summary>Whether the players of a room wait for each other on this page.</summary>
    public bool isStandby { get; init; }
    /// <summary>Whether the players of a room can open the page without leaving the room.</summary>
    public bool isReachedFromRoom { get; init; }

    // ---- differences from its scene -----------------------------------------------------------------------------

    public string music { get; init; }
    public Scenery? scenery { get; init; }
    public GameConfig.BattleMode? mode { get; init; }
    /// <summary>Whether the bars are shown, if the scene has any.</summary>
    public bool hasBars { get; init; } = true;
    /// <summary>Whether the page can only be left by its own buttons. The back key then only closes what is in front of it.</summary>
    public bool refusesBackKey { get; init; }

    // ---- units on the page --------------------------------------------------------------------------------------

    public UnitUse units { get; init; } = UnitUse.Nobody;
    public EmptyPlaces emptyPlaces { get; init; }
    public BonusUnits bonus { get; init; }

    // ---- windows in front of scenes -----------------------------------------------------------------------------

    /// <summary>Whether the window waits for the player's answer.</summary>
    public bool isWindow { get; init; }
    /// <summary>Whether the league shows no notices while the page is open, even if its season changes.</summary>
    public bool isUndisturbed { get; init; }
}
