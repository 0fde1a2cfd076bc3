using Net;
using static BattleItemLeagueData;
using static BattleItemManager;
using static GameManager;
using static GameUtility;

namespace Tests.Battle;

/// <summary>League battles against the computer.</summary>
public sealed class LeagueBattleTests : WorldTest
{
    private const uint Ring = 9001;

    private static GameManager battle => BareBattle.Battle;
    private static ExternalData store => ExternalData.instance;

    public LeagueBattleTests() => (SpriteResourceManager.isBare, Time.scale) = (true, 600);

    public override void Dispose()
    {
        (SpriteResourceManager.isBare, Time.scale, store.battleMode, UIManager.instance.isStartMatchingCpu) = (false, 1, GameConfig.BattleMode.Normal, false);
        store.DeleteLeagueResultData();
        InputManager.Delete();
        base.Dispose();
    }

    internal static ExternalData.LeagueTeam Team(string name, uint level, params uint[] members) => new()
    {
        playerID = 20_000_000_000, playerName = name, titleId = 1,
        teamCharacters = [.. members.Select((id, i) => id == 0 ? null : new CharaData(id) { chara_no = (ulong)i + 1, chara_level = level })],
    };

    /// <param name="season">Decides which items appear on the field.</param>
    private void Enter((uint own, uint other) levels, uint season = 2, uint[] own = null, uint[] other = null, uint seed = 3)
    {
        BareBattle.LoadTables();
        bool isLoaded = false;
        ABRManager.instance.StartRoutine(store.LoadLeagueSeasonResources(1, season, () => isLoaded = true, null));
        while (!isLoaded) World.Step();
        uint mission = store.GetStageData((int)Ring).missionList[0];
        BareBattle.Prepare(mission, 3, levels.own, 10013);
        (store.battleMode, UIManager.instance.isStartMatchingCpu, store.selectedSeasonId) = (GameConfig.BattleMode.League, true, season);
        store.myLeagueTeam = Team("Mori", levels.own, own ?? [10013, 0, 10014, 0, 10113, 0]);
        store.otherLeagueTeam = Team("Koma", levels.other, other ?? [10068, 0, 10042, 0, 10074, 0]);
        BareBattle.Enter(mission, seed);
        Wait();
    }

    private void Wait(Func<bool> isThere = null) => Assert.True(
        BareBattle.StepUntil(isThere ?? (static () => battle.GetPhase() == Phase.Touch && battle.process.selector)),
        $"{battle.GetPhase()} {string.Join('\n', errors)}");

    [Theory]
    [InlineData(60, 1, 1)]
    [InlineData(1, 60, 2)]
    public void SideWithoutLivesLoses(uint own, uint other, uint result)
    {
        Enter((own, other));
        while (!BareBattle.PlayMatchTurn()) Assert.True(battle.getTurn < 40);
        Assert.Equal(result, store.opponentPlayerData.leagueResultType);
        Assert.DoesNotContain(result == 1 ? battle.GetEmUnits() : battle.GetMyUnits(), static unit => unit.isAlive);
        Assert.Equal(0b010101, result == 1 ? store.leagueBattleReport.deadUnit_Opponent : store.leagueBattleReport.deadUnit_Player);
        Assert.Empty(errors);
    }

    [Fact]
    public void SideWithMoreHpWinsAfterTheLastTurn()
    {
        Enter((30, 30));
        store.leagueParamData.limit.warningList = [new() { turn = 4, clock = 20 }];
        foreach (var unit in battle.GetMyUnits()) unit.hp = unit.maxHp = 100_000;
        foreach (var unit in battle.GetEmUnits()) unit.hp = unit.maxHp = 90_000;
        while (!BareBattle.PlayMatchTurn()) Assert.True(battle.getTurn <= 4);
        Assert.True(battle.resultCode.HasFlag(ResultCode.TurnLimit | ResultCode.Victory | ResultCode.LeagueCPU));
        Assert.Empty(errors);
    }

    [Fact]
    public void PartnerReplacesADefeatedUnit()
    {
        Enter((30, 30), own: [10013, 10014, 10113, 0, 10068, 0]);
        var (first, partner) = (battle.process.deck.First().front, battle.process.deck.First().back);
        first.CalcDamage(first.hp);
        first.CheckAlive();
        first.CheckAlive();
        BareBattle.PlayMatchTurn();
        Assert.Equal((partner, 1), (battle.process.deck.First().front, store.leagueBattleReport.deadUnit_Player));
        Assert.True(partner.isFieldMount);
        Assert.Empty(errors);
    }

    /// <summary>The sound for a lost life plays when its sparks arrive, which may be after the player has left.</summary>
    [Fact]
    public void NoSoundPlaysAfterTheBattleIsLeft()
    {
        Enter((30, 30));
        Time.scale = 1;
        var fallen = battle.GetEmUnits().First();
        fallen.CalcDamage(fallen.hp);
        fallen.CheckAlive();
        World.Step(2);
        BareBattle.Leave();
        World.Step();
        Assert.DoesNotContain(AudioSource.playing, source => source.clip.name.Equals(store.leagueParamData.sound.RemainDownSE_To, StringComparison.OrdinalIgnoreCase));
    }

    [Fact]
    public void EffectsOnThePartnerBehindDoNotRunOut()
    {
        Enter((40, 40), own: [10013, 10014, 10113, 0, 0, 0]);
        foreach (var unit in battle.GetAliveAllUnits()) unit.hp = unit.maxHp = 20_000;
        var partner = battle.process.deck.First().back;
        var told = new List<string>();
        partner.buddyLabelCreate = (text, _) => told.Add(text);
        partner.buff.GetBuff(BattleCompute.BuffType.SpeedUp).Add(2, 6);
        for (int i = 0; i < 3; i++) BareBattle.PlayMatchTurn();
        Assert.Equal(6, partner.buff.GetBuff(BattleCompute.BuffType.SpeedUp).getTurn);

        // In front, its effects run out while the match continues.
        partner = battle.process.deck.First().front;
        var bind = partner.buff.GetBuff(BattleCompute.BuffType.SkillBind);
        bind.Add(1, 2);
        for (int i = 0; i < 12 && bind.isActive; i++) BareBattle.PlayMatchTurn();
        Assert.False(bind.isActive, $"{bind.getTurn} {bind.Timer}");

        partner.buddyLabelCreate = (text, _) => told.Add(text);
        partner.SetConnectLabel("Oath");
        Wait(() => told.Contains("Oath"));
    }

    /// <summary>Plates can be touched while the units run along the track.</summary>
    [Fact]
    public void PlateTappedBeforeTheTurnDoesNotDisturbTheMove()
    {
        Enter((30, 30), own: [10013, 10014, 10113, 0, 10068, 0]);
        InputManager.Create();
        var start = battle.process.selectBuddy.front.mapPosition;
        battle.SendInfo(new() { px = start.x, py = start.y });
        do
        {
            Time.scale = 600;
            Wait(static () => battle.GetPhase() == Phase.RefreshWait);
            Time.scale = 1;
            Wait(static () => battle.GetPhase() == Phase.StepUpdate);
            var plate = battle.process.deck.First().back.platePosition;
            Finger(Touches.Press, plate);
            Finger(Touches.Release, plate);
            Wait(static () => battle.GetPhase() == Phase.Touch);
        } while (!battle.process.selector);
        var unit = battle.process.selectBuddy.front;
        Finger(Touches.Press, unit.viewPosition.FlipY());
        Finger(Touches.Move, unit.viewPosition.FlipY() + new Vector2(0, 80));
        World.Step(60);
        Assert.Equal((true, TransitMode.Battle_Main), (battle.touchMng.isSelectBuddy, battle.bpMng.transitMode));

        static void Finger(Action<int, Vector2> report, Vector2 point)
        {
            report(0, point + halfScreen);
            World.Step(2);
        }
    }

    private sealed class OfflineDevice : PlainDevice
    {
        public override bool isOnline => false;
    }

    [Fact]
    public void MatchIsLostAfterSixteenSecondsWithoutNetworkButNotByTheComputersSleep()
    {
        Enter((30, 30));
        Time.scale = 1;
        var device = Services.device;
        Services.device = new OfflineDevice();
        try
        {
            Time.Sleep(60);
            World.Step(15 * Time.FramesPerSecond);
            Assert.False(store.isLeagueResultData);
            World.Step(2 * Time.FramesPerSecond);
            Assert.True(store.isLeagueResultData);
        }
        finally { Services.device = device; }
    }

    /// <summary>Both on the unit's plate and in its details.</summary>
    [Fact]
    public void BindDurationIsShownInSeconds()
    {
        Enter((30, 30));
        var place = battle.process.deck.First();
        var bind = place.front.buff.GetBuff(BattleCompute.BuffType.Bind);
        bind.Add(1, 3); // each lasts half a second
        bind.CleanUp();
        place.LeagueUpdate();
        var details = battle.bpMng.battleCharaDetail.effectStatusManager;
        details.SetAllEffectStatuses(place.front);
        Assert.Equal(["2", "2"], new[] { place.frame.GetBelow<UnitBattleGuage>().gaugeBindTurn, details.GetBelow<BattleEffectStatus>().turnLabel }
            .Select(static label => label.text));
    }

    [Theory]
    [InlineData(PotionType.Heal, ItemLevelType.Rare, "200 0 0 0 0 0")]
    [InlineData(PotionType.Heal, ItemLevelType.SRare, "300 300 300 0 0 0")]
    [InlineData(PotionType.AtkUp, ItemLevelType.Normal, "10 10 10 0 0 0")]
    [InlineData(PotionType.AtkDown, ItemLevelType.SRare, "0 0 0 -30 -30 -30")]
    [InlineData(PotionType.Multiple, ItemLevelType.Normal, "15 0 0 0 0 0")]
    public void PotionsAffectTheirSide(PotionType kind, ItemLevelType level, string gains)
    {
        Enter((30, 30));
        var units = battle.process.deck.Concat(battle.process.deck2).Select(static place => place.front)
            .OrderByDescending(unit => unit == battle.process.selectBuddy.front)
            .ThenByDescending(static unit => unit.isDefender).ToList();
        foreach (var unit in units) (unit.maxHp, unit.hp) = (1000, 500);
        battle.itemMng.prevResultPvP(new() { item = new(new() { time = new(3) }) });
        battle.process.UsePotion(kind, level);
        battle.process.GetPotion(kind, level, Vector2.zero);
        Assert.Equal(gains, string.Join(' ', units.Select(unit => kind == PotionType.Heal ? unit.hp - 500 : MathF.Round(unit.hide.itemAtkUp.value * 100))));
    }

    /// <summary>The seconds are counted down only while the units run along the track.</summary>
    [Fact]
    public void DurationOfATimedPotionIsShownFromTheStart()
    {
        Enter((30, 30));
        battle.itemMng.prevResultPvP(new() { item = new(new() { time = new() { isTime = true, value = 12000 } }) });
        battle.process.UsePotion(PotionType.SpeedDown, ItemLevelType.Rare);
        var place = battle.process.deck2.First();
        place.LeagueUpdate();
        Assert.Contains("12", place.frame.GetAllBelow<BattleBuffIcon>(true).Select(static icon => icon.counter.text));
    }

    [Fact]
    public void MatchContinuesWithEveryKindOfScroll()
    {
        var seen = new HashSet<RandomExType>();
        for (uint seed = 1; seen.Count < 6; seed++)
        {
            Assert.True(seed < 30, string.Join(' ', seen));
            Enter((40, 40), 4, seed: seed);
            foreach (var unit in battle.GetAliveAllUnits()) unit.hp = unit.maxHp = 20_000;
            while (battle.getTurn < 30 && !BareBattle.PlayMatchTurn())
            {
                if (((BattleProcessLeague)battle.process).selectExItem is { } drawn) seen.Add(drawn.type);
            }
        }
        Assert.Empty(errors);
    }
}
