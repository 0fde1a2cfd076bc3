using System.Collections;

/// <summary>Loads the pictures of lists. Some loads start in each frame, and each picture is loaded once for all widgets that show it.</summary>
/// <typeparam name="TId">The type that identifies a picture.</typeparam>
public abstract class IconLoadManagerBase<TId, T> : SingleObject<T> where T : IconLoadManagerBase<TId, T>, new()
{
    public enum State { None, Loading, Loaded }

    private readonly Dictionary<TId, Texture> textures = [];
    private readonly HashSet<TId> loadings = [];
    private Queue<TId> queue = new();

    /// <summary>How many loads start in a frame.</summary>
    protected virtual int OnMaxUpdateQueue => 3;

    protected abstract IEnumerator OnLoadTextureCoroutine(TId imageId, Action<Texture> callback);

    public State GetState(TId imageId) =>
        GetTexture(imageId) != null ? State.Loaded : loadings.Contains(imageId) || queue.Contains(imageId) ? State.Loading : State.None;

    public void LoadRequest(TId imageId)
    {
        if (GetState(imageId) == State.None) queue.Enqueue(imageId);
    }

    /// <summary>Returns null until the picture is loaded.</summary>
    public Texture GetTexture(TId imageId) => textures.GetValueOrDefault(imageId);

    /// <summary>If there already is a picture, it is kept.</summary>
    public void SetTexture(TId imageId, Texture texture)
    {
        if (GetTexture(imageId) == null) textures[imageId] = texture;
    }

    /// <summary>Cancels all waiting requests except the given ones. Running loads continue.</summary>
    public void CancelLoadRequest(IEnumerable<TId> imageIds) => queue = new(queue.Intersect(imageIds));

    /// <summary>Removes all pictures. Widgets that show one of them keep it.</summary>
    public void DestoryTextures()
    {
        StopAllRoutines();
        loadings.Clear();
        queue.Clear();
        textures.Clear();
    }

    protected override void OnFrame()
    {
        for (int i = OnMaxUpdateQueue; i > 0 && queue.TryDequeue(out var imageId); i--) LoadTexture(imageId);
    }

    /// <summary>Starts immediately, before the waiting requests.</summary>
    public void LoadTexture(TId imageId)
    {
        if (GetState(imageId) != State.None) return;
        loadings.Add(imageId);
        StartRoutine(OnLoadTextureCoroutine(imageId, texture =>
        {
            SetTexture(imageId, texture);
            loadings.Remove(imageId);
        }));
    }
}
