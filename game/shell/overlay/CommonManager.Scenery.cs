using static SceneList;
using static TransitMode;

/// <summary>Which picture and which clouds belong to a scene.</summary>
public partial class CommonManager
{
    [Flags]
    private enum Clouds { None, Above = 1, Below = 2, High = 4 }

    private const Clouds Usual = Clouds.Below | Clouds.High;

    /// <summary>A picture that is built in, or else the number of one that comes from the bundles. Without either nothing is shown.</summary>
    private readonly record struct Scenery(string built, int image, Clouds clouds, Clouds cloudsOfLoaded);

    private static readonly Scenery
        Common = new("backgroundCommon", 101, Usual, Usual), Arena = new("backgroundArena", 1000, Usual, Usual),
        Tower = new("backgroundTower", 1003, Usual, Usual), League = new("backgroundLeague", 1004, Usual, Usual),
        Result = new("backgroundBattleResult", 1002, Usual, Clouds.None);

    /// <summary>Before there are bundles the notes stand where the title does.</summary>
    private static Scenery SceneryOf(SceneList scene, TransitMode page) => scene switch
    {
        SceneNotes or SceneTitle => new("backgroundTitle", 2000, Clouds.None, Clouds.None),
        SceneGacha => new("backgroundWhite", 0, Usual, Usual),
        SceneGashaView or SceneBoot => new("backgroundWhite", 0, Clouds.None, Clouds.None),
        SceneBattle or SceneBattleLoader => default,
        SceneGachaResult => new("backgroundUnitDetail", 1001, Clouds.None, Usual),
        SceneUnitDetail => new("backgroundUnitDetail", (int)ed.getUnitDetailBgTextureID, Clouds.None, Usual),
        SceneMission => Common with { clouds = Usual | Clouds.Above, cloudsOfLoaded = Usual | Clouds.Above },
        SceneHome or SceneShop or SceneTavolen => Common,
        SceneStoryPlayer => Common with { clouds = Clouds.None, cloudsOfLoaded = Clouds.None },
        SceneUnit when page is Unit_PvPNoSelectOne or Unit_PvPSelectOne or Unit_PvPAddMulti => Arena,
        SceneUnit when IsTowerTeam(page) => Tower,
        SceneUnit when IsLeagueTeam(page) => League,
        SceneUnit => Common,
        SceneArena => Arena,
        SceneTower => Tower,
        SceneLeague => League,
        SceneBattleResult or SceneLeagueResult => Result,
        _ => Common with { clouds = Clouds.Below, cloudsOfLoaded = Clouds.Below },
    };

    private static bool IsTowerTeam(TransitMode page) => page is Unit_TowerSelectOne or Unit_TowerAddMulti;
    private static bool IsLeagueTeam(TransitMode page) => page is Unit_LeagueSelectOne or Unit_LeagueAddMulti;

    /// <summary>What only the tower's and the league's places have.</summary>
    [Optional] public SceneObject towerUxRoot, leagueUxRoot;

    public void SetTowerUx(SceneList scene, TransitMode mode)
    {
        if (towerUxRoot != null) towerUxRoot.SetActive(scene == SceneTower || scene == SceneUnit && IsTowerTeam(mode));
    }

    public void SetLeagueUx(SceneList scene, TransitMode mode)
    {
        if (leagueUxRoot != null) leagueUxRoot.SetActive(scene == SceneLeague || scene == SceneUnit && IsLeagueTeam(mode));
    }
}
