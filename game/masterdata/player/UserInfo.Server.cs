using Net;

public partial class UserInfo
{
    public NetworkManager.ResAuth authData { get; set; }
    public NetworkManager.ResPlayer playerData { get; set; }
    public NetworkManager.ResDate dateData { get; set; }
    public NetworkManager.ResBoxList boxListData { get; set; }
    public NetworkManager.ResPublish publishData { get; set; }

    /// <summary>The key that names this player's device in every request.</summary>
    public string ckey { get; set; }
}
