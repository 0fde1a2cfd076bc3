using Net;
using Viewer;
using static InfiniteScrollItemBase;

namespace Tests.Games;

/// <summary>The list of the player's units, and the page of each unit.</summary>
public sealed class UnitPagesTests : WorldTest
{
    private static ExternalData store => ExternalData.instance;

    public UnitPagesTests() => DepartureTests.GiveUnits();

    [Fact]
    public void UnitsAreSortedAndFiltered()
    {
        var manager = DepartureTests.Enter<UnitPageManager>(TransitMode.Unit_Top);
        var page = manager.dataPageTop;
        Assert.Equal("[ffffff]6[-]/100", page.haveNum.text);
        var choice = store.sortFilterState.data;
        (choice.sortType, choice.sortOrder) = ((int)SortType.GetTime, (int)SortOrder.down);
        Refresh();
        Assert.Equal([6ul, 5, 4, 3, 2, 1], page.list.units.Select(static chara => chara.chara_no));
        Array.Fill(choice.filterAttrs, false);
        choice.filterAttrs[store.GetUnit(page.list.units.First().chara_id, GameConfig.BattleMode.Normal).attr - 1] = true;
        Refresh();
        Assert.Equal(6ul, page.list.units.First().chara_no);
        Assert.Single(page.list.units.Select(static chara => store.GetUnit(chara.chara_id, GameConfig.BattleMode.Normal).attr).Distinct());
        Assert.Empty(errors);

        void Refresh()
        {
            manager.OnClickMaterialButton();
            World.Step(30);
            manager.OnClickCharaButton();
            World.Step(30);
        }
    }

    [Fact]
    public void FilterWithoutARaritySaysThatNoUnitIsLeft()
    {
        var manager = DepartureTests.Enter<UnitPageManager>(TransitMode.Unit_Top);
        ProjectManager.Create().CreateCommonManager();
        World.Step(3);
        store.sortFilterState.data.sortOrFilter = 1;
        manager.OnClickSortButton();
        World.Step(3);
        var window = CommonManager.instance.pageManager.dataPageCommonSortFilterWindow;
        var rarities = World.FindAll<FilterRareButton>().ConvertAll(static rarity => rarity.Get<CommonButton>());
        rarities[0].OnClick();
        Assert.False(window.nobody.isActiveSelf);
        foreach (var rarity in rarities[1..]) rarity.OnClick();
        Assert.True(window.nobody.isActiveSelf);
        Assert.Empty(errors);
    }

    [Fact]
    public void UnitDetailsCanBeBrowsedFromTheList()
    {
        var list = DepartureTests.Enter<UnitPageManager>(TransitMode.Unit_Top).dataPageTop.list;
        var shown = list.units.Select(static chara => chara.chara_no).ToList();
        list.GetAllBelow<UnitIconBase>().Single(icon => icon.charaNo == shown[1]).OnClick();
        World.Step(90);
        Assert.Equal(("UnitDetail_Status", shown[1]), ($"{(TransitMode)store.transitParamTo}", store.getDatailCharaData.chara_no));
        var details = SceneManager.instance.GetPageManager<UnitDetailPageManager>();
        details.OnClickRightArrow();
        World.Step(90);
        Assert.Equal(shown[2], store.getDatailCharaData.chara_no);
        details.OnClickRightArrow();
        details.unitDetail.sceneObject.SetActive(false); // another page opens before the next unit is shown
        World.Step(90);
        Assert.Empty(errors);
    }

    /// <summary>In both modes, the window's parts of a value add up to the total on the unit's page.</summary>
    [Fact]
    public void UnitsStrengthIsExplainedByItsParts()
    {
        var chara = store.userInfo.playerData.u_chara["1"];
        (chara.plus_s, chara.plus_a, chara.plus_sp) = (300, 40, 5);
        chara.ability_count = (uint)store.GetUnit(chara.chara_id, GameConfig.BattleMode.Normal).abilityCount;
        store.SetSelectCharaData(chara);
        var manager = DepartureTests.Enter<UnitDetailPageManager>(TransitMode.UnitDetail_Status);
        var details = manager.unitDetail;
        var (mission, league) = (details.missionStatusWindow.Copy(manager.transform), details.leagueStatusWindow.Copy(manager.transform));
        mission.Initialize(chara);
        var total = details.statusInfo.normalParam;
        Assert.Equal((Sum(total.hpLabel), Sum(total.atkLabel)), (Sum(mission.baseHP, mission.plusHP, mission.abilityHP),
            Sum(mission.baseAttack, mission.plusAttack, mission.abilityAttack)));
        manager.OnClickStatusModeChangeButton();
        World.Step(60);
        league.Initialize(chara);
        total = details.statusInfo.leagueParam;
        Assert.Equal((Sum(total.hpLabel), Sum(total.atkLabel), Sum(total.speLabel)), (Sum(league.baseHP, league.plusHP, league.abilityHP),
            Sum(league.baseAttack, league.plusAttack, league.abilityAttack), Sum(league.baseSpeed, league.plusSpeed, league.abilitySpeed)));
        Assert.Empty(errors);

        static int Sum(params UILabel[] parts) => parts.Sum(static part => int.Parse(string.Concat(part.text.Where(char.IsAsciiDigit))));
    }

    [Fact]
    public void NextTouchHidesTheNamesOfCompanies()
    {
        store.SetSelectCharaData(store.userInfo.playerData.u_chara["1"]);
        var names = DepartureTests.Enter<UnitDetailPageManager>(TransitMode.UnitDetail_Status).GetAllBelow<CharaTypePopUp>(alsoInactive: true).Single();
        foreach (string next in (string[])["companies", "375,300"])
        {
            Assert.Null(Finger.Click("companies", World.Step));
            Assert.True(names.sceneObject.isActive);
            Assert.Null(Finger.Click(next, World.Step));
            Assert.False(names.sceneObject.isActive, next);
        }
        Assert.Empty(errors);
    }

    [Fact]
    public void PortraitsStayVisibleWhileUnitsAreChosen()
    {
        store.userInfo.playerData.u_chara_team_mission.Clear(); // no unit is in a team
        var list = DepartureTests.Enter<UnitPageManager>(TransitMode.Unit_SellAddMulti).dataPageTop.list;
        var icons = list.GetAllBelow<UnitIconBase>().Where(static icon => icon.id != 0).ToList();
        StepUntil(() => icons.TrueForAll(static icon => icon.iconTexture.enabled));
        icons[0].OnClick();
        Assert.Single(store.selectCharaList);
        Assert.All(icons, static icon => Assert.True(icon.iconTexture.enabled));
        Assert.Empty(errors);
    }

    [Fact]
    public void ReusedIconShowsItsNewUnitAtOnce()
    {
        var list = DepartureTests.Enter<UnitPageManager>(TransitMode.Unit_Top).dataPageTop.list;
        var icons = list.GetAllBelow<UnitIconBase>().Where(static icon => icon.id != 0).ToList();
        StepUntil(() => icons.TrueForAll(static icon => icon.iconTexture.enabled));
        var (icon, other) = (icons[0], icons.Find(other => other.id != icons[0].id));
        icon.SetTokkouIcon(true);
        icon.SetDisableColor(true);
        Assert.Equal(Color.grey, icon.noticeItemController.tokkouIcon.color);
        icon.SetTokkouIcon(false);
        var chara = new CharaData(other.charaData) { chara_level = store.GetUnit(other.id, GameConfig.BattleMode.Normal).GetMaxLevel(), ability_count = 9 };
        icon.EditUnitData(chara);
        icon.SetTokkouIcon(true);
        Assert.Equal((Color.white, true, other.iconTexture.mainTexture),
            (icon.noticeItemController.tokkouIcon.color, icon.iconTexture.enabled, icon.iconTexture.mainTexture));
        Assert.True(icon.maxAbilityEffect.sceneObject.isActiveSelf || icon.unitVeryIcon.sceneObject.isActiveSelf);
        chara.ability_count = 0;
        icon.EditUnitData(chara);
        Assert.False(icon.maxAbilityEffect.sceneObject.isActiveSelf);
        Assert.Empty(errors);
    }

    [Fact]
    public void RarestFrameFlashesUntilItsIconIsReused()
    {
        var list = DepartureTests.Enter<UnitPageManager>(TransitMode.Unit_Top).dataPageTop.list;
        var icon = list.GetAllBelow<UnitIconBase>().First(static icon => icon.id != 0);
        var unit = store.GetUnit(icon.id, GameConfig.BattleMode.Normal);
        int own = unit.rare;
        unit.rare = 7;
        icon.EditUnitData(icon.charaData);
        unit.rare = own;
        var flash = icon.GetBelow<UnitIconThunderEffect>().Get<UITexture>();
        HashSet<Texture> seen = [];
        StepUntil(() =>
        {
            if (flash.alpha > 0.5f) seen.Add(flash.mainTexture);
            return seen.Count == 3;
        });
        Assert.True(icon.frameDecoration.sceneObject.isActive);
        icon.SetDisableColor(true);
        StepUntil(() => flash.alpha > 0.5f && flash.color.r < 1); // the flashes turn grey with the icon
        icon.EditUnitData(icon.charaData);
        World.Step();
        Assert.Null(icon.GetBelow<UnitIconThunderEffect>(alsoInactive: true));
        Assert.Empty(errors);
    }

    [Fact]
    public void BadgesAlternateAndACombinedOneShowsBothIcons()
    {
        var badges = Assets.Load<SceneObject>("common/unit_icon").Copy().Get<UnitIconBase>().noticeItemController;
        badges.SetTokkouIcon(true);
        badges.SetLuckAblityIcon(true, true);
        badges.Init();
        Assert.Equal((true, false), (badges.tokkouIcon.sceneObject.isActive, badges.luckAblityIcon.sceneObject.isActive));
        StepUntil(() => badges.luckAblityIcon.sceneObject.isActive && badges.luckAblityIcon.alpha == 1);
        Assert.Equal((false, true, true), (badges.tokkouIcon.sceneObject.isActive, badges.luckIcon.sceneObject.isActive,
            badges.abilityIcon.sceneObject.isActive));
        badges.SetTokkouIcon(false);
        badges.Init();
        StepUntil(() => badges.luckAblityIcon.transform.localScale.x > 1.1f);
        Assert.Equal(1, badges.luckAblityIcon.alpha);
    }

    [Fact]
    public void ThumbnailShowsItsUnit()
    {
        var list = DepartureTests.Enter<UnitPageManager>(TransitMode.Unit_Top);
        var picture = Assets.Load<SceneObject>("battle/thumbnail").Copy(list.transform).Get<UnitThumbnailBase>();
        var template = picture.Get<UITexture>().mainTexture;
        picture.SetUV(store.teamUnits.GetAt(0).Value.GetIconImageId(1));
        StepUntil(() => picture.texture.enabled);
        Assert.Equal("", string.Join("\n", errors));
        Assert.NotEqual(template, picture.texture.mainTexture);
        picture.SetUV(0);
        Assert.False(picture.texture.enabled);
        Assert.Empty(errors);
    }
}
