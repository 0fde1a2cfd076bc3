using System.Collections;

/// <summary>Lists all movies in a menu of the developers' desk, and repeats the selected one above it.</summary>
public sealed class MovieTestPlay : Component
{
    private const string MovieFolder = "crimovie/";
    private const int AboveAll = 4000;

    private static readonly (string name, float size)[] MovieSizes = [("100%", 1), ("75%", 0.75f), ("50%", 0.5f)];

    public Transform rootPageMenu;
    public DebugMenuList menuList;

    private CriMovieViewer planePlayer;
    private int movieSize;
    private bool isTall = true;

    public void Show() => menuList.Show([
        new("停止", StopMovie),
        new("サイズ", () =>
        {
            movieSize = (movieSize + 1) % MovieSizes.Length;
            SetMovieScale();
        }, () => MovieSizes[movieSize].name),
        new("縦横比", () =>
        {
            isTall = !isTall;
            SetMovieScale();
        }, () => isTall ? "1:2" : "1:1"),
        .. CollectUsmFiles().Select(path => new DebugRow(Path.GetFileNameWithoutExtension(path), () =>
            {
                StopMovie();
                StartRoutine(PlayMovie(path));
            },
            () => CriMovieManager.GetDeployedUsmFileNames().Contains(CriMovieManager.GetUsmFileName(path)) ? "✓" : "")),
    ]);

    private static IEnumerable<string> CollectUsmFiles() =>
        (NetworkManager.instance.asset_bundle_list ?? []).Select(static bundle => bundle.asset_path).Where(static path => path.StartsWith(MovieFolder));

    private IEnumerator PlayMovie(string path)
    {
        yield return OnDemandManager.LoadCriMovies([path]);
        planePlayer = new SceneObject("movie") { layer = rootPageMenu.sceneObject.layer }.Add<CriMovieViewer>();
        planePlayer.startingRenderQueue = AboveAll;
        planePlayer.SetParent(rootPageMenu, 0);
        planePlayer.SetMoviePath(CriMovieManager.GetUsmPath() + CriMovieManager.GetUsmFileName(path));
        planePlayer.PlayMovie();
        SetMovieScale();
        menuList.UpdateListState();
        var played = planePlayer;
        while (played != null && !played.isFailed)
        {
            if (played.IsPlayEnd()) played.PlayMovie();
            yield return null;
        }
    }

    private void SetMovieScale()
    {
        if (planePlayer != null) planePlayer.movieScale = new Vector2(1, isTall ? 2 : 1) * MovieSizes[movieSize].size;
    }

    /// <summary>Also stops a movie that is still loading.</summary>
    public void StopMovie()
    {
        StopAllRoutines();
        if (planePlayer != null) Destroy(planePlayer.sceneObject);
        planePlayer = null;
    }
}
