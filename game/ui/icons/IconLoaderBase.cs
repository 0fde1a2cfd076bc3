/// <summary>One of the many pictures in a list, in the size of its widget. A rotating sprite is shown until it is loaded.</summary>
public abstract class IconLoaderBase<TId, T> : Component where T : IconLoadManagerBase<TId, T>, new()
{
    private const float TurnsPerSecond = 1;

    [Optional("the widget beside it")] public UITexture texture;
    [Optional("nothing: pictures of the program's own bundles come within some frames")] public UISprite loadingSprite;

    private TId imageId;
    private bool isSetted = true;
    private Action loadedCallback;

    /// <summary>A picture that is already loaded is shown immediately, since lists update all their rows when one is selected.</summary>
    protected void Load(TId imageId, Action callback)
    {
        var manager = IconLoadManagerBase<TId, T>.instance;
        if (manager.GetTexture(imageId) is var picture && picture != null)
        {
            Show(picture, callback);
            return;
        }
        (this.imageId, loadedCallback) = (imageId, callback);
        Put(null, isSetted: false);
        manager.LoadRequest(imageId);
    }

    /// <param name="picture">Null for none.</param>
    protected void Show(Texture picture, Action callback)
    {
        Put(picture, isSetted: true);
        callback?.Invoke();
    }

    private void Put(Texture picture, bool isSetted)
    {
        enabled = !(this.isSetted = isSetted);
        if (texture == null) texture = Get<UITexture>();
        texture.enabled = picture != null;
        if (picture != null) texture.mainTexture = picture;
        if (loadingSprite != null) loadingSprite.sceneObject.SetActive(!isSetted);
    }

    protected override void OnFrame()
    {
        if (isSetted) return;
        var manager = IconLoadManagerBase<TId, T>.instance;
        if (manager.GetTexture(imageId) is var picture && picture != null) Show(picture, loadedCallback);
        else
        {
            manager.LoadRequest(imageId); // the request may have been cancelled
            if (loadingSprite != null) loadingSprite.transform.localEulerAngles -= new Vector3(0, 0, 360 * TurnsPerSecond * Time.delta);
        }
    }
}
