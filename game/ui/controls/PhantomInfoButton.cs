/// <summary>Opens what is known of an opponent who isn't there himself.</summary>
public sealed class PhantomInfoButton : Component
{
    [Optional] public UILabel label;

    private Action onClickButton;

    protected override void OnStart()
    {
        if (label != null) label.text = ExternalData.instance.GetLanguageData("common_name_859");
    }

    /// <summary>Without a callback the last one stays.</summary>
    public void SetButtonParam(bool isActive, Action callback)
    {
        onClickButton = callback ?? onClickButton;
        sceneObject.SetActive(isActive);
    }

    public void OnClickPhantomButton() => onClickButton?.Invoke();
}
