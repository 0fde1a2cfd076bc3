/// <summary>A player's settings for a co-op or friend-battle room.</summary>
public partial class RoomSettingData
{
    public enum ValidateResult { valid, shortLength, longLength, nothing, wrongCode, ngWord }

    public const int ROOM_ID_LENGTH_MAX = 5, ROOM_PASS_LENGTH_MAX = 5, ROOM_COMMENT_LENGTH_MAX = 20;

    public bool isRoom;
    public string roomId = "";
    public bool isPassword;
    public string password = "", comment = "";

    public RoomSettingData() { }

    public RoomSettingData(bool isRoom, string roomId, bool isPassword, string password, string comment)
    {
        this.isRoom = isRoom;
        this.roomId = roomId;
        this.isPassword = isPassword;
        this.password = password;
        this.comment = comment;
    }
}
