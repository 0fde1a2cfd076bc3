using System.Collections;
using System.Reflection;
using BattleCompute;
using Tests.Data;
using static SpriteUserSettingManager;

namespace Tests.Battle;

/// <summary>The content's figures and effects, played as in a battle.</summary>
public sealed class BattleFigureTests : WorldTest
{
    /// <summary>A unit whose attack has one hit.</summary>
    private const uint Ren = 10013;

    private static ExternalData store => ExternalData.instance;
    private static EffectSpriteCreate effects => EffectSpriteCreate.instance;

    private sealed class Fighter : CharacterUnit
    {
        public SpriteUnitController figure => controller;

        public ComputeResult result => computeResult;

        public static Fighter Of(uint id)
        {
            var unit = new SceneObject("unit").Add<Fighter>();
            unit.SetUnitData(new(id), null, false);
            unit._isFieldMount = true;
            return unit;
        }
    }

    public BattleFigureTests() => TableRoad.LoadPacked();

    public override void Dispose()
    {
        SpriteResourceManager.isBare = false;
        SpriteUserSettingManager.Reset();
        base.Dispose();
    }

    private static void Run(IEnumerator load)
    {
        var routine = ABRManager.instance.StartRoutine(load);
        for (var frame = 0; !routine.isDone; frame++)
        {
            Assert.True(frame < 1000, "a load doesn't end");
            World.Step();
        }
    }

    private static void Embody(params Fighter[] units)
    {
        foreach (var unit in units) UnitSpriteCreate.instance.AddLoadList(unit.order);
        Run(SpriteResourceManager.instance.LoadAll());
        foreach (var unit in units) unit.SetSpriteController(UnitSpriteCreate.instance.CreateUnit(unit.order));
        World.Step();
    }

    [Fact]
    public void EveryFigurePlaysAllItsMotions()
    {
        var units = store.units.Values.Where(unit => unit.standBoneId > 0).DistinctBy(unit => unit.boneId).Select(unit => Fighter.Of(unit.id)).ToArray();
        Assert.True(units.Length > 20);
        Embody(units);
        foreach (var unit in units)
        {
            var (figure, heard) = (unit.figure, new List<string>());
            SetUserDataCallback(new() { hit = heard.Add });
            figure.PlayStand();
            World.Step(2);
            Assert.True(figure.headPosition.y > figure.waistPosition.y,
                $"{unit.order.mock_id} has its head at {figure.headPosition}, its waist at {figure.waistPosition}");

            figure.hitMotionCallBack = (_, _, _) => true;
            figure.hitCallBack = (_, _, _, _) => true;
            figure.SetTarget([figure]);
            foreach (var (play, hits) in new (Action, int)[]
            {
                (figure.PlayMount, 0), (figure.PlayMoveStart, 0), (figure.PlayMoveUnique, 0), (() => figure.PlayHit("fall", false), 0),
                (figure.PlayAttack, figure.GetAttackHitCount()), (figure.PlayEx_Action, figure.GetExAttackHitCount()),
            })
            {
                heard.Clear();
                play();
                World.Step(2);
                Assert.True(figure.isPlay && !figure.isPlayLoop);
                World.Step(150);
                Assert.False(figure.isPlay);
                Assert.Equal(hits, heard.Count);
            }
            Assert.True(figure.GetAttackHitCount() > 0 && figure.GetExAttackHitCount() > 0, unit.order.mock_id.ToString());
            foreach (var play in new[] { figure.PlayStand, figure.PlayMove, figure.PlayChain, figure.PlayEx_Wait })
            {
                play();
                World.Step(150);
                Assert.True(figure.isPlay && figure.isPlayLoop);
            }
            LiveObject.Destroy(figure.sceneObject);
        }
        Assert.Empty(errors);
    }

    [Fact]
    public void EveryEffectOfABattleCanBePlayed()
    {
        var battle = new SceneObject("battle").Add<GameManager>();
        Run(effects.SystemLoad());
        var (played, missing) = (0, new List<string>());
        foreach (var factory in typeof(GameManager).GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Where(method => method.ReturnType == typeof(SpriteEffectController)))
        {
            foreach (var choices in Combine(factory.GetParameters()))
            {
                var made = (SpriteEffectController)factory.Invoke(battle, choices);
                for (var frame = 0; made != null && !made.isRoot && frame < 100; frame++) World.Step();
                if (made == null || !made.isRoot) missing.Add($"{factory.Name}({string.Join(", ", choices)})");
                played++;
            }
        }
        Assert.Empty(missing);
        Assert.Empty(errors);
        Assert.True(played > 80);

        IEnumerable<object[]> Combine(ParameterInfo[] parameters) => parameters.Aggregate<ParameterInfo, IEnumerable<object[]>>([[]],
            (known, parameter) => known.SelectMany(values => ValuesOf(parameter.ParameterType).Select(value => (object[])[.. values, value])));

        // Methods with other parameters aren't called.
        object[] ValuesOf(Type type) => type == typeof(Transform) ? [battle.transform]
            : type == typeof(bool) ? [false, true]
            : type == typeof(HitType) ? [.. Enum.GetValues<HitType>().Where(hit => hit != HitType.Max)]
            : type == typeof(GameUtility.ItemLevelType) ? [.. Enum.GetValues<GameUtility.ItemLevelType>()]
            : type == typeof(CharacterBase.UseAttackType) ? [.. Enum.GetValues<CharacterBase.UseAttackType>().Where(attack => attack != 0)]
            : [];
    }

    [Fact]
    public void HitIsShownAndHeardInTheSameFrame()
    {
        Run(effects.SystemLoad());
        var (attacker, target) = (Fighter.Of(Ren), Fighter.Of(Ren));
        Embody(attacker, target);
        var told = new List<string>();
        void Tell(string what) => told.Add($"{what}@{Time.frame}");
        SetUserDataCallback(new() { hit = _ => Tell("sound") });
        target.damageEmit = damage => Tell($"{damage.toMainDamage}");
        target.hitEmit = _ => Tell("hit");
        target.simulate = (_, change) => Tell($"{change}");
        SpriteEffectController spark = null;
        target.hitTypeCall = (type, _) =>
        {
            Tell($"{type}");
            spark = effects.CreateEffect("sys_0021_hit_zangeki");
            spark.PlayEffect();
            return spark;
        };
        target.result.damage = new() { mainS = 70, mainE = 70, attr = 1 };
        attacker.SetUserTargets([target]);
        attacker.AnimAttack();
        while (told.Count == 0) World.Step();
        Assert.Equal(new[] { "70", "-70", "hit", "Slash", "sound" }.Select(what => $"{what}@{Time.frame}"), told);
        Assert.Equal(GameUtility.cTwiceHitScale, spark.transform.localScale);
        Assert.True(target.figure.isPlay && !target.figure.isPlayLoop);
        World.Step(90);
        target.figure.BattleUpdate();
        Assert.True(target.figure.isPlayLoop && spark == null); // the target's hit motion has ended, and the spark is gone
        Assert.Equal(5, told.Count);
        Assert.Empty(errors);
    }

    [Fact]
    public void EndedEffectIsReusedForTheNextOneOfItsName()
    {
        Run(effects.SystemLoad());
        SpriteEffectController Spark() => effects.CreateEffect("SYS_0021_hit_zangeki");
        var first = Spark();
        first.mulColor = GameUtility.cPink;
        first.SetPlayEndDestroy(true);
        var section = 2;
        first.PlayEffectLabelNext(ref section);
        Assert.Equal((3, 0.4f), (section, MathF.Round(first.GetCurrentLabelTime(), 2)));
        SSController root = null;
        first.SendConstroller(given => root = given);
        World.Step(30);
        Assert.True(first == null && root != null);
        var second = Spark();
        second.SendConstroller(given => Assert.Same(root, given));
        second.PlayEffectLabelNext(ref section);
        Assert.Equal(1, section); // it has three sections, so the first one plays again
        Spark().SendConstroller(given => Assert.NotSame(root, given));
        Assert.Null(effects.CreateEffect("unknown"));
        Assert.Empty(errors);
    }

    [Fact]
    public void FiguresAndEffectsWorkWithoutPictures()
    {
        SpriteResourceManager.isBare = true;
        Run(effects.SystemLoad());
        var unit = Fighter.Of(Ren);
        Embody(unit);
        Assert.Empty(unit.figure.GetAllBelow<SSPart>());
        Assert.True(unit.GetAttackHitCount() > 0);
        unit.AnimAttack();
        Assert.True(unit.isPlay);
        Time.scale = 600;
        World.Step(2);
        Assert.False(unit.isPlay);
        Time.scale = 1;

        var isOver = false;
        var effect = effects.CreateSyncEffect("sys_0100_kaishi");
        effect.SetPlayEndDestroy(true);
        effect.SetDestroyEndCallback(() => isOver = true);
        effect.PlayEffect();
        World.Step(2);
        Assert.True(isOver);
        Assert.Null(effects.CreateEffect("sys_0021_hit_zangeki"));
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData("se\nSE_1;SE\r\nSE_2;se;;nothing", "se SE_1|se SE_2")]
    [InlineData("stop\n30;stop\nx", "stop 0.5|stop 0")]
    [InlineData("shake\n9\n28\n60\nUP;shake", "up 9 28 1|shake 0 0 0")]
    [InlineData("cutin;cutin;cri_3", "cutin|movie 2")]
    [InlineData("bosshide;bossshow", "boss False|target True")]
    [InlineData("slash\nFall;hit", "Slash fall False|sound SE_26_hit_zangeki|Hit  False|sound SE_27_hit_dageki_1")]
    [InlineData("sumi\nblur_on\n2\nff000080;sumi;sumi\nblur_off", "ink 2 1 0.5 0|ink 0 1 1 1|no ink")]
    [InlineData("cutin;sumi\nblur_on\nx;sumi\nblur_off", "cutin")] // an invalid command ends the execution
    public void MotionCommandsReachTheirReceivers(string commands, string expected)
    {
        var heard = new List<string>();
        var (caller, target) = (new SceneObject("caller").Add<SpriteEffectController>(), new SceneObject("target").Add<SpriteEffectController>());
        SetUserDataCallback(new()
        {
            hit = cue => heard.Add($"sound {cue}"), se = cue => heard.Add($"se {cue}"), stop = time => heard.Add($"stop {time}"),
            shake = (far, speed, time) => heard.Add($"shake {far} {speed} {time}"), shakeVertical = (far, speed, time) => heard.Add($"up {far} {speed} {time}"),
        });
        caller.SetCutInCallBack(() => heard.Add("cutin"));
        caller.criMovieCallBack = number => heard.Add($"movie {number}");
        caller.bossEnableCallback = isOn => heard.Add($"boss {isOn}");
        caller.sumiBlurOnCallback = ink => heard.Add($"ink {ink.textureNo} {ink.color.r} {MathF.Round(ink.color.a, 1)} {ink.startWidth}");
        caller.sumiBlurOffCallback = () => heard.Add("no ink");
        target.bossEnableCallback = isOn => heard.Add($"target {isOn}");
        target.hitMotionCallBack = (type, label, isLast) =>
        {
            heard.Add($"{type} {label} {isLast}");
            return true;
        };
        SetUserTextCall("hit;blow", caller); // no target is set yet
        caller.SetTarget([target]);
        SetUserTextCall(commands, caller);
        Assert.Equal(expected, string.Join('|', heard));
    }
}
