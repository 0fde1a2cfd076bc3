using Net;

/// <summary>The account, its gifts and tasks.</summary>
public partial class NetworkManager
{
    public class AuthRequestBodyData() : RequestBody<ResAuth>("api/base/auth.json");
    public class CharaBookRequestBodyData() : RequestBody<ResCharaBook>("api/base/charabook.json");
    public class DateRequestBodyData() : RequestBody<ResDate>("api/base/date.json");
    public class MailRequestBodyData() : RequestBody<ResMail>("api/base/mail.json");

    public class NgWordRequestBodyData() : RequestBody<ResNgWord>("api/base/ngword.json")
    {
        public string word;
    }

    public class AssetBundleCRCBodyData : CommonRequestBodyData;
    public class PlayerRequestBodyData() : RequestBody<ResPlayer>("api/base/player.json");
    public class StartUpRequestBodyData() : RequestBody<ResStartUp>("api/base/startup.json");

    public class DetailRequestBodyData() : RequestBody<ResDetail>("api/player/detail.json")
    {
        public ulong[] player_id_list = [];
    }

    public class FirstPlayRequestBodyData() : RequestBody<CommonData>("api/player/firstplay.json");

    public class LotteryWinConfirmRequestBodyData() : RequestBody<ResLotteryWinConfirm>("api/player/lotterywinconfirm.json")
    {
        public uint lottery_id;
    }

    public class NameRequestBodyData() : RequestBody<CommonData>("api/player/name.json")
    {
        public string player_name;
    }

    public class NotificationRequestBodyData() : RequestBody<CommonData>("api/player/notification.json")
    {
        public List<uint> notification_id_list = [];
    }

    public class RegistRequestBodyData() : RequestBody<CommonData>("api/player/regist.json")
    {
        public string player_name;
    }

    public class TutorialRequestBodyData() : RequestBody<CommonData>("api/player/tutorial.json")
    {
        public uint tutorial_id;
    }

    public class AchievementGetRequestBodyData() : RequestBody<ResAchievementGet>("api/achievement/get.json")
    {
        public OrderedDictionary<string, OrderedDictionary<string, AchievementKeyData>> achievement_list = new();
    }

    public class AchievementListRequestBodyData() : RequestBody<ResAchievementList>("api/achievement/list.json");

    public class GetRequestBodyData() : RequestBody<ResGet>("api/box/get.json")
    {
        public List<ulong> box_no_list = [];
    }

    public class BoxListRequestBodyData() : RequestBody<ResBoxList>("api/box/list.json");

    public class InputRequestBodyData() : RequestBody<ResInput>("api/transfer/input.json")
    {
        public ulong public_id;
        public string transfer_code;

        /// <summary>The country comes with the account.</summary>
        protected override string ownCountry => "00";
    }

    public class PublishRequestBodyData() : RequestBody<ResPublish>("api/transfer/publish.json");
}
