using static InfiniteScrollItemBase;

/// <summary>What a use decides, and the uses that several features share.</summary>
public sealed partial class UnitUse
{
    /// <summary>As many can be sent away at once.</summary>
    public const int MostSold = 20;

    /// <summary>What a portrait shows, and whether it is grey. Without it one sees only who it is.</summary>
    public Action<UnitLook> decide { get; init; } = static look =>
    {
        look.Rest();
        look.isCollider = false;
        look.isPlain = true;
        look.label = "";
    };

    /// <summary>What a tap does. Places of teams are filled by themselves.</summary>
    public Action<UnitIconBase> choose { get; init; } = static _ => { };
    /// <summary>The value below the portraits in lists of players.</summary>
    public Func<SortType> findLabel { get; init; } = static () => SortType.None;

    /// <summary>The player carries units from place to place.</summary>
    public bool isCarried { get; init; }
    /// <summary>New units are marked.</summary>
    public bool showsNew { get; init; }
    /// <summary>After training, portraits say whether the unit is ready for its next step.</summary>
    public bool tellsNextStep { get; init; }

    public static readonly UnitUse
        // nothing but the unit, its picture, or the picture and the level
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

        // teams: one's own and those of others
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

        // other players' units
        Others = new() { decide = static look => look.LookAt(), findLabel = static () => SortType.Level },
        Met = new() { decide = static look => look.Rest(), findLabel = static () => SortType.Level },

        // those among the chosen ones whom the player might miss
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
