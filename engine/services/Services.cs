namespace Engine;

/// <summary>
/// The platform's services: store, notifications, permissions, attribution, crash reports and others. By default these are implementations for desktops that do
/// as little as possible. A platform with a real service sets it here.
/// </summary>
public static class Services
{
    public static IStore store { get; set; } = new LocalStore();
    public static INotices notices { get; set; } = new NoNotices();
    public static IPushMessages push { get; set; } = new NoPushMessages();
    public static IPermissions permissions { get; set; } = new AllPermitted();
    public static IAttribution attribution { get; set; } = new NoAttribution();
    public static ICrashReports crashReports { get; set; } = new LoggedCrashReports();
    public static IDevice device { get; set; } = new PlainDevice();

    /// <summary>Adds a view for web pages to an object; it is destroyed with the object.</summary>
    public static Func<SceneObject, IWebView> addWebView { get; set; } = static owner => owner.Add<PageView>();
}

/// <summary>Notifications that the device shows at a given time, even if the game isn't running.</summary>
public interface INotices
{
    /// <summary>Schedules a notification, and replaces one with the same id.</summary>
    void Schedule(Notice notice);

    void Cancel(int id);
    void CancelAll();
}

/// <param name="icon">The name of an image that belongs to the program.</param>
public sealed record Notice(int id, TimeSpan delay, string title, string message, [property: Offered] string icon = null,
    [property: Offered] Color32 iconColor = default);

/// <summary>Push messages that a service sends to the device.</summary>
public interface IPushMessages
{
    /// <summary>Whether the platform has such a service.</summary>
    bool isThere => true;

    /// <param name="environment">The service's environment: "Development" or "Production".</param>
    void Begin(string applicationId, string credentialId, string environment, bool usesAdvertisingId);

    /// <summary>The device's address at the service, or empty.</summary>
    string token { get; }

    void SetTag(string name, string value);
    void Track(string name, string value);
    void ClearBadge();
}

public interface IPermissions
{
    bool IsGranted(string permission);

    /// <summary>Asks the player, and calls back once.</summary>
    void Ask(string permission, Action<PermissionAnswer> answer);
}

/// <summary>SentToSettings: the player has to decide in the device's settings.</summary>
public enum PermissionAnswer { Granted, Denied, SentToSettings }

/// <summary>Reports where players come from and what they do.</summary>
public interface IAttribution
{
    void Begin(string appToken);

    /// <summary>Called when the player has agreed. Nothing may be reported before.</summary>
    void Allow();

    void Track(string eventToken, IReadOnlyDictionary<string, string> values = null, decimal revenue = 0, string currency = null, string transaction = null);
}

public interface ICrashReports
{
    /// <param name="hasPictures">Whether each report contains a screenshot.</param>
    void Begin(string applicationKey, bool hasPictures);

    void SetUser(string id);

    /// <summary>Adds a value to all later reports, and replaces an earlier one of that name.</summary>
    void SetData(string name, string value);

    void Note(string line);
    void Pause(bool isPaused);
}

internal sealed class NoNotices : INotices
{
    public void Schedule(Notice notice) { }
    public void Cancel(int id) { }
    public void CancelAll() { }
}

internal sealed class NoPushMessages : IPushMessages
{
    public bool isThere => false;
    public string token => "";
    public void Begin(string applicationId, string credentialId, string environment, bool usesAdvertisingId) { }
    public void SetTag(string name, string value) { }
    public void Track(string name, string value) { }
    public void ClearBadge() { }
}

internal sealed class AllPermitted : IPermissions
{
    public bool IsGranted(string permission) => true;
    public void Ask(string permission, Action<PermissionAnswer> answer) => answer(PermissionAnswer.Granted);
}

internal sealed class NoAttribution : IAttribution
{
    public void Begin(string appToken) { }
    public void Allow() { }
    public void Track(string eventToken, IReadOnlyDictionary<string, string> values, decimal revenue, string currency, string transaction) { }
}

internal sealed class LoggedCrashReports : ICrashReports
{
    public void Begin(string applicationKey, bool hasPictures) { }
    public void SetUser(string id) { }
    public void SetData(string name, string value) { }
    public void Note(string line) => Log.Info(line);
    public void Pause(bool isPaused) { }
}
