using Net;
using static SceneList;
using static TransitMode;

/// <summary>Where the modes' buttons and the banners lead.</summary>
public partial class UIManager
{
    /// <summary>The league match that begins is one against the computer.</summary>
    public bool isStartMatchingCpu { get; set; }

    public void OnClickArena() => Go(SceneArena, Arena_Top);
    public void OnClickTower() => Go(SceneTower, Tower_Top);
    public void OnClickLeague() => Go(SceneLeague, League_Top);

    /// <summary>Only known scenes and web addresses are followed.</summary>
    public void OnClickHomeBanner(BannerData banner)
    {
        if (!string.IsNullOrEmpty(banner.url)) OpenBrowser(banner.url);
        else LoadSceneFromString(banner.scene);
    }

    /// <summary>Follows a link into the game.</summary>
    public void LoadSceneFromString(string link)
    {
        if (TransitParam.GetSceneJumpParam(link) is { } target) sm.LoadScene(target, false, false);
    }

    public static void OpenBrowser(string url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp))
            Services.device.Open(url);
        else Log.Warning($"{url} isn't a web address");
    }
}
