using static SceneList;
using static TransitMode;
using static UnitUse;

/// <summary>What lies over the scenes.</summary>
internal static class OverlayPages
{
    public static readonly SceneKind[] Scenes =
    [
        new(Back)
        {
            savesTeams = true,
            pages =
            [
                new(Transit_NONE),
            ],
        },
        new(None)
        {
            pages =
            [
                new(Common_MixRareConfirm) { units = Valuables },
            ],
        },
    ];
}
