using System.Collections;

public partial class ResourceManager
{
    /// <summary>Loads everything that the league's pages need, and shows the player that something is loading.</summary>
    public IEnumerator LoadLeagueResources(uint _cycleId, uint _seasonId, Action succeeded, Action failed)
    {
        var (ed, bundles, isFailed) = (ExternalData.instance, ABRManager.instance, false);
        NetworkManager.overlay?.ConnectOpen();
        if (ed.leagueParamData == null)
            yield return bundles.LoadLeagueParamDataCoroutine(parameters => isFailed |= (ed.leagueParamData = parameters) == null,
                _ => ed.leagueParamData = new());
        if (ed.leagueSeasonDatas is not { Count: > 0 })
            yield return bundles.LoadLeagueSeasonDatasCoroutine(seasons =>
            {
                if (seasons == null) isFailed = true;
                else ed.leagueSeasonDatas = seasons;
            }, _ => isFailed = true);
        yield return ed.LoadLeagueSeasonResources(_cycleId, _seasonId, null, () => isFailed = true);
        NetworkManager.instance.ConnectClose(); // before the callback, since the request that it sends shows the sign again
        (isFailed ? failed : succeeded)?.Invoke();
    }
}
