/// <summary>The state of a requested picture.</summary>
public enum LoadingHelpPhase { Error = -1, Wait, Loading, Unload }

/// <summary>Stores the requests for pictures, so that a loader can call all of them back. Several requests can be for the same picture.</summary>
[Offered]
public sealed class LoadingHelpManager
{
    private sealed class LoadingHelpData(string textureName, Action<Texture> callback)
    {
        public readonly string textureName = textureName;
        public Action<Texture> callback = callback;
        public LoadingHelpPhase loadingPhase = LoadingHelpPhase.Wait;
    }

    private readonly List<LoadingHelpData> taskList = [];

    public void AddTask(string textureName, Action<Texture> callback) => taskList.Add(new(textureName, callback));

    /// <summary>Marks the picture as loading, and replaces the callback of its requests.</summary>
    public void UpdateTask(string textureName, Action<Texture> callback)
    {
        foreach (var task in TasksOf(textureName)) (task.loadingPhase, task.callback) = (LoadingHelpPhase.Loading, callback);
    }

    public void StartLoad(string textureName)
    {
        foreach (var task in TasksOf(textureName)) task.loadingPhase = LoadingHelpPhase.Loading;
    }

    public void ActionTask(string textureName, Texture texture)
    {
        foreach (var task in TasksOf(textureName)) task.callback?.Invoke(texture);
    }

    public void UnloadTask() => taskList.ForEach(static task => task.loadingPhase = LoadingHelpPhase.Unload);
    public void ClearTask(string textureName) => taskList.RemoveAll(task => task.textureName == textureName);
    public bool IsInTaskList(string textureName) => TasksOf(textureName).Count > 0;

    /// <summary>The phase of the first request for the picture.</summary>
    public LoadingHelpPhase GetPhase(string textureName) => TasksOf(textureName) is [var first, ..] ? first.loadingPhase : LoadingHelpPhase.Error;

    /// <summary>Returns a copy, because callbacks may add requests.</summary>
    private List<LoadingHelpData> TasksOf(string textureName) => taskList.FindAll(task => task.textureName == textureName);
}
