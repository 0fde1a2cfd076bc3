using Net;

/// <summary>The account, its presents and achievements.</summary>
public partial class NetworkManager
{
    public class AuthRequestBodyData() : Request<ResAuth>("api/base/auth.json");
    public class CharaBookRequestBodyData() : Request<ResCharaBook>("api/base/charabook.json");
    public class DateRequestBodyData() : Request<ResDate>("api/base/date.json");
    public class MailRequestBodyData() : Request<ResMail>("api/base/mail.json");

    public class NgWordRequestBodyData() : Request<ResNgWord>("api/base/ngword.json")
    {
        public string word;
    }

    public class AssetBundleCRCBodyData : CommonRequestBodyData;
    public class PlayerRequestBodyData() : Request<ResPlayer>("api/base/player.json");
    public class StartUpRequestBodyData() : Request<ResStartUp>("api/base/startup.json");

    public class DetailRequestBodyData() : Request<ResDetail>("api/player/detail.json")
    {
        public ulong[] player_id_list = [];
    }

    public class FirstPlayRequestBodyData() : Request<CommonData>("api/player/firstplay.json");

    public class LotteryWinConfirmRequestBodyData() : Request<ResLotteryWinConfirm>("api/player/lotterywinconfirm.json")
    {
        public uint lottery_id;
    }

    public class NameRequestBodyData() : Request<CommonData>("api/player/name.json")
    {
        public string player_name;
    }

    public class NotificationRequestBodyData() : Request<CommonData>("api/player/notification.json")
    {
        public List<uint> notification_id_list = [];
    }

    public class RegistRequestBodyData() : Request<CommonData>("api/player/regist.json")
    {
        public string player_name;
    }

    public class TutorialRequestBodyData() : Request<CommonData>("api/player/tutorial.json")
    {
        public uint tutorial_id;
    }

    public class AchievementGetRequestBodyData() : Request<ResAchievementGet>("api/achievement/get.json")
    {
        public OrderedDictionary<string, OrderedDictionary<string, AchievementKeyData>> achievement_list = new();
    }

    public class AchievementListRequestBodyData() : Request<ResAchievementList>("api/achievement/list.json");

    public class GetRequestBodyData() : Request<ResGet>("api/box/get.json")
    {
        public List<ulong> box_no_list = [];
    }

    public class BoxListRequestBodyData() : Request<ResBoxList>("api/box/list.json");

    public class InputRequestBodyData() : Request<ResInput>("api/transfer/input.json")
    {
        public ulong public_id;
        public string transfer_code;

        /// <summary>The account brings its country along.</summary>
        protected override string ownCountry => "00";
    }

    public class PublishRequestBodyData() : Request<ResPublish>("api/transfer/publish.json");
}
