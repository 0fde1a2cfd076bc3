using static BattleItemManager;

namespace Tests.Battle;

/// <summary>Potions on the field, and what enemies drop.</summary>
public sealed class ItemTests : BareField
{
    private BattleItemPotion Lay(PotionType type, int turns = 1, int growth = 99, int repeat = 0) => battle.itemMng.AddPotion(new()
    {
        potionType = type, x = 320, y = 320, turn = new(turns), growth = new(growth), repeat = repeat,
    });

    [Fact]
    public void PotionAppearsGrowsAndIsTakenOnce()
    {
        var potion = Lay(PotionType.Heal, 3, 1, repeat: 1);
        var place = potion.mapPosition;
        Assert.Equal(new(-37.5f, -142), place);
        Assert.Equal(new IVector2(10, 10), GameManager.AreaCenterToMapGrid(place));
        for (int turn = 0; turn < 2; turn++) battle.itemMng.TurnUpdate();
        Assert.Equal((false, null), (potion.hasCome, battle.GetFrontPotionPoint()));
        battle.itemMng.TurnUpdate();
        Assert.Equal((true, place), (potion.hasCome, battle.GetFrontPotionPoint()));
        for (int turn = 0; turn < 2; turn++) battle.itemMng.TurnUpdate();
        Assert.Equal(GameUtility.ItemLevelType.Rare, potion.level);

        battle.ViewUseItem(place + new Vector2(61, 0));
        Assert.True(potion.isUseItem());
        battle.ViewUseItem(place + new Vector2(59, 0));
        Assert.Equal((false, false), (potion.isUseItem(), battle.itemMng.LevelUpItem(potion)));
        Assert.Empty(battle.itemMng);

        // It reappears once, in its first state.
        battle.itemMng.TurnUpdate();
        Assert.NotSame(potion, Assert.Single(battle.itemMng));
        for (int turn = 0; turn < 2; turn++) battle.itemMng.TurnUpdate();
        battle.ViewUseItem(place);
        battle.itemMng.TurnUpdate();
        Assert.Empty(battle.itemMng);
    }

    [Fact]
    public void InitialPotionsAppearAtOnceAndRangePotionsGrowOnce()
    {
        var early = battle.itemMng.AddPotion(new() { potionType = PotionType.ChangeRange, initPos = true, turn = new(5), growth = new(0) });
        for (int turn = 0; turn < 6; turn++) battle.itemMng.TurnUpdate();
        Assert.Equal(GameUtility.ItemLevelType.Rare, early.level);
        Assert.Null(battle.itemMng.AddPotion(ItemStatus.Of(new() { mainType = MapItem.MainType.Coin })));
    }

    [Fact]
    public void RandomPotionsAppearOnFreeGround()
    {
        battle.container.map.map[3, 4] = (int)Map.Chip.Rock;
        var places = Enumerable.Range(0, 300).Select(_ => battle.itemMng.AddPotion(new() { randPos = true }).mapPosition).ToList();
        Assert.Equal(300, places.Distinct().Count());
        Assert.All(places, place => Assert.False(battle.container.map.isHit((Vector3)(place + GameManager.halfScreen + new Vector2(38, 1)))));
    }

    [Fact]
    public void SavedBattleKeepsItsPotions()
    {
        var potion = Lay(PotionType.Chakra, 1, 0);
        var taken = Lay(PotionType.Heal, repeat: 3);
        for (int turn = 0; turn < 2; turn++) battle.itemMng.TurnUpdate();
        taken.UseItem();
        battle.itemMng.ItemRefresh();
        var saved = new MileStone();
        saved.Record(battle.itemMng);
        Json.Read<MileStone>(Json.Write(saved)).Reflect(battle.itemMng);

        var back = Assert.Single(battle.itemMng);
        Assert.Equal((potion.mapPosition, GameUtility.ItemLevelType.Rare, true), (back.mapPosition, back.level, back.IsHit(back.mapPosition)));
        for (int turn = 0; turn < 2; turn++) battle.itemMng.TurnUpdate();
        Assert.Equal(2, battle.itemMng.Count()); // the taken one has come back once
    }

    [Fact]
    public void CardsCountWhenTheyArriveAndTheRestIsReported()
    {
        battle.mapManager.GetType().GetProperty("missionInfo").SetValue(battle.mapManager, new MissionInfo { mapList = [11, 12] });
        store.userInfo.dropUnitsData = [new() { map_id = 11, enemy = [1, 3] }, new() { map_id = 12, enemy = [2] }];
        battle.container.dropRoot = new SceneObject("cards").transform;
        var enemy = Put<CharacterEnemy>(1, 0, 0);
        enemy.wIndex = 2;
        var card = battle.CreateItemCard(enemy);
        card.UseItem();
        store.userInfo.dropGemsData = [new() { map_id = 11, enemy = [2, 3] }];
        battle.CreateItemGem(enemy);
        Assert.Equal([2u], battle.excludeGems.Single().enemy);
        Assert.Equal(["11: 1", "12: 2"], battle.excludeDrops.Select(drop => $"{drop.map_id}: {string.Join(',', drop.enemy)}"));
        for (int frame = 0; frame < 600 && !card.IsDestroy; frame++)
        {
            World.Step();
            card.Update();
        }
        Assert.Equal((true, 1, 1), (card.IsDestroy, battle.dropCount, battle.dropRares[0]));
        card.Destroy();
        Assert.Equal(1, battle.dropCount);
        store.userInfo.dropUnitsData = [];
        store.userInfo.dropGemsData = [];
    }

    [Fact]
    public void LeaguePotionsAppearRegularlyAndWorkForATime()
    {
        var source = new BattleItemLeagueData.Item(new()
        {
            potionType = PotionType.AtkDown, rank = 2, emit = new(2), emitInterval = new(3), time = new(2), growth = new(4), isGrowth = true,
        });
        var statuses = Enumerable.Range(0, 9).Select(_ => source.GetLeagueItemStatus()).ToList();
        Assert.Equal([2, 5], Enumerable.Range(0, 9).Where(i => statuses[i] != null));
        var status = statuses[2];
        Assert.Equal(((int)GameUtility.ItemLevelType.SRare, 4), (status.type, status.growth.Value));

        // It can't be used until it is placed, and its use is reported to the league.
        BattleItemLeagueData.LeagueItemStatus told = null;
        battle.itemMng.prevResultPvP = league => told = league;
        var potion = battle.itemMng.AddPotion(status);
        potion.TurnUpdate();
        battle.HideUseItem(potion.mapPosition);
        Assert.Null(told);
        status.wait = false;
        potion.TurnUpdate();
        battle.HideUseItem(potion.mapPosition);
        Assert.Same(status, told);

        var unit = Put<CharacterUnit>(1, 0, 0);
        var side = new BattleItemLeagueData.Buff();
        side.SetTarget(unit);
        side.SetValue(BattleItemLeagueData.StrengthenItemType.Attack, status, new() { atkDown = new() { sRare = 30 } }, potion.level, inverse: true);
        Assert.Equal((-30, -3), ((int)MathF.Round(100 * unit.getOtherAttackRate), unit.hide.itemAtkUp.level));
        unit.hide.TurnUpdate();
        Assert.NotEqual(0, unit.getOtherAttackRate);
        unit.hide.TurnUpdate();
        Assert.Equal(0, unit.getOtherAttackRate);
    }
}
