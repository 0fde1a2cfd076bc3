/// <summary>Asks the player for permissions on the device, one after another.</summary>
public class PermissionChecker : SingleObject<PermissionChecker>
{
    private const string READ_EXTERNAL_STORAGE = "READ_EXTERNAL_STORAGE";

    private sealed record Permit(string permit, Action success, Action failed);

    /// <summary>The first one is being asked for.</summary>
    private readonly Queue<Permit> QueuePermit = new();

    /// <summary>Called when the player returns from the device's settings.</summary>
    private Action resumeAction;

    public static void CheckStorage(Action success, Action failed) => instance.CheckPermission(READ_EXTERNAL_STORAGE, success, failed);

    public void CheckPermission(string permit, Action success, Action failed)
    {
        QueuePermit.Enqueue(new(permit, success, failed));
        if (QueuePermit.Count == 1) Check();
    }

    private void Check()
    {
        string permit = QueuePermit.Peek().permit;
        if (Services.permissions.IsGranted(permit)) onResult(PermissionAnswer.Granted);
        else Services.permissions.Ask(permit, onResult);
    }

    private void onResult(PermissionAnswer answer)
    {
        var answered = QueuePermit.Peek();
        StartRoutine(Next()); // started before the callback, which may ask for more
        if (answer == PermissionAnswer.SentToSettings) resumeAction = answered.failed;
        else (answer == PermissionAnswer.Granted ? answered.success : answered.failed)?.Invoke();
    }

    protected override void OnPaused(bool isPaused)
    {
        if (isPaused) return;
        var resumed = resumeAction;
        resumeAction = null;
        resumed?.Invoke();
    }

    private System.Collections.IEnumerator Next()
    {
        yield return null;
        QueuePermit.Dequeue();
        if (QueuePermit.Count > 0) Check();
    }
}
