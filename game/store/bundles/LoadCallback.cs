/// <summary>
/// Takes in what a bundle held: the asset, or null if nothing was loaded. It answers once by <paramref name="finished"/>; false means
/// that the asset is of no use and the bundle has to come again, like one that failed to arrive.
/// </summary>
public delegate void LoadCallback(ExternalData store, LiveObject asset, Action<bool> finished, AssetBundleAssetData bundle);
