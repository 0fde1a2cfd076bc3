using System.Collections;

/// <summary>Loads the pictures that lists show: a few begin in each frame, and each is loaded once for all who show it.</summary>
/// <typeparam name="TId">What tells one from another.</typeparam>
public abstract class IconLoadManagerBase<TId, T> : SingleObject<T> where T : IconLoadManagerBase<TId, T>, new()
{
    public enum State { None, Loading, Loaded }

    private readonly Dictionary<TId, Texture> textures = [];
    private readonly HashSet<TId> loadings = [];
    private Queue<TId> queue = new();

    /// <summary>How many begin in a frame.</summary>
    protected virtual int OnMaxUpdateQueue => 3;

    protected abstract IEnumerator OnLoadTextureCoroutine(TId imageId, Action<Texture> callback);

    public State GetState(TId imageId) =>
        GetTexture(imageId) != null ? State.Loaded : loadings.Contains(imageId) || queue.Contains(imageId) ? State.Loading : State.None;

    public void LoadRequest(TId imageId)
    {
        if (GetState(imageId) == State.None) queue.Enqueue(imageId);
    }

    /// <summary>Null until it is here.</summary>
    public Texture GetTexture(TId imageId) => textures.GetValueOrDefault(imageId);

    /// <summary>The first one stays.</summary>
    public void SetTexture(TId imageId, Texture texture)
    {
        if (GetTexture(imageId) == null) textures[imageId] = texture;
    }

    /// <summary>Of those that wait, only these are still wanted. What is on its way comes.</summary>
    public void CancelLoadRequest(IEnumerable<TId> imageIds) => queue = new(queue.Intersect(imageIds));

    /// <summary>Forgets them; who shows one keeps it.</summary>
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

    /// <summary>At once, past those that wait.</summary>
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
