/// <summary>An attribute or a company in the filter. Grey and without a frame while it is switched off.</summary>
public sealed class FilterAttributeButton : Component
{
    private static readonly Color Off = new(0.35f, 0.33f, 0.38f);

    public UISprite frame, icon;

    [NotKept] public Action chosen;

    private bool isEnabled = true;

    /// <summary>Disables a filter that doesn't apply to the list.</summary>
    public void SetEnable(bool isEnable)
    {
        isEnabled = isEnable;
        GetBelow<BoxCollider>().enabled = isEnable;
    }

    public void Show(bool isOn)
    {
        isOn &= isEnabled;
        frame.sceneObject.SetActive(isOn);
        icon.color = isOn ? Color.white : Off;
    }

    public void OnClickSign() => chosen();
}
