using static GameConfig;
using static Tests.Data.TableRoad;

namespace Tests.Data;

public class TableTests : WorldTest
{
    private static ExternalData store => ExternalData.instance;

    [Fact]
    public void TablesAreReplacedAsAWholeAndInOrder()
    {
        var order = new List<string>();
        Assert.True(Load(store.SetSkillList, PackRows(new Skill { id = 1 })));
        var former = store.skills;
        var skills = Enumerable.Range(1, 2000).Select(id => new Skill { id = (uint)id }).ToArray();
        store.SetSkillList(PackRows(skills), _ => order.Add("skills"));
        store.SetRankTable(Pack(new[] { new RankTableData { rank = 1 } }), _ => order.Add("ranks"));
        Assert.Empty(order);
        while (order.Count == 0)
        {
            Assert.Same(former, store.skills);
            World.Step();
        }
        Assert.Equal(2000, store.skills.Count);
        Settle();
        Assert.Equal(["skills", "ranks"], order);
    }

    [Fact]
    public void UnreadableTableIsReportedAndTheOldOneIsKept()
    {
        Assert.True(Load(store.SetRankTable, Pack(new[] { new RankTableData { rank = 1, stamina = 20 } })));
        Assert.False(Load(store.SetRankTable, Pack("secret", "torn")));
        Assert.False(Load(store.SetRankTable, null));
        Assert.False(Load(store.SetPvPListData, Pack(new ArenaListBin { arenaLists = [new ArenaList()] }, "holes")));
        Assert.Equal(20u, store.GetRankTable(1).stamina);
        Assert.All(["torn", "without an asset", "holes"], name => Assert.Single(errors, error => IsAbout(error, name)));
        Assert.DoesNotContain("secret", string.Concat(errors));
        Assert.True(Load(store.SetRankTable, Pack(new[] { new RankTableData { rank = 1, stamina = 30 } })));
        Assert.Equal(30u, store.GetRankTable(1).stamina);

        store.SetRankTable(Pack(new[] { new RankTableData { rank = 1, stamina = 40 } }), null);
        Settle();
        Assert.Equal(40u, store.GetRankTable(1).stamina);

        // The game can run without this table, so a damaged one doesn't keep players out.
        Assert.True(Load(store.NgWordData, Pack("secret", "words")));
        Assert.Single(errors, static error => IsAbout(error, "words"));

        // The next lines are the stack trace, in folders of any name.
        static bool IsAbout(string error, string table) => error.Split('\n')[0].Contains(table);
    }

    [Fact]
    public void UnitsAreGroupedByTheirUse()
    {
        Unit[] table =
        [
            new() { id = 30, albumId = 7, cost = 1 }, new() { id = 12, albumId = 7 }, new() { id = 20, albumId = 7 },
            new() { id = 30, albumId = 9, cost = 2 }, new() { id = 5 }, new() { id = 6, type3 = 95 },
            new() { id = 8, albumId = 8, type3 = 94 }, new() { id = 9, type3 = 95, enabled = false }, new() { id = 30, type3 = 95 },
        ];
        Assert.True(Load(store.SetEnemyUnitList, PackRows(new Unit { id = 5, cost = 9 })));
        Assert.True(Load(store.SetUnitList, PackRows(table)));
        Assert.Equal([30u, 12, 20, 5, 6, 8], store.gameUnits.Select(unit => unit.Key));
        Assert.Equal([30u, 12, 20], store.teamUnits.Select(unit => unit.Key));
        Assert.Equal([(7u, 12u), (9u, 30u), (8u, 8u)], store.albumUnits.Select(album => (album.Key, album.Value.id)));
        Assert.Equal([6u, 30u], store.abilityUpUnits);
        Assert.Equal((1, 9), (store.GetUnit(30, BattleMode.Normal).cost, store.GetUnit(5, BattleMode.Normal).cost));

        Assert.True(Load(store.SetInAppGameUnitList, PackRows(new Unit { id = 5 }, new Unit { id = 40 })));
        Assert.Equal([40u], store.inAppGameUnitIds);
        store.playerParamInfo.m_luckUpItem.itemList = [new(12, 3), new(99, 3)];
        Assert.True(Load(store.SetEnemyUnitList, PackRows(new Unit { id = 50, type3 = 97 })));
        store.playerParamInfo.m_luckUpItem.Initialize();
        Assert.Equal([12u, 50u], store.playerParamInfo.m_luckUpItem.GetLuckUpItemIds());
    }

    [Fact]
    public void LeagueDataChangesAUnitOnlyInTheLeague()
    {
        Load(store.SetUnitList, PackRows(new Unit { id = 5, skillId = 1 }, new Unit { id = 6, skillId = 1 }));
        Load(store.SetUnitLeagueDataList, PackRows<UnitLeagueData>(new() { id = 5, l_skillId = 3 }, new() { id = 3 }, new() { id = 5 }));
        Assert.Equal([3u, 5u], store.unitLeagueDataList.Select(unit => unit.Key));
        Assert.Equal((3u, 1u), (store.GetUnit(5, StageCategory.RTPvPChamp).skillId, store.GetUnit(5, StageCategory.Arena).skillId));
        Assert.Equal((1u, 0u), (store.GetUnit(6, BattleMode.League).skillId, store.GetUnit(7, BattleMode.League).id));
    }

    [Fact]
    public void SkillsAreFoundByIdAndHaveDefaultTexts()
    {
        store.playerParamInfo = new() { typeNamesJP = [""], attrNamesJP = [""] };
        Load(store.SetSkillList, PackRows<Skill>(
            new() { id = 5, nameJP = "a" }, new() { id = 3 }, new() { id = 5, nameJP = "b" }, new() { id = 1 }));
        Assert.Equal([1u, 3, 5], store.skillIds);
        Assert.Equal([2, -1], new uint[] { 5, 4 }.Select(store.GetSkillIdsIndex));
        Assert.Equal(["a", "???"], new uint[] { 5, 4 }.Select(id => store.GetSkill(id).nameJP));

        Load(store.SetAbilityList, PackRows<AbilitySkill>(
            new() { id = 1, script = "ATK*1.2", explanation = "" }, new() { id = 2, script = "ATK*1.2", explanation = null },
            new() { id = 3, explanation = "own" }));
        Assert.Equal(["攻撃力を1.2倍にする", null, "own"], store.abilitySkills.Values.Select(skill => skill.explanation));
        Assert.Equal(0u, store.GetAbilitySkill(9).id);
    }

    [Fact]
    public void ArenaIsStoredWithItsFloorsAndRanks()
    {
        ArenaList arena = new()
        {
            arenaData = new() { PvPId = 4 }, arenaPoints = [new() { floor = 2, apt = 7 }, new() { floor = 2, apt = 8 }],
            arenaRankingRewards = [new() { gRankingEnd = 10 }, new() { gRankingStart = 11, gRankingEnd = 50, rankingEnd = 3 }],
        };
        Load(store.SetPvPListData, Pack(new ArenaListBin { arenaLists = [arena, new() { arenaData = new() { PvPId = 4, } }] }));
        Assert.Equal(7, Assert.Single(store.PvPPointDatas[4]).Value);
        Assert.Equal([new(1, 10), new(11, 50)], store.PvPRankingTable[4].Values);
    }

    [Fact]
    public void TutorialIsFoundByItsStage()
    {
        store.userInfo.playerData = new() { tutorial_id = 3 };
        Load(store.SetTutorialData, Pack(new[] { new TutorialData { tutorialId = 1 } }, "Tutorial_3.bytes"));
        Load(store.SetTutorialData, Pack(new[] { new TutorialData { tutorialId = 2 } }, "tutorial_3"));
        Assert.Equal(1u, Assert.Single(store.currentTutorialList).tutorialId);
    }

    [Theory]
    [InlineData("language/en/unitdata/unitlist", nameof(ABRParams.unitListBinParams))]
    [InlineData("unitdatabin/passiveskilllist", nameof(ABRParams.passiveSkillListBinParams))]
    [InlineData("multistampbin/multistamp", nameof(ABRParams.multiStampDataBinParams))]
    [InlineData("idlist/spritelist.txt", nameof(ABRParams.fileListUnitSpriteParams))]
    [InlineData("atlasspritelistbin/atlasspritelist", null)]
    [InlineData("unitdata/unitlist", null)]
    [InlineData("rulesbin/rules", null)]
    [InlineData("language/en/stringtextures/storybglist", null)]
    [InlineData("language/sch/stringtextures/storybglist", nameof(ABRParams.storyBgListParams))]
    public void KindOfATableIsFoundByItsPath(string path, string group)
    {
        var words = MasterKind.Find(MasterKind.Main, path, "SCH")?.words;
        Assert.Equal(group == null ? null : typeof(ABRParams).GetField(group).GetValue(null), words);
    }
}
