/// <summary>An attribute or a company in the filter. Grey and without a frame while it is switched off.</summary>
public sealed class FilterAttributeButton : Component
{
    private static readonly Color Off = new(0.35f, 0.33f, 0.38f);

    public UISprite lightSprite, attributeSprite;

    [NotKept] public Action clickHandler;

    private bool isEnabled = true;

    /// <summary>Disables a filter that doesn't apply to the list.</summary>
    public void SetEnable(bool isEnable)
    {
        isEnabled = isEnable;
        GetBelow<BoxCollider>().enabled = isEnable;
    }

    public void SetState(bool isOn)
    {
        isOn &= isEnabled;
        lightSprite.sceneObject.SetActive(isOn);
        attributeSprite.color = isOn ? Color.white : Off;
    }

    public void OnClickSign() => clickHandler();
}
