/// <summary>Knows what a page shows that isn't on the device from the start, such as the pictures on cards.</summary>
public static partial class OnDemandManager
{
    public enum OnDemandType
    {
        None, ToHomeTop, ToUnitDetail, ToMix, ToEvolve, ToExceed, ToGlimmaxEvolve, ToRevertEvolve, ToGashaTop, ToGashaView, ToStory, ToBattle,
        ToBattleResult, ToSkillView, ToLeagueStartMatching, ToLeagueMatching, ToGashaBanner, ToGashaTopBanner, ToEventMissionBanner,
        ToTowerBanner, ToLeagueBanner,
    }

    /// <summary>The page may need something first.</summary>
    public static bool IsOnDemand(TransitMode mode) => false;

    /// <summary>
    /// Calls through if all is there. Else calls pre within the call, so that the caller can lead to the download, and post when that has
    /// ended.
    /// </summary>
    public static void OnDemand(TransitMode mode, Action pre, Action post, Action through) => through?.Invoke();

    /// <summary>Fetches it while the page stays.</summary>
    public static void OnDemand(OnDemandType type, Action callback) => callback?.Invoke();
}
