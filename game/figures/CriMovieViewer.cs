/// <summary>Shows a movie on a quad, at the size that the movie defines. It follows the battle's speed, and is only visible while it plays.</summary>
public sealed class CriMovieViewer : Component
{
    private enum Status { Stop, Ready, Playing, PlayEnd, Error }

    /// <summary>Rotated by 180 degrees, because both scales are negative.</summary>
    private static readonly Vertex[] Corners =
    [
        new(new(0.5f, 0.5f), new(0, 0), Color.white), new(new(0.5f, -0.5f), new(0, 1), Color.white),
        new(new(-0.5f, 0.5f), new(1, 0), Color.white), new(new(-0.5f, -0.5f), new(1, 1), Color.white),
    ];

    [NotKept] public int startingRenderQueue = 3000;
    /// <summary>Multiplied by the movie's own size.</summary>
    [NotKept] public Vector2 movieScale = Vector2.one;

    private MeshRenderer quad;
    private string path = "";
    private MovieFile film;
    private Texture texture;
    private Status status;
    private bool isPause;
    private float time;
    private int shown;

    /// <summary>Whether the movie can't be shown. It never reaches its end then.</summary>
    public bool isFailed => status == Status.Error;

    protected override void OnCreated()
    {
        quad = sceneObject.Add<MeshRenderer>();
        quad.mesh = new() { vertices = Corners, triangles = [2, 0, 3, 1, 3, 0] };
        quad.material = new("Unlit/Transparent Colored");
        quad.enabled = false;
    }

    public void SetParent(Transform parent, float depth)
    {
        transform.SetParent(parent);
        (transform.localPosition, transform.localRotation, transform.localScale) = (new(0, 0, depth), Quaternion.identity, Vector3.one);
    }

    // ---- playing ------------------------------------------------------------------------------------------------

    public void SetMoviePath(string path) => this.path = path;

    /// <summary>Loads the movie. It starts with the next frame.</summary>
    public bool PlayMovie()
    {
        PlayStop();
        Forget();
        try
        {
            film = new(File.ReadAllBytes(path));
            quad.material.mainTexture = texture = film.MakeTexture();
            (time, shown, status) = (0, 0, Status.Ready);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or InvalidDataException) { Fail(exception); }
        return true;
    }

    public bool IsPlay() => status == Status.Playing;

    /// <summary>Pauses and hides the movie from the next frame on, or continues it.</summary>
    public void PlayPause(bool pause) => isPause = pause;

    [Offered]
    public bool IsPause() => isPause;

    public void PlayStop()
    {
        if (!IsPlay()) return;
        status = Status.Stop;
        quad.enabled = false;
    }

    public bool IsPlayEnd() => status == Status.PlayEnd;

    protected override void OnFrame()
    {
        if (status == Status.Ready) status = Status.Playing;
        else if (status == Status.Playing) Go();
    }

    private void Go()
    {
        quad.enabled = !isPause;
        if (isPause) return;
        transform.localScale = new(-film.width * movieScale.x, -film.height * movieScale.y, 1);
        quad.material.renderQueue = startingRenderQueue;
        int wanted = (int)(time * film.rate);
        if (wanted >= film.count)
        {
            status = Status.PlayEnd;
            quad.enabled = false;
            return;
        }
        try { film.Show(texture, shown, wanted); }
        catch (InvalidDataException exception) { Fail(exception); }
        shown = wanted;
        time += Time.delta;
    }

    private void Fail(Exception reason)
    {
        Log.Error($"{Path.GetFileName(path)} can't be shown: {reason.Message}");
        status = Status.Error;
        quad.enabled = false;
    }

    protected override void OnDestroyed()
    {
        Forget();
        Destroy(quad.mesh);
        Destroy(quad.material);
    }

    private void Forget()
    {
        Destroy(texture);
        (film, texture) = (null, null);
    }
}
