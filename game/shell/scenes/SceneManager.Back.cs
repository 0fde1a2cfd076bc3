/// <summary>The way back: by the heading's button, by pages and by the back key.</summary>
public partial class SceneManager
{
    private readonly Stack<TransitParam> backScenes = new();
    private Action<Action> backKeyWindowCallback;

    /// <summary>While a window is open, the back key is its affair. It is given the action that closes the window.</summary>
    public void SetBackKeyCallback(Action<Action> _callback) => backKeyWindowCallback = _callback;

    public void SetBackKeyCallback(Action _callback) => backKeyWindowCallback = _ => _callback();

    public void ClearBackKeyCallback() => backKeyWindowCallback = null;

    public bool IsExistBackKeyCallback() => backKeyWindowCallback != null;

    public void UseBackKeyCallback() => backKeyWindowCallback?.Invoke(CommonManager.isInstance ? cm.CloseDialog : null);

    public void AddBackScene()
    {
        if (nowScene?.to > (uint)TransitMode.Transit_Page) backScenes.Push(nowScene);
    }

    public void ClearBackScene() => backScenes.Clear();

    public TransitParam GetLastScene() => backScenes.TryPeek(out var last) ? last : new TransitParam(SceneList.SceneHome, TransitMode.Home_Home);

    /// <summary>What the back key does.</summary>
    public void BackAction() { }

    public bool isTransitMask => isTransitMaskCollider;
}
