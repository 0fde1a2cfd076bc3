using GameBattle;
using static GameManager;

namespace Tests.Battle;

/// <summary>Whole battles, mostly in automatic play.</summary>
public sealed class FightTests : WorldTest
{
    private static GameManager battle => BareBattle.Battle;

    public override void Dispose()
    {
        (Time.scale, SpriteResourceManager.isBare) = (1, false);
        base.Dispose();
    }

    [Fact]
    public void BattleDoesNotDependOnItsSpeedOrItsPictures()
    {
        const uint Mission = 100202;
        var quick = Fight(Mission, 600);
        Assert.Equal(Phase.GameClear, quick.end);
        Assert.Equal(quick, Fight(Mission, 2));
        SpriteResourceManager.isBare = true;
        Assert.Equal(quick, Fight(Mission, 600));
        Assert.Equal("", string.Join("\n", errors));
    }

    /// <summary>Also checks the state of the buttons.</summary>
    [Fact]
    public void EachBattleStartsAtNormalSpeedInManualPlay()
    {
        BareBattle.LoadTables();
        for (int i = 0; i < 2; i++)
        {
            BareBattle.Enter(100101, 7, 20, 10013);
            Assert.True(BareBattle.StepUntil(() => battle.GetPhase() == Phase.Touch));
            Assert.Equal((1, false, "double_speed_btn_off", false),
                (Time.scale, battle.IsAuto, battle.container.speedIcon.spriteName, battle.isOpenAutoPlayPlate));
            battle.ChangeSpeed();
            battle.ChangeAuto();
            Assert.Equal((2, true, "double_speed_btn_on"), (Time.scale, battle.IsAuto, battle.container.speedIcon.spriteName));
        }
    }

    [Fact]
    public void HealersAlsoAttackInAutomaticPlay()
    {
        const uint Akari = 10068, Tsuru = 10090;
        Time.scale = 600;
        BareBattle.LoadTables();
        BareBattle.Enter(100101, 7, 30, Akari, 0, Tsuru);
        Assert.True(BareBattle.StepUntil(static () => battle.GetPhase() == Phase.Touch));
        battle.ChangeAuto();
        battle.ChangeAutoAttack((CharacterBase.AutoType)Net.BattleInterruptedData.gAutoType ^ CharacterBase.AutoType.Skill);
        Assert.True(BareBattle.StepUntil(static () =>
        {
            foreach (var unit in battle.GetMyUnits()) unit.AddChakra(9); // so that each of them could always heal
            return battle.GetPhase() == Phase.GameClear;
        }, 20_000), $"{battle.GetPhase()} in turn {battle.getTurn}");
    }

    [Fact]
    public void EnemiesCanSummonStrengthenTransformReviveAndFlee()
    {
        const uint Imp = 50001, Mask = 50003, Crow = 50005;
        Time.scale = 600;
        BareBattle.LoadTables();
        BareBattle.Enter(100101, 7, 60, 10013, 10014);
        Assert.True(BareBattle.StepUntil(() => battle.GetPhase() == Phase.Touch), $"{battle.GetPhase()} {battle.currentHP.value}");
        int Living(uint id) => battle.GetEmUnits().Count(unit => unit.chara_id == id);
        CharacterUnit First(uint id) => battle.GetEmUnits().First(unit => unit.chara_id == id);
        static bool IsSeen(CharacterUnit unit) => unit.callObject is SpriteUnitController { isActive: true };
        void Do(ActionManager.ActionInfo deed)
        {
            battle.process.phase = Phase.Action;
            battle.actionMng.SetInfo(First(Imp), deed);
            Assert.True(BareBattle.StepUntil(() => battle.GetPhase() != Phase.Action));
            Assert.True(BareBattle.StepUntil(() => battle.GetPhase() == Phase.Touch), $"{battle.GetPhase()} {battle.currentHP.value}");
        }

        Do(new CreateInfo(new(Mask, 5, 2), default, new(Crow, 5, 1)));
        int imps = Living(Imp);
        Assert.Equal((2, 1), (Living(Mask), Living(Crow)));
        Do(new BuffInfo(Mask, 0, 0, 2, 3, 0, 1, 30, 2));
        Assert.True(First(Mask).buff.GetBuff(BattleCompute.BuffType.Barrier).isActive);
        var crow = First(Crow);
        (crow.isDropCard, crow.dropGemRarity) = (true, DropGem.Rarity.Normal);
        foreach (bool isAgain in new[] { false, true })
        {
            crow.CalcDamage(100000);
            crow.CheckAlive();
            Assert.Equal((0, 1, 1), (Living(Crow), battle.drops.Count, battle.gems.Count)); // a card and a token are only dropped the first time
            Assert.True(BareBattle.StepUntil(() => !IsSeen(crow)));
            if (isAgain) break;
            Do(new ResurrectInfo(Crow));
            Assert.Equal((1, true), (Living(Crow), IsSeen(crow)));
        }
        Do(new ChangeInfo(Mask, 5));
        Assert.Equal((imps - 1, 3), (Living(Imp), Living(Mask)));
        Do(new EscapeInfo());
        Assert.Equal(imps - 2, Living(Imp));
        Assert.Equal("", string.Join("\n", errors));
    }

    [Fact]
    public void InkwellsOfTheStoryCanBeAttacked()
    {
        (Time.scale, SpriteResourceManager.isBare) = (600, true);
        BareBattle.LoadTables();
        BareBattle.Enter(110203, 7, 60, 10013);
        Assert.True(BareBattle.StepUntil(static () => battle.GetPhase() == Phase.Touch));
        foreach (var enemy in battle.GetEmUnits()) enemy.CalcDamage(100_000);
        battle.ChangeAuto();
        Assert.True(BareBattle.StepUntil(static () => battle.mapIndex == 1 && battle.GetPhase() == Phase.Touch));
        Assert.Equal([true, true], battle.gimmicks.Select(static inkwell => inkwell.CurrentTarget()));
    }

    [Fact]
    public void BossPartWithoutTargetsEndsItsTurn()
    {
        BareBattle.LoadTables();
        BareBattle.Enter(100101, 7, 60, 10013);
        Assert.True(BareBattle.StepUntil(() => battle.GetPhase() == Phase.Touch));
        var part = battle.GetEmUnits().First();
        part.bossParts = BossBase.Parts.Body;
        part._AtkTurn = 0;
        part.buff.GetBuff(BattleCompute.BuffType.RestrictAttack).Add(0, 3); // leaves it without targets
        battle.process.phase = Phase.Action;
        Assert.True(battle.actionMng.SetInfo(part, part.GetAIActionInfo()));
        Assert.True(BareBattle.StepUntil(() => battle.GetPhase() != Phase.Action, 2000), "it goes on for ever");
    }

    [Fact]
    public void ForcedSwapHappensOnce()
    {
        (Time.scale, SpriteResourceManager.isBare) = (600, true);
        BareBattle.LoadTables();
        BareBattle.Enter(100101, 7, 60, 10013, 10014);
        Assert.True(BareBattle.StepUntil(() => battle.GetPhase() == Phase.Touch));
        var (buddy, front, back) = (battle.process.selectBuddy, battle.process.selectBuddy.front, battle.process.selectBuddy.back);
        front.computeResult.forcedChangeBuddy = new() { flag = true, value = 2 };
        front.ComputeCommit();
        front.ComputeCommit(); // happens to units that also target themselves
        World.Step(20);
        Assert.Equal((back, true, false), (buddy.front, back.isFieldMount, front.isFieldMount));
    }

    /// <summary>Here, two hits are enough for the bonus, which adds a step to the rings of both units.</summary>
    [Fact]
    public void HitsOfJoiningAndPursuingUnitsCountForGoalsAndTheBonus()
    {
        (Time.scale, SpriteResourceManager.isBare) = (600, true);
        BareBattle.LoadTables();
        Assert.Equal([(1, 3), (2, 5), (2, 5)],
            [CountHits(partnerDistance: 200), CountHits(partnerDistance: 60), CountHits(partnerDistance: 200, push: 150)]);
    }

    private static (int hits, int steps) CountHits(float partnerDistance, int push = 0)
    {
        const GameConfig.SubMissionConditionType Goal = GameConfig.SubMissionConditionType.HitCount;
        BareBattle.Enter(100101, 7, 1, 10013, 0, 10013);
        Assert.True(BareBattle.StepUntil(static () => battle.GetPhase() == Phase.Touch));
        var goals = ExternalData.instance.subMissionAchievementInfo = new([new() { state = (int)Goal }]);
        var target = battle.GetEmUnits().First().mapPosition;
        var unit = battle.process.selectBuddy.front;
        battle.GetMyUnits().First(partner => partner != unit).mapPosition = target + new Vector2(partnerDistance, 0);
        (unit.attackInfo.circle.blowProbability, unit.attackInfo.circle.blowScalar) = (push, push);
        GameUtility.SpecialChainHit = 2;
        battle.SendInfo(new() { px = target.x - 60, py = target.y });
        Assert.True(BareBattle.StepUntil(static () => battle.GetPhase() > Phase.Action));
        return (goals.GetAchievementValue(Goal), World.FindAll<UnitBattleGuage>().SelectMany(static plate => plate.GetAllBelow<UISprite>())
            .Count(static step => step.spriteName.StartsWith("gauge_step") && step.sceneObject.isActive));
    }

    /// <summary>Plays each mission with random teams and moves. All units must stay on the field, with valid HP.</summary>
    [Fact]
    public void RandomTeamsAndMovesNeverBlockAMission()
    {
        const int Turns = 12;
        (Time.scale, SpriteResourceManager.isBare) = (600, true);
        BareBattle.LoadTables();
        var store = ExternalData.instance;
        uint[] units = [.. store.teamUnits.Values.Where(unit => unit.CanBattle).Select(unit => unit.id)];
        StageInfo.Type[] kinds = [StageInfo.Type.Storys, StageInfo.Type.Hards, StageInfo.Type.SideStory, StageInfo.Type.Events, StageInfo.Type.Trial];
        var random = new Random(5);
        foreach (uint mission in kinds.SelectMany(kind => store.stageInfo[kind].stageList).SelectMany(stage => stage.missionList))
        {
            uint[] team = [.. Enumerable.Range(0, 6).Select(place => place == 4 || place != 0 && random.Next(4) == 0 ? 0 : units[random.Next(units.Length)])];
            BareBattle.Enter(mission, mission, (uint)random.Next(5, 60), team);
            for (int turn = 0; turn < Turns; turn = battle.getTurn)
            {
                string who = $"{mission} {string.Join(",", team)} turn {turn}";
                Assert.True(BareBattle.StepUntil(() => battle.GetPhase() is Phase.GameClear or Phase.GameOver || battle.getTurn > turn
                    && battle.GetPhase() == Phase.Touch), $"{who} {battle.GetPhase()}");
                if (battle.GetPhase() != Phase.Touch) break;
                Assert.All(battle.GetAliveAllUnits(), unit => Assert.True(
                    unit.hp > 0 && unit.hp <= unit.maxHp && MathF.Abs(unit.mapPosition.x) < 376
                        && MathF.Abs(unit.mapPosition.y) < 668, $"{who}: {unit.chara_id} {unit.hp} {unit.mapPosition}"));
                battle.SendInfo(new() { px = random.Next(-380, 380), py = random.Next(-400, 400), action = (byte)random.Next(4),
                    change = random.Next(3) == 0 });
                foreach (var unit in battle.GetMyUnits()) unit.AddChakra(random.Next(5));
            }
        }
        Assert.Equal("", string.Join("\n", errors));
    }

    [Fact]
    public void BannerCallbackIsDroppedWhenTheBattleIsLeft()
    {
        bool isFollowed = false;
        BareBattle.LoadTables();
        BareBattle.Enter(100101, 7, 60, 10013);
        StepUntil(() => battle.floorEffect != null);
        battle.floorEffect.SetDestroyEndCallback(() => isFollowed = true);
        SceneManager.instance.ClearSceneObject();
        StepUntil(() => battle == null);
        Assert.False(isFollowed);
    }

    /// <summary>Plays a battle in which all units use their best available skills.</summary>
    private static (Phase end, int turn, int hp, int maxDamage, int nextDraw) Fight(uint mission, float speed)
    {
        World.Clear();
        Preferences.DeleteAll(); // so that the previous battle isn't continued
        Time.scale = speed;
        BareBattle.LoadTables();
        Net.BattleInterruptedData.gAutoType = (int)(CharacterBase.AutoType.Skill | CharacterBase.AutoType.Secret);
        BareBattle.Enter(mission, 3, 8, 10013, 10014, 10113, 10496, 10031, 10042);
        var last = Phase.Start;
        int turns = 0;
        Assert.True(BareBattle.StepUntil(() =>
        {
            if (battle.GetPhase() != last) Look(last = battle.GetPhase());
            if (last == Phase.TurnUpdate) turns++;
            return last is Phase.GameClear or Phase.GameOver;
        }));
        Assert.Equal(turns, battle.getMissionTurn); // including the winning turn
        return (last, battle.getTurn, battle.currentHP.value, battle.maxDamage, battle.RandomRange(0, int.MaxValue));
    }

    private static void Look(Phase phase)
    {
        if (phase == Phase.EnemyPrepared)
        {
            foreach (var unit in battle.GetMyUnits()) unit.AddChakra(2);
        }
        if (phase != Phase.Touch) return;
        if (!battle.IsAuto) battle.ChangeAuto();
        Assert.False(battle.blind);
        foreach (var unit in battle.GetAliveAllUnits()) Assert.Equal(unit.mapPosition, unit.viewPosition);
    }
}
