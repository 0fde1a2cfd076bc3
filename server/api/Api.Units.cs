using Net;
using static GameConfig;
using static NetworkManager;

namespace Server;

/// <summary>
/// Training, new forms, limit breaks and the sale of units. Costs and results follow the formulas with which the client's pages show them in advance.
/// Favourites, units in teams and the unit that is lent to others can't be used up.
/// </summary>
internal sealed partial class Api
{
    /// <summary>The possible results of a training. Mostly it brings as much as was shown in advance, sometimes more.</summary>
    private static readonly (uint grade, int percent, float worth)[] Lessons = [(3, 3, 2), (2, 12, 1.5f), (1, 100, 1)];

    private const uint AwakeCost = 10000;

    /// <summary>What a unit is trained with: one of the player's units, or some of a kind that is only counted.</summary>
    private sealed record Food(Unit master, uint num, CharaData? own);

    private void AddUnits()
    {
        Change<GrowthRequestBodyData, ResGrowth>(Teach);
        Change<CharaAwakeRequestBodyData, ResCharaAwake>((request, visit) =>
            FindUnit(visit.player, request.base_chara_no) is { } unit && ChangeForm(unit, (EvolveType)request.awake_type, visit) is { } changes
                ? new ResCharaAwake { item_save_info = changes } : Refuse<ResCharaAwake>(StatusCode.Conflict));
        Change<CharaAwakeMaterialRequestBodyData, ResCharaAwakeMaterial>((request, visit) =>
            ChangeForm(request.base_chara_id, visit) is { } changes ? new ResCharaAwakeMaterial { item_save_info = changes }
                : Refuse<ResCharaAwakeMaterial>(StatusCode.Conflict));
        Change<ExLimitRequestBodyData, ResExLimit>((request, visit) =>
            FindUnit(visit.player, request.base_chara_no) is { } unit && BreakLimit(unit, visit) is { } changes
                ? new ResExLimit { item_save_info = changes } : Refuse<ResExLimit>(StatusCode.Conflict));
        Change<SaleRequestBodyData, ResSale>(Sell);
        Change<CharaFavariteRequestBodyData, CommonData>(static (request, visit) =>
        {
            foreach (ulong number in request.on_chara_no_list ?? []) Mark(number, 1);
            foreach (ulong number in request.off_chara_no_list ?? []) Mark(number, 0);
            return new CommonData();

            void Mark(ulong number, byte flag)
            {
                if (FindUnit(visit.player, number) is { } unit) unit.favorite_flag = flag;
            }
        });
        Change<CharaSupportRequestBodyData, ResCharaSupport>(static (request, visit) =>
        {
            if (FindUnit(visit.player, request.support_chara_no) == null) return Refuse<ResCharaSupport>(StatusCode.Conflict);
            visit.player.record.support_chara_no = request.support_chara_no;
            return new ResCharaSupport();
        });
    }

    private static CharaData? FindUnit(Player player, ulong number) => player.record.u_chara.GetValueOrDefault($"{number}");

    // ---- training -----------------------------------------------------------------------------------------------

    private ResGrowth Teach(GrowthRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        if (FindUnit(player, request.base_chara_no) is not { } unit) return Refuse<ResGrowth>(StatusCode.Conflict);
        var teachers = FindFood(player, request.material_chara_no_list, request.material_chara_id_list, unit);
        long fullPrice = unit.chara_level * MIX_COST * (teachers?.Sum(static food => food.num) ?? 0);
        uint price = (uint)((Factor(GrowthCampaignType.CostCutCampaign) ?? 1) * fullPrice);
        bool isDearer = price > request.consume_coin; // the unit has been trained in another window
        if (teachers == null || isDearer || !teachers.TrueForAll(food => tables.Unit(unit.chara_id).CanLearnFrom(food.master)) || !player.PayCoins(price))
            return Refuse<ResGrowth>(StatusCode.Conflict);

        var master = tables.Unit(unit.chara_id);
        float chance = Factor(GrowthCampaignType.MixDecisionHugeSuccess) != null ? 0 : dice.Next(100) / (Factor(GrowthCampaignType.SuccessUpCampaign) ?? 1);
        var lesson = Lessons.First(lesson => chance < lesson.percent);
        Train(unit, IsLearningLesson(player) ? int.MaxValue : (uint)(teachers.Sum(food => Experience(food, master)) * lesson.worth));
        unit.growth_count++;
        unit.ability_count = Raise(unit.ability_count,
            teachers.Where(food => tables.Forms(master.id).Contains(food.master.id) || master.albumId != 0
                && food.master.IsAbilityUpUnit(master.albumId)).Sum(static food => food.num), (uint)master.abilityCount);
        unit.luck = Raise(unit.luck, teachers.Sum(food => Luck(food, master)), Cap(rareLuckValues, master));
        unit.plus_s = Raise(unit.plus_s, teachers.Sum(static food => (food.own?.plus_s ?? 0) + food.master.dropPlus_s * food.num),
            Cap(rarePlusSValues, master));
        unit.plus_a = Raise(unit.plus_a, teachers.Sum(static food => (food.own?.plus_a ?? 0) + food.master.dropPlus_a * food.num),
            Cap(rarePlusAValues, master));
        unit.plus_d = Raise(unit.plus_d, teachers.Sum(static food => (food.own?.plus_d ?? 0) + food.master.dropPlus_d * food.num),
            Cap(rarePlusDValues, master));
        unit.plus_sp = Raise(unit.plus_sp, teachers.Sum(static food => (food.own?.plus_sp ?? 0) + food.master.dropPlus_sp * food.num),
            Cap(rarePlusSPValues, master));

        var gains = new Gains(player, tables);
        gains.Spend(teachers.Select(static food => (food.own, food.master.id, food.num)));
        gains.Changes.u_chara[$"{unit.chara_no}"] = unit;
        Count(visit, Deed.Growth);
        EndLesson(player, TutorialProgress.PresentBox);
        return new ResGrowth { item_save_info = gains.Changes, growth_correction_type = lesson.grade };

        static uint Cap(Dictionary<int, uint> caps, Unit master) => caps.GetValueOrDefault(master.rare);

        // A value that is already above the maximum stays.
        static uint Raise(uint value, long more, uint most) => Math.Max(value, (uint)Math.Min(value + more, most));
    }

    /// <summary>Units with the learner's attribute give more experience. Battle units give little for levels above the first.</summary>
    private static long Experience(Food food, Unit learner)
    {
        if (learner.attr < 1 || food.master.attr < 1) return 0;
        float bonus = food.master.attr == learner.attr ? MIX_ATTR1_BONUS : 1, exp = food.master.mixExp;
        return (long)MathF.Ceiling(food.own == null ? exp * bonus * food.num
            : ((food.master.IsMaterialUnit() ? 1 : MIX_EXP_TRANS_VALUE) * (food.own.chara_level - 1f) * exp + exp) * bonus);
    }

    private long Luck(Food food, Unit learner)
    {
        if (food.own != null) return food.master.sameId == learner.sameId && food.master.langId2 == learner.langId2 ? food.own.luck : 0;
        return (long)tables.Parameters.m_luckUpItem.GetLuckUpItemValue(food.master.id) * food.num;
    }

    /// <summary>Null if a unit is missing or can't be used up.</summary>
    private List<Food>? FindFood(Player player, ulong[] numbers, OrderedDictionary<string, CharaMaterialData> counted, CharaData? learner = null)
    {
        var food = new List<Food>();
        foreach (ulong number in (numbers ?? []).Distinct())
        {
            if (FindUnit(player, number) is not { } own || own == learner || MustStay(player, own)) return null;
            food.Add(new Food(tables.Unit(own.chara_id), 1, own));
        }
        foreach (var kind in Values(counted).Where(static kind => kind.num > 0).GroupBy(static kind => kind.chara_id))
        {
            long num = kind.Sum(static kind => kind.num);
            if (num > player.StockOf(kind.Key)) return null;
            food.Add(new Food(tables.Unit(kind.Key), (uint)num, null));
        }
        return food.Count == 0 ? null : food;
    }

    private static bool MustStay(Player player, CharaData unit)
    {
        var record = player.record;
        return unit.favorite_flag != 0 || record.support_chara_no == unit.chara_no
            || record.u_chara_team_mission.Values.Any(team => MembersOf(team).Contains(unit.chara_no)) ||
            record.u_chara_team_pvp.Values.Any(team => MembersOf(team).Contains(unit.chara_no))
            || record.u_chara_team_rtpvp2.Values.Any(team => MembersOf(team).Contains(unit.chara_no));
    }

    private ResSale Sell(SaleRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        if (FindFood(player, request.sale_chara_no_list, request.sale_chara_id_list) is not { } sold) return Refuse<ResSale>(StatusCode.Conflict);
        uint worth = (uint)sold.Sum(static food => food.own == null ? (long)food.master.price * food.num : food.master.GetPrice(food.own));
        if (worth != request.get_coin) return Refuse<ResSale>(StatusCode.Conflict); // a unit has grown in another window
        var gains = new Gains(player, tables);
        gains.Spend(sold.Select(static food => (food.own, food.master.id, food.num)));
        gains.Add([new BoxData { type = (uint)PresentItemType.Coin, num = worth }]);
        return new ResSale { item_save_info = gains.Changes };
    }

    // ---- new forms and higher limits ----------------------------------------------------------------------------

    /// <summary>Changes a unit's form. What it has learned is kept; only an evolution starts at level 1 again. Null if something is missing.</summary>
    private ItemSaveInfoData? ChangeForm(CharaData unit, EvolveType way, Visit visit)
    {
        var master = tables.Unit(unit.chara_id);
        var (next, recipe) = way switch
        {
            EvolveType.Evolve => (master.evoId, master.GetRecipe()),
            EvolveType.Glimmax => (master.evo2Id, master.GetRecipe2()),
            EvolveType.Revert => (master.degId, master.GetRecipe3()),
            _ => (0u, []),
        };
        uint materials = (uint)recipe.Count(static id => id != 0), price = way == EvolveType.Evolve ? master.GetMaxLevel(0) * EVOLVE_COST : AwakeCost;
        if (next == 0 || unit.chara_level < master.GetMaxLevel(0) || !PayWith(visit.player, recipe, unit, materials * price, out var gains)) return null;
        (unit.chara_id, unit.chara_exp) = (next, 0);
        unit.chara_level = way == EvolveType.Evolve ? 1 : Math.Min(unit.chara_level, tables.Unit(next).GetMaxLevel(unit));
        visit.player.EnterBook(next);
        gains.Changes.u_chara[$"{unit.chara_no}"] = unit;
        gains.Changes.u_chara_book[$"{next}"] = visit.player.record.u_chara_book[$"{next}"];
        if (way != EvolveType.Revert) Count(visit, Deed.Evolution);
        EndLesson(visit.player, TutorialProgress.Mix);
        return gains.Changes;
    }

    /// <summary>Evolves one unit of a kind that is only counted.</summary>
    private ItemSaveInfoData? ChangeForm(uint id, Visit visit)
    {
        var master = tables.Unit(id);
        uint materials = (uint)master.GetRecipe().Count(static part => part != 0);
        if (master.evoId == 0 || visit.player.StockOf(id) == 0
            || !PayWith(visit.player, [.. master.GetRecipe(), id], null, materials * master.GetMaxLevel(0) * EVOLVE_COST, out var gains))
                return null;
        gains.Add([new BoxData { type = (uint)PresentItemType.Charactor, chara_id = master.evoId, num = 1 }]);
        Count(visit, Deed.Evolution);
        return gains.Changes;
    }

    private ItemSaveInfoData? BreakLimit(CharaData unit, Visit visit)
    {
        var master = tables.Unit(unit.chara_id);
        var recipe = master.GetExLimitRecipe(unit);
        var prices = tables.Parameters.exLimitMatTable;
        long materials = recipe.Select(tables.Unit).Where(static material => material.IsExLimitMaterial())
            .Sum(material => (prices.table.Find(record => record.rare == material.rare)?.number ?? 0) * prices.price);
        uint cost = (uint)(master.GetMaxLevel(unit.exlimit_count + 1) * materials * master.rare);
        if (!master.IsExLimitEnabled(unit) || unit.chara_level < master.GetMaxLevel(unit)
            || !PayWith(visit.player, recipe, unit, cost, out var gains)) return null;
        unit.exlimit_count++;
        gains.Changes.u_chara[$"{unit.chara_no}"] = unit;
        return gains.Changes;
    }

    /// <summary>
    /// Takes the materials of a recipe from the stock, or else the player's units of that kind with the lowest levels. Takes nothing unless everything is
    /// there.
    /// </summary>
    private bool PayWith(Player player, uint[] recipe, CharaData? learner, uint coins, out Gains gains)
    {
        gains = new Gains(player, tables);
        var spent = new List<(CharaData? own, uint id, uint num)>();
        foreach (var part in recipe.Where(static id => id != 0).CountBy(static id => id))
        {
            if (!tables.Unit(part.Key).IsBattleUnit())
            {
                if (player.StockOf(part.Key) < part.Value) return false;
                spent.Add((null, part.Key, (uint)part.Value));
                continue;
            }
            var given = player.record.u_chara.Values.Where(own => own.chara_id == part.Key && own != learner && !MustStay(player, own))
                .OrderBy(static own => own.chara_level).Take(part.Value).ToList();
            if (given.Count < part.Value) return false;
            foreach (var own in given) spent.Add((own, own.chara_id, 1));
        }
        if (!player.PayCoins(coins)) return false;
        gains.Spend(spent);
        return true;
    }
}
