using Tests.Features;
using static GameManager;
using Code = MultiplayPlayer.ActionStateCode;

namespace Tests.Battle;

/// <summary>League battles between two players. The opponent is simulated by messages.</summary>
public sealed class TwoPlayersTests : MultiplayerBattleTest
{
    private BreakingService ownLine, friendsLine;

    public override void Dispose()
    {
        store.SetLeagueResultData(0, 0, 0, 0);
        base.Dispose();
    }

    /// <summary>Brings both players into one room.</summary>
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
        Tell(friend, BattleInfoType.NextInfo, 0); // the opponent's device has loaded the battle faster
        hall.Step();
        BareBattle.Enter(mission, isHost ? 3u : 4);
        Wait(static () => battle.GetPhase() == Phase.Touch);
    }

    /// <summary>Plays turns of both players. Each unit attacks the nearest enemy. Returns the state of all units after each turn.</summary>
    private List<string> Play(int turns, int lostIn = -1, bool isFriendSlow = false)
    {
        var journal = new List<string>();
        for (int done = 0; done < turns && battle.GetPhase() != Phase.VSResult; done++)
        {
            if (done == lostIn || done == lostIn + 1) hall.service.BeginAnew(); // once in the turn of each player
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
                new() { [MultiPlayEventKey.PosX] = point.x, [MultiPlayEventKey.PosY] = point.y,
                    [MultiPlayEventKey.action] = 1, [MultiPlayEventKey.isChange] = isSwapped });
            Wait(() => battle.GetPhase() is Phase.RefreshWait or Phase.RefreshVSResult);
            Tell(friend, BattleInfoType.NextInfo, done + 1);
            Wait(() => battle.GetPhase() == Phase.VSResult || battle.getTurn > turn && battle.GetPhase() == Phase.Touch);
            journal.Add($"{battle.getTurn}: " + string.Join(' ',
                battle.process.allUnits.Select(static unit => $"{unit.chara_id} {unit.hp} {unit.mapPosition.x:0.#},{unit.mapPosition.y:0.#}")));
        }
        return journal;
    }

    [Fact]
    public void BothPlayersSeeTheSameBattleDespiteServerRestarts()
    {
        Enter(true);
        Assert.False(GameUtility.mirrorWorld);
        var seen = Play(24);
        SceneManager.instance.ClearSceneObject();
        World.Step();
        Assert.Null(battle); // it closes its connection when it ends
        Enter(false);
        Assert.True(GameUtility.mirrorWorld);
        Assert.Equal(seen, Play(24, lostIn: 5));
        Assert.Empty(errors);
    }

    /// <summary>A player who still has a place in the room keeps control of their units, however long they were silent.</summary>
    [Fact]
    public void PlayerCanContinueAfterALongSilence()
    {
        Enter(true);
        Assert.Equal(6, Play(6, isFriendSlow: true).Count);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(false, ResultCode.EnemyDisconnect)]
    [InlineData(true, ResultCode.EnemyGiveUp)]
    [InlineData(true, ResultCode.EnemyGiveUp, true)] // this player's connection is lost right after the opponent has given up
    public void RemainingPlayerWins(bool isGivenUp, ResultCode cause, bool isCutOff = false)
    {
        Enter(true);
        if (isGivenUp) friend.SetRequestSyncSingle(SyncKeyString.GiveUp, Code.GiveUp);
        hall.Step();
        if (isCutOff) mm.ConnectStop();
        else friend.SetLeaveRoom(LeaveCause.MySelf);
        Wait(static () => battle.GetPhase() is Phase.GameClear or Phase.GameOver);
        Assert.Equal((true, 1u), (battle.resultCode.HasFlag(cause), store.opponentPlayerData.leagueResultType));
    }

    /// <summary>The opponent's program stays connected but sends nothing else, either in the opponent's turn or at the end of this player's.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void PlayerWhoBlocksTheMatchLoses(bool isInHisTurn)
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
        Assert.Equal((isInHisTurn ? Phase.Touch : Phase.RefreshWait, phase), (phase, battle.GetPhase())); // the opponent's connection and device may be slow
        Wait(static () => battle.GetPhase() == Phase.GameClear);
        Assert.Equal(1u, store.opponentPlayerData.leagueResultType);
    }

    /// <summary>A host can only get rid of the guest by leaving, and then loses, even after opening the room again on another connection.</summary>
    [Fact]
    public void HostCannotWinByRemovingTheGuest()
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
    public void WaitingPlayerIsToldThatTheOpponentIsSilent()
    {
        Enter(true);
        var help = battle.container.helpMessage;
        Time.scale = 1;
        if (battle.process.selector) battle.SendInfo(new() { px = 100, action = 1 });
        Wait(() => help.messageType is BattleHelpMessage.MessageType.ConnectWait or BattleHelpMessage.MessageType.MultiPlayer);
        World.Step(6 * Time.FramesPerSecond);
        Assert.Equal(BattleHelpMessage.MessageType.Silence, help.messageType);
        Assert.Contains("Taro", help.text.text);
        Wait(() => help.messageType != BattleHelpMessage.MessageType.Silence); // the opponent is back
        Assert.Empty(errors);
    }

    /// <summary>Starts a match and attacks, up to the moment when the attack is shown.</summary>
    private void EnterAndStrike()
    {
        Enter(true);
        Wait(static () => battle.process.selector);
        Time.scale = 1;
        battle.SendInfo(new() { px = 100, action = 1 });
        Wait(static () => battle.GetPhase() == Phase.Action);
    }

    [Fact]
    public void PlayerWhoLeavesFirstLoses()
    {
        EnterAndStrike();
        friend.SetLeaveRoom(LeaveCause.MySelf);
        hall.Step(2);
        Assert.Equal(Phase.Action, battle.GetPhase());
        mm.ConnectStop(); // then this player's connection is lost, too
        Time.scale = 600;
        Wait(static () => battle.GetPhase() is Phase.GameClear or Phase.GameOver);
        Assert.Equal(1u, store.opponentPlayerData.leagueResultType);
    }

    /// <summary>This device is slow, so the opponent has already seen the end of the match and left.</summary>
    [Fact]
    public void LastMoveCountsEvenIfTheOpponentHasLeftSince()
    {
        Enter(false);
        Assert.False(battle.process.selector);
        Time.scale = 1;
        Tell(friend, BattleInfoType.ActionInfo, FarAhead, new() { [MultiPlayEventKey.PosX] = 100, [MultiPlayEventKey.action] = 1 });
        friend.SetLeaveRoom(LeaveCause.MySelf);
        Wait(static () => battle.GetPhase() is Phase.Action or Phase.GameClear);
        foreach (var unit in battle.GetEmUnits().ToList()) // the guest's own units
        {
            unit.CalcDamage(unit.hp);
            unit.CheckAlive();
        }
        Time.scale = 600;
        Wait(static () => battle.GetPhase() is Phase.VSResult or Phase.GameClear);
        Assert.Equal(2u, store.opponentPlayerData.leagueResultType);
    }

    /// <summary>The opponent waits for a move that never arrives, and is told that they have won.</summary>
    [Fact]
    public void MoveThatNeverArrivesCannotWin()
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
        Assert.Equal(0u, store.opponentPlayerData.leagueResultType); // closing the game now counts as leaving the match
        hall.LosePatience();
        Wait(static () => battle.GetPhase() is Phase.VSResult or Phase.GameOver);
        Assert.Equal(2u, store.opponentPlayerData.leagueResultType);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void PlayerWhoLeavesDuringTheirLastAttackLoses(bool closesGame)
    {
        EnterAndStrike();
        friend.lastWord = mm.Client.lastWord; // as in the opponent's own game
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
