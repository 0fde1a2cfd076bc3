using Net;
using Server;
using static NetworkManager;

namespace Speed;

/// <summary>A player with a thousand units sets out, wins and is paid: two calls, each kept on the disk before it is answered.</summary>
internal sealed class MissionCalls : SpeedCase
{
    private const int Units = 1000;
    private const uint Mission = 100101;

    private readonly string folder = Directory.CreateTempSubdirectory("players").FullName;
    private Api api;
    private string session;
    private int number;

    public override string name => "a mission on the server";

    public override double mostBesideDrawing => 20;

    public override void Begin(SceneObject canvas)
    {
        api = new Api(new PlayerStore(folder), new Tables(Folders.content), new Pictures(Folders.content), hasEditors: true);
        Ask<CommonData>(new RegistRequestBodyData { player_name = "Hana" });
        session = Ask<ResAuth>(new AuthRequestBodyData()).ssid;
        var units = new OrderedDictionary<string, EventInfoData>();
        for (int i = 0; i < Units; i++) units[$"{i}"] = new EventInfoData { type = 1, num = 1, chara_id = 10013 };
        Ask<ResPlayer>(new AddCharaRequestBodyData { add_chara_list = units });
    }

    public override void Move(int frame)
    {
        Ask<ResPlayer>(new ModStaminaRequestBodyData { stamina = 20 });
        string hash = Ask<ResStartSolo>(new StartSoloRequestBodyData { mission_id = Mission }).hash;
        if (Ask<ResResultSolo>(new ResultSoloRequestBodyData { hash = hash }).status_code != 200) throw new InvalidOperationException("the battle wasn't paid");
    }

    private T Ask<T>(RequestBody<T> request) where T : CommonData
    {
        (request.uuid, request.ssid, request.request_id) = ("speed", session, ++number);
        return HttpConnect.JsonToObject<T>(api.Answer(request.path, HttpConnect.GetEncryptValue(Json.Write(request)), ""), true);
    }
}
