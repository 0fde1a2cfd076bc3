namespace Engine;

/// <summary>
/// What lies around the game: the shop of the platform, notices, permissions, and those who count and watch. Each always
/// answers. These are the forms for a desktop; a platform with a real one puts it here.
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

    /// <summary>Gives an object a view for web pages, which ends with it.</summary>
    public static Func<SceneObject, IWebView> addWebView { get; set; } = static owner => owner.Add<PageView>();
}

/// <summary>Messages that the device shows by itself at a given time.</summary>
public interface INotices
{
    /// <summary>Takes the place of a notice with the same number.</summary>
    void Schedule(Notice notice);

    void Cancel(int id);
    void CancelAll();
}

/// <param name="icon">The name of a picture that came with the program.</param>
public sealed record Notice(int id, TimeSpan delay, string title, string message, [property: Offered] string icon = null,
    [property: Offered] Color32 iconColor = default);

/// <summary>Messages that a service sends to the device.</summary>
public interface IPushMessages
{
    /// <summary>There is such a service here.</summary>
    bool isThere => true;

    /// <param name="environment">Which of the service's environments: "Development" or "Production".</param>
    void Begin(string applicationId, string credentialId, string environment, bool usesAdvertisingId);

    /// <summary>The device's address at the service; empty without one.</summary>
    string token { get; }

    void SetTag(string name, string value);
    void Track(string name, string value);
    void ClearBadge();
}

public interface IPermissions
{
    bool IsGranted(string permission);

    /// <summary>Asks the player; the answer comes once.</summary>
    void Ask(string permission, Action<PermissionAnswer> answer);
}

/// <summary>Whoever is sent to the device's settings decides there, and comes back.</summary>
public enum PermissionAnswer { Granted, Denied, SentToSettings }

/// <summary>Tells where players came from and what they did.</summary>
public interface IAttribution
{
    void Begin(string appToken);

    /// <summary>The player has agreed; nothing is told before.</summary>
    void Allow();

    void Track(string eventToken, IReadOnlyDictionary<string, string> values = null, decimal revenue = 0, string currency = null, string transaction = null);
}

public interface ICrashReports
{
    /// <param name="hasPictures">Each report shows the screen.</param>
    void Begin(string applicationKey, bool hasPictures);

    void SetUser(string id);

    /// <summary>Goes into every later report, in the place of an earlier value of that name.</summary>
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
