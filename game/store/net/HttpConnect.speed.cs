namespace Speed;

/// <summary>Reads and stores the largest expected answer: the record of a player with a thousand units.</summary>
internal sealed class PlayerAnswer : SpeedCase
{
    private const int Units = 1000;

    private string answer;

    public override string name => "a player's record from the server";

    public override double mostBesideDrawing => 10;

    public override void Begin(SceneObject canvas)
    {
        var player = new NetworkManager.ResPlayer { u_chara = new(), u_chara_book = new() };
        for (uint no = 1; no <= Units; no++)
        {
            player.u_chara[$"{no}"] = new(no) { chara_no = no, chara_level = 50, luck = 9 };
            player.u_chara_book[$"{no}"] = new(no, 1);
        }
        answer = HttpConnect.GetEncryptValue(Json.Write(player));
    }

    public override void Move(int frame)
    {
        var model = ExternalData.instance;
        model.userInfo.playerData = HttpConnect.JsonToObject<NetworkManager.ResPlayer>(answer, true);
        model.userInfo.Save();
    }
}
