using Net;

/// <summary>The pictures of the server's banners.</summary>
public static class BannerPictures
{
    /// <summary>The picture in the player's language; null if there is none.</summary>
    public static Texture Find(BannerData banner)
    {
        var pictures = Bundle.OpenPacked($"banners/{ExternalData.instance.languageName}");
        return pictures == null ? null : pictures.Load<Texture>($"home_banner_{banner.banner_id}");
    }
}
