using System.Text.Json.Serialization;

public partial class UserInfo
{
    public NetworkManager.ResAuth authData { get; set; }
    public NetworkManager.ResPlayer playerData { get; set; }
    public NetworkManager.ResDate dateData { get; set; }
    public NetworkManager.ResBoxList boxListData { get; set; }
    /// <summary>The code that transfers the account to another device. It is requested again in every run.</summary>
    [JsonIgnore] public NetworkManager.ResPublish publishData { get; set; }

    public void SetAuthData(NetworkManager.ResAuth session)
    {
        authData = session;
        Save();
    }

    public void SetPlayerData(NetworkManager.ResPlayer player)
    {
        playerData = player;
        Save();
    }

    public void SetPlayerData(NetworkManager.ResDate day)
    {
        dateData = day;
        Save();
    }

    public void SetPublishData(NetworkManager.ResPublish code) => publishData = code;
}
