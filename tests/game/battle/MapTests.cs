namespace Tests.Battle;

public class MapTests
{
    [Fact]
    public void MapHasDefaultsAndListsItsWaves()
    {
        var map = Json.Read<MapInfo>("""
            {"mapBgId":3,"enemySetList":[{"enemySetId":101,"rate":1000},{"enemySetId":102,"rate":300}],
             "mapItemList":[{"item":0,"coin":5,"mainType":2},{"item":1,"coin":9}]}
            """);
        Assert.Equal((10, 5, 1, 50, 5), (map.poisonDamage, map.spDamage, map.hp, map.healRate, map.vipWay));
        Assert.Equal(("101/102@300", 5), (map.GetWaveString(), map.GetMaxCoin()));

        var copy = map.Clone();
        copy.map[2, 3] = 4;
        copy.enemySetList[0].rate = 1;
        Assert.Equal((0, 1000), (map.map[2, 3], map.enemySetList[0].rate));
        Assert.Equal(4, copy.map.ToArray()[2, 3]);
    }

    [Fact]
    public void ObjectsAreDrawnInTheOrderOfTheirBaseLines()
    {
        var background = new MapBgInfo
        {
            mapObjList =
            [
                new() { layer = 3, y = 100 }, new() { layer = 2, y = 500 }, new() { layer = 3, y = 40, baseLine = 60 }, new() { layer = 5 },
            ],
        };
        Assert.Equal([1, 0, 2], background.GetSortedMapObjList().Select(entry => entry.index));
        Assert.Same(background.mapObjList[3], Assert.Single(background.GetBossMapObjList()));
    }

    [Fact]
    public void ParametersOfEnemyActionsAreUnpacked()
    {
        var lists = Json.Read<List<AIPattern.AIPatternList>>("""
            [{"m_id":4,"m_AIPatternList":[{"m_AIPattenData":[
                {"m_SelectType":{"m_Select":9},"m_Data":{"m_Action":1,"m_ComParam":{"int0":77,"int1":258}}},
                {"m_Data":{"m_Action":5,"m_ComParam":{"int0":10013,"int1":10014,"int3":67305985}}}, {}]}]}]
            """);
        var actions = lists[0].m_AIPatternList[0].m_AIPattenData;
        var create = actions[1].m_Data.m_ComParam;
        Assert.Equal((2, 1), (actions[0].m_Data.m_ComParam.maxUse, actions[0].m_SelectType.m_Select));
        Assert.Equal((1, 2, 3, 4), (create.level0, create.level1, create.level2, create.buffProtectTurn));
        Assert.Equal((-1, 1), (actions[2].m_Type.m_AIType, actions[2].m_Type.m_mapX));
        Assert.Equal([77u], lists[0].FindSkillIds());
        Assert.Equal([10013u, 10014u], lists[0].FindCharacterIds());
    }

    [Fact]
    public void GimmickDamageIsAppliedInTheDamageStep()
    {
        var result = new Gimmick.GimmickResult { poison = 5, damage = 10, heal = 3, valid = false };
        result.Reset();
        Assert.Equal((12, 0, true), (result.totalDamage, result.damage, result.valid));
        result.AllReset();
        Assert.Equal(0, result.totalDamage);
        Assert.False(new Gimmick.Data().isMapPoint);
    }

    [Fact]
    public void GridPositionsAreWholeNumbers()
    {
        Assert.Equal(new IVector2(3, -3), new IVector2(7, -7) / 2);
        Assert.Equal(new IVector2(1, -1), (IVector2)new Vector2(1.9f, -1.9f));
        Assert.Equal((5f, 7), (new IVector2(3, 4).magnitude, new IVector2(3, -4).axisDistance));
        Assert.Equal([10, 20], new[] { new[] { 10, 20, 30 }, [20, 10] }.Select(values => values.Nearest(15)));
    }
}
