using System.Collections;

/// <summary>Pictures with tips during the download. They change by themselves, unless the player touches the screen.</summary>
public partial class DownLoaderPageManager
{
    private const float TipTime = 4, FirstTime = 3;
    private const int FirstPicture = 2100;

    public LoadingRollListAdviser rollListAdviser;
    public UITexture tip;

    private float changeImageTime, shownTime;

    /// <summary>Whether the first tip was visible long enough for new players, or the player has touched the screen.</summary>
    private bool IsTipRead => shownTime >= FirstTime || Touches.all.Count > 0;

    /// <summary>Loads one picture in each frame, so that the progress bar doesn't stop.</summary>
    private IEnumerator LoadImages()
    {
        // Finds all names first, since new lists may arrive in the meantime.
        var paths = GameConfig.downLoadTipsTitleList.Select(static (_, i) =>
            ResourceManager.instance.GetTextureAssetName(ResourceManager.TextureNamesType.CommonTextures, FirstPicture + i)).ToList();
        foreach (string path in paths)
        {
            var picture = tip.Copy(rollListAdviser.contents);
            picture.transform.localPosition = new Vector3(picture.width * paths.IndexOf(path), 0);
            yield return ABRManager.instance.ResourceLoadCoroutine<Texture>(path, Path.GetFileName(path), true, false, false,
                found => picture.mainTexture = found, null);
            yield return null;
        }
        rollListAdviser.wrapContent.Arrange();
        rollListAdviser.Initialize(0);
    }

    private void UpdateChangeImage()
    {
        shownTime += Time.unscaledDelta;
        changeImageTime = Touches.all.Count > 0 ? 0 : changeImageTime + Time.unscaledDelta;
        if (changeImageTime >= TipTime) ImageMove(1);
    }

    public void OnClickLeftArrow() => Turn(-1);
    public void OnClickRightArrow() => Turn(1);

    private void Turn(int direction)
    {
        Play(SE_Type.SE_SELECT);
        ImageMove(direction);
    }

    private void ImageMove(int direction)
    {
        changeImageTime = 0;
        rollListAdviser.ImageMove(direction);
    }
}
