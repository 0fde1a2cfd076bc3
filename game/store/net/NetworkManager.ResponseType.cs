public partial class NetworkManager
{
    /// <summary>What a status means for the client.</summary>
    public enum ResponseType
    {
        Success, Auth, Judge, GameDataUpdate, ResourceError, NetworkError, Maintenance, VersionUp, IsNotEnough, ServerDown,
        IsNotTutorialClear,
    }

    /// <summary>Whether a notice that the game must begin anew is shown, left out, or answered by another try.</summary>
    public enum ResponseWindowAction { Dialog, Through, isRetry }
}
