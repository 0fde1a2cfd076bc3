/// <summary>The numbers by which menus identify their rows.</summary>
public partial class UIManager
{
    public enum FooterType { Home, Unit, Gacha, Shop, Friend, Other }

    public enum ShopMenuType
    {
        JewellPurchase, RecoverStamina, RecoverArenaPoint, UnitListExtend, FriendListExtend, TavolenShop, TrialCoinShop, LeagueCoinShop,
        LimitedCoinShop,
    }

    public enum OtherMenuType
    {
        Setting, Support, Help_Main, ConfirmJewellNum, ConfirmLogin, ChangePlayerName, DataTakeOver, Agreement_Top, PrivacyPolicy, CopyRight,
        RightsExpression, GoToTitle, Help_Sub, Help_Description, ConfirmAgreement, ConfirmBirthDay, ConfirmQuotient, ConfirmSettlement,
        PrivacyOptions,
    }

    public enum FriendMenuType { FriendList, HelperSetting, SerchFriend, MailBox, AcceptList, RequestList }

    public enum UnitMenuType { Location, Mix, Evolve, ExceedLimit, Sell, UnitList, Album, Material, TokkouChara }

    public enum MissionType { StoryNormal, StoryHard, Event }

    public enum FrienfBattleMatchingMode { None, Guest, Host }
}
