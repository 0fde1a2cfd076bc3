/// <summary>Returns to the beginning of a list whenever it is shown.</summary>
public sealed class ResetScrollView : Component
{
    public UIScrollView scrollView;

    protected override void OnEnabled()
    {
        if (scrollView.Get<UISpring>() is var spring && spring != null) spring.enabled = false;
        scrollView.ResetPosition();
    }
}
