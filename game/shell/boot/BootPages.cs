using static SceneList;
using static TransitMode;

/// <summary>The pages of the boot.</summary>
internal static class BootPages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneBoot)
        {
            music = null, scenery = Scenery.White, hasBackground = false, layers = Layers.Scenery, hasBars = false, isPassedThrough = true, savesTeams = true,
            pages =
            [
                new(Boot_Top) { refusesBackKey = true },
                new(Boot_Connecting) { refusesBackKey = true },
                new(Boot_Storage) { refusesBackKey = true },
                new(Boot_SelectCountry) { refusesBackKey = true },
                new(Boot_SelectServer) { refusesBackKey = true },
                new(Boot_SelectLanguage) { refusesBackKey = true },
                new(Boot_SplashImage) { refusesBackKey = true },
                new(Boot_SelectConfirm), new(Boot_Retry),
            ],
        },
        new(SceneLauncher)
        {
            music = null,
        },
    ];
}
