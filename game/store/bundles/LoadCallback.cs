/// <summary>
/// Receives the asset of a bundle, or null if nothing was loaded. It must call <paramref name="finished"/> once. False means that the asset can't be used and
/// the bundle has to be loaded again, as after a failed download.
/// </summary>
public delegate void LoadCallback(ExternalData store, LiveObject asset, Action<bool> finished, AssetBundleAssetData bundle);
