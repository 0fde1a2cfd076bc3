namespace Engine;

/// <summary>Calls a method by its name on an object when it is clicked; code may direct it elsewhere at any time.</summary>
public sealed class UIButtonMessage : Component
{
    /// <summary>The object itself unless it is set.</summary>
    [Optional] public SceneObject target;

    /// <summary>The method may take the clicked object.</summary>
    public string functionName = "";

    public void OnClick()
    {
        if (!isActiveAndEnabled || string.IsNullOrEmpty(functionName)) return;
        var called = target != null ? target : sceneObject;
        if (!called.Send(functionName, sceneObject)) Log.Error($"{sceneObject.path}: nobody on {called.path} has {functionName}");
    }
}
