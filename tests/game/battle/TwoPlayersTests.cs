using Tests.Features;
using static GameManager;
using Code = MultiplayPlayer.ActionStateCode;

namespace Tests.Battle;

/// <summary>A league battle between two players: this one's device, and a friend of whom only the messages are known.</summary>
public sealed class TwoPlayersTests : SharedBattleTest
{
    private BreakingService ownLine, friendsLine;

    public override void Dispose()
    {
        store.SetLeagueResultData(0, 0, 0, 0);
        base.Dispose();
    }

    /// <summary>Both in one room, which this player has opened or not.</summary>
    private void Meet(bool isHost)
    {
        hall = new();
        mm.CreateClient(ownLine = new(hall.service), "1", "Aki", static () => "1").regionCode = "us";
        Assert.True(mm.ConnectStart(MultiplayManager.LEAGUE_LOBBY_PREFIX, ""));
        hall.Step();
        friend = hall.Add(2, MultiplayManager.LEAGUE_LOBBY_PREFIX, way: friendsLine = new(hall.service));
        if (isHost) Assert.True(mm.CreateRoomForLeague(1, 2, 1, 1, 0, 10013, 1, 0, 1, 0, 0));
        else friend.SetCreateRoom("Rm_u2_", 2, "", "");
        hall.Step(4);
        if (isHost) friend.SetJoinRoom(friend.RoomInfoList.Values.Single(), "");
        else Assert.True(mm.JoinRoom(mm.RoomInfoList.Values.Single(), ""));
        hall.Step(4);
        mm.StandbyToBattle();
        mm.Client.randomSeed = 77;
    }

    private void Enter(bool isHost, uint level = 30)
    {
        BareBattle.LoadTables();
        Meet(isHost);
        uint mission = store.GetStageData(9001).missionList[0];
        BareBattle.Prepare(mission, 3, level, 10013);
        (store.battleMode, store.selectedSeasonId) = (GameConfig.BattleMode.League, 2);
        var (hosts, guests) = (LeagueBattleTests.Team("Aki", level, 10013, 0, 10014, 0, 10113, 10042),
            LeagueBattleTests.Team("Taro", level, 10068, 0, 10042, 10014, 10074, 0));
        (store.myLeagueTeam, store.otherLeagueTeam) = isHost ? (hosts, guests) : (guests, hosts);
        BareBattle.Enter(mission, isHost ? 3u : 4);
        Wait(static () => battle.GetPhase() == Phase.RefreshWait);
        Tell(friend, BattleInfoType.NextInfo, 0);
        Wait(static () => battle.GetPhase() == Phase.Touch);
    }

    /// <summary>Whoever has the turn goes for the nearest of the others, on whichever device he plays.</summary>
    private List<string> Play(int turns, int lostIn = -1, bool isFriendSlow = false)
    {
        var journal = new List<string>();
        for (int done = 0; done < turns && battle.GetPhase() != Phase.VSResult; done++)
        {
            if (done == lostIn || done == lostIn + 1) hall.service.BeginAnew(); // once in the turn of each
            if (isFriendSlow && !battle.process.selector)
            {
                friendsLine.losesAll = true;
                hall.Step(MultiplayClient.MISSING_INTERVAL / 1000 * Time.FramesPerSecond);
                friendsLine.losesAll = false;
            }
            var (turn, unit) = (battle.getTurn, battle.process.selectBuddy.front);
            var others = unit.isDefender ? battle.GetEmUnits() : battle.GetMyUnits();
            var way = GameUtility.GetNearTarget(unit.mapPosition, others, unit).mapPosition - unit.mapPosition;
            var point = unit.mapPosition + way - way.normalized * 60;
            bool isSwapped = battle.process.selectBuddy.change ^ done % 4 == 3;
            if (battle.process.selector) battle.SendInfo(new() { px = point.x, py = point.y, action = 1, change = isSwapped });
            else Tell(friend, BattleInfoType.ActionInfo, FarAhead,
                new() { [RoomKey.PosX] = point.x, [RoomKey.PosY] = point.y, [RoomKey.action] = 1, [RoomKey.isChange] = isSwapped });
            Wait(() => battle.GetPhase() is Phase.RefreshWait or Phase.RefreshVSResult);
            Tell(friend, BattleInfoType.NextInfo, done + 1);
            Wait(() => battle.GetPhase() == Phase.VSResult || battle.getTurn > turn && battle.GetPhase() == Phase.Touch);
            journal.Add($"{battle.getTurn}: " + string.Join(' ',
                battle.process.allUnits.Select(static unit => $"{unit.chara_id} {unit.hp} {unit.mapPosition.x:0.#},{unit.mapPosition.y:0.#}")));
        }
        return journal;
    }

    [Fact]
    public void BothSeeTheSameBattleEvenIfTheServerBeginsAnewMeanwhile()
    {
        Enter(true);
        Assert.False(GameUtility.mirrorWorld);
        var seen = Play(24);
        SceneManager.instance.ClearSceneObject();
        World.Step();
        Assert.Null(battle); // it hangs up when it ends
        Enter(false);
        Assert.True(GameUtility.mirrorWorld);
        Assert.Equal(seen, Play(24, lostIn: 5));
        Assert.Empty(errors);
    }

    /// <summary>As long as he has his place in the room, it is he who moves his scouts.</summary>
    [Fact]
    public void WhoeverWasSilentForLongGoesOn()
    {
        Enter(true);
        Assert.Equal(6, Play(6, isFriendSlow: true).Count);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(false, ResultCode.EnemyDisconnect)]
    [InlineData(true, ResultCode.EnemyGiveUp)]
    public void WhoeverStaysHasWon(bool isGivenUp, ResultCode cause)
    {
        Enter(true);
        if (isGivenUp) friend.SetRequestSyncSingle(SyncKeyString.GiveUp, Code.GiveUp);
        hall.Step();
        friend.SetLeaveRoom(LeaveCause.MySelf);
        Wait(static () => battle.GetPhase() == Phase.GameClear);
        Assert.Equal((true, 1u), (battle.resultCode.HasFlag(cause), store.opponentPlayerData.leagueResultType));
    }

    /// <summary>His program shows that he is there, and nothing else: in his own turn, or at the end of this player's.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverHoldsTheOtherUpForeverHasLost(bool isInHisTurn)
    {
        Enter(true);
        for (int turn = 1; battle.process.selector && battle.GetPhase() == Phase.Touch; turn++)
        {
            battle.SendInfo(new() { px = 100, action = 1 });
            Wait(static () => battle.GetPhase() == Phase.RefreshWait);
            if (!isInHisTurn) break;
            Tell(friend, BattleInfoType.NextInfo, turn);
            Wait(static () => battle.GetPhase() == Phase.Touch);
        }
        var phase = battle.GetPhase();
        hall.Step(90 * Time.FramesPerSecond);
        Assert.Equal((isInHisTurn ? Phase.Touch : Phase.RefreshWait, phase), (phase, battle.GetPhase())); // he may have a bad line, and a slow device
        Wait(static () => battle.GetPhase() == Phase.GameClear);
        Assert.Equal(1u, store.opponentPlayerData.leagueResultType);
    }

    /// <summary>A host who wants to get rid of his guest has to go himself, and has lost: also when he opens their room again, on another line.</summary>
    [Fact]
    public void NobodyWinsBySendingHisOpponentAway()
    {
        Enter(false);
        friend.SetRequestKick(mm.LocalPlayer.number);
        hall.Step();
        Assert.Equal(2, mm.PlayerCountInRoom);
        var line = hall.service.Open(null);
        line.Send(new RoomMessage.Hello("2", "", "us", MultiplayManager.LEAGUE_LOBBY_PREFIX));
        line.Send(new RoomMessage.Open(new() { name = mm.CurrentRoom.Name, maxPlayers = 2 }));
        Wait(static () => battle.GetPhase() is Phase.GameClear or Phase.GameOver);
        Assert.Equal(1u, store.opponentPlayerData.leagueResultType);
    }

    [Fact]
    public void WhoeverWaitsReadsThatNothingComesFromTheOther()
    {
        Enter(true);
        var help = battle.container.helpMessage;
        Time.scale = 1;
        if (battle.process.selector) battle.SendInfo(new() { px = 100, action = 1 });
        Wait(() => help.messageType is BattleHelpMessage.MessageType.ConnectWait or BattleHelpMessage.MessageType.MultiPlayer);
        World.Step(6 * Time.FramesPerSecond);
        Assert.Equal(BattleHelpMessage.MessageType.Silence, help.messageType);
        Assert.Contains("Taro", help.text.text);
        Wait(() => help.messageType != BattleHelpMessage.MessageType.Silence); // he is back
        Assert.Empty(errors);
    }

    /// <summary>Up to the moment in which the blow is shown.</summary>
    private void EnterAndStrike()
    {
        Enter(true);
        Wait(static () => battle.process.selector);
        Time.scale = 1;
        battle.SendInfo(new() { px = 100, action = 1 });
        Wait(static () => battle.GetPhase() == Phase.Action);
    }

    [Fact]
    public void WhoeverLeavesFirstHasLost()
    {
        EnterAndStrike();
        friend.SetLeaveRoom(LeaveCause.MySelf);
        hall.Step(2);
        Assert.Equal(Phase.Action, battle.GetPhase());
        mm.ConnectStop(); // then this player's line breaks too
        Time.scale = 600;
        Wait(static () => battle.GetPhase() is Phase.GameClear or Phase.GameOver);
        Assert.Equal(1u, store.opponentPlayerData.leagueResultType);
    }

    /// <summary>The friend waits for a move that never comes, and reads that he has won.</summary>
    [Fact]
    public void NobodyWinsByAMoveThatIsntHeard()
    {
        Enter(true);
        Wait(static () => battle.process.selector);
        ownLine.losesAll = true;
        foreach (var unit in battle.GetEmUnits().ToList())
        {
            unit.CalcDamage(unit.hp);
            unit.CheckAlive();
        }
        battle.SendInfo(new() { px = 100, action = 1 });
        Wait(static () => battle.GetPhase() == Phase.RefreshVSResult);
        Assert.Equal(0u, store.opponentPlayerData.leagueResultType); // whoever closes his game now has left the match
        hall.LosePatience();
        Wait(static () => battle.GetPhase() is Phase.VSResult or Phase.GameOver);
        Assert.Equal(2u, store.opponentPlayerData.leagueResultType);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverLeavesWhileHisLastBlowIsShownHasLost(bool closesGame)
    {
        EnterAndStrike();
        friend.lastWord = mm.Client.lastWord; // as his own game has it
        foreach (var unit in battle.GetMyUnits().ToList())
        {
            unit.CalcDamage(unit.hp);
            unit.CheckAlive();
        }
        Time.scale = 600;
        Wait(static () => store.isLeagueResultData);
        Assert.Equal((Phase.RefreshVSResult, 2u, null), (battle.GetPhase(), store.opponentPlayerData.leagueResultType, mm.Client.lastWord));
        if (closesGame) friend.SayGoodbye();
        else
        {
            friend.SetRequestSyncSingle(SyncKeyString.GiveUp, Code.GiveUp);
            friend.SetLeaveRoom(LeaveCause.MySelf);
        }
        Wait(static () => battle.GetPhase() is Phase.GameClear or Phase.VSResult);
        Assert.Equal(1u, store.opponentPlayerData.leagueResultType);
    }
}
