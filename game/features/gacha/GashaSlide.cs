/// <summary>A picture of a draw. What it is told about fingers goes to the row of pictures in which it stands.</summary>
public abstract class GashaSlide : LanguageUtil
{
    private GashaDetailRollListAdviser row => GetAbove<GashaDetailRollListAdviser>();

    public void OnPress(bool isDown) => row.OnPress(isDown);
    public void OnDrag() => row.OnDrag();
}

/// <summary>The banner that the server has sent for a draw, large.</summary>
public sealed class BannerRareGashaBase : GashaSlide
{
    public UITexture uiTexture;

    /// <summary>A picture that hasn't come leaves the paper empty.</summary>
    public void Initialize(ushort bannerId)
    {
        if (ed.banners.IsCache(bannerId)) uiTexture.mainTexture = ed.banners[bannerId];
    }
}
