using System.Collections;

/// <summary>Loads the pictures of many small icons, a few in each frame, and each once for all who show it.</summary>
public abstract class IconLoadManagerBase<T> : SingleObject<T> where T : IconLoadManagerBase<T>, new()
{
    public enum State { None, Loading, Loaded }

    private readonly Dictionary<int, Texture> textures = [];
    private readonly HashSet<int> loadings = [];
    private Queue<int> queue = new();

    /// <summary>How many begin in a frame.</summary>
    protected abstract int OnMaxUpdateQueue();

    protected abstract IEnumerator OnLoadTextureCoroutine(int imageId, bool isKeep, Action<Texture> callback);

    public State GetState(int imageId) =>
        textures.ContainsKey(imageId) ? State.Loaded : loadings.Contains(imageId) || queue.Contains(imageId) ? State.Loading : State.None;

    public void LoadRequest(int imageId)
    {
        if (GetState(imageId) == State.None) queue.Enqueue(imageId);
    }

    public Texture GetTexture(int imageId) => textures.GetValueOrDefault(imageId);

    /// <summary>Of those that wait, only these are still wanted. What is on its way comes.</summary>
    public void CancelLoadRequest(IEnumerable<int> imageIds) => queue = new(queue.Intersect(imageIds));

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
        for (int i = OnMaxUpdateQueue(); i > 0 && queue.TryDequeue(out int imageId); i--)
        {
            loadings.Add(imageId);
            StartRoutine(OnLoadTextureCoroutine(imageId, true, texture =>
            {
                textures.TryAdd(imageId, texture);
                loadings.Remove(imageId);
            }));
        }
    }
}
