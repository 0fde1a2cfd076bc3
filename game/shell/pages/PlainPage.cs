/// <summary>A page that only shows its root, or only runs an action when it starts, such as opening a dialog.</summary>
public class PlainPage(ManagerPageBase manager, Transform root, params TransitMode[] own) : PageBase(manager, root)
{
    private readonly Action started;

    public PlainPage(ManagerPageBase manager, Transform root, TransitMode own, Action started) : this(manager, root, own) => this.started = started;

    public override bool isOnTransitMode(TransitMode mode) => own.Contains(mode);

    public override void Start()
    {
        base.Start();
        started?.Invoke();
    }
}
