using System.Runtime.CompilerServices;
using Net;
using Tests.Features;
using static GameManager;
using Code = MultiplayPlayer.ActionStateCode;

namespace Tests.Battle;

/// <summary>Multiplayer missions, mostly with this player as the host. The other players are simulated by their messages.</summary>
public sealed class CoopBattleTests : MultiplayerBattleTest
{
    private const uint Mission = 100101;

    private MultiplayClient third;
    private BreakingService ownLine;

    private MultiplayClient Join(int id)
    {
        var player = hall.Add(id);
        player.SetJoinRoom(player.RoomInfoList.Values.Single(), "");
        hall.Step(4);
        return player;
    }

    /// <param name="isGuest">Whether the friend has opened the room.</param>
    private void Enter(uint level, bool isThree = false, bool isGuest = false)
    {
        BareBattle.LoadTables();
        mm.CreateClient(ownLine = new(hall.service), "1", "Aki", static () => "1").regionCode = "us";
        Assert.True(mm.ConnectStart("here", ""));
        hall.Step();
        if (isGuest)
        {
            friend = hall.Add(2);
            friend.SetCreateRoom("48151", 3, "", "");
            hall.Step();
            Assert.True(mm.JoinRoom(mm.Client.RoomInfoList.Values.Single(), ""));
            hall.Step(4);
        }
        else
        {
            Assert.True(mm.CreateRoom(1, new(10013), 3, "", "", 1001, 0, Mission, 0, 0, 0));
            hall.Step();
            friend = Join(2);
        }
        if (isThree) third = Join(3);
        mm.StandbyToBattle();
        mm.Client.randomSeed = 77;
        BareBattle.Prepare(Mission, 3, level, 10013);
        store.battleMode = GameConfig.BattleMode.Multi;
        store.multi_player_list = new()
        {
            multi_host = new() { player_id = 1, player_name = "Aki", u_chara_multi = Units(10013, 10014, 10113, 10042) },
            multi_guest = new() { ["2"] = new() { player_id = 2, player_name = "Taro", u_chara_multi = Units(10068, 10042) } },
        };
        if (isThree) store.multi_player_list.multi_guest["3"] = new() { player_id = 3, player_name = "Yuna", u_chara_multi = Units(10068, 10042) };
        for (int turn = 0; turn < 60; turn++) Tell(friend, BattleInfoType.NextInfo, turn); // the friend is always ready for the next turn
        hall.Step();
        BareBattle.Enter(Mission, 3);
        Wait(static () => battle.GetPhase() == Phase.RefreshWait);
        if (isThree) return;
        Wait(static () => battle.GetPhase() == Phase.Touch);

        List<CharaData> Units(params uint[] ids) => [.. ids.Select((id, i) => new CharaData(id) { chara_no = (ulong)i + 1, chara_level = level })];
    }

    private Phase PlayTurn()
    {
        int turn = battle.getTurn;
        Act();
        Wait(() => battle.GetPhase() is Phase.GameClear or Phase.GameOver || battle.getTurn > turn && battle.GetPhase() == Phase.Touch);
        return battle.GetPhase();
    }

    private void Act()
    {
        var unit = battle.process.selectBuddy.front;
        var target = GameUtility.GetNearTarget(unit.mapPosition, battle.GetEmUnits(), unit)?.mapPosition ?? unit.mapPosition;
        if (battle.process.selector) battle.SendInfo(new() { px = target.x, py = target.y, change = battle.process.selectBuddy.change });
        else Tell(battle.connecter.selectorName == "player 3" ? third : friend, BattleInfoType.ActionInfo, FarAhead, new()
        {
             [MultiPlayEventKey.PosX] = target.x, [MultiPlayEventKey.PosY] = target.y, [MultiPlayEventKey.isChange] = battle.process.selectBuddy.change,
        });
    }

    [Fact]
    public void EachPlayerMovesTheirOwnUnitsUntilTheMissionIsWon()
    {
        Enter(20);
        var players = new List<bool>();
        for (var phase = Phase.Touch; phase == Phase.Touch; phase = PlayTurn())
        {
            players.Add(battle.process.selector);
            if (players.Count is 2 or 3) hall.service.BeginAnew(); // lost connections must not matter
        }
        Assert.Equal(Phase.GameClear, battle.GetPhase());
        Assert.Equal([true, false, true], players.Take(3)); // the host also plays the third place
        Assert.Empty(errors);
    }

    [Fact]
    public void DraggedUnitAttacksOnAllDevices()
    {
        Enter(20);
        Time.scale = 1;
        RoomTable heard = null;
        friend.OnReceiveInfo = (_, table) => heard = table;
        var goal = battle.GetEmUnits().First().mapPosition + new Vector2(0, 60);
        Pull(BattlePageTests.ToScreen(battle.process.selectBuddy.front.viewPosition), BattlePageTests.ToScreen(goal), frames: 20);
        Wait(static () => battle.GetPhase() == Phase.Action);
        Assert.Equal(goal, new Vector2(Convert.ToSingle(heard[MultiPlayEventKey.PosX]), Convert.ToSingle(heard[MultiPlayEventKey.PosY])));
        Assert.Empty(errors);
    }

    /// <summary>Other players may use a modified program.</summary>
    [Fact]
    public void InvalidMessagesOfAPlayerDoNotBreakTheBattle()
    {
        object[] values = [null, -1, 2, 300, int.MaxValue, long.MaxValue, 1e300, true, "", "Bst", "MultiPlayerList{", (string[])["9"], (object[])[1e300, null, "a"]];
        Enter(60);
        var dice = new Random(7);
        for (int i = 0; i < 3000; i++)
        {
            RoomTable table = [];
            for (int key = dice.Next(6); key > 0; key--) table[(MultiPlayEventKey)dice.Next((int)MultiPlayEventKey.StampId + 2)] = values[dice.Next(values.Length)];
            switch (dice.Next(4))
            {
                case 0: friend.SendPlayerParameters(friend.CurrentRoom.Players.Values.ElementAt(dice.Next(2)), table); break;
                case 1: friend.SetRequestSyncSingle("Bst", (Code)dice.Next(30)); break;
                case 2: friend.SendChatSymbol((ChatSymbol)dice.Next()); break;
                default:
                    table[MultiPlayEventKey.InfoType] = dice.Next(5);
                    friend.SetInfoData(table, (Code)dice.Next(30), (Code)dice.Next(30));
                    break;
            }
            if (i % 5 == 0) hall.Step(1);
        }
        friend.SetLeaveRoom(LeaveCause.MySelf);
        Wait(static () => battle.GetPhase() is Phase.Touch or Phase.GameClear); // some of the messages may have been valid moves
        for (var phase = battle.GetPhase(); phase == Phase.Touch;) phase = PlayTurn();
        Assert.Equal(Phase.GameClear, battle.GetPhase());
        Assert.Empty(errors);
    }

    [Fact]
    public void VictoryIsReportedToTheServerBeforeItIsShown()
    {
        (SpriteResourceManager.isBare, Time.scale) = (false, 20);
        using var server = new AnsweringServer(static (_, _) => new NetworkManager.ResResultMultiHost { status_code = 200 });
        Enter(60);
        store.SetMissionPlayMode(ExternalData.MissionPlayMode.MultiHost);
        NetworkManager.instance.startMultiHostData = new() { hash = "together" };
        while (PlayTurn() == Phase.Touch) { }
        StepUntil(() => server.Asked.Length > 0);
        World.Step(60);
        var (path, body) = Assert.Single(server.Asked);
        Assert.Equal(("api/mission/resultmultihost.json", "together"), (path, (string)body["hash"]));
        Assert.True(SceneManager.IsExsistNowScene(SceneList.SceneBattle));
        battle.ClearBattleExit();
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneBattleResult));
        Assert.Single(server.Asked);
    }

    /// <summary>The host's connection is still open, but sends nothing any more.</summary>
    [Fact]
    public void MissionEndsWhenTheHostStopsResponding()
    {
        Enter(8, isGuest: true);
        BareBattle.StepUntil(() =>
        {
            hall.service.Step();
            return !mm.isCurrentRoom || battle == null;
        }, 22 * Time.FramesPerSecond);
        Assert.Equal((false, 1), (mm.isCurrentRoom, mm.LeftPlayerCount)); // no notice has announced yet that the host left
    }

    [Fact]
    public void EndOfTheBattleDoesNotWaitForPlayersWhoLeft()
    {
        Enter(60, isThree: true);
        for (int turn = 0; battle.GetPhase() == Phase.RefreshWait; turn++)
        {
            Tell(third, BattleInfoType.NextInfo, turn);
            Wait(static () => battle.GetPhase() == Phase.Touch);
            Act();
            Wait(static () => battle.GetPhase() is Phase.RefreshWait or Phase.RefreshGameClear);
        }
        hall.Step(60);
        Assert.Equal(Phase.RefreshGameClear, battle.GetPhase());
        third.SetLeaveRoom(LeaveCause.MySelf);
        Wait(static () => battle.GetPhase() == Phase.GameClear);
        Assert.True(battle.process.isNetwork);
        Assert.Empty(errors);
    }

    /// <summary>The guest's program stays connected, but sends no moves.</summary>
    [Fact]
    public void HostContinuesWithoutAPlayerWhoNeverMoves()
    {
        Enter(20);
        PlayTurn();
        hall.Step(100 * Time.FramesPerSecond);
        Assert.Equal((false, 2), (battle.process.selector, mm.PlayerCountInRoom)); // the guest's connection and device may be slow
        Wait(static () => battle.process.selector);
        Assert.Equal((Phase.Touch, LeaveCause.Kicked), (PlayTurn(), friend.LastLeaveCause));
        Assert.Empty(errors);
    }

    /// <summary>The player may have left the device alone, perhaps during their own turn.</summary>
    [Fact]
    public void UnreadNoticeThatAPlayerLeftDoesNotStopTheBattle()
    {
        Enter(8, isThree: true);
        CommonManager.SetInstance(); // without the overlay, no notice can be closed
        third.SetLeaveRoom(LeaveCause.MySelf);
        Wait(static () => battle.isDialog);
        Wait(static () => battle.GetPhase() == Phase.Touch);
        Assert.Empty(errors);
    }

    [Fact]
    public void HostCanContinueADefeatAfterAllGuestsHaveLeft()
    {
        Enter(8);
        (battle.currentHP.value, battle.process.phase) = (0, Phase.RefreshGameOver);
        Wait(static () => battle.GetPhase() == Phase.GameOver);
        friend.SetLeaveRoom(LeaveCause.MySelf);
        Wait(static () => !battle.process.isNetwork);
        battle.connecter.SendContinue();
        Wait(static () => battle.GetPhase() == Phase.Touch && battle.process.selector);
        Assert.Empty(errors);
    }

    /// <summary>Otherwise a guest could end the mission for all, or continue it without the host's jewel.</summary>
    [Theory]
    [InlineData(SyncKeyString.GameOver)]
    [InlineData(SyncKeyString.Continue)]
    public void GuestsCannotDecideWhetherADefeatIsContinued(string step)
    {
        Enter(8);
        bool isDecided = false;
        FailedCallOf(battle.connecter) = () => isDecided = true;
        (battle.currentHP.value, battle.process.phase) = (0, Phase.RefreshGameOver);
        Wait(static () => battle.GetPhase() == Phase.GameOver);
        friend.SetRequestSyncSingle(step, Code.Playing);
        hall.Step(60);
        Assert.Equal((Phase.GameOver, false), (battle.GetPhase(), isDecided));
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "failedCall")]
    private static extern ref Action FailedCallOf(BattleInfoConnecter connecter);

    /// <summary>Without this message, the guest could no longer leave.</summary>
    [Fact]
    public void GuestStillWaitsForTheHostAfterAnotherGuestLeft()
    {
        Enter(8, isThree: true, isGuest: true);
        for (int turn = 0; turn < 60; turn++) Tell(third, BattleInfoType.NextInfo, turn);
        Wait(static () => battle.GetPhase() == Phase.Touch);
        friend.SetOrderedIdsList(3);
        (battle.currentHP.value, battle.process.phase) = (0, Phase.RefreshGameOver);
        var help = battle.container.helpMessage;
        Wait(() => help.messageType == BattleHelpMessage.MessageType.HostDecides);
        third.SetLeaveRoom(LeaveCause.MySelf);
        Wait(static () => mm.PlayerCountInRoom == 2);
        hall.Step(60);
        Assert.Equal((true, BattleHelpMessage.MessageType.HostDecides), (help.isOpen, help.messageType));
    }

    /// <summary>On a slow connection, both messages arrive at once.</summary>
    [Fact]
    public void GuestContinuesIfDefeatAndRescueArriveTogether()
    {
        Enter(8, isGuest: true);
        (battle.currentHP.value, battle.process.phase) = (0, Phase.RefreshGameOver);
        friend.SetRequestSyncSingle(SyncKeyString.Continue, Code.Continue);
        Wait(static () => battle.GetPhase() == Phase.Touch);
        Assert.Equal(battle.currentMaxHP.value, battle.currentHP.value);
        Assert.Empty(errors);
    }

    /// <summary>When the connection is back, the others have continued without this player.</summary>
    [Fact]
    public void HostContinuesAloneAfterLosingTheRoom()
    {
        Enter(8);
        PlayTurn();
        Assert.Equal((true, false), (battle.process.isNetwork, battle.process.selector));
        ownLine.Break();
        hall.LosePatience();
        Wait(static () => !battle.process.isNetwork);
        for (var phase = Phase.Touch; phase == Phase.Touch; phase = PlayTurn()) Assert.True(battle.process.selector);
        Assert.Equal(Phase.GameClear, battle.GetPhase());
        Assert.Empty(errors);
    }

    [Fact]
    public void LastPlayerInTheRoomContinuesAlone()
    {
        Enter(8);
        PlayTurn();
        Assert.False(battle.process.selector);
        friend.SetLeaveRoom(LeaveCause.MySelf);
        Wait(static () => !battle.process.isNetwork);
        Assert.True(battle.process.selector);
        while (PlayTurn() == Phase.Touch) Assert.True(battle.process.selector);
        Assert.Equal(Phase.GameClear, battle.GetPhase());
        Assert.Empty(errors);
    }
}
