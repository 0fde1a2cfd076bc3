using static GameConfig;

namespace Tests.Games;

/// <summary>Celebrations: each exists, is shown, and reports its end.</summary>
public sealed class CelebrationTests : WorldTest
{
    private readonly MixUXcontroller celebrations;

    public CelebrationTests()
    {
        DepartureTests.GiveUnits();
        var panel = new SceneObject("panel").Add<UIPanel>();
        celebrations = new SceneObject("celebrations").Add<MixUXcontroller>();
        celebrations.SetParentIdentity(panel.transform);
    }

    private SSController shown => celebrations.GetAllBelow<SSController>().Find(static effect => effect.sceneObject.isActive);

    [Fact]
    public void EachCelebrationIsShownAndReportsItsEndOnce()
    {
        var plates = Enumerable.Range(0, 3).Select(static _ => (UIWidget)new SceneObject("plate").Add<UISprite>()).ToList();
        Action<Action>[] all =
        [
            celebrations.PlayAbilityUX, celebrations.PlayLimitUX, celebrations.PlayLuckUpUX, celebrations.PlayLevelUpUX,
            celebrations.PlayRankUpUX, celebrations.PlayBattleSkipRankUpUX,
            celebrations.PlayFloorUpUX, celebrations.PlayRelegationUX, celebrations.PlayPanelMissionClearUX, end => celebrations.PlayMissionUX(2, false, end),
            end => celebrations.PlayPromotionUX(false, end), end => celebrations.PlayPromotionUX(true, end), end => celebrations.PlayDetailGlimmaxUX(true, end),
            end => celebrations.PlayDetailGlimmaxUX(false, end), end => celebrations.PlayLeaguePromotionSuccessUX(null, null, null, end),
            end => celebrations.PlayLeaguePromotionSuccessUX(plates[0], plates[1], plates[2], end), celebrations.PlayEvolveUX, celebrations.PlayEvolveRare7UX,
            end => celebrations.PlayGlimmaxUX(true, end), end => celebrations.PlayGlimmaxUX(false, end), end => celebrations.PlaySuccessUX(1, end),
            end => celebrations.PlaySuccessUX(2, end), end => celebrations.PlaySuccessUX(3, end),
            end => celebrations.PlayPhantomUX(1, end), end => celebrations.PlayPhantomUX(2, end), end => celebrations.PlayPhantomUX(100, end),
        ];
        for (int i = 0; i < all.Length; i++)
        {
            int ends = 0;
            bool wasSeen = false;
            celebrations.Reset();
            foreach (var old in celebrations.GetAllBelow<SSController>()) old.sceneObject.SetActive(false);
            all[i](() => ends++);
            StepUntil(() => (wasSeen |= shown != null) && ends > 0);
            World.Step(5);
            Assert.Equal((i, 1), (i, ends));
        }
        Assert.Equal(1, plates[1].alpha);
        Assert.Empty(errors);
    }

    [Fact]
    public void MissingCelebrationStillReportsItsEnd()
    {
        int ends = 0;
        celebrations.PlayUX(new MixUXcontroller.UXPlayer("nothing", false, ObjectLayer.AppMainLayer), () => ends++);
        celebrations.PlayRankUpUX(() => ends += 10); // replaces the first one, which isn't reported any more
        StepUntil(() => ends > 0);
        Assert.Equal(10, ends);
        celebrations.PlayUX(new MixUXcontroller.UXPlayer("nothing", false, ObjectLayer.AppMainLayer), () => ends++);
        StepUntil(() => ends > 10);
    }

    [Fact]
    public void CelebrationThatLoadsTooLateIsNotShown()
    {
        celebrations.PlayLevelUpUX(null);
        celebrations.Reset(); // the page is left before the celebration has loaded
        for (int frame = 0; frame < 100; frame++)
        {
            World.Step();
            Assert.Null(shown);
        }
        bool isOver = false;
        celebrations.PlayLevelUpUX(() => isOver = true);
        StepUntil(() => shown != null);
        StepUntil(() => isOver);
    }

    [Fact]
    public void TrainingShowsASparkPerMaterialAndCanBeSkipped()
    {
        var ed = ExternalData.instance;
        ed.selectCharaList.Add(new(1, 0, 3));
        ed.SetSelectMixMaterialCharaList();
        bool isOver = false;
        celebrations.PlaySuccessUX(1, () => isOver = true);
        StepUntil(() => shown != null);
        Assert.Equal(["C_effect1", "C_effect2", "C_effect3"],
            shown.partList.Where(static part => part.name.StartsWith("C_effect") && part.sceneObject.isActiveSelf)
                .Select(static part => part.name));
        for (int touch = 0; touch < 2; touch++)
        {
            Touches.Press(0, new Vector2(10, 10));
            World.Step(2);
            Touches.Release(0, new Vector2(10, 10));
            World.Step(2);
        }
        World.Step(2);
        Assert.True(isOver);
    }

    [Fact]
    public void RareUnitShinesUntilItIsStopped()
    {
        int ends = 0;
        var shiny = celebrations.sceneObject.Add<RareShinyUXManager>();
        shiny.PlayShiny(RareShinyUXManager.ShinyPattern.HomeChara, 0, 0, () => ends++);
        shiny.StopUX(); // before it has loaded
        shiny.PlayShiny(RareShinyUXManager.ShinyPattern.CharaDetail, 0, 0, () => ends += 10);
        StepUntil(() => shiny.IsPlay);
        World.Step(600);
        Assert.True(shiny.IsPlay);
        Assert.Single(shiny.GetAllBelow<SSController>()).cachedSSYWPlayer.Stop();
        World.Step();
        shiny.StopUX(); // it has already ended
        World.Step();
        Assert.Equal((11, 0), (ends, shiny.GetAllBelow<SSController>().Count));
    }
}
