using Net;
using Speed;
using Viewer;
using static GameConfig;

namespace Tests.Games;

/// <summary>Training, evolution and limit breaks on their pages, with the real server.</summary>
public sealed class GrowthTests : VisitorTest
{
    private const uint Hibana = 10042, LanternImp = 20001, HornedMask = 20004, StoneGuard = 20008, EelRonin = 20009, FogRegent = 20010;

    private static ExternalData store => ExternalData.instance;
    private static NetworkManager nm => NetworkManager.instance;
    private static TransitMode page => (TransitMode)store.transitParamTo;

    public override void Dispose()
    {
        (Time.scale, SpriteResourceManager.isBare) = (1, false);
        base.Dispose();
    }

    /// <summary>Gives the player a unit, and spirits that are used as materials.</summary>
    private static CharaData Win(uint id, params (uint id, uint num)[] spirits)
    {
        var won = new OrderedDictionary<string, EventInfoData> { ["0"] = new() { type = (uint)PresentItemType.Charactor, num = 1, chara_id = id } };
        foreach (var spirit in spirits) won[$"{won.Count}"] = new() { type = (uint)PresentItemType.Charactor, num = spirit.num, chara_id = spirit.id };
        MustAnswer(heard => nm.AddChara(won, heard));
        MustAnswer(heard => nm.ModItem((uint)PresentItemType.Coin, 500_000, heard));
        return store.userCharas.Values.Last(own => own.chara_id == id);
    }

    private static void Touch(string name)
    {
        World.Step(60);
        string hindrance = Finger.Click(name, World.Step);
        Assert.True(hindrance == null, hindrance);
    }

    [Fact]
    public void FooterIsLockedWhileANewUnitIsShown()
    {
        store.SetSelectCharaData(Win(Hibana).chara_no);
        visitor.Go(TransitMode.UnitDetail_Status_GetFirst);
        Assert.False(IsFooterFree());
        Touch("nextCollider");
        StepUntil(() => page != TransitMode.UnitDetail_Status_GetFirst && IsFooterFree(), "the next page");
        Assert.Empty(errors);

        static bool IsFooterFree() =>
            CommonManager.instance.pageManager.dataPageCommon.footer.footerObjects.Exists(static button => button.footerCollider.enabled);
    }

    [Fact]
    public void TrainedUnitFightsWithItsNewStrength()
    {
        var before = Win(Hibana, (LanternImp, 6), (EelRonin, 1), (FogRegent, 1)).Clone();
        store.SetSelectCharaData(before.chara_no);
        store.AddSelectCharaData(LanternImp, (uint)CharaType.Mix, 0, 0);
        store.selectCharaList[0].num = 6;
        store.AddSelectCharaData(EelRonin, (uint)CharaType.AbilityUp, 0, 0);
        store.AddSelectCharaData(FogRegent, (uint)CharaType.LuckUp, 0, 0);
        visitor.Go(TransitMode.Mix_Top);
        var foretold = store.GetCharaDataAfterMix();
        Assert.True(foretold.chara_level > 10, $"{foretold.chara_level}");
        var board = SceneManager.instance.GetPageManager<MixPageManager>().dataPageMixTop.mixMaterialBoard;
        Assert.Equal(($"{store.getMixCost:#,0}", $"{store.getMixAddExp:#,0}"), (board.PriceLabel.label.text, board.ExpLabel.label.text));
        Touch("CbsMixStartButton");
        Touch("CommonButton(Clone):2"); // confirms that rare units are used up
        StepUntil(() => page == TransitMode.UnitDetail_Status_Mix, "the grown unit");

        var now = store.GetPlayerCharaData(before.chara_no);
        Assert.Equal((foretold.ability_count, foretold.luck, foretold.plus_sp), (now.ability_count, now.luck, now.plus_sp));
        Assert.Equal((1u, 6u), (now.ability_count, now.luck));
        if (nm.growthData.growth_correction_type == 1) Assert.Equal((foretold.chara_level, foretold.chara_exp), (now.chara_level, now.chara_exp));
        else Assert.True(now.chara_level >= foretold.chara_level);
        var level = SceneManager.instance.GetPageManager<UnitDetailPageManager>().unitDetail.statusInfo.level;
        Touch("growthNext"); // its trait is celebrated to the end
        StepUntil(() => level.text != $"{before.chara_level}", "its first new level");
        Touch("growthNext"); // skips the levels between
        StepUntil(() => level.text == $"{now.chara_level}", "its new level on its page");
        Touch("skillTab"); // the tab isn't locked any more
        Touch("watch");
        StepUntil(static () => page == TransitMode.SkillViewer_PageSkillView, "the skill");
        StepUntil(static () => page == TransitMode.UnitDetail_Status_Mix, "the grown unit again");
        Touch("growthNext");
        StepUntil(() => page == TransitMode.Mix_Top, "the next lesson");
        Assert.Empty(store.selectCharaList);
        Assert.Empty(errors);

        int awaited = store.GetUnit(Hibana, BattleMode.Normal).GetHpWithPlusAndAbility(now.chara_level, now);
        NextRun.Begin();
        BareBattle.LoadTables();
        int weak = StrengthInBattle(before), strong = StrengthInBattle(now);
        Assert.Equal(awaited, strong);
        Assert.True(strong > weak, $"{strong} {weak}");
    }

    private static int StrengthInBattle(CharaData unit)
    {
        const uint mission = 100101;
        (SpriteResourceManager.isBare, Time.scale) = (true, 600);
        BareBattle.Prepare(mission, 7, 1, unit.chara_id);
        unit = unit.Clone();
        unit.chara_no = 1;
        store.userInfo.playerData.u_chara["1"] = unit;
        BareBattle.Enter(mission, 7);
        Assert.True(BareBattle.StepUntil(static () => BareBattle.Battle.GetPhase() == GameManager.Phase.Touch));
        return BareBattle.Battle.GetAliveAllUnits().First(one => one.chara_id == unit.chara_id).maxHp;
    }

    [Fact]
    public void MaterialsAreSortedByTheirPlusPoints()
    {
        uint best = store.albumUnits.Values.MaxBy(static unit => unit.dropPlus_s + unit.dropPlus_a + unit.dropPlus_d).id;
        Win(Hibana, (LanternImp, 1), (best, 1), (HornedMask, 1));
        store.userInfo.sfStates[$"Unit_{(uint)TransitMode.Unit_Material}"] =
            new() { sortType = (int)InfiniteScrollItemBase.SortType.Plus, sortOrder = (int)InfiniteScrollItemBase.SortOrder.down };
        visitor.Go(TransitMode.Unit_Material);
        Assert.Equal(best, SceneManager.instance.GetPageManager<UnitPageManager>().dataPageTop.list.units.First().chara_id);
        Assert.Empty(errors);
    }

    [Fact]
    public void SoldUnitBringsTheCoinsThatWereShown()
    {
        ulong sold = Win(Hibana).chara_no;
        visitor.Go(TransitMode.Unit_SellAddMulti);
        World.FindAll<UnitIconBase>().First(icon => icon.charaNo == sold).OnClick();
        string price = World.FindAll<UnitSellMulti>().Single().GetCoinLabel.text;
        uint before = store.getPlayerCoin;
        Touch("CbsOkButton");
        for (int question = 0; question < 2; question++) // the first one is about rare units
        {
            StepUntil(static () => CommonManager.instance.isOpenCommonDialogOpen, "the question");
            Touch("CommonButton(Clone):2");
        }
        StepUntil(() => store.getPlayerCoin > before, "the coins");
        Assert.Equal((price, true), ($"{store.getPlayerCoin - before:#,0}", store.GetPlayerCharaData(sold) == null));
        Assert.Empty(errors);
    }

    [Fact]
    public void MemberWhoHasJustLeftTheTeamCanBeSoldToMakeRoom()
    {
        const int Place = 2;
        ulong member = Win(Hibana).chara_no;
        store.AddTeamCharaNo(Place, member);
        MustAnswer(heard => nm.TeamMission(store.CopyMissionTeams(), heard, null));
        visitor.Go(TransitMode.Location_Top_mission_Solo_Setting);
        store.AddTeamCharaNo(Place, 0);
        store.userInfo.playerData.u_status.chara_list_max = store.getPlayerCharaCount;
        SceneManager.instance.GetPageManager<LocationPageManager>().OnClickMissionStartButton();
        Touch("rootPageCharaListFullDialogWindow/narrow_button(Clone)");
        StepUntil(static () => page == TransitMode.Unit_SellAddMulti, "the sale");
        World.Step(60);
        World.FindAll<UnitIconBase>().First(icon => icon.charaNo == member).OnClick();
        Touch("CbsOkButton");
        Touch("CommonButton(Clone):2"); // confirms that a rare unit leaves
        Touch("CommonButton(Clone):2");
        StepUntil(() => store.GetPlayerCharaData(member) == null, "the departure");
        Assert.Empty(errors);
    }

    [Fact]
    public void QuickTapsOnAMaterialDoNotDeselectIt()
    {
        store.SetSelectCharaData(Win(Hibana, (LanternImp, 3)).chara_no);
        visitor.Go(TransitMode.Unit_MixAddMulti);
        Touch("materialButton");
        World.Step(60);
        var spirit = World.FindAll<UnitIconBase>().First(static icon => icon.id == LanternImp);
        for (int i = 0; i < 6; i++)
        {
            spirit.OnClick();
            World.Step(10);
        }
        Assert.Equal(3u, store.GetSelectCharaCount());
        World.Step(60);
        spirit.OnClick();
        Assert.Equal(0u, store.GetSelectCharaCount());
        Assert.Empty(errors);
    }

    [Fact]
    public void TrainingBeyondTheTopLevelNeedsConfirmation()
    {
        var learner = Win(Hibana, (LanternImp, 2));
        learner.chara_level = store.GetUnit(Hibana, BattleMode.Normal).GetMaxLevel(learner) - 1;
        store.SetSelectCharaData(learner.chara_no);
        store.AddSelectCharaData(LanternImp, (uint)CharaType.Mix, 0, 0);
        Assert.False(store.isOverExp); // part of the last spirit's experience is nearly always lost
        store.selectCharaList[0].num = 2;
        visitor.Go(TransitMode.Mix_Top);
        Touch("CbsMixStartButton");
        StepUntil(static () => CommonManager.instance.isOpenCommonDialogOpen, "the question");
        Touch("CommonButton(Clone)");
        Assert.Equal((TransitMode.Mix_Top, 2u), (page, store.GetSelectCharaCount()));
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(1, true)]
    public void TeachingTooManyTraitsNeedsConfirmation(int free, bool isAsked)
    {
        var learner = Win(Hibana, (EelRonin, 2));
        learner.ability_count = (uint)(store.GetUnit(Hibana, BattleMode.Normal).abilityCount - free);
        store.SetSelectCharaData(learner.chara_no);
        store.AddSelectCharaData(EelRonin, (uint)CharaType.Mix, 0, 0);
        store.selectCharaList[0].num = 2;
        visitor.Go(TransitMode.Mix_Top);
        Touch("CbsMixStartButton");
        World.Step(60);
        Assert.Equal(isAsked, CommonManager.instance.isOpenCommonDialogOpen && World.FindAll<UILabel>()
            .Any(static label => label.text.Contains(store.GetLanguageData("grow_over_traits"))));
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(LanternImp, false)]
    [InlineData(FogRegent, true)]
    public void PlayerIsToldIfTheShownPriceNoLongerApplies(uint spirit, bool isRare)
    {
        store.SetSelectCharaData(Win(Hibana, (spirit, 1)).chara_no);
        store.AddSelectCharaData(spirit, (uint)CharaType.Mix, 0, 0);
        visitor.Go(TransitMode.Mix_Top);
        store.growthCampaignListData = new()
        {
            [1] = new(new() { camp_growth_type = (int)GrowthCampaignType.CostCutCampaign, correction = 2000, ed_date = DateTime.MaxValue }),
        };
        uint coins = store.getPlayerCoin;
        Touch("CbsMixStartButton");
        if (isRare) Touch("CommonButton(Clone):2"); // the question covers the new price
        StepUntil(static () => CommonManager.instance.IsOpenNotificationConfirmDialog(), "the notice");
        Assert.Equal(coins, store.getPlayerCoin);
        Assert.Empty(errors);
    }

    [Fact]
    public void WarningAboutAFavouriteReturnsAfterViewingTheUnit()
    {
        ulong learner = store.userCharas.Values.First().chara_no, favourite = Win(Hibana).chara_no;
        store.SetPlayerCharaDataFavorite(favourite, 1);
        store.SetSelectCharaData(learner);
        store.AddSelectCharaData(Hibana, 0, favourite, 0);
        visitor.Go(TransitMode.Mix_Top);
        Touch("CbsMixStartButton");
        StepUntil(Question, "the question");
        World.Step(60);
        CommonManager.instance.pageManager.dataPageMixFavoriteConfirm.grid.sceneObject.GetAllBelow<UnitIconBase>().First().OnLongPress();
        StepUntil(static () => page == TransitMode.UnitDetail_Status && !CommonManager.instance.isOpenCommonDialogOpen, "the unit's page, uncovered");
        Assert.Equal(favourite, store.getDatailCharaData.chara_no);
        World.Step(60);
        SceneManager.instance.BackAction();
        StepUntil(Question, "the question again");
        Touch("CommonButton(Clone)");
        StepUntil(static () => page == TransitMode.Mix_Top, "the lesson");
        Assert.Empty(errors);

        static bool Question() => page == TransitMode.Mix_FavoriteConfirm && CommonManager.instance.isOpenCommonDialogOpen;
    }

    [Fact]
    public void FavouriteButtonOfAPageThatIsClosingChangesNoOtherUnit()
    {
        var shown = store.userCharas.Values.First();
        ulong learner = Win(Hibana).chara_no;
        store.SetSelectCharaData(learner);
        visitor.Go(TransitMode.Mix_Top);
        store.SetLongPressCharaDataDetail(shown);
        visitor.Go(TransitMode.UnitDetail_Status);
        World.Step(60);
        var heart = Finger.PointOf(World.FindAll<BoxCollider>().Single(static button => button.sceneObject.name == "favoriteButton"));
        Touches.Press(0, heart);
        World.Step();
        SceneManager.instance.BackAction();
        StepUntil(static () => !store.IsLongPressCharaDataDetail());
        Touches.Release(0, heart);
        World.Step(60);
        Assert.Equal(0, store.GetPlayerCharaData(learner).favorite_flag);
        Assert.Empty(errors);
    }

    [Fact]
    public void UnitBreaksItsLimitAndReachesEachForm()
    {
        var unit = Win(Hibana, (LanternImp, 9), (HornedMask, 9), (StoneGuard, 9), (EelRonin, 1), (FogRegent, 1));
        Change(EvolveType.Exlimit, TransitMode.ExceedLimit_Top, TransitMode.UnitDetail_Status_ExceedLimit);
        Assert.NotNull(World.Find<UnitDetailScrollListAdviser>(alsoInactive: true)
            .GetScrollListItem<UnitDetailMenuScrollListItem>(CharacterBase.UseAttackType.Limited)); // the skill that only the seventh star gives
        Change(EvolveType.Glimmax, TransitMode.Evolve_Top, TransitMode.UnitDetail_Status_GlimmaxEvolve);
        Change(EvolveType.Revert, TransitMode.RevertEvolve_Top, TransitMode.UnitDetail_Status_RevertEvolve);
        Change(EvolveType.Glimmax, TransitMode.Evolve_Top, TransitMode.UnitDetail_Status_GlimmaxEvolve);
        Assert.Equal((1, 6), (Own().exlimit_count, store.GetUnit(Own().chara_id, BattleMode.Normal).rare));
        Change(EvolveType.Evolve, TransitMode.Evolve_Top, TransitMode.UnitDetail_Status_Evolve);
        Assert.Equal(7, store.GetUnit(Own().chara_id, BattleMode.Normal).rare);
        Assert.Empty(errors);

        CharaData Own() => store.GetPlayerCharaData(unit.chara_no);

        void Change(EvolveType way, TransitMode top, TransitMode result)
        {
            var ready = Own().Clone();
            ready.chara_level = store.GetUnit(ready.chara_id, BattleMode.Normal).GetMaxLevel(ready);
            MustAnswer(heard => nm.ModChara(new() { [$"{ready.chara_no}"] = ready }, heard));
            store.SetSelectCharaData(ready.chara_no);
            visitor.Go(top);
            Assert.Equal(way, store.cacheEvolveType);
            var foretold = store.GetCharaDataAfterChange(way);
            uint coins = store.getPlayerCoin - (way == EvolveType.Exlimit ? store.getExceedLimitCost : store.getEvolveCost(way));
            Touch(way == EvolveType.Revert ? "start:2" : "start"); // the first button is on the sheet for a seventh star
            if (way == EvolveType.Evolve)
            {
                SceneManager.instance.GetPageManager<EvolvePageManager>().OnClickRightArrow(); // the list may still move under the question
                Touch("CommonButton(Clone):2"); // confirms that a seventh star can't be undone
            }
            Touch("CommonButton(Clone):2"); // confirms that rare spirits are used up, or that levels are lost
            StepUntil(() => page == result, $"{result}");
            Assert.DoesNotContain(AudioSource.playing, static sound => sound.clip.name == "JG_6_Revolution");
            Assert.Equal((foretold.chara_id, foretold.chara_level, foretold.exlimit_count, coins),
                (Own().chara_id, Own().chara_level, Own().exlimit_count, store.getPlayerCoin));
        }
    }

    [Fact]
    public void FourMossMasksEvolveIntoAHornedMask()
    {
        const uint MossMask = 20003;
        Win(Hibana, (MossMask, 5), (HornedMask, 1));
        store.SetSelectCharaData(MossMask);
        visitor.Go(TransitMode.Evolve_Top);
        uint coins = store.getPlayerCoin - store.getEvolveCost(EvolveType.Evolve);
        Touch("start");
        StepUntil(static () => page == TransitMode.UnitDetail_Status_Evolve, "the horned mask");
        Assert.Equal((1, 2, coins, HornedMask), (store.GetUnitQuantity(MossMask, false), store.GetUnitQuantity(HornedMask, false), store.getPlayerCoin,
            store.selectCharaData.chara_id));
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(TransitMode.Mix_Top, "CbsMixStartButton", TransitMode.Unit_MixSelect)]
    [InlineData(TransitMode.Evolve_Top, "start", TransitMode.Unit_EvolveSelect)]
    public void MissingCoinsLeadToTheExchangeAndBack(TransitMode top, string start, TransitMode choice)
    {
        var unit = Win(Hibana, (LanternImp, 9), (HornedMask, 9), (StoneGuard, 9)).Clone();
        unit.chara_level = store.GetUnit(Hibana, BattleMode.Normal).GetMaxLevel(unit);
        MustAnswer(heard => nm.ModChara(new() { [$"{unit.chara_no}"] = unit }, heard));
        MustAnswer(static heard => nm.ModItem((uint)PresentItemType.Coin, 0, heard));
        store.SetSelectCharaData(unit.chara_no);
        store.AddSelectCharaData(LanternImp, (uint)CharaType.Mix, 0, 0);
        visitor.Go(top);
        Touch(start);
        Touch("CommonButton(Clone):2");
        StepUntil(static () => page == TransitMode.Shop_TavolenTop, "the exchange");
        World.Step(60);
        if (TutorialManager.instance.IsOpenDescriptionPage()) Touch("closeBtn");
        World.Step(60);
        SceneManager.instance.BackAction();
        StepUntil(() => page == choice, "the choice of a scout");
        Assert.Empty(errors);
    }

    [Fact]
    public void EvolvingNeedsConfirmation()
    {
        const uint Dota = 10113;
        var spirits = store.GetUnit(Dota, BattleMode.Normal).GetRecipe().Where(static id => id != 0).Distinct();
        var ready = Win(Dota, [.. spirits.Select(static id => (id, 9u))]).Clone();
        ready.chara_level = store.GetUnit(Dota, BattleMode.Normal).GetMaxLevel(ready);
        MustAnswer(heard => nm.ModChara(new() { [$"{ready.chara_no}"] = ready }, heard));
        store.SetSelectCharaData(ready.chara_no);
        visitor.Go(TransitMode.Evolve_Top);
        Answer(1);
        World.Step(60);
        Assert.Equal(($"{TransitMode.Evolve_Top}", (int)ready.chara_level), ($"{page}", (int)store.GetPlayerCharaData(ready.chara_no).chara_level));
        Answer(1);
        var sheet = World.FindAll<EvolveSettingListItem>().First(static sheet => sheet.evolveType == EvolveType.Evolve);
        for (int tap = 0; tap < 2; tap++) SceneManager.instance.GetPageManager<EvolvePageManager>().OnClickEvolveButton(sheet); // while the question closes
        Touch("CommonButton(Clone):2");
        World.Step(60);
        Assert.False(TutorialManager.instance.IsOpenDescriptionPage()); // a double tap asks only once
        StepUntil(static () => page == TransitMode.UnitDetail_Status_Evolve, "the new form");
        Assert.Equal(1u, store.GetPlayerCharaData(ready.chara_no).chara_level);
        Assert.Empty(errors);

        static void Answer(int button)
        {
            Touch("start");
            Touch($"CommonButton(Clone):{button}");
        }
    }

    [Fact]
    public void SkillViewerShowsASkillAndReturns()
    {
        store.SetLongPressCharaDataDetail(store.userCharas.Values.First());
        visitor.Go(TransitMode.UnitDetail_Status);
        Touch("skillTab");
        Touch("next");
        Touch("ChangeDetailButton");
        Touch("watch:2");
        StepUntil(static () => page == TransitMode.SkillViewer_PageSSkillView, "the skill");
        StepUntil(static () => World.FindAll<SpriteUnitController>().Count == 2, "both figures");
        StepUntil(static () => page == TransitMode.UnitDetail_Status, "the unit's page");
        World.Step(60);
        Assert.Equal(store.userCharas.Values.First().chara_no, store.getDatailCharaData.chara_no);
        var skills = World.FindAll<UnitDetail>().Single().infoPanel;
        Assert.Equal((true, 1, BattleMode.League), (skills.isActiveAndEnabled, skills.target, store.paramMode)); // as the player left them
        Assert.Empty(World.FindAll<SpriteUnitController>());
        Assert.Empty(errors);
    }

    [Fact]
    public void BondWindowListsThePlayersMatchingUnits()
    {
        store.SetLongPressCharaDataDetail(store.userCharas.Values.First());
        visitor.Go(TransitMode.UnitDetail_Status);
        Touch("passiveTab");
        Touch("ConnectSkillButton");
        Touch("connect_skill(Clone):1");
        var window = World.FindAll<UnitDetailTabUnitWindowHeader>().Single();
        uint bond = store.GetUnit(store.getDatailCharaData.chara_id, BattleMode.Normal).connectSkills[0];
        foreach (int attribute in store.GetConnectSkillData(bond).stateParam)
        {
            var shown = window.infiniteScrollCommonUnitList.GetAllBelow<UnitIconBase>().Select(static icon => icon.charaNo).Where(static unit => unit != 0);
            Assert.Equal(store.userCharas.Values.Where(own => store.GetUnit(own.chara_id, BattleMode.Normal).attr == attribute)
                .Select(static own => own.chara_no).Order(), shown.Order());
            Touch("rightArrow");
        }
        Touch("CommonButton(Clone)");
        World.Step(60);
        Assert.Empty(World.FindAll<UnitDetailTabUnitWindowHeader>());
        Assert.Single(World.FindAll<UnitDetailConnectSkillWindowHeader>());
        Assert.Empty(errors);
    }
}

/// <summary>The next step that a unit is offered after its training. Each limit break adds ten levels.</summary>
public sealed class NextStepTests
{
    [Theory]
    [InlineData("evolves", 20, 0, "EvolveExceed")]
    [InlineData("evolves", 40, 2, "Evolve")]
    [InlineData("evolves", 19, 0, "Non")]
    [InlineData("", 20, 0, "ExceedLimit")]
    [InlineData("", 40, 2, "Non")]
    [InlineData("shines", 20, 0, "Evolve2Exceed")]
    [InlineData("shines", 20, 1, "Non")] // can still reach level 30
    [InlineData("shines", 30, 1, "ExceedLimit")]
    [InlineData("shines", 20, 2, "Evolve2")]
    [InlineData("reverts", 20, 2, "Deg")]
    [InlineData("reverts", 20, 0, "DegExceed")]
    public void UnitAtItsTopLevelIsOfferedItsNextStep(string way, int level, int breaks, string next)
    {
        var unit = new Unit { id = 1, exLimitMax = 2, paramDatas = [new() { endLevel = 20 }, new() { endLevel = 30 }, new() { endLevel = 40 }] };
        if (way == "evolves") (unit.evoId, unit.sozaiId0) = (2, 3);
        if (way == "shines") (unit.evo2Id, unit.sozai2Id0) = (2, 3);
        if (way == "reverts") (unit.degId, unit.sozai3Id0) = (2, 3);
        Assert.Equal(next, $"{CommonManager.FindMixNextStep(new() { chara_level = (ushort)level, exlimit_count = (byte)breaks }, unit)}");
    }
}
