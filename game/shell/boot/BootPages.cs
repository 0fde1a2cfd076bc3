using static SceneList;
using static TransitMode;

/// <summary>The pages of the start, before there is anything to show.</summary>
internal static class BootPages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneBoot)
        {
            music = null, scenery = Scenery.White, hasBackground = false, layers = Layers.Scenery, hasBars = false, isPassedThrough = true, savesTeams = true,
            pages =
            [
                new(Boot_Top) { backKey = BackKey.Locked },
                new(Boot_Connecting) { backKey = BackKey.Locked },
                new(Boot_Storage) { backKey = BackKey.Locked },
                new(Boot_SelectCountry) { backKey = BackKey.Locked },
                new(Boot_SelectServer) { backKey = BackKey.Locked },
                new(Boot_SelectLanguage) { backKey = BackKey.Locked },
                new(Boot_SplashImage) { backKey = BackKey.Locked },
                new(Boot_SelectConfirm), new(Boot_Retry),
            ],
        },
        new(SceneLauncher)
        {
            music = null,
        },
    ];
}
