using Net;

namespace Tests.Games;

/// <summary>Notifications by which the device reminds players that something is ready again.</summary>
public sealed class NoticeTests : WorldTest
{
    private sealed class Kept : INotices
    {
        public readonly List<Notice> waiting = [];

        public void Schedule(Notice notice)
        {
            Cancel(notice.id);
            waiting.Add(notice);
        }

        public void Cancel(int id) => waiting.RemoveAll(notice => notice.id == id);
        public void CancelAll() => waiting.Clear();
    }

    private readonly INotices before = Services.notices;
    private readonly Kept kept = new();

    private List<Notice> waiting => kept.waiting;

    public NoticeTests() => Services.notices = kept;

    public override void Dispose()
    {
        Services.notices = before;
        base.Dispose();
    }

    [Fact]
    public void NotificationComesWhenAllArenaPointsAreBack()
    {
        var store = ExternalData.instance;
        TimeUtility.SetServerTime(new(2026, 5, 5));
        var now = TimeUtility.GetNow();
        var season = new PvPData { pvp_id = 1, op_date = now.AddDays(-1), ed_date = now.AddDays(1) };
        NetworkManager.instance.startUpData = new() { m_pvp = new() { ["1"] = season } };
        var status = new PlayerStatusData { player_rank = 1, pvp_energy = 3, pvp_energy_recovery_time = 1800, pvp_energy_next_recovery_time = 600 };
        store.userInfo.playerData = new() { u_status = status };
        store.userInfo.BeginRecovery();
        LocalNotificationManager.SetInstance();
        World.Step(3);
        Assert.Equal(2400, Assert.Single(waiting).delay.TotalSeconds, 5.0);

        season.ed_date = now.AddMinutes(30);
        World.Step(2);
        Assert.Empty(waiting);

        season.ed_date = now.AddDays(1);
        World.Step(2);
        Assert.Single(waiting);
        LocalNotificationManager.instance.SetEnable(LocalNotificationManager.NotificationCategory.PvPEnagyMax, false);
        Assert.Empty(waiting);
        World.Step(2);
        Assert.Equal((0, false), (waiting.Count, store.userInfo.isLocalPush));
        Assert.Empty(errors);
    }
}
