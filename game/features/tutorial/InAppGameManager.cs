using System.Collections;
using Net;
using static GameConfig;

/// <summary>
/// A new player's first battle is played before anything is fetched: with a team that is lent to him, out of the bundles that came with
/// the program.
/// </summary>
public class InAppGameManager : SingleObject<InAppGameManager>
{
    public const string CRCListFileName = "assetbundlelist_param.json";

    private static ExternalData ed => ExternalData.instance;

    private List<AssetBundleCache> inAppGameCaches = [];
    private List<AssetBundleAssetData> inAppGameAssetBundles = [];
    private OrderedDictionary<string, CharaTeamMissionData> mainTeamData;
    private OrderedDictionary<string, CharaData> mainData;

    // ---- what came with the program -----------------------------------------------------------------------------

    /// <summary>Its catalogue becomes the one that counts.</summary>
    public IEnumerator LoadCRCList(Action done)
    {
        while (!AssetBundleCaching.isReady) yield return null;
        string file = Path.Combine(Folders.content, CRCListFileName);
        if (File.Exists(file)) inAppGameCaches = Json.ReadOrDefault<AssetBundleCaches>(File.ReadAllText(file))?.assetBundleCache ?? [];
        ABRManager.ApplyInAppGameAssetBundleList(inAppGameCaches);
        done();
    }

    public IEnumerator LoadAssetBundleList(Action<List<AssetBundleAssetData>> done)
    {
        while (!AssetBundleCaching.isReady) yield return null;
        string path = string.Format(ASSET_BUNDLE_FIRST_DATA_PATH, ed.languageName);
        var bundle = Bundle.OpenPacked(path);
        var list = bundle == null ? null : bundle.Load<DataAsset>(Path.GetFileName(path));
        inAppGameAssetBundles = list == null ? [] : ObfuscatedText.Decode(list.bytes).ListJsonUtilityToObject<AssetBundleAssetData>();
        NetworkManager.instance.SetAssetConvertData(inAppGameAssetBundles);
        done(inAppGameAssetBundles);
    }

    /// <summary>Puts the listed bundles where downloaded ones lie, one a frame. A file that can't be read or kept is fetched later.</summary>
    public IEnumerator LoadLocalDataList(Action done)
    {
        foreach (var row in inAppGameAssetBundles)
        {
            if (ABRManager.IsCached(row)) continue;
            Keep(row);
            yield return null;
        }
        AssetBundleCaching.SaveCacheList(true);
        done();
    }

    private static void Keep(AssetBundleAssetData row)
    {
        try
        {
            byte[] bytes = File.ReadAllBytes(Path.Combine(Folders.content, BundleInfo.FileOf(row.asset_path)));
            AssetBundleCaching.SaveToCache(row.asset_path, ABRManager.GetAssetBundleHash(row.asset_path), ABRManager.GetAssetBundleCRC(row.asset_path), bytes);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException) { Log.Error($"{row.asset_path} can't be kept", exception); }
    }

    // ---- the team that is lent ----------------------------------------------------------------------------------

    public void LoadTeam(OrderedDictionary<string, CharaTeamMissionData> team, OrderedDictionary<string, CharaData> units)
    {
        var player = ed.userInfo.playerData;
        if (mainData == null) (mainTeamData, mainData) = (player.u_chara_team_mission, player.u_chara);
        (player.u_chara_team_mission, player.u_chara) = (team, units);
    }

    /// <summary>The player has his own team and units again. Without a loan nothing changes.</summary>
    public void RevertMasterAssetBundleList()
    {
        if (mainData == null) return;
        var player = ed.userInfo.playerData;
        (player.u_chara_team_mission, player.u_chara) = (mainTeamData, mainData);
        (mainTeamData, mainData) = (null, null);
    }
}
