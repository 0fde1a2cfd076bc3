/// <summary>The common parts of all coloured buttons: their sprites, their text and what a touch does.</summary>
public sealed class CommonButton : Component
{
    public UISprite baseBg, pattern, shadow, frame, lightFrame;
    public UILabel label;

    [NotKept] public Action callback;
    [NotKept] public CommonButtonSetting setting;

    public int originalWidth { get; private set; }
    public int originalHeight { get; private set; }

    /// <summary>Makes this an independent button, instead of the body of a button in a layout.</summary>
    public void Init(Transform parent = null)
    {
        (originalWidth, originalHeight) = (baseBg.width, baseBg.height);
        setting = baseBg.sceneObject.GetOrAdd<CommonButtonSetting>();
        setting.buttonPrefabBody = this;
        setting.Setup();
        if (parent != null) sceneObject.SetLayer(parent.sceneObject.layer);
    }

    public void OnClick() => callback?.Invoke();
}
