public static partial class OnDemandManager
{
    /// <summary>What is fetched only when somebody goes where it is shown.</summary>
    public enum OnDemandType
    {
        None, ToHomeTop, ToUnitDetail, ToMix, ToEvolve, ToExceed, ToGlimmaxEvolve, ToRevertEvolve, ToGashaTop, ToGashaView, ToStory, ToBattle,
        ToBattleResult, ToSkillView, ToLeagueStartMatching, ToLeagueMatching, ToGashaBanner, ToGashaTopBanner, ToEventMissionBanner,
        ToTowerBanner, ToLeagueBanner,
    }
}
