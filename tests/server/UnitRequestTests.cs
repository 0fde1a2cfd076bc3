using Net;
using Server;
using static GameConfig;

namespace Tests.Servers;

/// <summary>Checks that the server changes units as the client predicts.</summary>
public sealed class UnitRequestTests : RequestTest
{
    private const uint LanternImp = 20001, FogRegent = 20010;

    private static ulong Ren => ed.userCharas.Values.First().chara_no;
    private static ulong Dota => Ren + 2;

    private static CharaData Own(ulong number) => ed.GetPlayerCharaData(number);

    private static void Give(params uint[] ids)
    {
        var given = new OrderedDictionary<string, EventInfoData>();
        foreach (uint id in ids) given[$"{given.Count}"] = new() { type = (uint)PresentItemType.Charactor, num = 1, chara_id = id };
        MustAnswer(heard => nm.AddChara(given, heard));
    }

    private static void SetLevel(ulong number, uint level)
    {
        var unit = Own(number).Clone();
        unit.chara_level = level;
        MustAnswer(heard => nm.ModChara(new() { [$"{number}"] = unit }, heard));
    }

    private static OrderedDictionary<string, CharaMaterialData> Some(uint id, uint num) => new() { [$"{id}"] = new(id, num) };

    [Fact]
    public void RestrictedMaterialsTrainOnlyTheirUnit()
    {
        const uint Pon = 10101, EmptyDrum = 20011;
        SignUp("Hana");
        Give(Pon, LanternImp, EmptyDrum, EmptyDrum, FogRegent);
        ulong pon = ed.userCharas.Values.First(static unit => unit.chara_id == Pon).chara_no;
        Assert.Equal((409, 409), (Learn(pon, LanternImp), Learn(Ren, EmptyDrum)));
        Assert.Equal((200, 200), (Learn(pon, FogRegent), Learn(pon, EmptyDrum)));
        Assert.True(Own(pon).chara_level > 10 && Own(pon).luck > 1, $"{Own(pon).chara_level} {Own(pon).luck}");

        static int Learn(ulong scout, uint spirit) => Ask(heard => nm.CharaGrowth(scout, [], Some(spirit, 1), uint.MaxValue, [], heard));
    }

    [Fact]
    public void TrainingCostsAndGivesWhatTheGamePredicts()
    {
        SignUp("Hana");
        Give(LanternImp, LanternImp, FogRegent, 10013, 10014);
        ulong twin = ed.userInfo.playerData.u_chara.Values.First(static unit => unit.chara_no > Dota && unit.chara_id == 10013).chara_no, other = twin + 1;
        ed.SetSelectCharaData(Own(Ren));
        ed.ClearAllSelectCharaData();
        foreach (var (id, num, number) in new[] { (LanternImp, 2u, 0ul), (FogRegent, 1u, 0ul), (10013u, 1u, twin) })
            ed.selectCharaList.Add(new(id, 0, num, number, 0));
        var (coins, cost, exp) = (Status.coin, ed.getMixCost, ed.getMixAddExp);
        MustAnswer(heard => nm.CharaGrowth(Ren, [twin], new() { ["a"] = new(LanternImp, 2), ["b"] = new(FogRegent, 1) }, cost, [], heard));
        var ren = Own(Ren);
        Assert.Equal((coins - cost, 7u, 1u), (Status.coin, ren.luck, ren.ability_count));
        Assert.Null(Own(twin));
        Assert.Equal(0u, ed.GetPlayerMaterialCharaData(LanternImp).num);
        uint learned = ren.chara_exp + (uint)Enumerable.Range(1, (int)ren.chara_level - 1)
            .Sum(level => ed.GetUnit(10013, BattleMode.Normal).GetExp((uint)level));
        Assert.Contains((learned, nm.growthData.growth_correction_type), new[] { (exp, 1u), ((uint)(exp * 1.5f), 2u), (exp * 2, 3u) });

        Assert.Equal(409, Ask(heard => nm.CharaGrowth(Ren, [], Some(LanternImp, 1), uint.MaxValue, [], heard))); // no material is left
        Assert.Equal(409, Ask(heard => nm.CharaGrowth(Ren, [Dota], new(), uint.MaxValue, [], heard))); // the unit is in the team
        MustAnswer(heard => nm.CharaFavarite([other], [], heard));
        Assert.Equal(409, Ask(heard => nm.Sale([other], new(), 80, heard)));
        MustAnswer(heard => nm.CharaFavarite([], [other], heard));
        uint before = Status.coin;
        Assert.Equal(409, Ask(heard => nm.Sale([other], new(), 1_000_000, heard)));
        MustAnswer(heard => nm.Sale([other], new(), 80, heard));
        Assert.Equal(before + 80, Status.coin);
        Assert.Null(Own(other));
    }

    [Fact]
    public void UnitThatHasGrownInAnotherWindowIsNotTrainedOrSoldAtItsOldPrice()
    {
        GoTo(DayOfWeek.Monday); // training costs half on Tuesdays
        SignUp("Hana");
        Give(LanternImp, 10014);
        MustAnswer(heard => nm.ModItem((uint)PresentItemType.Coin, 500_000, heard));
        ulong other = ed.userCharas.Values.Last().chara_no;
        var (price, worth) = ((uint)MIX_COST, ed.GetSellCoin([other]));
        SetLevel(Ren, 30);
        SetLevel(other, 30);
        Assert.Equal((409, 409), (Ask(heard => nm.CharaGrowth(Ren, [], Some(LanternImp, 1), price, [], heard)), Ask(heard => nm.Sale([other], new(), worth, heard))));
        MustAnswer(heard => nm.CharaGrowth(Ren, [], Some(LanternImp, 1), 30 * price, [], heard));
        MustAnswer(heard => nm.Sale([other], new(), 30 * worth, heard));
        Assert.Equal(500_000 - 30 * price + 30 * worth, Status.coin);
    }

    [Fact]
    public void CoinsFromSalesBeyondTheLimitWaitAsOneGift()
    {
        SignUp("Hana");
        Give(10014, 10014);
        MustAnswer(heard => nm.ModItem((uint)PresentItemType.Coin, 99_999_990, heard));
        foreach (ulong scout in ed.userCharas.Values.Select(static scout => scout.chara_no).Where(static number => number > Dota).ToList())
            MustAnswer(heard => nm.Sale([scout], new(), 80, heard));
        MustAnswer(nm.BoxList);
        var gift = ed.userInfo.boxListData.u_box.Values.Single();
        Assert.Equal((99_999_999u, 80u + 80 - 9, "More than you could hold"), (Status.coin, gift.num, gift.message_title));
        MustAnswer(heard => nm.ModItem((uint)PresentItemType.Coin, 0, heard));
        MustAnswer(heard => nm.BoxGet([gift.box_no], heard));
        Assert.Equal(gift.num, Status.coin);
    }

    [Fact]
    public void TrainingCampaignsRunEveryWeek()
    {
        SignUp("Hana");
        Give([.. Enumerable.Repeat(LanternImp, 7)]);
        MustAnswer(heard => nm.ModItem((uint)PresentItemType.Coin, 500_000, heard));
        List<(uint, uint)> days = [];
        for (int day = 0; day < 7; day++, Clock.Ahead += TimeSpan.FromDays(1))
        {
            StartAgain();
            ed.SetSelectCharaData(Own(Ren));
            ed.ClearAllSelectCharaData();
            ed.selectCharaList.Add(new(LanternImp, 0, 1, 0, 0));
            var (coins, cost, level) = (Status.coin, ed.getMixCost, Own(Ren).chara_level);
            MustAnswer(heard => nm.CharaGrowth(Ren, [], Some(LanternImp, 1), cost, [], heard));
            Assert.Equal(coins - cost, Status.coin);
            days.Add((level * MIX_COST / cost, nm.growthData.growth_correction_type));
        }
        Assert.Single(days, static day => day.Item1 == 2);
        Assert.Contains(days, static day => day.Item2 == 3);
    }

    [Fact]
    public void UnitsEvolveAndBreakTheirLimits()
    {
        SignUp("Hana");
        MustAnswer(heard => nm.ModItem((uint)PresentItemType.Coin, 500_000, heard));
        var master = ed.GetUnit(10013, BattleMode.Normal);
        int Evolve() => Ask(heard => nm.CharaAwake((uint)EvolveType.Evolve, Ren, new(), 0, heard));
        Give([.. master.GetRecipe().Where(static id => id != 0)]);
        Assert.Equal(409, Evolve()); // the unit's level is too low
        SetLevel(Ren, master.GetMaxLevel(0));

        Assert.Equal(409, Ask(heard => nm.CharaExLimit(Ren, new(), 0, heard)));
        Give([.. master.GetExLimitRecipe(Own(Ren)).Where(static id => id != 0)]);
        ed.SetSelectCharaData(Own(Ren));
        var (coins, cost) = (Status.coin, ed.getExceedLimitCost);
        MustAnswer(heard => nm.CharaExLimit(Ren, new(), 0, heard));
        Assert.Equal((coins - cost, 1, true), (Status.coin, Own(Ren).exlimit_count, cost > 0));

        (coins, cost) = (Status.coin, ed.getEvolveCost(EvolveType.Evolve));
        Assert.Equal(200, Evolve());
        Assert.Equal((coins - cost, master.evoId, 1u, 1), (Status.coin, Own(Ren).chara_id, Own(Ren).chara_level, Own(Ren).exlimit_count));
        Assert.True(ed.IsGetAlbumChara(master.evoId));
        Assert.Equal(409, Evolve());
        Assert.Empty(errors);
    }

    [Fact]
    public void TeamsContainOnlyOwnedUnits()
    {
        SignUp("Hana");
        int Save(params ulong[] members) =>
            Ask(heard => nm.TeamPvP(new() { ["1"] = new() { team_no = 1, member1_chara_no = members[0], member2_chara_no = members[1],
                main_team_flag = 1 } }, heard, _ => heard(new() { status_code = 1 })));
        Assert.Equal(200, Save(Dota, Ren));
        Assert.NotEqual(200, Save(Dota, Dota));
        Assert.NotEqual(200, Save(Dota, 99));
        Assert.Equal(409, nm.resData.status_code); // the game loads the player again
        MustAnswer(nm.Player);
        Assert.Equal(Dota, ed.userInfo.playerData.u_chara_team_pvp["1"].member1_chara_no);
    }
}
