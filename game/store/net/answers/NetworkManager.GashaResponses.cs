using Net;

/// <summary>The answers to draws.</summary>
public partial class NetworkManager
{
    /// <summary>The drawn units, and what has changed in the player's record.</summary>
    public class ResGasha : ResChanges
    {
        public OrderedDictionary<string, EventInfoData> gacha_event_info;
    }

    /// <summary>The answer to draws that are counted. Bonus items go to the gift box.</summary>
    public class ResCountedGasha : ResGasha, ITellsRecord
    {
        public OrderedDictionary<string, EventInfoData> gacha_bonus_event_info, gacha_addtion_event_info;
        public OrderedDictionary<string, GashaRareCounterEachData> u_gasha_rare_counter_each;
    }

    public class ResFriend : ResGasha;

    public class ResTicket : ResGasha;

    public class ResRare : ResCountedGasha;

    public class ResEvent : ResCountedGasha;

    public class ResTutorialGasha : ResCountedGasha;

    public class ResStepUp : ResCountedGasha
    {
        public OrderedDictionary<string, GashaUserStepupData> u_gasha_stepup;
    }

    public class ResFree : ResCountedGasha
    {
        public OrderedDictionary<string, GashaUserFreeData> u_gasha_free;
    }

    public class ResLotteryWinConfirm : CommonData;
}
