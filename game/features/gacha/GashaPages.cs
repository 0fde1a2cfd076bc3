using static GameConfig.BannerType;
using static OnDemandManager.OnDemandType;
using static SceneList;
using static TransitMode;
using static UnitUse;

/// <summary>The pages of draws.</summary>
internal static class GashaPages
{
    public static readonly SceneKind[] Scenes =
    [
        new(SceneGacha)
        {
            scenery = Scenery.Draws,
            pages =
            [
                new(Gasha_Top) { title = "common_name_3", back = Home_Home, tip = "ticker_4", needs = ToGashaTop, banners = [GashaBanner, GashaTopBanner], isMain = true, enter = ShowDraw },
                new(Gasha_FriendGashaConfirm) { title = "common_name_37", back = Gasha_Top, tip = "ticker_4", isMain = true },
                new(Gasha_RareGashaConfirm) { title = "common_name_36", back = Gasha_Top, tip = "ticker_4", isMain = true },
                new(Gasha_EventGashaConfirm) { title = "common_name_36", back = Gasha_Top, isMain = true },
                new(Gasha_TicketGashaConfirm) { title = "common_name_542", back = Gasha_Top, tip = "ticker_4" },
                new(TicketGasha_Top) { title = "common_name_542", back = Home_Home, tip = "ticker_4", banners = [GashaBanner, GashaTopBanner], enter = ShowDraw },
                new(Gasha_TutorialGashaConfirm), new(Gasha_Production),
            ],
        },
        new(SceneGashaView)
        {
            music = Music.Gasha, scenery = Scenery.Summoning, isNight = true, layers = Layers.Scenery, refusesBackKey = true, isPassedThrough = true,
            pages =
            [
                new(GashaView_Top) { needs = ToGashaView },
            ],
        },
        new(SceneGachaResult)
        {
            scenery = Scenery.Unit, isNight = true, refusesBackKey = true, isPassedThrough = true,
            pages =
            [
                new(GashaResult_Result) { title = "system_426", hasBackButton = false, units = Pictures },
            ],
        },
    ];

    private static void ShowDraw(TransitParam link)
    {
        if (link.data != 0 || link.stepups is { Count: > 0 }) ExternalData.instance.ForgetGashaTargets();
        if ((TransitMode)link.to == TicketGasha_Top) ExternalData.instance.TicketGashaTartgetId = (int)link.data;
        else ExternalData.instance.AddGashaTartgetId = (int)link.data;
        ExternalData.instance.SetGashaTartgetIdList = link.stepups;
        SceneManager.instance.Go(link);
    }
}
