using Net;
using static BossBoost;
using static GameConfig;

namespace Tests.Data;

public class QueryTests : WorldTest
{
    private static ExternalData store => ExternalData.instance;

    private static NetworkManager.ResStartUp StartUp => NetworkManager.instance.startUpData ??= new();

    /// <summary>Without texts, each key is returned unchanged.</summary>
    public QueryTests() => ResourceManager.instance.getLanguageString = new();

    [Fact]
    public void TimesInTheFutureCountAsNow()
    {
        TimeUtility.SetServerTime(new(2026, 5, 5));
        var now = TimeUtility.GetNow();
        Assert.Equal(["time_just_now", "time_just_now", "3 common_name_512"],
            new[] { now.AddMinutes(515), now.AddSeconds(-5), now.AddSeconds(-185) }.Select(store.GetLastTimeText));
    }

    [Fact]
    public void LegalTextFallsBackToTheCommonOne()
    {
        var rules = ResourceManager.instance.rulesData;
        rules.agreementData = Texts(("US", "ko", "약관"), ("CA", "en", "Terms"), ("CA", "ko", "캐나다"));
        rules.rightsExpressionData = rules.agreementData;
        store.userInfo.country_code = "US";
        store.language = (int)LanguageStringParams.LANGUAGE.ko;
        Assert.Equal("약관", store.GetAgreementData());
        store.userInfo.country_code = "JP";
        Assert.Equal(["Terms", "캐나다", "NO DATA"], [store.GetAgreementData(), store.GetRightsExpressionData(), store.GetCurrencyData()]);

        static RulesData Texts(params (string country, string language, string text)[] texts) => new()
        {
            list = texts.Select(text => new RulesDataParam
            {
                code = text.country, platform = [new(), new() { language = [new() { language = text.language, text = text.text }] }],
            }).ToList(),
        };
    }

    [Fact]
    public void HelpShowsTheSelectedPage()
    {
        ResourceManager.instance.hhdWrapper.SetHelpData2(new()
        {
            m_mainDirectory = [new() { m_title = "a" }, new() { m_title = "b", m_subDirectory = [new() { m_title = "b1" }] }],
        });
        Assert.Null(store.GetHelpMainData());
        store.selectHelpMainIndex = 0;
        Assert.Equal(("a", null), (store.GetHelpMainData().m_title, store.GetHelpSubData()));
        store.SetSelectHelpPage(new(1, 0));
        Assert.Equal(("b1", 1), (store.GetHelpSubData().m_title, store.selectHelpMainIndex));
    }

    [Fact]
    public void NewsAndBannersFollowTheServersClock()
    {
        TimeUtility.SetServerTime(new DateTime(2026, 5, 2));
        store.SetNewsDataList(new()
        {
            ["1"] = new() { news_id = 1, page_id = 7, ed_date = new(2026, 5, 1) },
            ["2"] = new() { news_id = 2, page_id = 7, ed_date = new(2026, 5, 3) },
        });
        Assert.Equal((1, 2, false), (store.GetNewsId(7), store.GetNewsData(7).news_id, store.IsNewsOpen(1)));
        Assert.False(store.IsOpenImportantNotice());
        StartUp.m_news_important["1"] = new() { ed_date = new(2026, 5, 3) };
        Assert.True(store.IsOpenImportantNotice());
        store.userInfo.isLocalPlayMode = true;
        Assert.False(store.IsOpenImportantNotice());
    }

    [Theory]
    [InlineData(BoostType.HealHp, 3, "3")]
    [InlineData(BoostType.HealHp, -1, "common_name_553")]
    [InlineData(BoostType.Barrier, 3, "")]
    public void BoostTextShowsTheRemainingTurns(BoostType kind, int turns, string text) =>
        Assert.Equal(text, store.GetTurnString(new() { boostType = kind, boostTurn = turns }));

    [Fact]
    public void BoostTextNamesTheBlockedEffects()
    {
        var boost = new BossBoost { boostType = BoostType.ImmuneDebuff, boostParam1 = 1 | 1 << 8 | 1 << 9 };
        var kinds = new[] { ImmuneType.DownAtk, ImmuneType.SlipDamage, ImmuneType.Disadvantage, ImmuneType.Undead };
        Assert.Equal(["common_name_409", "", "", ""], kinds.Select(kind => store.GetImmuneDebuffString(boost, kind)));
    }

    [Fact]
    public void ComputerOpponentIsCompletedFromTheTable()
    {
        store.leagueCPUDataList.Add(store.userInfo.region_code, [new() { id = 9, chara_hp = [4, 0, 0, 0, 0, 6] }]);
        var info = string.Join(',', new[] { 1, 2, 3, 4, 5, 6 }.Concat(Enumerable.Repeat(1, 60)));
        Assert.Equal([4u, 6, 1], new[] { Plus(9, 0), Plus(9, 5), Plus(10000000001, 5) });

        uint Plus(ulong player, int place) =>
            new RtPvP2LogCurrentData { player_id = player, opponent_info = info }.getOpponentInfo.charas_list[place].plus_s;
    }

    /// <summary>The stage stays selected when the player goes on to the league.</summary>
    [Theory]
    [InlineData(BattleMode.Normal, "special")]
    [InlineData(BattleMode.League, "BGM_016_rtpvp_vossrel")]
    public void TemporaryMusicOfAStageIsOnlyPlayedThere(BattleMode mode, string music)
    {
        TableRoad.LoadPacked();
        (store.stageId, store.battleMode, store.selectedSeasonType) = (2001, mode, RTPvPChampSeasonData.SeasonType.Final);
        StartUp.m_bgm_open = new() { ["1"] = new() { custom_param = "{\"stageIds\": [2001]}", file_name = "special", ed_date = DateTime.MaxValue } };
        Assert.Equal(music, PageBook.Of(SceneList.SceneBattle).music);
    }

    [Fact]
    public void MenuIconShowsWhenJewelsCanBeTraded()
    {
        TimeUtility.SetServerTime(new DateTime(2026, 5, 2));
        var entry = new MenuListItemData
        {
            iconName = "shop",
            iconStateList = [new() { state = MenuListItemData.IconState.State.Menu_ShopTradeJewel, stateIconName = "jewel" }],
        };
        StartUp.m_jewel_shop["1"] = new() { consume_item_package = """[{"type":6,"num":5}]""", ed_date = new(2026, 5, 3) };
        Assert.Equal("shop", entry.getIconName);
        StartUp.m_jewel_shop["2"] = new() { consume_item_package = """[{"type":2,"num":5}]""", ed_date = new(2026, 5, 3) };
        Assert.Equal("jewel", entry.getIconName);
    }

    [Fact]
    public void NewPlayerHasNoDataOfThePreviousOne()
    {
        Assert.Equal([false, true], [store.isFirstOpenWebview, store.isFirstOpenWebview]);
        store.battleMode = BattleMode.League;
        store.skills[1] = new();
        store.units[1] = new();
        store.RestartExternalDataInfo();
        store.ClearListInDownload();
        Assert.Equal((false, BattleMode.Normal), (store.isFirstOpenWebview, store.battleMode));
        Assert.Equal((1, 0), (store.skills.Count, store.units.Count));
    }

    [Fact]
    public void HighestFormOfAUnitIsFound()
    {
        Unit[] units =
        [
            new() { id = 1, rare = 3, evoId = 2 }, new() { id = 2, rare = 4, evoId = 3 }, new() { id = 3, rare = 5, exLimitMax = 2 },
            new() { id = 4, rare = 1, evoId = 2, type3 = 90 }, new() { id = 5, evoId = 6 }, new() { id = 6, evoId = 5 },
        ];
        foreach (var unit in units) store.units[unit.id] = unit;
        Assert.Equal([3u, 0, 0], new uint[] { 1, 3, 99 }.Select(store.GetMaxEvoId));
        Assert.Equal(5u, store.GetMaxEvoId(5)); // a circular line ends where it starts
        Assert.Equal([3, 5, 0], new uint[] { 1, 4, 99 }.Select(store.GetMaxEvoRareValue));
        Assert.False(store.IsExLimitTarget(units[0]));
        ResourceManager.instance.evoAbilityTree = new() { unitIds = [1], evoIds = [new() { dat = [1, 3] }] };
        Assert.Equal((5, true), (store.GetMaxEvoRareValue(1), store.IsExLimitTarget(units[0])));
    }
}
