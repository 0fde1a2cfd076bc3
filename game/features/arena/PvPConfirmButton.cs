/// <summary>The button that leads to an opponent. While the arena is closed, it is grey, and says why there is none.</summary>
public sealed class PvPConfirmButton : Component
{
    public void SetEnabled(bool isEnabled)
    {
        Get<TweenColor>().enabled = isEnabled;
        GetBelow<UILabel>().color = isEnabled ? Color.white : Color.grey;
        if (!isEnabled) Get<UIWidget>().color = Color.grey;
    }
}
