/// <summary>A small icon. Something turns in its place until its picture is there.</summary>
public abstract class IconLoaderBase<T> : Component where T : IconLoadManagerBase<T>, new()
{
    private const float TurnsPerSecond = 1;

    public UITexture texture;
    [Optional] public UISprite loadingSprite;

    private int imageId;
    private bool isSetted = true;
    private Action loadedCallback;

    private static T manager => IconLoadManagerBase<T>.instance;

    /// <summary>0 for none.</summary>
    public void LoadIconTexture(int imageId, Action callback = null)
    {
        this.imageId = imageId;
        isSetted = imageId < 1;
        ShowPicture(false);
        loadedCallback = callback;
        if (isSetted) callback?.Invoke();
        else manager.LoadRequest(imageId);
    }

    private void ShowPicture(bool isShown)
    {
        texture.sceneObject.SetActive(isShown);
        if (loadingSprite != null) loadingSprite.sceneObject.SetActive(!isShown && !isSetted);
    }

    protected override void OnFrame()
    {
        if (isSetted) return;
        if (manager.GetState(imageId) != IconLoadManagerBase<T>.State.Loaded)
        {
            manager.LoadRequest(imageId); // somebody may have called it off
            if (loadingSprite != null) loadingSprite.transform.localEulerAngles -= new Vector3(0, 0, 360 * TurnsPerSecond * Time.delta);
            return;
        }
        isSetted = true;
        texture.mainTexture = manager.GetTexture(imageId);
        ShowPicture(true);
        loadedCallback?.Invoke();
    }
}
