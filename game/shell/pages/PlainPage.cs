/// <summary>A page that only runs an action when it starts.</summary>
public sealed class PlainPage(ManagerPageBase manager, Transform root, Action started, params TransitMode[] own) : PageBase(manager, root)
{
    public override bool isOnTransitMode(TransitMode mode) => own.Contains(mode);

    public override void Start()
    {
        base.Start();
        started?.Invoke();
    }
}
