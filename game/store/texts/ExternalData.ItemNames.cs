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
        PresentItemType.Charactor when internalId != 0 => GetLanguageData(GetMaster(internalId).langId2), // the other one is what he is known for
        PresentItemType.GashaTicket when internalId != 0 => GetGashaTicketName(internalId),
        PresentItemType.Gem_Limited when internalId != 0 => GetGemLimitedName(internalId),
        PresentItemType.LotteryTicket when internalId != 0 => GetLotteryTicketName(internalId),
        var type => GetLanguageData(ItemKind.Of(type).name),
    };

    /// <summary>The name of whatever is given, units too.</summary>
    public string GetItemLanguage(BoxData present) => GetItemLanguage(present.type, present.SeqId);

    /// <summary>Units also say what they are known for.</summary>
    public string GetFullName(BoxData present) =>
        present.ItemType == PresentItemType.Charactor
            ? GetLanguageData("unit_full_name", GetUnitNameLanguageData(present.chara_id), GetUnitCodeNameLanguageData(present.chara_id)) : GetItemLanguage(present);

    public string GetNameAndNumber(BoxData present) => GetNameAndNumber(GetFullName(present), present.num);

    /// <summary>As in "Jewels x7".</summary>
    public string GetNameAndNumber(string name, long number) => $"{name} {GetLanguageData("common_name_463")}{number:#,0}";

    /// <summary>A line for each ticket or gem that has run out, by its own name: of the others none is lost.</summary>
    public string GetItemExpireLanguage(BoxData[] presents) =>
        string.Concat(presents.Select(GetItemLanguage).Distinct().Select(name => $"{GetLanguageData("system_661", name)}\n"));
}
