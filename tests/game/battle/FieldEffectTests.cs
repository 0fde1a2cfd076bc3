using System.Collections;
using BattleCompute;
using Gimmick;
using Net;
using Tests.Data;
using Kind = Gimmick.Type;

namespace Tests.Battle;

/// <summary>Poisoned ground, springs, traps and other effects on the units that stand there.</summary>
public sealed class FieldEffectTests : WorldTest
{
    private static ExternalData store => ExternalData.instance;
    private readonly GameManager battle;

    public FieldEffectTests()
    {
        ResourceManager.instance.getLanguageString = new();
        var scene = new SceneObject("battle");
        var container = scene.Add<GameReferenceContainer>();
        (container.map, container.panelCenterRoot) = (new SceneObject("map").Add<Map>(), new SceneObject("centre").transform);
        battle = scene.Add<GameManager>();
        BuffStatus.DefaultSetting(new());
        store.units = new() { [1] = new() { id = 1, attr = 1, chakuraMax = 9, start_chakura = 5,
            paramDatas = [new() { startLevel = 1, endLevel = 10, hp = new(1000, 1000, 0) }] } };
    }

    public override void Dispose()
    {
        BuffStatus.Free();
        store.units = new();
        base.Dispose();
    }

    private static T At<T>(float x, float y) where T : CharacterUnit, new()
    {
        var unit = new SceneObject("unit").Add<T>();
        unit.SetUnitData(new CharaData(1u), null, false);
        unit.mapPosition = unit.viewPosition = new(x, y);
        unit.MountController();
        return unit;
    }

    private static IGimmick OfMap(Gimmick.Data data, params CharacterUnit[] units) => Place(new() { data = data }, units);

    private static IGimmick Place(Info info, params CharacterUnit[] units)
    {
        var gimmick = Create.Get(info.data.type);
        gimmick.MapInit(info, units);
        return gimmick;
    }

    private static IGimmick Trap(Gimmick.Data data, CharacterUnit owner, Vector2 point, CharacterUnit[] players, CharacterUnit[] enemies)
    {
        var gimmick = Create.Get(data.type);
        gimmick.TrapInit(data, new() { width = 50, param = 360, circleOffsetX = 200 }, owner, point, players, enemies);
        return gimmick;
    }

    /// <summary>Ends a turn: applies all field effects, and removes those that are over.</summary>
    private static void EndTurn(List<IGimmick> gimmicks, params CharacterUnit[] units)
    {
        foreach (var unit in units) unit.gRes.Reset();
        foreach (var gimmick in gimmicks) gimmick.TurnUpdate(null, true, false);
        foreach (var unit in units) unit.TurnUpdate_GimmickResult();
        gimmicks.RemoveAll(gimmick => gimmick.TurnRefresh());
        foreach (var unit in units) unit.TurnUpdate_GimmickDamageResult();
    }

    [Fact]
    public void PoisonedGroundHurtsUnitsOnIt()
    {
        CharacterUnit inside = At<CharacterUnit>(0, 0), outside = At<CharacterUnit>(0, 60), immune = At<CharacterUnit>(20, 0);
        immune.ability.info.ignoreGimmick = 1 << (int)Kind.Poison;
        List<IGimmick> ground = [OfMap(new() { param1 = 30 }, inside, outside, immune)];
        ground[0].status.collision = [new() { scale = new(100, 80), up = new(0, 1) }];
        List<int> told = [];
        inside.slipEmit = told.Add;
        EndTurn(ground, inside, outside, immune);
        EndTurn(ground, inside, outside, immune);
        Assert.Equal((940, 1000, 1000), (inside.hp, outside.hp, immune.hp));
        Assert.Equal([30, 30], told);

        // Overlapping field effects add up. One of the kind Invalid disables and hides all of them.
        ground.Add(OfMap(new() { type = Kind.Heal, param1 = 50, floor = true }, inside));
        EndTurn(ground, inside, outside, immune);
        Assert.Equal(960, inside.hp);
        ground.Add(OfMap(new() { type = Kind.Bind, floor = true }, inside));
        EndTurn(ground, inside, outside, immune);
        Assert.Equal((980, true), (inside.hp, inside.buff.isBind()));
        ground.Add(OfMap(new() { type = Kind.Invalid, floor = true }, inside));
        EndTurn(ground, inside, outside, immune);
        Assert.Equal((980, false), (inside.hp, inside.buff.isBind())); // the earlier bind ends
        Assert.Equal((4, 3), (ground.Count, told.Count - 1));
        ground.RemoveAt(3);
        EndTurn(ground, inside, outside, immune);
        Assert.Equal((1000, true), (inside.hp, inside.buff.isBind()));
    }

    [Fact]
    public void FieldEffectWaitsWorksAndRepeats()
    {
        var unit = At<CharacterUnit>(0, 0);
        List<IGimmick> ground = [OfMap(new() { param1 = 1, floor = true, wait = new(2), turn = new(3), repeat = new(1) }, unit)];
        var calendar = "";
        for (var turn = 0; turn < 16; turn++)
        {
            var before = unit.hp;
            EndTurn(ground, unit);
            calendar += ground.Count == 0 ? "-" : before == unit.hp ? "." : "x";
            foreach (var gimmick in ground) gimmick.TurnDecrement();
        }
        Assert.Equal("..xxx..xxx------", calendar);
    }

    [Fact]
    public void TrapsStayInPlaceAndHitTheOtherSide()
    {
        CharacterUnit[] players = [At<CharacterUnit>(0, 0)], enemies = [At<CharacterEnemy>(0, 10), At<CharacterEnemy>(200, 10)];
        CharacterUnit[] all = [.. players, .. enemies];
        List<IGimmick> ground =
        [
            Trap(new() { type = Kind.Damage, isTrap = true, param1 = 100, turn = new(5) }, players[0], new(0, 0), players, enemies),
            Trap(new() { type = Kind.Heal, param1 = 9, turn = new(5) }, players[0], new(0, 0), players, enemies),
        ];
        Assert.Equal((Target.Attacker, Target.Defender), (ground[0].status.data.target, ground[1].status.data.target));
        players[0].hp = 500;
        EndTurn(ground, all);
        Assert.Equal([509, 900, 1000], all.Select(unit => unit.hp));
        Assert.Equal(Kind.Heal, Assert.Single(ground).status.data.type);
        ground = [Trap(new() { param1 = 100 }, players[0], new(0, 0), players, enemies)];
        EndTurn(ground, all);
        Assert.Equal((900, 0), (enemies[0].hp, ground.Count)); // without a duration it takes no effect
    }

    [Theory]
    [InlineData(Kind.ChakraDmg, 4, 4, 3, 3, 2)]
    [InlineData(Kind.ChakraHeal, 6, 6, 7, 7, 8)]
    public void SkillPowerChangesOnEnteringAndAtTheStartOfATurn(Kind kind, params int[] expected)
    {
        var unit = At<CharacterUnit>(0, 0);
        var ground = OfMap(new() { type = kind, param1 = 1, floor = true }, unit);
        List<int> left = [];
        foreach (var buddy in new GameManager.BuddyUnit[] { null, null, new() { front = unit }, new() })
        {
            ground.TurnUpdate(buddy, false, true);
            unit.TurnUpdate_GimmickResult();
            left.Add(unit.current_chakra);
        }
        unit.TurnUpdate_GimmickResult(); // the unit has been elsewhere for a while
        ground.TurnUpdate(null, false, true);
        unit.TurnUpdate_GimmickResult();
        Assert.Equal(expected, left.Append(unit.current_chakra));
    }

    [Fact]
    public void EveryKindOfFieldEffectWorks()
    {
        var (unit, passive) = (At<CharacterUnit>(0, 0), new BattleScript.PassiveStatus());
        foreach (var kind in Enum.GetValues<Kind>())
        {
            var gimmick = OfMap(new() { type = kind, param1 = 50, param2 = 50, param3 = 50, floor = true }, unit);
            Assert.Equal($"Gimmick_{kind}", gimmick.GetType().Name);
            Assert.NotEqual("", gimmick.GetDetail(unit, Vector2.zero));
            var before = Json.Write(unit.gRes);
            gimmick.TurnUpdate(null, true, true);
            for (var update = 0; update < 2; update++) // the effects must not add up
            {
                passive.ResetBuffResult();
                gimmick.PassiveSet(unit, passive);
                passive.FixGimmickResult();
            }
            if (kind is Kind.AttrBoost) Assert.Equal(1.5f, passive.attrBoost);
            else if (kind is Kind.ScapeGoat) Assert.Equal(0.5f, passive.scapeGoat);
            else
            {
                Assert.Same(gimmick, unit.gRes.gimmicks.Single());
                unit.gRes.gimmicks.Clear();
                Assert.NotEqual(before, Json.Write(unit.gRes));
            }
            unit.gRes.AllReset();
            unit.buff.isLastChakraDamage = unit.buff.isLastChakraHeal = false;
        }
        Assert.IsType<Gimmick_Poison>(Create.Get((Kind)(-1)));
    }

    [Fact]
    public void BindingGroundIsShownAndAlsoAffectsThePartner()
    {
        CharacterUnit unit = At<CharacterUnit>(0, 0), back = At<CharacterUnit>(0, 0);
        back.UnMountController();
        unit.SetCurrentBuddy(new() { front = unit, back = back });
        List<string> told = [];
        unit.statusLabelCreate = (text, _) => told.Add(text);
        (unit.gRes.skillBind, unit.gRes.atkUpRate) = (true, 20);
        unit.TurnUpdate_GimmickResult();
        Assert.Equal((true, true), (unit.buff.GetBuff(BuffType.SkillBind).isActive, back.buff.GetBuff(BuffType.SkillBind).isActive));
        Assert.Equal((20, 0), (unit.buff.GetBuff(BuffType.AtkUp).getInstant, back.buff.GetBuff(BuffType.AtkUp).getInstant));
        Assert.Equal([GameUtility.AtkUpLabel, GameUtility.SkillBindLabel], told);
        unit.TurnUpdate_GimmickResult();
        Assert.False(unit.buff.GetBuff(BuffType.SkillBind).isActive);
    }

    [Fact]
    public void FieldEffectsOfAWaveWorkOneAfterAnother()
    {
        var unit = At<CharacterUnit>(0, 0);
        var (controller, ground) = (new Controller(), new List<IGimmick>());
        controller.SetTargetList([unit]);
        for (var i = 0; i < 3; i++)
        {
            ground.Add(Create.Get(Kind.Poison));
            ground[i].WaveInit(new() { param1 = 1 << i, floor = true }, new() { turn = new(2) }, Vector2.zero, i == 2, controller);
        }
        List<int> harm = [];
        for (var turn = 0; turn < 8; turn++)
        {
            if (turn == 1) controller.Start();
            foreach (var gimmick in ground.ToArray()) gimmick.TurnDecrement();
            var before = unit.hp;
            EndTurn(ground, unit);
            harm.Add(before - unit.hp);
        }
        Assert.Equal([0, 1, 1, 2, 2, 4, 4, 4], harm);
    }

    [Fact]
    public void SavedFieldEffectContinues()
    {
        var unit = At<CharacterUnit>(0, 0);
        var ground = OfMap(new() { param1 = 5, floor = true, turn = new(4), life = 70 }, unit);
        ground.TurnDecrement();
        ground.computeResult.damage = new() { mainE = 30 };
        ground.ComputeCommit();
        ground.Record();
        var restored = Create.Get(Kind.Poison);
        restored.Reflect(Json.Read<Status>(Json.Write(ground.status)), [unit]);
        Assert.Equal((40, 1, true), (restored.hp, restored.status.currentTurn, restored.isMapGimmick));
        EndTurn([restored], unit);
        Assert.Equal(995, unit.hp);
    }

    [Fact]
    public void FieldEffectsThatShareAPictureAreRemovedTogether()
    {
        var picture = new SceneObject("pillar").Add<MapObjSort>();
        picture.mapGimmickId = 7;
        battle.mapManager.mapObjSorts.Add(picture);
        for (var i = 0; i < 6; i++)
        {
            battle.gimmicks.Add(OfMap(new() { floor = true, mapGimmickId = i % 2 == 1 ? 7 : 0 }));
            battle.gimmicks[i].LoadEndAttachObject(battle.mapManager.mapObjSorts, null);
        }
        var index = 3;
        battle.RemoveGimmick(ref index);
        Assert.Equal((2, 3, 0), (index, battle.gimmicks.Count, battle.mapManager.mapObjSorts.Count));
        battle.RemoveGimmick(Create.Get(Kind.Heal)); // ignored, since it isn't there
        Assert.Equal(3, battle.gimmicks.Count);
    }

    [Fact]
    public void EveryFieldEffectOfTheContentWorksWhereItIsShown()
    {
        TableRoad.LoadPacked();
        var backgrounds = Bundle.OpenPacked(MapBgInfo.GetPackingBinPath().ToLowerInvariant()).LoadAll<DataAsset>()
            .Select(asset => Json.Read<MapBgInfo>(ObfuscatedText.DecodeToBin(asset.bytes)));
        var isPlaced = false;
        foreach (var background in backgrounds.Where(background => background.mapGimmickList.Count > 0))
        {
            var unit = At<CharacterUnit>(0, 0);
            battle.container.map.mapGimmickList = background.mapGimmickList;
            battle.gimmicks.Clear();
            battle.gimmicks.AddRange(background.mapGimmickList.Select(info => Place(info, unit)));
            battle.SetGimmickLoadList();
            Run(SpriteResourceManager.instance.LoadAll());
            Run(battle.LoadEndGimmick());
            foreach (var gimmick in battle.gimmicks.Where(gimmick => !gimmick.status.data.wait.minValid)) // the others appear later
            {
                var data = gimmick.status.data;
                Assert.NotEqual("", gimmick.GetDetail(unit, GameManager.MapToAreaCenter(data.mapPosition)));
                Assert.Equal(data.floor, gimmick.GetDetail(unit, GameManager.MapToAreaCenter(data.mapPosition) + new Vector2(0, 110)) != "");
                isPlaced |= !data.floor;
            }
        }
        Assert.True(isPlaced);
        Assert.Empty(errors);
    }

    private static void Run(IEnumerator load)
    {
        for (var routine = ABRManager.instance.StartRoutine(load); !routine.isDone;) World.Step();
    }
}
