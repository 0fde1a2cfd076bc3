using Net;
using Server;
using static NetworkManager;

namespace Speed;

/// <summary>A server with one player who has a thousand units.</summary>
internal abstract class ServerCase : SpeedCase
{
    private const int Units = 1000;

    private readonly string folder = Directory.CreateTempSubdirectory("players").FullName;
    private Api api;
    private int number;

    protected string session = "";

    public override void Begin(SceneObject canvas)
    {
        api = new Api(new PlayerStore(folder), Tables.Of(Folders.content), new Pictures(Folders.content), hasEditors: true);
        Ask<CommonData>(new RegistRequestBodyData { player_name = "Hana" });
        session = Ask<ResAuth>(new AuthRequestBodyData()).ssid;
        var units = new OrderedDictionary<string, EventInfoData>();
        for (int i = 0; i < Units; i++) units[$"{i}"] = new EventInfoData { type = 1, num = 1, chara_id = 10013 };
        Ask<ResPlayer>(new AddCharaRequestBodyData { add_chara_list = units });
    }

    protected T Ask<T>(RequestBody<T> request) where T : CommonData
    {
        (request.uuid, request.ssid, request.request_id, request.language) = ("speed", session, ++number, "en");
        var answer = HttpConnect.JsonToObject<T>(api.Answer(request.path, HttpConnect.GetEncryptValue(Json.Write(request)), ""), true);
        return answer.status_code == 200 ? answer : throw new InvalidOperationException($"{request.path}: {answer.status_code}");
    }
}

/// <summary>Starts and wins a mission: two requests, each of which is saved to the disk before it is answered.</summary>
internal sealed class MissionCalls : ServerCase
{
    private const uint Mission = 100101;

    public override string name => "a mission on the server";

    public override double mostBesideDrawing => 20;

    public override void Move(int frame)
    {
        Ask<ResPlayer>(new ModStaminaRequestBodyData { stamina = 20 });
        Ask<ResResultSolo>(new ResultSoloRequestBodyData { hash = Ask<ResStartSolo>(new StartSoloRequestBodyData { mission_id = Mission }).hash });
    }
}

/// <summary>All requests from the start of a run until home appears, answered and read.</summary>
internal sealed class WayHome : ServerCase
{
    public override string name => "all calls from the start to home";

    public override double mostBesideDrawing => 100;

    public override void Move(int frame)
    {
        Ask<ResStartUp>(new StartUpRequestBodyData { app_version = NetworkManager.appVersion });
        session = Ask<ResAuth>(new AuthRequestBodyData()).ssid;
        Ask<ResPlayer>(new PlayerRequestBodyData());
        Ask<ResDate>(new DateRequestBodyData());
        Ask<ResMail>(new MailRequestBodyData());
        Ask<ResAchievementList>(new AchievementListRequestBodyData());
        Ask<ResRtPvP2CheckTitleReward>(new RtPvP2CheckTitleRewardRequestBodyData());
        Ask<ResPublish>(new PublishRequestBodyData());
    }
}
