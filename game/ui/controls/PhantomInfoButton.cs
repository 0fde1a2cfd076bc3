/// <summary>Opens the information about a phantom.</summary>
public sealed class PhantomInfoButton : Component
{
    [Optional] public UILabel label;

    private Action onClickButton;

    protected override void OnStart()
    {
        if (label != null) label.text = ExternalData.instance.GetLanguageData("common_name_859");
    }

    /// <summary>If the callback is null, the last one is kept.</summary>
    public void SetButtonParam(bool isActive, Action callback)
    {
        onClickButton = callback ?? onClickButton;
        sceneObject.SetActive(isActive);
    }

    public void OnClickPhantomButton() => onClickButton?.Invoke();
}
