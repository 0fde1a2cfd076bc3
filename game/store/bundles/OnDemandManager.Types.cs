public static partial class OnDemandManager
{
    /// <summary>Places whose content is only downloaded when the player goes there.</summary>
    public enum OnDemandType
    {
        None, ToHomeTop, ToUnitDetail, ToMix, ToEvolve, ToExceed, ToGlimmaxEvolve, ToRevertEvolve, ToGashaTop, ToGashaView, ToStory, ToBattle,
        ToBattleResult, ToSkillView, ToLeagueStartMatching, ToLeagueMatching, ToGashaBanner, ToGashaTopBanner, ToEventMissionBanner,
        ToTowerBanner, ToLeagueBanner,
    }
}
