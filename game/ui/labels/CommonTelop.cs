/// <summary>A strip with a warning, which its tweens move in.</summary>
public sealed class CommonTelop : Component
{
    private const int UsualDepth = 50, UsualLayer = 30;

    public List<UITween> tweenList = [];
    public UILabel label;
    public UISprite sprite;

    protected override void OnCreated()
    {
        Stop();
        Initialize("system_1161", UsualDepth, UsualLayer);
    }

    public void Initialize(string key, int depth, int layer)
    {
        if (!string.IsNullOrEmpty(key)) label.text = ExternalData.instance.GetLanguageData(key);
        sceneObject.SetLayerRecursively(layer);
        (sprite.depth, label.depth) = (depth, depth + 1);
    }

    public void Play()
    {
        foreach (var tween in tweenList)
        {
            tween.ResetToBeginning();
            tween.PlayForward();
        }
    }

    public void Stop()
    {
        foreach (var tween in tweenList) tween.enabled = false;
        sprite.alpha = 0;
    }
}
