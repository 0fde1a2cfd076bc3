/// <summary>A movie that announces a technique. Its frame appears first, stays while the movie plays, and then disappears.</summary>
public sealed class MovieCutIn
{
    public enum SecretPhase { Start, Loop, End, Exit }

    private const string FilmPart = "cri";
    private const float FilmDepth = 110;

    private static Texture clearTex;

    private readonly SpriteEffectController frame;
    private readonly CriMovieViewer movie;
    private SecretPhase secretPhase;

    /// <summary>Returns the path of a movie, or null if its file doesn't exist.</summary>
    public static string Find(string name) => !string.IsNullOrEmpty(name) && CriMovieManager.ExistUsm(CriMovieManager.GetUsmFileName(name))
        ? CriMovieManager.GetUsmPath() + CriMovieManager.GetUsmFileName(name) : null;

    /// <summary>Splits a text into the names between each "&amp;".</summary>
    public static string[] SplitNames(string names) => names.Split('&', StringSplitOptions.RemoveEmptyEntries);

    /// <param name="frame">The effect around the movie. It loops while the movie plays.</param>
    public MovieCutIn(SpriteEffectController frame, string file)
    {
        this.frame = frame;
        frame.SetActive(true);
        if (clearTex == null) clearTex = new(new Picture(1, 1, [0, 0, 0, 0])) { name = nameof(clearTex) };
        frame.TextureChange(0, clearTex);
        frame.transform.localScale = GameUtility.FitScaleScreenWidth();
        if (frame.sceneObject.FindBelow(FilmPart) is var place && place != null)
        {
            movie = new SceneObject("movie") { layer = frame.sceneObject.layer }.Add<CriMovieViewer>();
            movie.startingRenderQueue = frame.GetRenderQueue();
            movie.movieScale = new(1, 2);
            movie.SetParent(place.transform, FilmDepth);
        }
        Play(file);
    }

    /// <summary>Plays a movie. It can replace one that is still playing.</summary>
    public void Play(string file)
    {
        secretPhase = SecretPhase.Start;
        frame.PlayEffect("", nameof(SecretPhase.Start));
        if (movie == null) return;
        movie.SetMoviePath(file);
        movie.PlayMovie();
        movie.PlayPause(true);
    }

    public bool isOver => secretPhase == SecretPhase.Exit || frame == null;

    public void Pause(bool pause)
    {
        if (isOver) return;
        frame.Pause(pause);
        if (movie != null && secretPhase == SecretPhase.Loop) movie.PlayPause(pause);
    }

    /// <summary>Called once a frame.</summary>
    public void SecretCutInUpdate()
    {
        if (isOver) return;
        Pause(false);
        switch (secretPhase)
        {
            case SecretPhase.Start when !frame.isPlay:
                frame.PlayEffect(nameof(SecretPhase.Start), nameof(SecretPhase.End), loop: true, isRandomStart: false);
                secretPhase = SecretPhase.Loop;
                break;
            case SecretPhase.Loop when movie == null || movie.IsPlayEnd() || movie.isFailed:
                frame.PlayEffect(nameof(SecretPhase.End), "");
                secretPhase = SecretPhase.End;
                break;
            case SecretPhase.End when !frame.isPlay:
                if (movie != null) LiveObject.Destroy(movie.sceneObject); // the frame's animation is reused, but without the movie
                LiveObject.Destroy(frame.sceneObject);
                secretPhase = SecretPhase.Exit;
                break;
        }
    }
}
