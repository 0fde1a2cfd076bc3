using static ABRManager;

/// <summary>Shows pictures with tips for waiting times, and changes them every few seconds.</summary>
public sealed class TipsManager : Component
{
    private const float IMAGE_CHANGE_TIME = 5;
    private const int Width = 750, Height = 422;

    public Transform root;
    public List<int> imageIds = [];

    private UITexture shown;
    private int shownId;
    private float timer = IMAGE_CHANGE_TIME;

    protected override void OnFrame()
    {
        if (imageIds.Count == 0 || (timer += Time.delta) < IMAGE_CHANGE_TIME) return;
        timer = 0;
        var others = imageIds.FindAll(id => id != shownId);
        LoadImage((others.Count > 0 ? others : imageIds)[Random.Shared.Next(Math.Max(1, others.Count))]);
    }

    /// <param name="loaded">Called with the picture's object, unless the picture isn't downloaded yet.</param>
    public void LoadImage(int imageId, Action<Transform> loaded = null)
    {
        var bundles = ABRManager.instance;
        bundles.StartRoutine(bundles.LoadCommonTextureMaterialCoroutine(CommonTextureType.Tips, imageId, material =>
        {
            if (root == null || material.mainTexture == Texture.white) return; // the page was closed, or the picture isn't downloaded yet
            if (shown != null) UnloadImage(shownId);
            var place = new SceneObject($"image_{imageId}") { layer = sceneObject.layer };
            place.transform.SetParent(root);
            (shown, shownId) = (place.Add<UITexture>(), imageId);
            (shown.width, shown.height) = (Width, Height);
            shown.material = material;
            loaded?.Invoke(place.transform);
        }));
    }

    public void UnloadImage(int imageId)
    {
        ABRManager.instance.UnloadCommonTextureMaterial(imageId);
        if (imageId == shownId && shown != null) DestroyTextureObject(shown.transform);
    }

    public void UnloadAllImages()
    {
        if (!ABRManager.isInstance) return;
        if (shown != null) UnloadImage(shownId);
        ABRManager.instance.UnloadCommonTextureMaterial(CommonTextureType.Tips);
    }

    protected override void OnDestroyed() => UnloadAllImages();

    [Offered]
    public void Destroy() => UnloadAllImages();
}
