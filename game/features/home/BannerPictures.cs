using Net;

/// <summary>The pictures of the server's banners.</summary>
public static class BannerPictures
{
    /// <summary>Null if it hasn't come.</summary>
    public static Texture Find(BannerData banner) => null;
}
