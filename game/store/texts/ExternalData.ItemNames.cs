using System.Text;
using Net;
using static GameConfig;

/// <summary>The names of units and of everything that can be received.</summary>
public partial class ExternalData
{
    /// <summary>Empty for a unit without a text.</summary>
    public string GetUnitNameLanguageData(uint unitId) => rm.getLanguageString.GetValueOrDefault(GetMaster(unitId).langId, "");

    public string GetUnitCodeNameLanguageData(uint unitId) => rm.getLanguageString.GetValueOrDefault(GetMaster(unitId).langId2, "");

    public string GetGashaTicketName(uint ticketId) => GetLanguageData(GetGashaTicketMasterData(ticketId).nameLangId);

    public string GetGemLimitedName(uint gemId) => GetLanguageData(GetGemLimitedMasterData(gemId).GetNameLangId());

    public string GetLotteryTicketName(uint lotteryId) => GetLanguageData(GetLotteryTicketMasterData(lotteryId).nameLangId);

    /// <summary>The id tells which unit, ticket or gem it is; with 0 they are named in general.</summary>
    public string GetItemLanguage(uint itemType, uint internalId) => (PresentItemType)itemType switch
    {
        PresentItemType.Charactor => internalId == 0 ? "" : GetLanguageData(GetMaster(internalId).langId),
        PresentItemType.Jewel => GetLanguageData("common_name_73"),
        PresentItemType.Gem => GetLanguageData("common_name_555"),
        PresentItemType.Gem_Rare => GetLanguageData("common_name_616"),
        PresentItemType.Gem_Special => GetLanguageData("common_name_750"),
        PresentItemType.Coin => GetLanguageData("common_name_72"),
        PresentItemType.FriendPoint => GetLanguageData("common_name_79"),
        PresentItemType.GashaTicket => internalId == 0 ? GetLanguageData("common_name_545") : GetGashaTicketName(internalId),
        PresentItemType.Gem_Limited => internalId == 0 ? GetLanguageData("common_name_625") : GetGemLimitedName(internalId),
        PresentItemType.LotteryTicket => internalId == 0 ? GetLanguageData("common_name_802") : GetLotteryTicketName(internalId),
        PresentItemType.BattleSkipBill => GetLanguageData("common_name_883"),
        _ => "",
    };

    /// <summary>A present in the box; a unit shows itself.</summary>
    public string GetItemLanguage(BoxData present) => (PresentItemType)present.type switch
    {
        PresentItemType.Charactor => "",
        PresentItemType.GashaTicket => GetGashaTicketName(present.g_ticket_id),
        PresentItemType.Gem_Limited or PresentItemType.LotteryTicket => GetItemLanguage(present.type, present.id),
        _ => GetItemLanguage(present.type, 0),
    };

    /// <summary>A line for each kind of present that runs out.</summary>
    public string GetItemExpireLanguage(BoxData[] presents)
    {
        var lines = new StringBuilder();
        foreach (uint type in presents.Select(present => present.type).Distinct())
            lines.Append(string.Format(GetLanguageData("system_661"), GetItemLanguage(type, 0))).Append('\n');
        return lines.ToString();
    }
}
