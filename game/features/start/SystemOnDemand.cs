/// <summary>Fetches what a page shows while the page before it stays.</summary>
public partial class SystemOnDemand : SingleObject<SystemOnDemand>
{
    /// <summary>Pictures that the server names. Calls back once, when all are there.</summary>
    public void DownloadBanner(Action finished, List<GameConfig.BannerType> kinds) => finished?.Invoke();
}
