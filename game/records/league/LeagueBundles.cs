// The paths of the league's tables among the bundles. Each table is one file, and all are in the same folder.

public static class RTPvPChampSeasonListAsset
{
    public static string GetResourceDir() => "RTPvPChampDataBin/";
    public static string GetResourceName() => "RTPvPChampSeasonList.bytes";
    public static string GetResourcePath() => GetResourceDir() + GetResourceName();
}

public static class LeagueParamDataAsset
{
    public static string GetBinDirectory() => RTPvPChampSeasonListAsset.GetResourceDir();
    public static string GetBinName() => "RTPvPChampParamData.bytes";
}

public static class RTPvPChampLeagueListAsset
{
    public static string GetResourcePath() => RTPvPChampSeasonListAsset.GetResourceDir() + "RTPvPChampLeagueList.bytes";
}

public static class RTPvPChampTitleListAsset
{
    public static string GetResourcePath() => RTPvPChampSeasonListAsset.GetResourceDir() + "RTPvPChampTitleList.bytes";
}

public static class RTPvPChampTitleRewardAsset
{
    public static string GetAssetBinDir() => RTPvPChampSeasonListAsset.GetResourceDir();
    public static string GetAssetName() => "RTPvPChampTitleRewardDataList.bytes";
}

public static class RTPvPChampRankingListAsset
{
    public static string GetResourcePath() => RTPvPChampSeasonListAsset.GetResourceDir() + "RTPvPChampRankingDataList.bytes";
}

public static class RTPvPChampItemAsset
{
    public static string GetFilePrefix() => "RTPvPChampItemData";
    public static string GetAssetBundlePath() => $"{RTPvPChampSeasonListAsset.GetResourceDir()}{GetFilePrefix()}.bytes";
}
