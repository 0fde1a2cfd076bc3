namespace Engine;

/// <summary>Calls a method of an object by its name on a click. Code may change both at any time.</summary>
public sealed class UIButtonMessage : Component
{
    /// <summary>The object whose method is called; by default the button's own.</summary>
    [Optional] public SceneObject target;

    /// <summary>The method may have a parameter for the clicked object.</summary>
    public string functionName = "";

    public void OnClick()
    {
        if (!isActiveAndEnabled || string.IsNullOrEmpty(functionName)) return;
        var called = target != null ? target : sceneObject;
        if (!called.Send(functionName, sceneObject)) Log.Error($"{sceneObject.path}: no component of {called.path} has the method {functionName}");
    }
}
