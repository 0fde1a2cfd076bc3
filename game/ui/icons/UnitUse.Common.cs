using static InfiniteScrollItemBase;

/// <summary>The properties of a use, and the uses that several features share.</summary>
public sealed partial class UnitUse
{
    /// <summary>The maximum number of units that can be sold at once.</summary>
    public const int MostSold = 20;

    /// <summary>Determines what a portrait shows, and whether it is grey. By default, it only shows the unit.</summary>
    public Action<UnitLook> decide { get; init; } = static look =>
    {
        look.Rest();
        look.isCollider = false;
        look.isPlain = true;
        look.label = "";
    };

    /// <summary>Called when the player taps a portrait. The places of a team handle taps themselves.</summary>
    public Action<UnitIconBase> choose { get; init; } = static _ => { };
    /// <summary>Returns the kind of value below the portraits in lists of players.</summary>
    public Func<SortType> findLabel { get; init; } = static () => SortType.None;

    /// <summary>Whether the player moves units between places.</summary>
    public bool isCarried { get; init; }
    /// <summary>Whether new units are marked.</summary>
    public bool showsNew { get; init; }
    /// <summary>Whether portraits show after training if the unit is ready for its next step.</summary>
    public bool tellsNextStep { get; init; }

    public static readonly UnitUse
        // only the unit, its picture, or its picture and level
        Plain = new() { decide = static _ => { } },
        Pictures = new() { decide = ShowPicture },
        Levels = new()
        {
            decide = static look =>
            {
                look.Label(SortType.Level);
                look.isCollider = false;
            },
        },

        // the player's own teams, and those of others
        Team = new()
        {
            decide = static look =>
            {
                look.LookAt();
                (look.isFriend, look.isSelectable) = (!look.isOpen, look.isOpen);
            },
        },
        OwnTeam = new()
        {
            decide = static look =>
            {
                look.LookAt();
                look.isSelectable = look.isOpen;
            },
        },
        Carried = new()
        {
            isCarried = true,
            decide = static look =>
            {
                look.isLongPress = false;
                look.isCollider = look.isOpen;
                look.isGrey = !look.isOpen;
            },
        },

        // units of other players
        Others = new() { decide = static look => look.LookAt(), findLabel = static () => SortType.Level },
        Met = new() { decide = static look => look.Rest(), findLabel = static () => SortType.Level },

        // selected units that the player might miss
        Valuables = new()
        {
            decide = static look =>
            {
                look.isCollider = false;
                if (!look.isSelecter) return;
                if (look.isInTeam || look.isLoved) (look.isUsing, look.isFavorite, look.isGrey) = (look.isInTeam, look.isLoved, true);
                else look.Collect(MostSold);
            },
        };

    private static void ShowPicture(UnitLook look)
    {
        look.Rest();
        look.label = "";
        look.isAbilityUp = look.canRaise;
    }
}
