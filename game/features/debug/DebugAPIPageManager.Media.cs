using System.Collections;

/// <summary>Plays all sounds and movies.</summary>
public partial class DebugAPIPageManager
{
    private const string MusicFolder = "sound/bgm/", MovieFolder = "crimovie/";
    private const int AboveAll = 4000;

    private static readonly (string name, float size)[] MovieSizes = [("100%", 1), ("75%", 0.75f), ("50%", 0.5f)];

    private CriMovieViewer planePlayer;
    private int movieSize;
    private bool isTall = true;

    private static IEnumerable<string> BundlesIn(string folder) =>
        (nm.asset_bundle_list ?? []).Select(static bundle => bundle.asset_path).Where(path => path.StartsWith(folder));

    private void ShowSounds()
    {
        var player = CriAudioManager.instance;
        menuList.Show([
            new("停止", () => player.StopAll(isForced: false)),
            .. BundlesIn(MusicFolder).Select(static path => Path.GetFileName(path))
                .Select(name => new DebugRow(name, () => player.PlayBGM(name), static () => "BGM")),
            .. player.cueNames.Select(name => name.StartsWith("voice", StringComparison.OrdinalIgnoreCase)
                ? new DebugRow(name, () => player.PlayVOICE(name, null), static () => "VOICE")
                : name.StartsWith("JG", StringComparison.OrdinalIgnoreCase) ? new(name, () => player.PlayJG(name), static () => "JG")
                    : new(name, () => player.PlaySE(name), static () => "SE")),
        ]);
    }

    private void ShowMovies() => menuList.Show([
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
        .. BundlesIn(MovieFolder).Select(path => new DebugRow(Path.GetFileNameWithoutExtension(path), () => StartRoutine(PlayMovie(path)),
            () => CriMovieManager.GetDeployedUsmFileNames().Contains(CriMovieManager.GetUsmFileName(path)) ? "✓" : "")),
    ]);

    /// <summary>Repeats the movie until another one is selected.</summary>
    private IEnumerator PlayMovie(string path)
    {
        yield return OnDemandManager.LoadCriMovies([path]);
        StopMovie();
        planePlayer = new SceneObject("movie") { layer = rootPageMenu.sceneObject.layer }.Add<CriMovieViewer>();
        planePlayer.startingRenderQueue = AboveAll;
        planePlayer.SetParent(rootPageMenu, 0);
        planePlayer.SetMoviePath(CriMovieManager.GetUsmPath() + CriMovieManager.GetUsmFileName(path));
        planePlayer.PlayMovie();
        SetMovieScale();
        menuList.Refresh();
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

    private void StopMovie()
    {
        if (planePlayer != null) Destroy(planePlayer.sceneObject);
        planePlayer = null;
    }
}
