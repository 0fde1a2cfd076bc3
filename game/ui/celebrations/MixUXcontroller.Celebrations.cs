using static GameConfig;

/// <summary>All celebrations.</summary>
public sealed partial class MixUXcontroller
{
    /// <summary>Beside the unit's level.</summary>
    private static readonly Vector3 cLevelUxOffset = new(105, -321, 0);

    private readonly UXPlayer
        abilityEf = new("ux_00002_abilityget", true, ObjectLayer.OverTopLayer),
        limitEf = new("ux_00009_limit", true, ObjectLayer.OverTopLayer),
        expressEf = new ExpressEffect("ux_00013_expressible", ObjectLayer.OverTopLayer, new(0, 330, 0)),
        luckUpEf = new("ux_00004_luck99", true, ObjectLayer.OverTopLayer),
        levelEf = new("ux_00001_levelup", false, ObjectLayer.OverTopLayer, cLevelUxOffset),
        rankUpEf = new("ux_00003_rankup", true, ObjectLayer.AppMainLayer),
        bsRankUpEf = new("ux_00003_rankup", true, ObjectLayer.AppOverLayer),
        floorUpEf = new("ux_00008_floor_rankup", true, ObjectLayer.OverTopLayer),
        missionEf = new("submission_kan_1", false, ObjectLayer.AppMainLayer) { stop = false, offsetFrame = 1 },
        promotionEf = new("ux_00014_promotion_battle", true, ObjectLayer.OverTopLayer),
        lPromotionEf = new("ux_00015_league_promotion_battle", true, ObjectLayer.OverTopLayer),
        challengeEf = new("ux_00016_challengeable", true, ObjectLayer.AppMainLayer),
        relegationEf = new("ux_00017_relegation", true, ObjectLayer.AppMainLayer),
        promotionSuccessEf = new("ux_00018_promotion_success", true, ObjectLayer.AppMainLayer),
        glimmaxAdvanceEF = new("ux_00022_advance_language", true, ObjectLayer.OverTopLayer),
        glimmaxRecessionEf = new("ux_00024_recession_language", true, ObjectLayer.OverTopLayer),
        panelMissionClearEf = new("ux_00025_panel_allclear", true, ObjectLayer.OverTopLayer),
        panelMissionCardEf = new ExpressEffect("ux_00026_panel_star", ObjectLayer.AppMainLayer);

    private readonly PromotionEffect lPromotionSuccessEf = new("ux_00019_league_promotion_success", ObjectLayer.AppMainLayer, new Vector3(0, 265, 0));

    /// <summary>By the ranks of the phantoms that are coming. 100 stands for several ranks.</summary>
    private readonly Dictionary<int, UXPlayer> phantomEfs = new()
    {
        [1] = new("genei_rank_b", true, ObjectLayer.AppMainLayer), [2] = new("rank_a", true, ObjectLayer.AppMainLayer),
        [100] = new("genei_rank_ab", true, ObjectLayer.AppMainLayer),
    };

    private IEnumerable<UXPlayer> players =>
    [
        abilityEf, limitEf, expressEf, luckUpEf, levelEf, rankUpEf, bsRankUpEf, floorUpEf, missionEf, promotionEf, lPromotionEf, challengeEf, relegationEf,
        promotionSuccessEf, glimmaxAdvanceEF, glimmaxRecessionEf, panelMissionClearEf, panelMissionCardEf, lPromotionSuccessEf, .. phantomEfs.Values,
    ];

    public void PlayAbilityUX(Action end) => PlayUX(abilityEf, end, SE_Type.SE_Ability_AUDIO);
    public void PlayLimitUX(Action end) => PlayUX(limitEf, end, SE_Type.SE_Ability_AUDIO);
    public void PlayLuckUpUX(Action end) => PlayUX(luckUpEf, end);
    public void PlayLevelUpUX(Action end) => PlayUX(levelEf, end, SE_Type.SE_RANK_UP_AUDIO);
    public void PlayRankUpUX(Action end) => PlayUX(rankUpEf, end);
    public void PlayBattleSkipRankUpUX(Action end) => PlayUX(bsRankUpEf, end);
    public void PlayFloorUpUX(Action end) => PlayUX(floorUpEf, end);
    public void PlayPanelMissionClearUX(Action end) => PlayUX(panelMissionClearEf, end);
    public void PlayDetailGlimmaxUX(bool isAdvance, Action end) => PlayUX(isAdvance ? glimmaxAdvanceEF : glimmaxRecessionEf, end);

    public void PlayPhantomUX(int ranks, Action end) => PlayUX(phantomEfs[ranks], end, SE_Type.SE_Ability_AUDIO);

    // These two stay visible.
    public void PlayExpressUX() => PlayUX(expressEf, null);
    public void PlayPanelMissionCardUX(Action end) => PlayUX(panelMissionCardEf, end);

    public void ActiveExpress(bool isShown) => expressEf.enabled = isShown;

    /// <summary>Ticks off a goal. The mark stays.</summary>
    /// <param name="index">The number of reached goals, including this one.</param>
    /// <param name="clear">Whether it was already ticked.</param>
    public void PlayMissionUX(int index, bool clear, Action end)
    {
        (missionEf.start, missionEf.end) = index switch { 1 => ("01", "02"), 2 => ("02", "03"), _ => ("", "01") };
        if (clear) missionEf.start = missionEf.end;
        PlayUX(missionEf, end);
    }

    /// <summary>If there is no next league, the animation has no plates.</summary>
    public void PlayLeaguePromotionSuccessUX(UIWidget plate1, UIWidget plate2, UIWidget background, Action end)
    {
        if (plate2 != null) lPromotionSuccessEf.SetPlate(plate1, plate2, background);
        PlayUX(plate2 == null ? promotionSuccessEf : lPromotionSuccessEf, end);
    }

    private void PlayUX(UXPlayer player, Action end, SE_Type sound)
    {
        PlayUX(player, end);
        AudioManager.Play(sound);
    }
}

[Offered]
public partial class MixUXcontroller
{
    public void PlayPromotionUX(bool isLeague, Action end) => PlayUX(isLeague ? lPromotionEf : promotionEf, end);
    public void PlayRelegationUX(Action end) => PlayUX(relegationEf, end);
    public void PlayPromotionChallengeUX() => PlayUX(challengeEf, null);
}
