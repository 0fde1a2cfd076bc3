/// <summary>Who leaves a room's pages leaves the room.</summary>
public partial class SceneManager
{
    public void LeaveMultiPlay(SceneList _nextSceneName, TransitMode _nextTransit, bool _isBackKey, Action _callback) => _callback?.Invoke();

    public void DisconnectMultiPlay() { }
}
