/// <summary>
/// Windows that open one after another when the player arrives. An action opens one window, whose closing calls
/// <see cref="DequeuePOPUP_Action()"/>, or calls it itself if there is nothing to show.
/// </summary>
public partial class UIManager
{
    private readonly Queue<Action> popUpActions = new();

    /// <summary>All windows of an arrival have been seen.</summary>
    public bool isEndHomePopupAction { get; private set; }

    /// <summary>They are being shown.</summary>
    public bool isHomeDescriptionEnabled { get; set; }

    public void ResetEndHomePopupAction() => isEndHomePopupAction = false;

    public void EnqueuePOPUP_Action(Action action) => popUpActions.Enqueue(action);

    public void DequeuePOPUP_Action() => DequeuePOPUP_Action(null);

    /// <summary>Opens the next window; without one, does something else.</summary>
    public void DequeuePOPUP_Action(Action fallback)
    {
        if (popUpActions.TryDequeue(out var next)) next();
        else fallback?.Invoke();
    }

    public void InitializePOPUP() => popUpActions.Clear();

    /// <summary>The windows of an arrival at home.</summary>
    public void POPUP_StartQueues() { }

    public void POPUP_StartAchievementQueues() { }

    public void POPUP_StartLeagueQueues() => DequeuePOPUP_Action();
}
