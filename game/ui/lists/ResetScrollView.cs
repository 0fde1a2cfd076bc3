/// <summary>A list that begins at its start whenever it is shown.</summary>
public sealed class ResetScrollView : Component
{
    public UIScrollView scrollView;

    protected override void OnEnabled()
    {
        if (scrollView.Get<UISpring>() is var spring && spring != null) spring.enabled = false;
        scrollView.ResetPosition();
    }
}
