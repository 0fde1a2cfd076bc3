using System.Collections;

public partial class ABRManager
{
    /// <summary>A scout's large picture, cut out on transparent ground. One without a picture gets a white one, and so does everybody whose picture is lost.</summary>
    public IEnumerator LoadUnitCardTextureCoroutine(int imageId, Action<Texture> loaded)
    {
        Texture card = null;
        if (imageId > 0) yield return ResourceLoadCoroutine<Texture>($"unit/home/{imageId}", $"img_home_{imageId}", true, false, false, found => card = found, null);
        loaded?.Invoke(card != null ? card : Texture.white);
    }
}
