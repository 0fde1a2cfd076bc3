using static BattleInfoConnecter;
using static GameConfig;
using Code = MultiplayPlayer.ActionStateCode;

namespace Tests.Features;

/// <summary>A battle of two players: this one and a friend, who is simulated by messages.</summary>
public sealed class ConnecterTests : WorldTest
{
    private readonly Hall hall = new();
    private readonly List<string> seen = [];
    private float thinkTime = 20;

    private static MultiplayManager mm => MultiplayManager.instance;
    private static BattleInfoConnecter connecter => BattleInfoConnecter.instance;

    private void Begin(BattleMode mode)
    {
        ExternalData.instance.battleMode = mode;
        connecter.SetReceiveCallBack(info => seen.Add($"{info.userId} to {info.px}"), () => seen.Add("next"), () => seen.Add("continue"),
            () => seen.Add("over"),
            (place, point) => seen.Add($"{place} points at {point.x}"), (place, stamp) => seen.Add($"{place} sends {stamp}"));
        connecter.SetGiveUpReceiveCallBack(() => seen.Add("friend gives up"), () => seen.Add("gives up"));
        connecter.ThinkCall(() => thinkTime, time => thinkTime = time);
        connecter.Setup();
    }

    private void Expect(params string[] expected)
    {
        hall.Step();
        Assert.Equal(expected, seen);
        seen.Clear();
    }

    /// <summary>Opens a room as the host, and has a friend enter it.</summary>
    private MultiplayClient Meet()
    {
        mm.CreateClient(hall.service, "1", "Aki", static () => "1").regionCode = "us";
        Assert.True(mm.ConnectStart("here", ""));
        hall.Step();
        mm.Client.SetCreateRoom("Rm_u1_", 3, "", "");
        hall.Step();
        var friend = hall.Add(2);
        friend.SetJoinRoom(friend.RoomInfoList["Rm_u1_"], "");
        hall.Step();
        return friend;
    }

    private static void Tell(MultiplayClient player, BattleInfoType type, RoomTable table, int turn)
    {
        (table[MultiPlayEventKey.InfoType], table[MultiPlayEventKey.turn]) = ((int)type, turn);
        player.SetInfoData(table, Code.Waiting, Code.Waiting);
    }

    [Fact]
    public void MessagesOfASinglePlayerComeStraightBack()
    {
        Begin(BattleMode.Normal);
        connecter.SendInfo(new() { px = 3 });
        connecter.SendNext();
        connecter.SendNext();
        connecter.SendPoint(new(1, 2));
        connecter.SendStamp(4);
        connecter.SendGiveUp();
        Expect(" to 3", "next", "next", "gives up");
        Assert.True(connecter.SetSelectorIndex(2));
    }

    [Fact]
    public void NextStepStartsOnlyWhenAllPlayersAreReady()
    {
        var friend = Meet();
        Tell(friend, BattleInfoType.ActionInfo, new() { [MultiPlayEventKey.PosX] = 5f }, 0); // the friend's battle has loaded first
        Tell(friend, BattleInfoType.ActionInfo, new() { [MultiPlayEventKey.PosX] = 6f }, 0);
        Expect();
        mm.StandbyToBattle();
        Begin(BattleMode.Multi);
        hall.Step();
        Assert.True(connecter.isSync);
        for (int i = 0; i < 3; i++) connecter.MultiUpdate(true);
        Expect("2 to 5", "2 to 6");
        Assert.Equal((true, false, true), (connecter.SetSelectorIndex(0), connecter.SetSelectorIndex(1),
            connecter.SetSelectorIndex(2))); // the host plays the free place

        connecter.SendNext();
        connecter.SendNext();
        Expect();
        Tell(friend, BattleInfoType.NextInfo, [], 0);
        Tell(friend, BattleInfoType.NextInfo, [], 1); // the friend is faster
        Tell(friend, BattleInfoType.ActionInfo, new() { [MultiPlayEventKey.PosX] = 7f }, 0); // too late
        Tell(friend, BattleInfoType.Stamp, new() { [MultiPlayEventKey.StampId] = 12 }, 1);
        Expect("next", "1 sends 12");
        connecter.SendNext();
        Expect("next");

        connecter.SendNext();
        friend.SetLeaveRoom(LeaveCause.MySelf);
        hall.Step();
        connecter.SyncPause();
        Assert.Equal(("player 2", ""), (connecter.DisconnectUserNames(), connecter.DisconnectUserNames()));
        connecter.SyncRestart();
        connecter.DisconnectNextCheck();
        Expect("next");
    }

    /// <summary>While another window is in front, the game continues, and so does its clock.</summary>
    [Fact]
    public void OnlySleepIsSubtractedFromTheThinkingTime()
    {
        Meet();
        mm.StandbyToBattle();
        Begin(BattleMode.Multi);
        LookAway(static () => World.Step(5 * Time.FramesPerSecond));
        Assert.InRange(thinkTime, 19.9f, 20);
        Time.isCounted = false; // no frame runs
        LookAway(static () => Thread.Sleep(150));
        Assert.InRange(thinkTime, 10, 19.9f);
        thinkTime = 0.1f;
        LookAway(static () => Thread.Sleep(150));
        Assert.InRange(thinkTime, 5, 15);

        static void LookAway(Action meanwhile)
        {
            World.Pause(true);
            meanwhile();
            World.Pause(false);
            connecter.MultiUpdate(false);
        }
    }
}
