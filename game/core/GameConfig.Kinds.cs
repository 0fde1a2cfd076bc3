/// <summary>The enumerations, numbers and names that all parts of the game share.</summary>
public static partial class GameConfig
{
    public enum TutorialProgress { Start, Mission1, Location, Mission2, PresentBox, Mix, Evolve, Gasha }

    public enum ObjectLayer
    {
        UILayer = 5, LastLayer = 8, CommonLayer, SystemLayer, AppBackLayer, AppMainLayer, StoryLayer, AppTopLayer, SystemTextLayer,
        MaskLayer, TutorialLayer, BgObjectLayer, AppOverLayer, PurchaseLayer, OverTopLayer, AppNaviLayer, PurchaseTopLayer,
        SystemDialogLayer, Bg, AppOverObjectLayer, AppObjectTopLayer, WebviewLayer, WipeLayer,
    }

    public enum RegionList { Tokyo = 1, Virginia, SaoPaulo }

    public enum InfomationType { None, Important, Event }

    public enum SubMissionConditionType
    {
        CharaDead, Continue, SkillUsed, TurnCount, HealUsed, Damage, SSkillUsed, Disease, TypeLimited, AttrLimited, CharaCost, TeamCost,
        ComboLastAttack, MultiPlay, SkillLastAttack, AllDestroyEnemy, Sex, SetCharaCount, NoUse, NoUse2, NoUse3, NoUse4, Affiliation,
        HitCount, KillEnemySynchroCount, Max,
    }

    public enum SubMissionSignType { Same, UnderMore, TopMore, LessThan, OrMore }

    public enum FriendListFavoriteType { On = 1, Off }

    public enum FriendListRequestCancelType { One = 1, All }

    public enum BannerType
    {
        Title = 1, Home, StoryMission, EventMission, HardMission, TowerMission, League, GashaBanner, GashaTopBanner, RtPvPChamp = 12,
        TavoLenLimited, HomeBg = 200,
    }

    public enum GashaCategory { None, Single, StepUp, Limited, Friend, Ticket, EventOneMulti }

    public enum CharaType { Chara, Mix = 90, Evolve, Coin, Plus, ExLimit, AbilityUp, GrowthCharaType, LuckUp }

    public enum StageCategory { Story, Event, StoryHard, SRoad, Trial, League, Arena, SideStory, SideStoryHard, RTPvPChamp }

    public enum StoryMode { Prologue = 1, Epilogue, Talk }

    public enum PvPResultType { Win = 1, Lose }

    public enum LeagueResultType { Win = 1, Lose, Draw }

    public enum LeagueGiveupType { None, Giveup, Disconnect }

    public enum BattleMode { Normal = 1, PvP, Multi, Tower, League }

    public enum BattleType { Battle = 1, Boss }

    public enum PresentItemType
    {
        None, Charactor, Jewel, Gem, Gem_Rare, Gem_Special, Coin, FriendPoint, GashaTicket, Gem_Limited, LotteryTicket, BattleSkipBill,
    }

    public enum JewelShopType { None, Tavolen, Trial, League, Limited = 999 }

    public enum EvolveType { None, Evolve, Glimmax, Revert, Exlimit = 999 }

    public enum DropCompleteSpriteType
    {
        NormalMissionCheck = 1, NormalMissionUncheck, LuckBoxClose, LuckBoxOpen, NormalCheck, NormalUncheck, LuckCheck, LuckUncheck,
        DropRateBg,
    }

    public enum UnitType2 { Normal, Glimmax, Legend }

    public enum UNIT_ATTRIBUTE
    {
        UNIT_ATTRIBUTE_NONE, UNIT_ATTRIBUTE_SHIN, UNIT_ATTRIBUTE_GI, UNIT_ATTRIBUTE_TAI, UNIT_ATTRIBUTE_YU, UNIT_ATTRIBUTE_CHI,
    }

    public enum GrowthCampaignType { SuccessUpCampaign = 1, CostCutCampaign, MixDecisionHugeSuccess }

    public enum MissionCampaignType
    {
        StaminaHalfCampaign = 1, DropCampaign, ExpCampaign, CoinCampaign, FriendPointCampaign, CharaExpCampaign, TrialCoinCampaign,
    }

    public enum PvPCampaignType { GetPointCampaign = 1, EncountPvPPhantom }

    public enum RtPvP2CampaignType { GetTitlePointCampaign = 1, GetRankPointCampaign, GetSpecialGemCampaign, GetPlayerExpCampaign }

    public enum jewelCampaignType { Sale, Campaign, Rookie }

    public enum limitedTavolenCampaignType { Sale }

    public enum tavolenCampaignType { Sale }

    public enum HomeReelButtonTypes { None = -1, Story, Event, Trial, PvP, SRoad, League }

    public enum RareType { Rare, Glimmax, Legend }

    public enum FinalStatus { NotAchievedTitle, Complete, NotAchievedJoin }

    public enum SkillAwakenType { None, Awaken_Rare_6 = 10, Awaken_Rare_7 = 20, Awaken_Rare_7_Glimmax, Awaken_Rare_7_Legendary }

    public enum PhantomRank { NONE, PHANTOM_B_RANK, PHANTOM_A_RANK }
}
