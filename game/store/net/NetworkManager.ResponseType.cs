public partial class NetworkManager
{
    /// <summary>What a status code means for the client.</summary>
    public enum ResponseType
    {
        Success, Auth, Judge, GameDataUpdate, ResourceError, NetworkError, Maintenance, VersionUp, IsNotEnough, ServerDown,
        IsNotTutorialClear,
    }

    /// <summary>How to handle a notice that the game must restart: show it, skip it or repeat the request instead.</summary>
    public enum ResponseWindowAction { Dialog, Through, isRetry }
}
