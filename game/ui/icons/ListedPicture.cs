using System.Collections;

/// <summary>
/// One of the many pictures that a list shows, in the size that its widget has. In each frame only a few begin to load; a turning sign
/// stands in for those that wait.
/// </summary>
public abstract class ListedPicture : Component
{
    private const int MaxUpdateQueue = 3;
    private const float TurnsPerSecond = -1;

    private static int lastFrame, begun;

    [Optional("the widget beside it")] public UITexture texture;
    [Optional("nothing: pictures of the program's own bundles come within some frames")] public UISprite loadingSprite;

    private Func<Action<Texture>, IEnumerator> source;
    private Action loadedCallback;
    private bool isLoading;

    protected bool isThere => source == null && texture != null && texture.enabled && texture.mainTexture != null;

    /// <summary>Without a picture the widget is off, and the caller hears at once.</summary>
    protected void Show(int imageId, Func<Action<Texture>, IEnumerator> source, Action loaded)
    {
        if (texture == null) texture = Get<UITexture>();
        if (texture == null) return;
        texture.enabled = isLoading = false;
        (this.source, loadedCallback) = (source, loaded);
        enabled = true;
        if (imageId < 1) Finish();
    }

    /// <summary>What is here already waits for nobody.</summary>
    protected void Show(Texture picture, Action loaded)
    {
        if (texture == null) texture = Get<UITexture>();
        if (texture == null) return;
        (isLoading, loadedCallback) = (false, loaded);
        Put(picture);
    }

    protected override void OnFrame()
    {
        if (source == null) return;
        Turn();
        if (isLoading || !TakePlace()) return;
        isLoading = true;
        var wanted = source;
        StartRoutine(source(picture =>
        {
            if (source == wanted) Put(picture); // it may show another one by now
        }));
    }

    /// <summary>What loads ends with the object's sleep, and begins again.</summary>
    protected override void OnDisabled() => isLoading = false;

    private static bool TakePlace()
    {
        if (lastFrame != Time.frame) (lastFrame, begun) = (Time.frame, 0);
        return begun++ < MaxUpdateQueue;
    }

    private void Put(Texture picture)
    {
        texture.mainTexture = picture;
        texture.enabled = true;
        Finish();
    }

    private void Finish()
    {
        source = null;
        if (loadingSprite != null) loadingSprite.sceneObject.SetActive(false);
        enabled = false;
        loadedCallback?.Invoke();
    }

    private void Turn()
    {
        if (loadingSprite == null) return;
        loadingSprite.sceneObject.SetActive(true);
        loadingSprite.transform.localRotation = Quaternion.Euler(new Vector3(0, 0, (float)(Time.unscaledNow * TurnsPerSecond % 1 * 360)));
    }
}

/// <summary>A unit's portrait.</summary>
public sealed class UnitIconLoader : ListedPicture
{
    private int shown;

    /// <summary>Whose portrait stands there already keeps it: lists show all their units anew when one is chosen.</summary>
    public void LoadIconTexture(int imageId, Action callback = null)
    {
        if (imageId > 0 && imageId == shown && isThere) callback?.Invoke();
        else if (ABRManager.instance.FindUnitIconTexture(shown = imageId) is var picture && picture != null) Show(picture, callback);
        else Show(imageId, succeeded => ABRManager.instance.LoadUnitIconTextureCoroutine(imageId, true, succeeded), callback);
    }
}
