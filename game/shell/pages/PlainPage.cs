/// <summary>A page whose only work is done when it begins.</summary>
public sealed class PlainPage(ManagerPageBase manager, Transform root, Action started, params TransitMode[] own) : PageBase(manager, root)
{
    public override bool isOnTransitMode(TransitMode mode) => own.Contains(mode);

    public override void Start()
    {
        base.Start();
        started?.Invoke();
    }
}
