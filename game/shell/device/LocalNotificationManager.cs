/// <summary>Reminders that the device shows by itself, also when the game is closed. Each kind has one at most.</summary>
public sealed class LocalNotificationManager : SingleObject<LocalNotificationManager>
{
    /// <summary>The device knows reminders by these numbers.</summary>
    public enum NotificationCategory { PvPEnagyMax = 1, ShopBeginnerLimitedTime }

    /// <summary>Moments are reckoned anew in each frame, and never quite the same.</summary>
    private static readonly TimeSpan Same = TimeSpan.FromSeconds(5);

    private readonly List<BaseLocalNotificationUpdater> updaterList = [new PvPEnergyUpdater(), new ShopBeginnerLimitedTimeUpdater()];
    private readonly Dictionary<NotificationCategory, (DateTime due, string title, string message)> reserved = [];

    protected override void OnCreated() => UnregisterAllNotification();

    protected override void OnFrame()
    {
        foreach (var updater in updaterList)
            if (updater.Due is { } due) Register(updater, due);
            else Unregister(updater.Category);
    }

    /// <summary>The player wants to be reminded of this, or no longer.</summary>
    public void SetEnable(NotificationCategory category, bool isEnable)
    {
        if (!isEnable) Unregister(category);
        updaterList.Find(updater => updater.Category == category).IsEnable = isEnable;
    }

    /// <summary>Whoever has come back needs none.</summary>
    protected override void OnPaused(bool isPaused)
    {
        if (!isPaused) UnregisterAllNotification();
    }

    private void Register(BaseLocalNotificationUpdater updater, DateTime due)
    {
        var (title, message) = (ExternalData.instance.GetLanguageData(updater.TitleLangId), ExternalData.instance.GetLanguageData(updater.MessageLangId));
        if (reserved.TryGetValue(updater.Category, out var known) && (known.due - due).Duration() < Same
            && (known.title, known.message) == (title, message)) return;
        reserved[updater.Category] = (due, title, message);
        var delay = due - TimeUtility.GetNow();
        if (delay > TimeSpan.Zero)
            Services.notices.Schedule(new((int)updater.Category, delay, title, message, GameConfig.localNotificationBigIconName,
                GameConfig.localNotificationSmallIconColor));
    }

    private void Unregister(NotificationCategory category)
    {
        if (reserved.Remove(category)) Services.notices.Cancel((int)category);
    }

    private void UnregisterAllNotification()
    {
        reserved.Clear();
        Services.notices.CancelAll();
    }
}

/// <summary>Knows when a reminder of its kind is due.</summary>
public abstract class BaseLocalNotificationUpdater(LocalNotificationManager.NotificationCategory category, string titleLangId, string messageLangId)
{
    public LocalNotificationManager.NotificationCategory Category => category;
    public string TitleLangId => titleLangId;
    public string MessageLangId => messageLangId;

    public virtual bool IsEnable { get; set; } = true;

    /// <summary>Null if there is nothing to be reminded of, or the player doesn't want it.</summary>
    public abstract DateTime? Due { get; }
}

/// <summary>Offers for beginners end without a word; what an earlier version of the game may have left is taken back.</summary>
public sealed class ShopBeginnerLimitedTimeUpdater()
    : BaseLocalNotificationUpdater(LocalNotificationManager.NotificationCategory.ShopBeginnerLimitedTime, "", "")
{
    public override DateTime? Due => null;
}
