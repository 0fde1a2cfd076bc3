/// <summary>Reminders that the device shows even if the game is closed. There is at most one of each kind.</summary>
public sealed class LocalNotificationManager : SingleObject<LocalNotificationManager>
{
    /// <summary>The values identify the reminders on the device.</summary>
    public enum NotificationCategory { PvPEnagyMax = 1, ShopBeginnerLimitedTime }

    /// <summary>Due times are recalculated in each frame and vary slightly. Differences up to this one are ignored.</summary>
    private static readonly TimeSpan Same = TimeSpan.FromSeconds(5);

    private readonly List<BaseLocalNotificationUpdater> updaterList = [new PvPEnergyUpdater(), new ShopBeginnerLimitedTimeUpdater()];
    private readonly Dictionary<NotificationCategory, NotificationParams> notificationReservedList = [];

    private sealed record NotificationParams(DateTime dateTime, string title, string message);

    protected override void OnCreated() => UnregisterAllNotification();

    protected override void OnFrame()
    {
        foreach (var updater in updaterList)
            if (updater.Due is { } due) RegisterNotification(updater, due);
            else if (!IsDueNow(updater.Category)) UnregisterNotification(updater.Category);
    }

    /// <summary>Whether the device is about to show the reminder. The game's clock may reach that time up to some seconds earlier.</summary>
    private bool IsDueNow(NotificationCategory category) =>
        notificationReservedList.TryGetValue(category, out var known) && (known.dateTime - TimeUtility.GetNow()).Duration() < Same;

    /// <summary>Turns reminders of this kind on or off.</summary>
    public void SetEnable(NotificationCategory category, bool isEnable)
    {
        if (!isEnable) UnregisterNotification(category);
        updaterList.Find(updater => updater.Category == category).IsEnable = isEnable;
    }

    /// <summary>Players who have returned to the game need no reminders.</summary>
    protected override void OnPaused(bool isPaused)
    {
        if (!isPaused) UnregisterAllNotification();
    }

    private void RegisterNotification(BaseLocalNotificationUpdater updater, DateTime due)
    {
        var (title, message) = (ExternalData.instance.GetLanguageData(updater.TitleLangId), ExternalData.instance.GetLanguageData(updater.MessageLangId));
        if (notificationReservedList.TryGetValue(updater.Category, out var known) && (known.dateTime - due).Duration() < Same
            && (known.title, known.message) == (title, message)) return;
        notificationReservedList[updater.Category] = new(due, title, message);
        var delay = due - TimeUtility.GetNow();
        if (delay > TimeSpan.Zero)
            Services.notices.Schedule(new((int)updater.Category, delay, title, message, GameConfig.localNotificationBigIconName,
                GameConfig.localNotificationSmallIconColor));
    }

    private void UnregisterNotification(NotificationCategory category)
    {
        if (notificationReservedList.Remove(category)) Services.notices.Cancel((int)category);
    }

    private void UnregisterAllNotification()
    {
        notificationReservedList.Clear();
        Services.notices.CancelAll();
    }
}

/// <summary>Calculates when a reminder of its kind is due.</summary>
public abstract class BaseLocalNotificationUpdater(LocalNotificationManager.NotificationCategory category, string titleLangId, string messageLangId)
{
    public LocalNotificationManager.NotificationCategory Category => category;
    public string TitleLangId => titleLangId;
    public string MessageLangId => messageLangId;

    public virtual bool IsEnable { get; set; } = true;

    /// <summary>Null if there is nothing to remind of, or if the player has turned these reminders off.</summary>
    public abstract DateTime? Due { get; }
}

/// <summary>Never due: there is no reminder for beginners' offers.</summary>
public sealed class ShopBeginnerLimitedTimeUpdater()
    : BaseLocalNotificationUpdater(LocalNotificationManager.NotificationCategory.ShopBeginnerLimitedTime, "", "")
{
    public override DateTime? Due => null;
}
