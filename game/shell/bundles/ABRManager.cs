/// <summary>Fetches bundles from the server, opens them for all who need them, and closes them when nobody does.</summary>
public partial class ABRManager : SingleObject<ABRManager>
{
    public static void UnloadAssetBundle(string path) { }

    /// <summary>Closes what nobody holds.</summary>
    public static void UnloadNonReferencedAssetBundle() { }

    public static void UnloadUnusedAssets() { }
}
