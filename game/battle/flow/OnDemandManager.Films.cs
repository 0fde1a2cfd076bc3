using System.Collections;
using static GameConfig;

/// <summary>The movies that announce techniques. They are downloaded in bundles, and stored in separate files before they play.</summary>
public static partial class OnDemandManager
{
    private static IEnumerable<string> GetCriUnitAssetPaths(Unit unit) =>
        MovieCutIn.SplitNames(unit.criId_2).Append(unit.criId).Where(static name => name != "")
        .Select(static name => GetSpriteAssetPath(SpriteAssetType.CriMovie, name).ToLowerInvariant());

    private static IEnumerable<string> GetUnitCriMoviePaths() => GetBattleUnits().SelectMany(GetCriPaths);

    private static IEnumerable<string> GetMissionCriMoviePaths() =>
        ed.GetMissionInfo(ed.missionId) != null && ed.onDemandMissionDataList.TryGetValue(ed.missionId, out var needs)
        ? needs.enemyUnitIds.Distinct().SelectMany(static enemy => GetCriPaths((uint)enemy)) : [];

    private static IEnumerable<string> GetCriPaths(uint id) => ed.IsExistUnit(id) ? GetCriUnitAssetPaths(ed.GetUnit(id, BattleMode.Normal)) : [];

    private static IEnumerable<string> GetCriMoviePaths() => GetUnitCriMoviePaths().Concat(GetMissionCriMoviePaths());

    /// <summary>Loads the movies of the battle that begins.</summary>
    public static IEnumerator LoadCriMovie() => LoadCriMovies(GetCriMoviePaths());

    public static IEnumerator LoadCriMovie(Unit unit) => LoadCriMovies(GetCriUnitAssetPaths(unit));

    public static IEnumerator LoadCriMovies(IEnumerable<string> paths)
    {
        foreach (var bundle in GetAssetBundleAssetDatas(paths).Where(static bundle => CriMovieManager.IsDeployUsm(bundle.asset_name, bundle.utc)))
            yield return ABRManager.instance.ResourceLoadCoroutine<DataAsset>(bundle, true, false, true, CriMovieManager.DeployUsm, null);
    }
}
