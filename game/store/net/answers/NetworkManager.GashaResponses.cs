using Net;

/// <summary>Answers of the gachas.</summary>
public partial class NetworkManager
{
    /// <summary>Who was drawn, and what the player has now.</summary>
    public class ResGasha : ResChanges
    {
        public OrderedDictionary<string, EventInfoData> gacha_event_info;
    }

    /// <summary>Of draws that are counted. What comes on top lies in the present box.</summary>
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
